/*
 * Pins down the rules of `day.ts` that are easy to break: how a status shifts with the phone's
 * date, how a best result is worded, and where a fall in accuracy starts to count as tiring.
 */
import type { DayActual, SetListChart } from "@/api/records/trainingPlans";
import { accuracyChange, bestResult, statusOn, swapChoices } from "./day";

// The list offers eight types. Leaving out "steady" gives the seven below, in this order, while
// "benchmark" is not among the eight, so nothing is filtered out.
test("a session is swapped for any other but a benchmark", () => {
  expect(swapChoices("steady").join()).toBe(
    "easy,long,threshold,vo2max,competition,technique,rest",
  );
  expect(swapChoices("benchmark")).toHaveLength(8);
});

// The session is on the 4th throughout, so the 5th tests a day that is past, the 4th the day
// itself and the 3rd one still to come. Only open statuses change to "none" once the day is past;
// "done" stays.
test.each([
  ["2026-03-05", "in_progress", "none"],
  ["2026-03-05", "done", "done"],
  ["2026-03-04", "missed", "today"],
  ["2026-03-04", "in_progress", "in_progress"],
  ["2026-03-03", "today", "upcoming"],
] as const)("on %s, a session of the 4th that is %s is %s", (today, status, shown) => {
  expect(statusOn(today, "2026-03-04", status)).toBe(shown);
});

// 981,500 is rounded up to 982k. A score without a grade stands alone. Without a score above 0,
// the grade decides: "F" makes it failed, an empty one unplayed.
test.each([
  ["SS", 981_500, "SS · 982k"],
  ["SS_P", 981_500, "SS+ · 982k"],
  [null, 950_000, "950k"],
  ["F", 0, "failed"],
  ["", null, "unplayed"],
])("a best of %p with %p reads %p", (best_grade, best_score, shown) => {
  // The cast lets a case give just the two fields that `bestResult` reads.
  expect(bestResult({ best_grade, best_score } as SetListChart)).toBe(shown);
});

// The change is rounded to three decimals before it is compared with -8, so 64.01 to 56.01 is
// exactly -8 and not tiring, while 96.3 to 88.2 is -8.1 and is. A reading that is null or not a
// number gives no change at all.
test.each([
  // Subtracting these gives slightly less than -8.
  [64.01, 56.01, "-8.0 late vs early", false],
  [96.3, 88.2, "-8.1 late vs early", true],
  [90, 90, "+0.0 late vs early", false],
  [null, 90, undefined, undefined],
  ["?", 90, undefined, undefined],
])("from %p to %p the accuracy changed by %p", (accuracy_early, accuracy_late, text, isTiring) => {
  const change = accuracyChange({ accuracy_early, accuracy_late } as DayActual);
  expect([change?.text, change?.isTiring]).toEqual([text, isTiring]);
});
