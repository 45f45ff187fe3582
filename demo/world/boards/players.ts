import type { PumbilityMetric } from "@/api/records/boards";
import type { Account } from "../accounts.ts";
import { kept } from "../kept.ts";
import { piugameOf } from "../piugame.ts";
import { findBests } from "../plays.ts";
import { ratedCharts, ratingOf, totalRating } from "../rating.ts";
import { seededCharts } from "../songs/songs.ts";
import { fromStart } from "../starts.ts";
import { day, hour } from "../time.ts";
import type { World } from "../world.ts";
import { type BoardPlay, boardMovesOf, findMoves, isOnBoard } from "./moves.ts";
import { strangerPlays, strangers, withEarlierPlays } from "./strangers.ts";

/** Somebody on the public boards of the score site. Few of them use the app. */
export type BoardPlayer = {
  name: string;
  avatar: string;
  account?: Account;
  /** Computed anew with each call: a thousand players have too many to keep. */
  plays: () => readonly BoardPlay[];
};

/** A player's place on the board of one rating. */
type Standing = {
  player: BoardPlayer;
  /** From 1, even beyond the end of the board. */
  place: number;
  rating: number;
  /** The averages of the charts that count. */
  level: number;
  score: number;
};

/** How many players a board shows. */
export const boardSize = 1_000;

const modes = { overall: undefined, singles: "Single", doubles: "Double" } as const;

export const metrics = Object.keys(modes) as PumbilityMetric[];

type RatedPlay = { play: BoardPlay; rating: number };

/** A player's best plays with what they are worth, most valuable first. */
const rate = (plays: readonly BoardPlay[]): RatedPlay[] =>
  [...findBests(plays).values()]
    .map((play) => ({ play, rating: ratingOf(play) }))
    .filter(({ rating }) => rating > 0)
    .sort((a, b) => b.rating - a.rating);

/** Those that a rating rests on. */
function counted(rated: readonly RatedPlay[], metric: PumbilityMetric) {
  const mode = modes[metric];
  return rated.filter(({ play }) => !mode || play.chart.mode === mode).slice(0, ratedCharts);
}

export const countedPlays = (plays: readonly BoardPlay[], metric: PumbilityMetric) =>
  counted(rate(plays), metric);

export function summarize(rated: readonly RatedPlay[]) {
  const average = (read: (play: BoardPlay) => number) =>
    rated.reduce((sum, { play }) => sum + read(play), 0) / (rated.length || 1);
  return {
    rating: totalRating(rated.map(({ rating }) => rating)),
    level: average(({ chart }) => chart.level),
    score: Math.round(average(({ result }) => result.score)),
  };
}

/** What a player's ratings rested on at some time. */
function summariesAt(plays: readonly BoardPlay[], time: number) {
  const rated = rate(plays.filter(({ at }) => at < time));
  return new Map(metrics.map((metric) => [metric, summarize(counted(rated, metric))]));
}

/** A player as the boards show them since they were last renewed, and as they did the week before. */
function asKnown(player: BoardPlayer, start: number) {
  const plays = player.plays();
  const renewedAt = start - 5 * day;
  return {
    player,
    now: summariesAt(plays, renewedAt),
    earlier: summariesAt(plays, renewedAt - 7 * day),
  };
}

type Known = ReturnType<typeof asKnown>;

const knownStrangers = fromStart((start) => {
  const charts = seededCharts().filter(({ mode }) => mode === "Single" || mode === "Double");
  return strangers.map((stranger) =>
    asKnown({ ...stranger, plays: () => strangerPlays(stranger, charts, start) }, start),
  );
});

function findPlayers(world: World): Known[] {
  const { loginOf } = piugameOf(world);
  const own = [...world.players, ...world.guests].map((account) =>
    asKnown(
      {
        name: loginOf(account)?.active.name ?? account.username.toUpperCase(),
        avatar: account.avatar ?? "",
        account,
        plays: () => world.plays.of(account.id),
      },
      world.start,
    ),
  );
  return [...own, ...knownStrangers(world.start)];
}

/** The three boards at one of the two times, with those who are too far down to be shown. */
function rankAll(known: readonly Known[], time: "now" | "earlier") {
  const rankBy = (metric: PumbilityMetric) => {
    const ranked = known
      .flatMap((each) => {
        const summary = each[time].get(metric);
        return summary?.rating ? { player: each.player, ...summary } : [];
      })
      .sort((a, b) => b.rating - a.rating)
      .map((each, index): Standing => ({ ...each, place: index + 1 }));
    return new Map(ranked.map((standing) => [standing.player, standing]));
  };
  return new Map(metrics.map((metric) => [metric, rankBy(metric)]));
}

/** The official boards. The site renews them once a week, so they may lag behind a player's scores. */
export const boardsOf = kept((world) => {
  const known = findPlayers(world);
  const players = known.map(({ player }) => player);
  const boards = rankAll(known, "now");
  const earlier = rankAll(known, "earlier");
  const standing = (player: BoardPlayer, metric: PumbilityMetric) =>
    boards.get(metric)?.get(player);

  return {
    /** When the service last read them. */
    readAt: world.start - 3 * hour,
    players,
    board: (metric: PumbilityMetric) => [...(boards.get(metric)?.values() ?? [])],
    standing,
    /** By how many places a player rose within a week. */
    rise(player: BoardPlayer, metric: PumbilityMetric) {
      const before = earlier.get(metric)?.get(player)?.place ?? 0;
      return before && before - (standing(player, metric)?.place ?? before);
    },
    player: (name: string, userId?: string) =>
      players.find(({ account }) => account && account.id === userId) ??
      players.find((player) => player.name.toLowerCase() === name.trim().toLowerCase()),
  };
});

/** A player's best plays of the hard charts, as far as the boards of those show them. */
export const boardBests = (player: BoardPlayer) =>
  [...findBests(player.plays()).values()].filter(isOnBoard);

/** A player's moves on those boards, latest first. */
export const movesOf = (world: World, player: BoardPlayer) =>
  player.account
    ? boardMovesOf(world, player.account)
    : findMoves(withEarlierPlays(boardBests(player)));
