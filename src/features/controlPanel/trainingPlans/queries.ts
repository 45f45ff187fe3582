/*
 * Fetches the coach's overview of plans, presets and templates, and brings it into the shape that
 * the panel relies on.
 */
import { queryOptions } from "@tanstack/react-query";
import type { CoachOverview, CoachPlan } from "@/api/records/coachPlans";
import { trainingPlansApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "coach-plans": [];
  }
}

/**
 * Reads a nested record without naming any of its fields.
 */
const plain = recordOf(recordReader({}));
const offers = listOf(recordReader({ name: text }));

const readOverview = recordReader<CoachOverview>({
  plans: listOf(
    recordReader<CoachPlan>({
      name: text,
      user: plain,
      today: plain,
      next_session: plain,
      readiness: plain,
      adherence_28d: plain,
    }),
  ),
  presets: offers,
  templates: offers,
});

const nothing = { plans: [], presets: [], templates: [] };

/**
 * The empty lists come first, so what was read replaces them, and a list that is left out still
 * has a `length` and a `map`.
 */
export const fetchCoachPlans = async (): Promise<CoachOverview> => ({
  ...nothing,
  ...readOverview(recordFrom(await trainingPlansApi.coach())),
});

/**
 * Stale as soon as it is read: other coaches and members change plans too.
 */
export const coachPlansQuery = queryOptions({
  queryKey: ["coach-plans"],
  queryFn: fetchCoachPlans,
  staleTime: 0,
});
