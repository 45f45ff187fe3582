/*
 * Lays out the tab for a player without a running plan: the pitch, then readiness, then recent
 * sessions, each in a boundary of its own. A missing list of sessions is treated as an empty one.
 */
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { PlanPitch } from "./PlanPitch";
import { ReadinessCard } from "./ReadinessCard";
import { RecentSessions } from "./RecentSessions";

export const NoPlan = ({ overview }: { overview: TrainingPlanOverview }) => (
  <>
    <QuietBoundary>
      <PlanPitch levels={overview.competitive} />
    </QuietBoundary>
    <QuietBoundary>
      <ReadinessCard readiness={overview.readiness} />
    </QuietBoundary>
    <QuietBoundary>
      <RecentSessions sessions={overview.recent_sessions ?? []} />
    </QuietBoundary>
  </>
);
