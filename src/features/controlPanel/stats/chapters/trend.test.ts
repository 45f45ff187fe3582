/*
 * Checks how days become bars: by day, by week or by month, depending on the window and on what
 * the report holds.
 */
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { aggregateDayTrend, playTrend } from "./trend";

const days = [
  { day: "2026-07-19", plays: 1 },
  { day: "2026-07-20", plays: 2 },
  { day: "2026-07-26", plays: 4, steps: 900 },
];

test("longer windows add up weeks, which begin on Monday", () => {
  // 19 July 2026 is a Sunday and closes the week of the 13th; the 20th and 26th share the next
  // one, 2 + 4 = 6.
  expect(aggregateDayTrend(days, "30d", "plays")).toEqual([
    { label: "Week of 13 Jul", value: 1 },
    { label: "Week of 20 Jul", value: 6 },
  ]);
  expect(aggregateDayTrend(days, "90d", "steps").map(({ value }) => value)).toEqual([0, 900]);
});

test("a week is told by day, and what has no days by month", () => {
  const by_month = [{ month: "2026-07", plays: 7 }];
  const labels = (by_day: typeof days, period: "7d" | "all") =>
    playTrend({ by_day, by_month } as unknown as PlatformStatsReport, period, "plays").map(
      ({ label }) => label,
    );
  expect(labels(days, "7d")).toEqual(["19 Jul", "20 Jul", "26 Jul"]);
  // Months appear for two reasons: a week without day rows, and a window that is told by month
  // although days are there.
  expect([labels([], "7d"), labels(days, "all")]).toEqual([["Jul 2026"], ["Jul 2026"]]);
});
