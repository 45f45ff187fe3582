/*
 * Groups a player's plays by calendar day and keeps the result for later calls.
 */
import type { DayKey } from "@/api/records/trainingPlans";
import { dayIn } from "@/lib/time/days";
import type { Account } from "../accounts.ts";
import { fromPlays } from "../kept.ts";
import type { Session } from "../sessions.ts";
import type { World } from "../world.ts";

const daysOf = fromPlays(() => new Map<string, ReadonlyMap<DayKey, Session>>());

/** A player's plays by the calendar of a time zone. */
export function playDays(world: World, { id }: Account, timeZone: string) {
  const known = daysOf(world.plays);
  // The time zone is part of the key, because the same play can fall on different days in two
  // zones.
  const key = `${id} ${timeZone}`;
  const days =
    known.get(key) ??
    (Map.groupBy(world.plays.of(id), ({ at }) => dayIn(timeZone, at)) as Map<DayKey, Session>);
  known.set(key, days);
  return days;
}
