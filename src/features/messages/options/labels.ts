import { dayAndMonth, timeOfDay } from "@/lib/time/dates";
import { dayMs, readTime } from "@/lib/time/instants";

/** "9:05 PM", "yesterday", "3d" or "Mar 5". */
export function formatShortWhen(value: string | null | undefined, now: number) {
  const time = readTime(value);
  if (Number.isNaN(time)) return "";
  const days = Math.floor((now - time) / dayMs);
  if (days < 1) return timeOfDay(time);
  if (days < 2) return "yesterday";
  if (days < 7) return `${days}d`;
  return dayAndMonth(time);
}

/** Of the first two words. */
export function getInitials(title: string) {
  const words = title.trim().split(/\s+/, 2);
  // Spread into whole characters, or an emoji would be cut in half.
  const initials = words.map((word) => [...word][0] ?? "").join("");
  return initials.toUpperCase() || "SQ";
}
