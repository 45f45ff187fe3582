/*
 * Looks up a player's booking for one day and turns its times into server time, or gives null.
 */
import type { DayKey, PlanBooking } from "@/api/records/trainingPlans";
import { toServerTime } from "@/lib/time/instants";
import type { Account } from "../../accounts.ts";
import { bookingsOf } from "../../venue/bookings.ts";
import type { World } from "../../world.ts";

/** The cabinet that a player holds on a day of their plan. */
export function bookingOn(world: World, player: Account, day: DayKey): PlanBooking | null {
  // Compares by identity, so player must be the very account object in the booking; of several,
  // the first listed is taken.
  const booking = bookingsOf(world)
    .heldOn(day)
    .find(({ member }) => member === player);
  return booking
    ? {
        starts_at: toServerTime(booking.start),
        ends_at: toServerTime(booking.end),
        machine_name: booking.cabinet.name,
      }
    : null;
}
