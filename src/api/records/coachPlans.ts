import type { Id } from "../address";
import type { DayKey } from "./trainingPlans";

/** A member's running plan, as a coach sees it. */
export type CoachPlan = {
  plan_id: Id;
  user?: { username?: string } | null;
  name: string;
  weeks: number;
  /** From 0. */
  week_index: number;
  goal_label?: string;
  /** The coach who has set it; empty if the member did. */
  assigned_by?: string | null;
  /** Types and statuses are those of training plans, or ones yet to come. */
  today?: { type?: string | null; status?: string | null } | null;
  next_session?: { day: DayKey; type?: string | null } | null;
  readiness?: { status?: string } | null;
  /** Of the last 28 days, in percent. */
  adherence_28d?: { pct?: number | null } | null;
};

type Offer = { name: string; weeks: number };

export type CoachOverview = {
  plans: readonly CoachPlan[];
  presets: readonly (Offer & { key: string })[];
  /** Plans that members have shared. */
  templates: readonly (Offer & { id: number; shared_by?: string | null })[];
};
