import { sum } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import type { WorldPlay } from "../plays.ts";
import { minute } from "../time.ts";
import type { World } from "../world.ts";
import { cabinetNames } from "./venue.ts";
import { type Visit, visitsOf } from "./visits.ts";

type RecordedPlay = Pick<WorldPlay, "player" | "chart" | "at"> & { day: string };

/** What of a visit lies on the days that were asked for. */
export type Stay = {
  visit: Visit;
  /** How long the visit lasted on each of them. */
  days: { day: string; minutes: number }[];
  minutes: number;
  /** Recorded at the venue's cabinets in that time. */
  plays: RecordedPlay[];
};

/** One that runs past midnight belongs to both days, and an open one to every day until now. */
function daysOf({ at, until = Date.now() }: Visit) {
  const days: Stay["days"] = [];
  for (let day = ukTodayKey(at); day <= ukTodayKey(until); day = addDays(day, 1)) {
    const from = Math.max(at, ukWallToInstant(day, 0, 0));
    const to = Math.min(until, ukWallToInstant(day, 24, 0));
    days.push({ day, minutes: (to - from) / minute });
  }
  return days;
}

/** All visits of some days of the venue's, both included, in the order of arrival. */
export function staysBetween(world: World, from: string, to: string): Stay[] {
  const isAsked = ({ day }: { day: string }) => day >= from && day <= to;
  const [start, end] = [ukWallToInstant(from, 0, 0), ukWallToInstant(to, 24, 0)];
  return visitsOf(world).all.flatMap((visit) => {
    const { at: since, until = Date.now(), member } = visit;
    // A year has thousands of visits, and telling the days of one takes long.
    if (since >= end || until < start) return [];
    const days = daysOf(visit).filter(isAsked);
    const plays = world.plays
      .of(member.id)
      .filter(({ at, machine }) => at >= since && at <= until && cabinetNames.includes(machine))
      .map(({ player, chart, at }) => ({ player, chart, at, day: ukTodayKey(at) }))
      .filter(isAsked);
    return { visit, days, minutes: sum(days.map(({ minutes }) => minutes)), plays };
  });
}

/** A day's people, visits and time, from the part of each visit that lies on it. */
export const dayFigures = (parts: readonly { member: Account; minutes: number }[]) => ({
  visitors: new Set(parts.map(({ member }) => member)).size,
  sessions: parts.length,
  total_minutes: Math.round(sum(parts.map(({ minutes }) => minutes))),
});
