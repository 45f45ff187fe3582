import { plural } from "@/lib/labels";
import { dayMs, readTime } from "@/lib/time/instants";

/** How long a tab has been open, in whole days. Nothing for a time that can't be read. */
export function daysOpen(oldest: string | null | undefined, now: number) {
  const days = Math.floor((now - readTime(oldest)) / dayMs);
  if (Number.isNaN(days)) return "";
  return days > 0 ? plural(days, "day") : "today";
}
