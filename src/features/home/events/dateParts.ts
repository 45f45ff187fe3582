import { readTime } from "@/lib/time";

const format = (options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(undefined, { ...options, timeZone: "UTC" });
// Made once, since that takes long on phones. They may outlive a stay in one zone, so they are given its clock as UTC.
const months = format({ month: "short" });
const times = format({ hour: "numeric", minute: "2-digit" });

/** A start time for the leaf of a calendar, in the phone's zone and language: "MAR", "7" and "6:30 PM". */
export function dateParts(startsAt: string | null | undefined) {
  const start = new Date(readTime(startsAt));
  if (Number.isNaN(start.getTime())) return { month: "", day: "", time: "" };
  const clock = start.getTime() - start.getTimezoneOffset() * 60_000;
  return {
    month: months.format(clock).toLocaleUpperCase(),
    day: String(start.getDate()),
    time: times.format(clock),
  };
}
