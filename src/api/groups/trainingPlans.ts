/*
 * Sends the requests for a player's own training plan and, under a separate `coach` route, for the
 * plans a coach gives to others. A plan is addressed by its id and a day within it by a day key,
 * so the calls that change a day need both. Most changes have untyped answers, so a caller reads
 * the overview or the day again to see their effect.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { CoachOverview } from "../records/coachPlans";
import type {
  TrainingPlanBenchmark,
  TrainingPlanBody,
  TrainingPlanDay,
  TrainingPlanOverview,
  TrainingPlanProgress,
  TrainingPlanSettings,
} from "../records/trainingPlans";

/**
 * `template_id` must be given even if it is null, whereas `preset_key` may be left out altogether.
 */
export type PlanAssignment = {
  user_id: Id;
  preset_key?: string;
  template_id: number | null;
  weeks?: number;
  name?: string;
};

/** The player's training plan, and plans assigned by a coach. */
export const createTrainingPlansApi = (client: ApiClient) => ({
  overview: () => client.request<TrainingPlanOverview>("/api/training-plans/overview"),
  progress: (weeks?: number) =>
    client.request<TrainingPlanProgress>(
      withQuery("/api/training-plans/progress", { weeks: ifSet(weeks) }),
    ),
  saveSettings: (settings: TrainingPlanSettings) =>
    client.request("/api/training-plans/settings", { method: "PUT", body: settings }),
  create: (plan: TrainingPlanBody) =>
    client.request("/api/training-plans", { method: "POST", body: plan }),
  update: (planId: Id, plan: TrainingPlanBody) =>
    client.request(path`/api/training-plans/${planId}`, { method: "PUT", body: plan }),
  end: (planId: Id, status: string) =>
    client.request(path`/api/training-plans/${planId}/end`, { method: "POST", body: { status } }),
  // Reads by the day key alone, while changing a day also takes the plan's id.
  day: (dayKey: string) => client.request<TrainingPlanDay>(path`/api/training-plans/day/${dayKey}`),
  swap: (planId: Id, dayKey: string, type: string) =>
    client.request(path`/api/training-plans/${planId}/day/${dayKey}/swap`, {
      method: "POST",
      body: { type },
    }),
  // Also takes a skip back: the same route is called with `skipped` set to false.
  skip: (planId: Id, dayKey: string, skipped: boolean) =>
    client.request(path`/api/training-plans/${planId}/day/${dayKey}/skip`, {
      method: "POST",
      body: { skipped },
    }),
  // `reshuffle` is false unless asked for, and is sent in either case.
  fill: (planId: Id, dayKey: string, reshuffle = false) =>
    client.request(path`/api/training-plans/${planId}/day/${dayKey}/fill`, {
      method: "POST",
      body: { reshuffle },
    }),
  benchmark: (mode: string) =>
    client.request<TrainingPlanBenchmark>(path`/api/training-plans/benchmark?mode=${mode}`),
  /** The service picks the charts if there are none. */
  setBenchmark: (mode: string, chartIds?: Id[]) =>
    client.request("/api/training-plans/benchmark", {
      method: "POST",
      body: { mode, chart_ids: chartIds?.length ? chartIds : undefined },
    }),

  coach: () => client.request<CoachOverview>("/api/training-plans/coach"),
  assign: (assignment: PlanAssignment) =>
    client.request("/api/training-plans/coach/assign", { method: "POST", body: assignment }),
  // Takes no status, unlike `end`, which a player's own plan goes through.
  coachEnd: (planId: Id) =>
    client.request(path`/api/training-plans/coach/${planId}/end`, { method: "POST" }),
});
