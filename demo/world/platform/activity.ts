/*
 * Reports who had the app open, from invented looks of the regulars and the sign-ins. samplesOf
 * merges both, limits them to current members and the tracked days, and sorts them latest first.
 * activityOf relies on that order for its first and last times and for its list of recent users.
 */
import { addDays } from "@/lib/time/days";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { everybody } from "../idle.ts";
import { kept } from "../kept.ts";
import { createRandom } from "../random.ts";
import { signInsOf } from "../signIns.ts";
import { serverTime } from "../time.ts";
import type { World } from "../world.ts";
import { lately } from "./lately.ts";

/** A moment at which somebody had the app open. */
type Sample = { member: Account; at: number };

const trackedDays = 41;
const intervalMinutes = 10;

/** Of the day, at which people look. */
const hours = [7, 8, 12, 13, 17, 18, 19, 20, 21, 22, 23];

/** When the regulars looked at the app: on every day of play, and on others as they please. */
const looksOf = kept(({ start, regulars, plays }) => {
  // Has its own seed, so these draws don't disturb other random data.
  const random = createRandom("app activity");
  const today = ukTodayKey(start);
  const days = Array.from({ length: trackedDays }, (_, ago) => addDays(today, -ago));
  return regulars
    .flatMap((member) => {
      // Squaring favours low values: 0.5 becomes a chance of 0.25 per day, so few look nearly
      // daily.
      const eagerness = random.next() ** 2;
      const played = new Set(plays.of(member.id).map(({ at }) => ukTodayKey(at)));
      // A day of play is kept without a draw. The hours sampled for today may lie after the start,
      // which is why the looks are filtered once more.
      return days
        .filter((day) => played.has(day) || random.chance(eagerness))
        .flatMap((day) =>
          random.sample(hours, random.int(1, 6)).map((hour): Sample => {
            return { member, at: ukWallToInstant(day, hour, random.int(0, 59)) };
          }),
        );
    })
    .filter(({ at }) => at <= start);
});

/** Latest first. Whoever signs in has the app open, too. */
function samplesOf(world: World) {
  const members = new Set(everybody(world));
  // Midnight 40 days before today, which makes 41 days with today, the same ones that the looks
  // cover.
  const since = ukWallToInstant(addDays(ukTodayKey(world.start), 1 - trackedDays), 0, 0);
  const signIns = [...signInsOf(world)].map(([member, at]): Sample => ({ member, at }));
  return [...looksOf(world), ...signIns]
    .filter(({ member, at }) => members.has(member) && at >= since)
    .sort((a, b) => b.at - a.at);
}

/**
 * Counts people, not samples: three looks by one member are 1.
 */
const membersIn = (list: readonly Sample[]) => new Set(list.map(({ member }) => member)).size;
const daysIn = (list: readonly Sample[]) => new Set(list.map(({ at }) => ukTodayKey(at))).size;

/** Who uses the app, whether they play or not. */
export function activityOf(world: World) {
  const samples = samplesOf(world);
  const [week, month] = [lately(samples, 7), lately(samples, 30)];
  // Groups keep the order of their first sample, so the members come out by latest activity, and
  // the first 25 are the most recent.
  const byMember = Map.groupBy(samples, ({ member }) => member);
  // The month is reversed before grouping so that the days run from old to new. Days without
  // samples are missing. Without any samples, tracking began at the start of the world.
  return {
    active_users_7d: membersIn(week),
    active_users_30d: membersIn(month),
    coverage_note:
      "Counts members who opened the app while signed in. Browsing without an account is not tracked.",
    tracking_started_at: serverTime(samples.at(-1)?.at ?? world.start),
    sample_interval_minutes: intervalMinutes,
    by_day: [...Map.groupBy(month.toReversed(), ({ at }) => ukTodayKey(at))].map(([day, list]) => ({
      day,
      active_users: membersIn(list),
      samples: list.length,
    })),
    recent_users: [...byMember].slice(0, 25).map(([member, own]) => {
      // Only the sign-in, while the last activity may also be an invented look.
      const signedIn = signInsOf(world).get(member);
      return {
        user_id: member.id,
        username: member.username,
        last_active_at: serverTime(own[0]?.at ?? 0),
        last_login_at: signedIn ? serverTime(signedIn) : null,
        active_days_7d: daysIn(lately(own, 7)),
        active_days_30d: daysIn(lately(own, 30)),
        samples_7d: lately(own, 7).length,
        samples_30d: lately(own, 30).length,
      };
    }),
  };
}
