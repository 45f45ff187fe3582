/*
 * Sums up some days at the venue: who played, what they cleared, improved and earned, and what
 * went on around it. `roundupOf` selects the plays and groups them by player, `partOf` works out
 * each player's share, and many of the overall lists and sums are put together from those shares.
 * Titles are found by comparing what a player had earned before and after each day. The plays have
 * to stay oldest first, since the first and last entries mark the bounds of a day.
 */
import { sum } from "@/lib/numbers";
import { ukTodayKey } from "@/lib/time/venueClock";
import type { Account } from "../accounts.ts";
import { achievementsOf } from "../achievements.ts";
import { endOf, eventsOf } from "../events.ts";
import { deedsOf } from "../exploreDeeds.ts";
import { findBests, type WorldPlay } from "../plays.ts";
import { ratingOf } from "../rating.ts";
import { isPass } from "../scoring.ts";
import { minute, serverTime } from "../time.ts";
import { cabinetNames } from "../venue/venue.ts";
import { visitsOf } from "../venue/visits.ts";
import type { World } from "../world.ts";
import { feedItemsOf } from "./footprint.ts";
import { type Dated, playsWithin, totalSteps } from "./playFigures.ts";

const inCents = (value: number) => Math.round(100 * value) / 100;
const countOf = <T>(list: readonly T[]) => new Set(list).size;

const chartOf = ({ chart: { song, mode, level } }: WorldPlay) => ({
  title: song.title,
  mode,
  level,
});

const asCard = (play: WorldPlay) => ({
  ...chartOf(play),
  username: play.player.username,
  score: play.result.score,
  grade: play.result.grade,
  plate: play.result.plate,
  jacket: play.chart.song.jacket,
});

const byScore = (a: WorldPlay, b: WorldPlay) => b.result.score - a.result.score;
/**
 * Equal levels give a difference of 0, so the score decides: level 20 with 900,000 comes before
 * level 19 with 990,000, but after level 20 with 950,000.
 */
const byLevel = (a: WorldPlay, b: WorldPlay) => b.chart.level - a.chart.level || byScore(a, b);

/** What these plays did for their player, each with the score that it beat. */
const deedsIn = (world: World, player: Account, plays: readonly WorldPlay[]) =>
  plays.flatMap((play) => {
    const deed = deedsOf(world.plays, player).get(play);
    // A play without a deed becomes an empty array, which `flatMap` removes.
    return deed ? { play, ...deed } : [];
  });

type Deeds = ReturnType<typeof deedsIn>;

/** The titles that a day's plays have earned. They are awarded once the scores are in. */
function titlesFrom(world: World, player: Account, day: readonly WorldPlay[]) {
  const [first, last] = [day[0] as WorldPlay, day.at(-1) as WorldPlay];
  // Works out the titles as if play had stopped just before `until`, by giving `achievementsOf` a
  // `plays` that is cut to that moment.
  const earnedBy = (until: number) => {
    // Starts from all of the player's plays, also those outside the window or on other machines,
    // so that titles earned earlier aren't taken for new ones.
    const known = world.plays.of(player.id).filter(({ at }) => at < until);
    const plays = { of: () => known, bests: () => findBests(known) };
    return achievementsOf(world, player, { plays });
  };
  const before = new Set(earnedBy(first.at).map(({ tier_id }) => tier_id));
  // `until` is exclusive, so the added millisecond lets the day's last play count.
  return earnedBy(last.at + 1)
    .filter(({ tier_id }) => !before.has(tier_id))
    .map(({ series_name, name }) => ({
      user_id: player.id,
      username: player.username,
      series: series_name,
      tier: name ?? "",
      awarded_at: serverTime(last.at + 20 * minute),
    }));
}

/** A day's clears, shown by the one that was worth most. */
function asBatch(clears: Deeds) {
  // Sorts a copy, so the caller's clears keep their order. Gain decides first, then level, then
  // score.
  const [best] = [...clears].sort((a, b) => b.gain - a.gain || byLevel(a.play, b.play));
  if (!best) return [];
  return {
    ...asCard(best.play),
    id: best.play.id,
    chart_count: clears.length,
    pumbility_gain: inCents(sum(clears.map(({ gain }) => gain))),
  };
}

/** What one player did at the venue. */
function partOf(world: World, player: Account, dated: readonly Dated[]) {
  const plays = dated.map(({ play }) => play);
  const days = [...Map.groupBy(dated, ({ day }) => day).values()].map((day) =>
    day.map(({ play }) => play),
  );
  const deeds = deedsIn(world, player, plays);
  // They filled empty places among the rated charts, and so added all that they are worth instead of a margin.
  const fillers = deeds.filter(({ gain, isRated }) => isRated && !gain);
  // A single filler leaves the player without clears here: `new_clears` is 0 and the fillers are
  // reported in `filled`. Otherwise each day gives a list, possibly empty, of the deeds that had
  // no earlier play to beat.
  const clears = fillers.length
    ? []
    : days.map((day) => deedsIn(world, player, day).filter(({ before }) => !before));
  const passes = plays.filter(({ result }) => isPass(result));
  // `toSorted` leaves `passes` in order of play. Without a pass, this and `hardest` are undefined,
  // and so are the fields made from them.
  const [best] = passes.toSorted(byScore);
  const [hardest] = passes.toSorted(byLevel);
  const titles = days.flatMap((day) => titlesFrom(world, player, day));
  // Fillers have no gain, so `pumbility_earned` doesn't contain their worth. `filled` takes it
  // from `ratingOf` instead.
  return {
    titles,
    clears,
    upscores: deeds.flatMap(({ play, before }) => (before ? { play, before } : [])),
    filled: {
      username: player.username,
      chart_count: fillers.length,
      pumbility_gain: inCents(sum(fillers.map(({ play }) => ratingOf(play)))),
    },
    row: {
      user_id: player.id,
      username: player.username,
      first_link: fillers.length > 0,
      plays: plays.length,
      steps: totalSteps(dated),
      charts: countOf(plays.map(({ chart }) => chart)),
      new_clears: clears.flat().length,
      pumbility_earned: inCents(sum(deeds.map(({ gain }) => gain))),
      best_chart: best && { ...chartOf(best), grade: best.result.grade },
      best_score: best?.result.score,
      hardest_chart: hardest && chartOf(hardest),
      achievements: titles.map(({ series, tier }) => ({ series, tier })),
    },
  };
}

/**
 * Going from 950,000 to 962,500 makes `gained` 12,500.
 */
const asUpscore = ({ play, before }: { play: WorldPlay; before: WorldPlay }) => ({
  ...chartOf(play),
  username: play.player.username,
  jacket: play.chart.song.jacket,
  old_score: before.result.score,
  new_score: play.result.score,
  old_grade: before.result.grade,
  new_grade: play.result.grade,
  gained: play.result.score - before.result.score,
});

/** What has come of some days at the venue, both included. */
export function roundupOf(world: World, from: string, to: string) {
  // Compares whole day keys, so a moment late on the last day still counts.
  const isWithin = ({ at }: { at: number }) => ukTodayKey(at) >= from && ukTodayKey(at) <= to;
  // Plays on machines other than the venue's cabinets are left out here, before anything is
  // counted.
  const dated = playsWithin(world, { from, to }).filter(({ play }) =>
    cabinetNames.includes(play.machine),
  );
  const plays = dated.map(({ play }) => play);
  const passes = plays.filter(({ result }) => isPass(result));
  // Players with equally many plays keep the order of their first play in the window. `players`
  // and `backfills` take over this order.
  const parts = [...Map.groupBy(dated, ({ play }) => play.player)]
    .map(([player, own]) => partOf(world, player, own))
    .sort((a, b) => b.row.plays - a.row.plays);
  const filled = parts.flatMap((part) => (part.row.first_link ? part.filled : []));
  const upscores = parts.flatMap((part) => part.upscores.map(asUpscore));
  const titles = parts.flatMap((part) => part.titles);
  // An event counts if it overlaps the window at all: one that began earlier and ends on the first
  // day is included.
  const events = eventsOf(world).filter(
    (event) => ukTodayKey(event.starts) <= to && ukTodayKey(endOf(event)) >= from,
  );
  // Whoever replied to several events counts once in `rsvps`. `by_day` needs no sorting, because
  // its groups appear in the order of the plays. The sorts that work in place only touch arrays
  // made within this function.
  return {
    window: { from, to },
    event: events[0] && { title: events[0].title },
    totals: {
      plays: plays.length,
      players_who_played: parts.length,
      steps: totalSteps(dated),
      charts: countOf(plays.map(({ chart }) => chart)),
      songs: countOf(plays.map(({ chart }) => chart.song)),
      new_clears: sum(parts.map(({ row }) => row.new_clears)),
      achievements: titles.length,
      checkins: visitsOf(world).all.filter(isWithin).length,
      rsvps: countOf(events.flatMap(({ rsvps }) => [...rsvps.keys()])),
      posts: [...feedItemsOf(world)].filter((item) => item.type === "post" && isWithin(item))
        .length,
      upscores: upscores.length,
    },
    pumbility: {
      earned: inCents(sum(parts.map(({ row }) => row.pumbility_earned))),
      backfilled: inCents(sum(filled.map(({ pumbility_gain }) => pumbility_gain))),
      first_link_count: filled.length,
    },
    by_day: [...Map.groupBy(dated, ({ day }) => day)].map(([day, list]) => ({
      day,
      plays: list.length,
      players: countOf(list.map(({ play }) => play.player)),
    })),
    players: parts.map(({ row }) => row),
    top_scores: passes.toSorted(byScore).slice(0, 20).map(asCard),
    // The level of a co-op chart is the number of its players.
    hardest_cleared: passes
      .filter(({ chart }) => chart.mode !== "CoOp")
      .sort(byLevel)
      .slice(0, 20)
      .map(asCard),
    upscores: upscores.sort((a, b) => b.gained - a.gained),
    new_clears: parts
      .flatMap(({ clears }) => clears.flatMap(asBatch))
      .sort((a, b) => b.pumbility_gain - a.pumbility_gain),
    achievements: titles.sort((a, b) => a.awarded_at.localeCompare(b.awarded_at)),
    backfills: filled,
  };
}
