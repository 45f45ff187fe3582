import type { TrainingPlanOverview } from "@/api/records/trainingPlans";

type Overview = Pick<TrainingPlanOverview, "today">;

/** Today's entry. The service may also send nothing but the day. */
export const overviewToday = ({ today }: Overview) =>
  today && typeof today === "object" ? today : undefined;

export const overviewTodayKey = ({ today }: Overview) =>
  (typeof today === "string" ? today : today?.day) ?? "";

/** The plan that is running, if there is one. */
export const runningPlan = ({ has_plan, plan }: Pick<TrainingPlanOverview, "has_plan" | "plan">) =>
  (has_plan && plan) || undefined;
