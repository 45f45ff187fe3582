import type { DayKey, PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { dayIn, dayKeyOf } from "@/lib/time/days";
import { overviewToday, overviewTodayKey } from "./overview";

/** The day on the calendar that the plan follows: the player's own, or the phone's where it doesn't know the zone. */
function dayOf(overview: TrainingPlanOverview | undefined, instant: number): DayKey {
  const zone = overview?.settings?.timezone;
  if (!zone) return dayKeyOf(instant);
  try {
    return dayIn(zone, instant);
  } catch {
    return dayKeyOf(instant);
  }
}

const isBehind = (overview: TrainingPlanOverview, day: DayKey) => {
  const told = overviewTodayKey(overview);
  return told !== "" && told < day;
};

const graceMs = 300_000;

/**
 * Whether to ask for the new day. Clocks differ a little, so the first answers after midnight may still be about the old
 * one; a service that names it later than that will go on doing so.
 */
export const isNewDayDue = (
  overview: TrainingPlanOverview | undefined,
  fetchedAt: number,
  now: number,
) =>
  !!overview &&
  isBehind(overview, dayOf(overview, now)) &&
  !isBehind(overview, dayOf(overview, fetchedAt - graceMs));

export type PlanToday = {
  /** Empty if the service named none. */
  day: DayKey;
  entry?: PlanDayEntry;
  /** The answer is about an earlier day, and knows this one only as it was planned. */
  isOld?: boolean;
};

/** What stands under "today". The overview may have been loaded before midnight and not since, as without a connection. */
export function todayOn(day: DayKey, overview: TrainingPlanOverview): PlanToday {
  if (!isBehind(overview, day)) {
    return { day: overviewTodayKey(overview), entry: overviewToday(overview) };
  }
  const planned = [...(overview.week ?? []), ...(overview.upcoming ?? [])].find(
    (entry) => entry.day === day,
  );
  return { day, entry: planned && { ...planned, status: undefined }, isOld: true };
}
