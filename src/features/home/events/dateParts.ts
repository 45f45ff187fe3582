import { readTime } from "@/lib/time";

/** A start time for the leaf of a calendar, in the phone's zone and language: "MAR", "7" and "6:30 PM". */
export function dateParts(startsAt: string | null | undefined) {
  const start = new Date(readTime(startsAt));
  if (Number.isNaN(start.getTime())) return { month: "", day: "", time: "" };
  return {
    month: start.toLocaleDateString(undefined, { month: "short" }).toLocaleUpperCase(),
    day: String(start.getDate()),
    time: start.toLocaleTimeString(undefined, { hour: "numeric", minute: "2-digit" }),
  };
}
