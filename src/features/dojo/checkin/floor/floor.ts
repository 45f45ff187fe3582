/*
 * Turns the service's times into short texts and sorts, filters and finds cabinets. The functions
 * are pure: the current time is passed in, and the arrays given are left as they are.
 */
import { type Id, isSameId } from "@/api/address";
import type { Checkin, Venue, VenueMachine } from "@/api/records/venue";
import { readNumber } from "@/lib/numbers";
import { numericDate, timeOfDay } from "@/lib/time/dates";
import { minuteMs, parseServerTime } from "@/lib/time/instants";

type Time = string | null | undefined;

/**
 * Rounds down to whole minutes. A time in the future gives a negative number and an unreadable one
 * gives NaN, so both callers have to deal with these.
 */
const minutesSince = (time: Time, now: number) =>
  Math.floor((now - parseServerTime(time)) / minuteMs);

/**
 * 144 minutes become "2h 24m". Days aren't split off, so 1500 minutes are "25h 0m".
 */
const inHours = (minutes: number) => `${Math.floor(minutes / 60)}h ${minutes % 60}m`;

/** "59m ago", "2h 24m ago", and the date from the next day on. */
export function fmtTimeAgo(time: Time, now: number) {
  const minutes = minutesSince(time, now);
  // Has to come first: each comparison with NaN is false, so an unreadable time would otherwise
  // end up as a date.
  if (Number.isNaN(minutes)) return "";
  if (minutes < 1) return "just now";
  if (minutes < 60) return `${minutes}m ago`;
  return minutes < 24 * 60 ? `${inHours(minutes)} ago` : numericDate(parseServerTime(time));
}

export const fmtClock = (time: Time) => timeOfDay(parseServerTime(time));

export function fmtDuration(time: Time, now: number) {
  // A start in the future counts as 0 minutes. `Math.max` passes NaN on, so the check below still
  // catches an unreadable time.
  const minutes = Math.max(0, minutesSince(time, now));
  if (Number.isNaN(minutes)) return "—";
  return minutes < 60 ? `${minutes}m` : inHours(minutes);
}

/** As the cabinets stand. */
export const floorOrder = (machines: readonly VenueMachine[]) =>
  machines.toSorted(
    (a, b) => readNumber(a.sort_order) - readNumber(b.sort_order) || a.name.localeCompare(b.name),
  );

export const playersAt = (players: readonly Checkin[], machineId: Id) =>
  players.filter(({ machine_id }) => isSameId(machine_id, machineId));

/** The cabinet that the code on it names: by its position or a part of its name. */
export function cabinetFromLink(venues: readonly Venue[], venueSlug: string, machine: string) {
  // An unknown venue gives undefined, just as an unknown cabinet does. If several cabinets fit,
  // the first in the venue's own list wins, not the first in `floorOrder`.
  const machines = venues.find(({ slug }) => slug === venueSlug)?.machines;
  return machines?.find(
    ({ position, name }) =>
      String(position ?? "") === machine || name.toLowerCase().includes(machine.toLowerCase()),
  );
}
