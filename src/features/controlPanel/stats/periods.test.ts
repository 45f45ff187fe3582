/*
 * Checks the first and last days of the windows and the words that describe them.
 */
import { periodDays, periodOptions, resolvePeriod } from "./periods";

test("a window of days ends with today, which is one of them", () => {
  // Seven days with today among them reach back six, from the 17th to the 11th.
  expect(resolvePeriod("7d", "2026-12-17")).toMatchObject({ from: "2026-12-11", to: "2026-12-17" });
  expect(resolvePeriod("30d", "2026-03-01")).toMatchObject({ from: "2026-01-31" });
  expect(resolvePeriod("90d", "2026-12-17")).toMatchObject({ from: "2026-09-19" });
});

test("each window says which days it holds", () => {
  const days = periodOptions.map(({ value }) => periodDays(resolvePeriod(value, "2026-12-17")));
  // Leaves out the three rolling windows, which relies on the order of the keys in `periods`.
  expect(days.slice(3)).toEqual([
    "All captured history · Europe/London",
    "20 Jul 2026 → Today · Europe/London",
    "24 Jul 2026 → 26 Jul 2026 · Europe/London",
  ]);
});
