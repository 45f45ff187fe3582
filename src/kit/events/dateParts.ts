import { monthName, timeOfDay } from "@/lib/time/dates";
import { parseServerTime } from "@/lib/time/instants";

/** A start time for the leaf of a calendar, in the phone's zone and language: "MAR", "7" and "6:30 PM". */
export function dateParts(startsAt: string | null | undefined) {
  const start = parseServerTime(startsAt);
  return {
    month: monthName(start).toLocaleUpperCase(),
    day: Number.isNaN(start) ? "" : String(new Date(start).getDate()),
    time: timeOfDay(start),
  };
}
