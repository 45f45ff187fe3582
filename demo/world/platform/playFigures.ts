/*
 * Turns the world's plays into statistics for a span of days: totals, groupings, rankings and how
 * much of the catalogue was touched. Each play is first paired with its venue day, hour and step
 * count, so later code can filter and group without converting times again. `playsWithin` cuts
 * that list to a window, and `playFigures` hands the cut list to the grouping helpers. It stays
 * oldest first, and `Map.groupBy` keeps that order within groups, so a group's first and last
 * entries are read as its earliest and latest plays.
 */
import { getScoreRank } from "@/kit/grade/grades";
import { sum } from "@/lib/numbers";
import { weekdayOf } from "@/lib/time/days";
import { ukClock, ukTodayKey } from "@/lib/time/venueClock";
import { fromPlays } from "../kept.ts";
import type { WorldPlay } from "../plays.ts";
import type { Result } from "../scoring.ts";
import { songPlaysOf } from "../songs/plays.ts";
import { serverTime } from "../time.ts";
import type { World } from "../world.ts";

/** The first day of the game's present version. */
const phoenix2From = "2026-07-20";

/** Days of the venue's calendar, both included. What is missing doesn't narrow it. */
export type Window = { from?: string; to?: string; era?: string };

export type Dated = { play: WorldPlay; day: string; hour: number; steps: number };

const judgements = ["perfect", "great", "good", "bad", "miss"] as const;

/**
 * A miss counts as a step too: 300 perfect, 20 great, 5 good, 3 bad and 2 missed make 330.
 */
export const stepsIn = (result: Result) => sum(judgements.map((name) => result[name]));

const dated = fromPlays(({ all }) =>
  all.map((play): Dated => {
    // Read as a number, so that "09" becomes 9 and equals the index used in `by_hour`.
    const hour = Number(ukClock(play.at).slice(0, 2));
    return { play, day: ukTodayKey(play.at), hour, steps: stepsIn(play.result) };
  }),
);

/**
 * Day keys compare as text. The day `phoenix2From` itself already belongs to phoenix2, the day
 * before it to phoenix1.
 */
const eraOf = ({ day }: Dated) => (day < phoenix2From ? "phoenix1" : "phoenix2");

/** The plays of those days, oldest first. */
export const playsWithin = ({ plays }: World, { from = "", to = "9999", era }: Window) =>
  dated(plays).filter(
    (each) => each.day >= from && each.day <= to && (!era || eraOf(each) === era),
  );

/**
 * Players, charts and songs are objects, which a `Set` tells apart by identity: two plays count as
 * one chart only if they hold the same chart object.
 */
const countOf = <T>(list: readonly Dated[], pick: (play: WorldPlay) => T) =>
  new Set(list.map(({ play }) => pick(play))).size;

const playersIn = (list: readonly Dated[]) => countOf(list, ({ player }) => player);
const chartsIn = (list: readonly Dated[]) => countOf(list, ({ chart }) => chart);
export const totalSteps = (list: readonly Dated[]) => sum(list.map(({ steps }) => steps));

const inTenths = (value: number) => Math.round(10 * value) / 10;
/**
 * A whole of 0 is replaced by 1, so 0 of 0 gives 0 instead of NaN. One of three gives 33.3.
 */
const percent = (part: number, whole: number) => inTenths((100 * part) / (whole || 1));

/** By what they have in common, the most plays first. */
const ranked = <Key>(list: readonly Dated[], keyOf: (each: Dated) => Key) =>
  [...Map.groupBy(list, keyOf)].sort(([, a], [, b]) => b.length - a.length);

/** By what they have in common, in its own order. */
const inOrder = <Key extends string | number>(
  list: readonly Dated[],
  keyOf: (each: Dated) => Key,
) => [...Map.groupBy(list, keyOf)].sort(([a], [b]) => (a < b ? -1 : 1));

const levelsIn = (list: readonly Dated[]) =>
  inOrder(list, ({ play }) => play.chart.level).map(([level, { length: plays }]) => ({
    level,
    plays,
  }));

/** The best first. */
const grades = Array.from({ length: 201 }, (_, step) => getScoreRank((200 - step) * 5_000).label);

/** One that was reached with an empty life bar counts as that grade. */
const gradesIn = (list: readonly Dated[]) =>
  [...Map.groupBy(list, ({ play }) => play.result.grade.replace(/^x_/, ""))]
    .sort(([a], [b]) => grades.indexOf(a) - grades.indexOf(b))
    .map(([grade, { length: plays }]) => ({ grade, plays }));

function topPlayer(own: readonly Dated[]) {
  // Needs at least one play, oldest first. Groups from `Map.groupBy` are never empty, which is why
  // the casts hold.
  const [first, last] = [own[0] as Dated, own.at(-1) as Dated];
  const { id, username } = first.play.player;
  const inMode = (mode: string) => own.filter(({ play }) => play.chart.mode === mode).length;
  // Plays in further modes, such as co-op, go to `other` as the remainder, so the three add up to
  // `plays`.
  const [single, double] = [inMode("Single"), inMode("Double")];
  return {
    user_id: id,
    username,
    plays: own.length,
    steps: totalSteps(own),
    distinct_charts: chartsIn(own),
    distinct_songs: countOf(own, ({ chart }) => chart.song),
    average_level: inTenths(sum(own.map(({ play }) => play.chart.level)) / own.length),
    first_play: serverTime(first.play.at),
    last_play: serverTime(last.play.at),
    mode_mix: { single, double, other: own.length - single - double },
    levels: levelsIn(own),
  };
}

/** How much of the catalogue has been played. A song's mode counts whatever its level is by now. */
function coverageOf({ songs }: World, list: readonly Dated[]) {
  // Text keys match by value, which the intersection below relies on.
  const modeOf = ({ song, mode }: WorldPlay["chart"]) => `${mode} ${song.title}`;
  const modes = new Set(songs.charts.map(modeOf));
  const played = new Set(list.map(({ play }) => modeOf(play.chart)));
  const songsPlayed = new Set(list.map(({ play }) => play.chart.song));
  const present = list.filter((each) => eraOf(each) === "phoenix2");
  const changed = list.filter(
    (each) => eraOf(each) === "phoenix1" && each.play.chart.earlierLevel !== each.play.chart.level,
  );
  // The intersection drops played modes that the catalogue doesn't have, so this share can't pass
  // 100. With 30 of 400 modes played it is 7.5.
  return {
    song_coverage_pct: percent(played.intersection(modes).size, modes.size),
    songs_untouched: songs.songs.filter((song) => !songsPlayed.has(song)).length,
    catalogue_song_modes: modes.size,
    p2_chart_coverage_pct: percent(chartsIn(present), songs.charts.length),
    played_not_in_catalogue: chartsIn(changed),
  };
}

/** Everything that follows from the plays of a window. `top` is the length of the rankings. */
export function playFigures(world: World, window: Window, top: number) {
  const list = playsWithin(world, window);
  const steps = totalSteps(list);
  // Days without plays have no entry, so the length is the number of active days.
  const byDay = inOrder(list, ({ day }) => day);
  // The sort is stable, so of equally busy days the earliest wins. Without plays this is
  // undefined, and so is `busiest_day`.
  const [busiest] = ranked(list, ({ day }) => day);
  // Leads from a play back to its dated entry. Plays outside the window are missing from it, which
  // is how the song lists below are narrowed.
  const own = new Map(list.map((each) => [each.play, each]));
  // Songs left without a play in the window are dropped, so that `songs.length` can serve as the
  // number of songs played.
  const songs = [...songPlaysOf(world.plays)]
    .map(([song, plays]) => [song, plays.flatMap((play) => own.get(play) ?? [])] as const)
    .filter(([, plays]) => plays.length)
    .sort(([, a], [, b]) => b.length - a.length);
  // `by_hour` lists all 24 hours, zeros included, whereas days, months and weekdays without plays
  // are left out. `by_level` takes the modes by number of plays, and the levels within each mode
  // in ascending order.
  return {
    span: { first_day: byDay[0]?.[0], last_day: byDay.at(-1)?.[0], active_days: byDay.length },
    totals: {
      plays: list.length,
      steps,
      steps_per_play: Math.round(steps / (list.length || 1)),
      players_with_plays: playersIn(list),
      songs_played: songs.length,
      charts_played: chartsIn(list),
    },
    by_day: byDay.map(([day, plays]) => ({ day, plays: plays.length, steps: totalSteps(plays) })),
    by_month: inOrder(list, ({ day }) => day.slice(0, 7)).map(([month, plays]) => ({
      month,
      plays: plays.length,
      steps: totalSteps(plays),
    })),
    busiest_day: busiest && {
      day: busiest[0],
      plays: busiest[1].length,
      players: playersIn(busiest[1]),
    },
    by_hour: Array.from({ length: 24 }, (_, hour) => ({
      hour,
      plays: list.filter((each) => each.hour === hour).length,
    })),
    by_weekday: inOrder(list, ({ day }) => weekdayOf(day)).map(([weekday, { length: plays }]) => ({
      weekday,
      plays,
    })),
    coverage: coverageOf(world, list),
    eras: inOrder(list, eraOf).map(([era, plays]) => ({
      era,
      first_play: plays[0]?.day,
      last_play: plays.at(-1)?.day,
      plays: plays.length,
      steps: totalSteps(plays),
      players: playersIn(plays),
    })),
    top_players: ranked(list, ({ play }) => play.player)
      .slice(0, top)
      .map(([, plays]) => topPlayer(plays)),
    by_mode: ranked(list, ({ play }) => play.chart.mode).map(([mode, plays]) => ({
      mode,
      plays: plays.length,
      charts: chartsIn(plays),
      steps: totalSteps(plays),
    })),
    by_level: ranked(list, ({ play }) => play.chart.mode).flatMap(([mode, plays]) =>
      levelsIn(plays).map((each) => ({ mode, ...each })),
    ),
    judgements: Object.fromEntries(
      judgements.map((name) => [name, sum(list.map(({ play }) => play.result[name]))]),
    ),
    by_grade: gradesIn(list),
    top_songs: songs.slice(0, top).map(([{ title }, plays]) => ({
      title,
      plays: plays.length,
      players: playersIn(plays),
      steps: totalSteps(plays),
    })),
    top_charts: ranked(list, ({ play }) => play.chart)
      .slice(0, top)
      .map(([{ song, mode, level }, plays]) => ({
        title: song.title,
        mode,
        level,
        plays: plays.length,
        players: playersIn(plays),
      })),
  };
}
