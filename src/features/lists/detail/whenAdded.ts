import { ageLabel } from "@/lib/time/ages";
import { numericDate } from "@/lib/time/dates";
import { dayMs } from "@/lib/time/instants";

/** "just now", "5m", "3h", "2d ago", and the date after a week. */
export function whenAdded(time: number, now: number) {
  const days = Math.floor((now - time) / dayMs);
  if (days >= 7) return numericDate(time);
  return days >= 1 ? `${days}d ago` : ageLabel(time, now, { justNow: "just now" });
}
