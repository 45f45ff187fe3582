import { parseServerTime } from "@/lib/venueTime";

/** How old a comment is, in whole days; its date after a week. */
export function talkTime(value: string | null | undefined, now: number) {
  const time = parseServerTime(value);
  if (Number.isNaN(time)) return "";
  const days = Math.floor((now - time) / 86_400_000);
  if (days < 1) return "today";
  return days < 7
    ? `${days}d`
    : new Date(time).toLocaleDateString(undefined, { month: "short", day: "numeric" });
}
