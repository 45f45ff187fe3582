import type { DayKey, PlanDayEntry, TrainingPlanOverview } from "@/api/records/trainingPlans";
import { dayIn, dayKeyOf } from "@/lib/time/days";
import { statusOn } from "../day/day";
import { overviewToday, overviewTodayKey } from "./overview";

/** The day on the calendar that the plan follows: the player's own, or the phone's where it doesn't know the zone. */
function dayOf(overview: TrainingPlanOverview, instant: number): DayKey {
  const zone = overview.settings?.timezone;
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
export const isNewDayDue = (overview: TrainingPlanOverview, fetchedAt: number, now: number) =>
  isBehind(overview, dayOf(overview, now)) &&
  !isBehind(overview, dayOf(overview, fetchedAt - graceMs));

export type PlanToday = {
  /** Empty if the service named none. */
  day: DayKey;
  entry?: PlanDayEntry;
  /** The answer is about another day, and knows this one only from its lists. */
  isOther?: boolean;
};

/**
 * What stands under "today". The overview may have been loaded before midnight and not since, as without a connection, and
 * west of the plan's time zone it is about tomorrow.
 */
export function todayOn(day: DayKey, overview: TrainingPlanOverview): PlanToday {
  const told = overviewTodayKey(overview);
  if (!told || told === day) return { day: told, entry: overviewToday(overview) };
  const entry = [...(overview.week ?? []), ...(overview.upcoming ?? [])].find(
    (other) => other.day === day,
  );
  return { day, entry: entry && onCalendar(day)(entry), isOther: true };
}

export const onCalendar = (today: DayKey) => (entry: PlanDayEntry) => ({
  ...entry,
  status: statusOn(today, entry.day, entry.status),
});
