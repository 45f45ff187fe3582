import type { TrainingPlan, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { EndPlan } from "./EndPlan";
import { overviewToday } from "./overview";
import { PlanHeader } from "./PlanHeader";
import { PlanLinks } from "./PlanLinks";
import { ReadinessCard } from "./ReadinessCard";
import { SwapButton } from "./SwapButton";
import { TargetsCard } from "./TargetsCard";
import { TodayCard } from "./TodayCard";
import { onCalendar, type PlanToday } from "./today";
import { Upcoming } from "./Upcoming";
import { WeekStrip } from "./WeekStrip";

type RunningPlanProps = { plan: TrainingPlan; overview: TrainingPlanOverview; today: PlanToday };

/** The page that a player with a plan opens every day. */
export function RunningPlan({ plan, overview, today }: RunningPlanProps) {
  const { goal, readiness, week = [], week_targets, adherence_28d, upcoming = [] } = overview;
  // What was coming up yesterday may be today's by now, and what the service calls today may be coming up.
  const ahead = today.isOther
    ? [...[overviewToday(overview) ?? []].flat(), ...upcoming].filter(({ day }) => day > today.day)
    : upcoming;
  const suggested = readiness?.suggestion?.type;
  // A suggestion for another day isn't meant for today's session, and one that was taken is done with.
  const canSwap = !today.isOther && !!today.entry?.type && today.entry.type !== suggested;
  return (
    <>
      <QuietBoundary>
        <PlanHeader plan={plan} goal={goal} />
      </QuietBoundary>
      <QuietBoundary>
        <ReadinessCard readiness={readiness}>
          {canSwap && suggested && <SwapButton planId={plan.id} day={today.day} type={suggested} />}
        </ReadinessCard>
      </QuietBoundary>
      <QuietBoundary>
        <TodayCard today={today} />
      </QuietBoundary>
      <QuietBoundary>
        <WeekStrip
          week={week.map(onCalendar(today.day))}
          today={today.day}
          index={plan.week_index}
        />
      </QuietBoundary>
      {week_targets && adherence_28d && (
        <QuietBoundary>
          <TargetsCard targets={week_targets} adherence={adherence_28d} />
        </QuietBoundary>
      )}
      <QuietBoundary>
        <Upcoming days={ahead} />
      </QuietBoundary>
      <PlanLinks />
      <EndPlan plan={plan} />
    </>
  );
}
