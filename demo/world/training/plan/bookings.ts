import type { DayKey, PlanBooking } from "@/api/records/trainingPlans";
import { addDays } from "@/lib/time/days";
import { toServerTime } from "@/lib/time/instants";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../../accounts.ts";
import { cabinets } from "../../venue/venue.ts";
import type { World } from "../../world.ts";

/** The first player has booked a cabinet for the day after the start. */
export function bookingOn(
  { start, players }: World,
  player: Account,
  day: DayKey,
): PlanBooking | null {
  if (player !== players[0] || day !== addDays(ukTodayKey(start), 1)) return null;
  return {
    starts_at: toServerTime(ukWallToInstant(day, 18, 0)),
    ends_at: toServerTime(ukWallToInstant(day, 19, 30)),
    machine_name: cabinets[1].name,
  };
}
