/*
 * Reconstructs the members' score imports from their logins and playing sessions, then counts them
 * by age, kind, day and member. `syncsOf` builds one list, latest first, which `syncFigures`
 * splits at the moment when tracking began and passes to the counting helpers. The order matters,
 * because the first entry of a list is taken as its latest sync.
 */
import { addDays, utcMidnight } from "@/lib/time/days";
import { ukTodayKey, ukWallToInstant } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { type ImportKind, piugameOf } from "../piugame.ts";
import { endOf, sessionsOf } from "../sessions.ts";
import { day, minute, serverTime } from "../time.ts";
import type { World } from "../world.ts";
import { lately } from "./lately.ts";

type Sync = { member: Account; kind: ImportKind; at: number };

const trackedDays = 24;

/** After how many evenings each follows. The best scores are all imported once. */
const steps: Record<ImportKind, number> = {
  "recently-played": 1,
  pumbility: 2,
  "best-scores": Number.POSITIVE_INFINITY,
};

const typeOf = (kind: ImportKind) => kind.replace("-", "_");

/** By the age of the latest sync, in days. */
const ages = [
  ["today", "Within a day", 1],
  ["week", "Within a week", 7],
  ["month", "Within a month", 30],
  ["older", "Longer ago, or never", Number.POSITIVE_INFINITY],
] as const;

/**
 * Imports from the score site, the latest first. Scores come in after each evening, the rating after every other one. Of
 * the time before syncs were recorded, only the last one of each kind is known.
 */
function syncsOf(world: World, since: number) {
  const { accounts, plays } = world;
  const syncs = accounts.flatMap((member) => {
    // A member without a login gets an empty map, and so no syncs at all.
    const imported = piugameOf(world).loginOf(member)?.imported ?? new Map<ImportKind, number>();
    const evenings = sessionsOf(plays, member).map((evening) => endOf(evening) + 18 * minute);
    return [...imported].flatMap(([kind, at]) => {
      // The world's last evening has only just ended.
      const last = Math.min(at, Date.now());
      const step = steps[kind];
      // `place` counts every evening, also those that the first condition drops. A step of 2 takes
      // places 0, 2 and 4, while an infinite step leaves no remainder for place 0 alone.
      const regular = evenings.filter((end, place) => end < last && place % step === 0);
      const times = [last, ...regular];
      const observed = times.filter((at) => at >= since);
      // Keeps the observed times and one more, the last from before tracking: of 5 times with 3
      // observed, 4 remain. For this the times must run from latest to oldest, which depends on
      // the order that `sessionsOf` gives.
      return times.slice(0, observed.length + 1).map((at): Sync => ({ member, kind, at }));
    });
  });
  return syncs.sort((a, b) => b.at - a.at);
}

const membersIn = (list: readonly Sync[]) => new Set(list.map(({ member }) => member)).size;
const timeOf = (sync: Sync | undefined) => sync && serverTime(sync.at);

const eventsIn = (list: readonly Sync[]) => ({
  events_7d: lately(list, 7).length,
  events_30d: lately(list, 30).length,
});

/** How often, and by how many members. */
const volumeOf = (list: readonly Sync[]) => ({
  ...eventsIn(list),
  users_7d: membersIn(lately(list, 7)),
  users_30d: membersIn(lately(list, 30)),
});

function cadenceOf(member: Account, own: readonly Sync[], since: number) {
  const observed = own.filter(({ at }) => at >= since);
  const days = [...new Set(lately(observed, 30).map(({ at }) => ukTodayKey(at)))];
  // The days run from latest to earliest. A 0 for a missing day has no effect, since the average
  // below needs at least two days.
  const [last, first] = [days[0], days.at(-1)].map((each) => utcMidnight(each) ?? 0);
  // The average is the span divided by the number of gaps: syncs on days 1, 4 and 11 give 10 / 2 =
  // 5. The event counts use all of `own`, whereas the sync days come from observed syncs alone.
  return {
    user_id: member.id,
    username: member.username,
    last_sync_at: timeOf(own[0]),
    first_observed_sync_at: timeOf(observed.at(-1)),
    ...eventsIn(own),
    sync_days_30d: days.length,
    average_days_between_syncs_30d:
      days.length > 1 ? (Number(last) - Number(first)) / day / (days.length - 1) : null,
    by_type: [...Map.groupBy(lately(own, 30), ({ kind }) => kind)].map(([kind, list]) => ({
      sync_type: typeOf(kind),
      events_30d: list.length,
    })),
  };
}

/** How fresh the members' scores are. */
export function syncFigures(world: World) {
  // Tracking begins at nine in the morning, venue time, 24 days before the day on which the world
  // starts.
  const since = ukWallToInstant(addDays(ukTodayKey(world.start), -trackedDays), 9, 0);
  const syncs = syncsOf(world, since);
  const observed = syncs.filter(({ at }) => at >= since);
  const checkpoints = syncs.filter(({ at }) => at < since);
  // Members appear in the order of their latest sync, so the first 25 are those who synced most
  // recently.
  const byMember = [...Map.groupBy(syncs, ({ member }) => member)];
  const linked = world.accounts.filter((account) => piugameOf(world).loginOf(account));
  // The first limit that fits wins, so `ages` must go from short to long: a sync 3 days old is
  // past 1 but within 7, hence "week". A missing sync counts as time 0, which only the infinite
  // limit accepts.
  const ageOf = (at = 0) => ages.find(([, , days]) => at > Date.now() - days * day)?.[0];
  // `freshness` starts from the linked accounts rather than from the syncs, so that members who
  // never synced are counted too. `by_day` reverses the list to run from the oldest day.
  return {
    ...volumeOf(syncs),
    live_events_7d: lately(observed, 7).length,
    live_events_30d: lately(observed, 30).length,
    backfilled_events_7d: lately(checkpoints, 7).length,
    backfilled_events_30d: lately(checkpoints, 30).length,
    latest_sync_at: timeOf(syncs[0]),
    coverage_note:
      "Every sync is recorded since tracking began. Of the time before, only each member’s last one is known.",
    tracking_started_at: serverTime(since),
    by_day: [...Map.groupBy(lately(observed, 30).toReversed(), ({ at }) => ukTodayKey(at))].map(
      ([date, list]) => ({ day: date, events: list.length, users: membersIn(list) }),
    ),
    freshness: ages.map(([key, label]) => ({
      key,
      label,
      users: linked.filter(
        (account) => ageOf(byMember.find(([member]) => member === account)?.[1][0]?.at) === key,
      ).length,
    })),
    by_type: [...Map.groupBy(syncs, ({ kind }) => kind)].map(([kind, list]) => ({
      sync_type: typeOf(kind),
      latest_sync_at: timeOf(list[0]),
      ...volumeOf(list),
    })),
    users: byMember.slice(0, 25).map(([member, own]) => cadenceOf(member, own, since)),
  };
}
