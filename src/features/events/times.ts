/*
 * Puts the start and end of an event into one line of text, naming the date once if both fall on
 * the same day.
 */
import { dateFormat, timeOfDay } from "@/lib/time/dates";
import { dayKeyOf } from "@/lib/time/days";
import { parseServerTime } from "@/lib/time/instants";

const dateOf = dateFormat({ weekday: "short", day: "numeric", month: "short" });

/** "Fri, 7 Mar, 18:30 – 22:00", in the phone's own zone and language. */
export function formatEventDateRange(start: string | null | undefined, end?: string | null) {
  const from = parseServerTime(start);
  const to = parseServerTime(end);
  if (Number.isNaN(from)) return "";
  // Without a readable end the line stops after the start, as in "Fri, 7 Mar, 18:30".
  if (Number.isNaN(to)) return `${dateOf(from)}, ${timeOfDay(from)}`;
  if (dayKeyOf(from) === dayKeyOf(to)) {
    return `${dateOf(from)}, ${timeOfDay(from)} – ${timeOfDay(to)}`;
  }
  return `${dateOf(from)} ${timeOfDay(from)} – ${dateOf(to)} ${timeOfDay(to)}`;
}
