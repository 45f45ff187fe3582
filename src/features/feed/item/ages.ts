import { ageBy } from "@/lib/time/ages";
import { dayAndMonth, numericDate } from "@/lib/time/dates";
import { dayMs, parseServerTime } from "@/lib/time/instants";

/** Such as "5m ago"; never a date. */
export const postAge = ageBy({ suffix: " ago" });

/** A date after one day. */
export const ownPostAge = ageBy({ days: 1, later: numericDate });

/** For comments on replays: whole days, then a date after a week. */
export function talkTime(value: string | null | undefined, now: number) {
  const time = parseServerTime(value);
  if (Number.isNaN(time)) return "";
  const days = Math.floor((now - time) / dayMs);
  if (days < 1) return "today";
  return days < 7 ? `${days}d` : dayAndMonth(time);
}
