import { addDays } from "@/lib/time/days";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";

/** What has happened on that many of the venue's days, today included. */
export function lately<T extends { at: number }>(list: readonly T[], days: number) {
  const since = ukWallToInstant(addDays(ukTodayKey(), 1 - days), 0, 0);
  return list.filter(({ at }) => at >= since);
}
