import type { Account } from "../accounts.ts";
import { fromPlays } from "../kept.ts";
import { familyAt } from "../ladders.ts";
import { findBests, type WorldPlay } from "../plays.ts";
import { ratingOf, totalRating } from "../rating.ts";
import { isPass } from "../scoring.ts";
import { poolsAt } from "../seededPlays.ts";
import type { StepChart } from "../songs/songs.ts";
import { mondayOf, week, weekKeyOf } from "../weeks.ts";
import type { World } from "../world.ts";
import { type Division, type Pool, pastWeeks } from "./pools.ts";

/** A player's best play of the week on one of its charts. */
export type Entry = {
  play: WorldPlay;
  /** How often they have played the chart that week. */
  attempts: number;
  isClear: boolean;
  rating: number;
  /** For a perfect game. */
  bonus: number;
  points: number;
  /** On its chart. */
  rank: number;
};

/** The scoring rule. Co-op and the easiest levels have no rating: there a perfect score is worth 100. */
function scoreOf({ chart, result }: WorldPlay) {
  const isClear = isPass(result);
  const rating = isClear ? Math.round(ratingOf({ chart, result }) || result.score / 10_000) : 0;
  const bonus = result.plate === "PG" ? 1_000 : 0;
  return { isClear, rating, bonus, points: rating + bonus };
}

/** What the players have reached on a chart, best first. */
const rankEntries = (plays: readonly WorldPlay[]): Entry[] =>
  [...Map.groupBy(plays, ({ player }) => player).values()]
    .flatMap((attempts) =>
      [...findBests(attempts).values()].map((play) => {
        return { play, attempts: attempts.length, ...scoreOf(play) };
      }),
    )
    .sort(
      (a, b) =>
        b.points - a.points ||
        Number(b.isClear) - Number(a.isClear) ||
        b.play.result.score - a.play.result.score,
    )
    .map((entry, index) => ({ ...entry, rank: index + 1 }));

/** One week of the weekly challenge. */
export type Challenge = {
  weekKey: string;
  starts: number;
  ends: number;
  pool: Pool;
  /** The easiest chart first, and on each the best play. */
  entries: Record<Division, readonly Entry[]>;
  /** The family of the title that a player had earned when the week began. Nothing later changes it. */
  bracketOf: (player: Account) => string;
};

const playedWeeks = fromPlays(({ all }) => ({
  plays: Map.groupBy(all, ({ at }) => mondayOf(at)),
  challenges: new Map<number, Challenge>(),
}));

/** Most weeks are never asked for brackets. */
function createBrackets({ plays }: World, starts: number) {
  const known = new Map<Account, string>();
  const compute = ({ id }: Account) => {
    const earlier = plays.of(id).filter(({ at }) => at < starts);
    return familyAt(totalRating([...findBests(earlier).values()].map(ratingOf)));
  };
  return (player: Account) => {
    const bracket = known.get(player) ?? compute(player);
    known.set(player, bracket);
    return bracket;
  };
}

function createChallenge(world: World, starts: number, plays: readonly WorldPlay[]): Challenge {
  const pool = poolsAt(world.start)(starts);
  const onChart = Map.groupBy(plays, ({ chart }) => chart);
  const enter = (charts: readonly StepChart[]) =>
    charts.flatMap((chart) => rankEntries(onChart.get(chart) ?? []));
  return {
    weekKey: weekKeyOf(starts),
    starts,
    ends: starts + week,
    pool,
    entries: { main: enter(pool.main), coop: enter(pool.coop) },
    bracketOf: createBrackets(world, starts),
  };
}

/** All weeks of the weekly challenge, the running one first. */
export function challengesOf(world: World) {
  const { plays, challenges } = playedWeeks(world.plays);
  const running = mondayOf(Date.now());
  const first = mondayOf(world.start) - pastWeeks * week;
  return Array.from({ length: (running - first) / week + 1 }, (_, ago) => {
    const monday = running - ago * week;
    const challenge =
      challenges.get(monday) ?? createChallenge(world, monday, plays.get(monday) ?? []);
    challenges.set(monday, challenge);
    return challenge;
  });
}

export const runningChallenge = (world: World) => challengesOf(world)[0] as Challenge;

export const isRunning = ({ ends }: Challenge) => ends > Date.now();

export const total = <T>(list: readonly T[], pointsOf: (each: T) => number) =>
  list.reduce((sum, each) => sum + pointsOf(each), 0);

/** The players by their points. Equal points share a rank. */
export function standings(entries: readonly Entry[]) {
  const clears = entries.filter(({ isClear }) => isClear);
  const places = [...Map.groupBy(clears, ({ play }) => play.player)]
    .map(([player, own]) => ({
      player,
      points: total(own, ({ points }) => points),
      clears: own.length,
      perfectGames: own.filter(({ bonus }) => bonus).length,
    }))
    .sort((a, b) => b.points - a.points);
  return places.map((place) => ({
    ...place,
    rank: 1 + places.findIndex(({ points }) => points === place.points),
  }));
}

/** Where a player stands among those entries. */
export const standingOf = (entries: readonly Entry[], player: Account) =>
  standings(entries).find((each) => each.player === player);

export const inMode =
  (mode: string) =>
  ({ play }: Entry) =>
    play.chart.mode === mode;

export const inBracket =
  ({ bracketOf }: Challenge, bracket: string) =>
  ({ play }: Entry) =>
    bracketOf(play.player) === bracket;

/** The first three of each category. */
export const awardsOf = (week: Challenge) =>
  Object.entries({
    overall: week.entries.main,
    singles: week.entries.main.filter(inMode("Single")),
    doubles: week.entries.main.filter(inMode("Double")),
    advanced: week.entries.main.filter(inBracket(week, "Advanced")),
    intermediate: week.entries.main.filter(inBracket(week, "Intermediate")),
    coop: week.entries.coop,
  }).flatMap(([category, entries]) =>
    standings(entries)
      .slice(0, 3)
      .map((place) => ({ ...place, category })),
  );
