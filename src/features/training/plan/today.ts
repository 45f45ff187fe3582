import type { DayKey, PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { dayKeyOf } from "@/lib/monthGrid";
import { overviewToday, overviewTodayKey } from "./overview";

/** The day on the calendar of a time zone, or on the phone's own where it doesn't know the zone. */
function dayIn(timeZone: string | undefined, instant: number): DayKey {
  try {
    const format = new Intl.DateTimeFormat("en-GB", {
      timeZone,
      year: "numeric",
      month: "2-digit",
      day: "2-digit",
    });
    const parts = Object.fromEntries(
      format.formatToParts(instant).map(({ type, value }) => [type, value]),
    );
    return `${parts.year}-${parts.month}-${parts.day}`;
  } catch {
    return dayKeyOf(instant);
  }
}

/** Whether the plan, which follows the player's own time zone, should be at another day by now. */
export function isBehind(overview: TrainingPlanOverview, now: number) {
  const day = overviewTodayKey(overview);
  return day !== "" && day !== dayIn(overview.settings?.timezone, now);
}

export type PlanToday = {
  /** Empty if the service named none. */
  day: DayKey;
  entry?: PlanDayEntry;
  /** The answer is from an earlier day, and knows this one only as it was planned. */
  isOld?: boolean;
};

/**
 * What stands under "today". The overview may have been loaded before midnight and not since, as without a connection.
 * One that was fetched on this day is right, whatever the phone's clock says.
 */
export function todayAt(overview: TrainingPlanOverview, fetchedAt: number, now: number): PlanToday {
  const zone = overview.settings?.timezone;
  const day = dayIn(zone, now);
  if (!isBehind(overview, now) || dayIn(zone, fetchedAt) === day) {
    return { day: overviewTodayKey(overview), entry: overviewToday(overview) };
  }
  const planned = [...(overview.week ?? []), ...(overview.upcoming ?? [])].find(
    (entry) => entry.day === day,
  );
  return { day, entry: planned && { ...planned, status: undefined }, isOld: true };
}
