/*
 * Turns a report into bars of plays or steps over time. playTrend asks aggregateDayTrend for days
 * or weeks first and takes months when that gives nothing.
 */
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { readNumber } from "@/lib/numbers";
import { addDays, weekdayOf } from "@/lib/time/days";
import type { BarEntry } from "../Bars";
import { monthLabel, reportDay } from "../labels";
import type { PeriodKey } from "../periods";

export type Measure = "plays" | "steps";

/** The Monday of the day's week. */
const mondayOf = (day: string) => addDays(day, -((weekdayOf(day) + 6) % 7));

/** Days for a week, weeks for longer windows of days; nothing for those that are told by month. */
export function aggregateDayTrend(
  days: PlatformStatsReport["by_day"],
  period: PeriodKey,
  measure: Measure,
): BarEntry[] {
  if (period === "7d") {
    return days.map((row) => ({
      label: reportDay(row.day, false),
      value: row[measure],
    }));
  }
  if (period !== "30d" && period !== "90d") return [];
  // A Map keeps the order of first insertion, so the weeks come out in the order the days came in;
  // nothing sorts them here.
  const weeks = new Map<string, number>();
  for (const row of days) {
    // Sunday 26 July goes back six days to the 20th, and a Monday stays where it is.
    const monday = mondayOf(row.day);
    weeks.set(monday, (weeks.get(monday) ?? 0) + readNumber(row[measure]));
  }
  return Array.from(weeks, ([monday, value]) => ({
    label: `Week of ${reportDay(monday, false)}`,
    value,
  }));
}

export function playTrend(report: PlatformStatsReport, period: PeriodKey, measure: Measure) {
  const trend = aggregateDayTrend(report.by_day, period, measure);
  // An empty trend means either a window told by month or one without day rows; both go on to the
  // months.
  if (trend.length) return trend;
  return report.by_month.map((row) => ({
    label: monthLabel(row.month),
    value: row[measure],
  }));
}
