/*
 * Checks that readOverview leaves out plan entries without a usable day and keeps the rest of the
 * answer.
 */
import type { TrainingPlanOverview } from "@/api/records/trainingPlans";
import { readOverview } from "./readPlan";

test("an entry without its day takes only its own place", () => {
  const dated = { day: "2026-03-05", type: "easy" };
  // One fault for each field: today has no day, week mixes two bad entries with a good one, and
  // upcoming isn't a list at all.
  const answer = { today: { type: "easy" }, week: [{ day: null }, null, dated], upcoming: {} };
  expect(readOverview(answer as unknown as TrainingPlanOverview)).toEqual({
    today: undefined,
    week: [dated],
    upcoming: [],
  });
});
