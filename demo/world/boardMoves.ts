import type { Account } from "./accounts.ts";
import { fromPlays } from "./kept.ts";
import type { WorldPlay } from "./plays.ts";
import { ratedCharts, ratingOf } from "./rating.ts";
import { isPass } from "./scoring.ts";
import type { World } from "./world.ts";

/** A score that moved its player on the public board of the chart. */
export type BoardMove = {
  play: WorldPlay;
  /** The player's score there until then; missing for a first entry. */
  before?: WorldPlay;
  /** How much it raised the player's rating. */
  gain: number;
  /** The chart's place among the player's rated ones of its mode, and of all; 0 for none. */
  slots: { mode: number; total: number };
};

/** Boards show 300 players. On those with fewer, everybody has a place. */
const isOnBoard = ({ chart, result }: WorldPlay) =>
  chart.boardPlayers > 0 && (chart.boardPlayers <= 300 || result.score >= 955_000);

function slotAmong(rating: number, others: readonly WorldPlay[]) {
  const slot = 1 + others.filter((other) => ratingOf(other) > rating).length;
  return slot <= ratedCharts ? slot : 0;
}

function asMove(play: WorldPlay, before: WorldPlay | undefined, others: WorldPlay[]): BoardMove {
  const rating = ratingOf(play);
  // Only what lies above the last rated chart counts.
  const bar = others.map(ratingOf).sort((a, b) => b - a)[ratedCharts - 1] ?? 0;
  const worth = (points: number) => Math.max(0, points - bar);
  return {
    play,
    before: before && isOnBoard(before) ? before : undefined,
    gain: worth(rating) - worth(before ? ratingOf(before) : 0),
    slots: {
      mode: slotAmong(
        rating,
        others.filter(({ chart }) => chart.mode === play.chart.mode),
      ),
      total: slotAmong(rating, others),
    },
  };
}

function findMoves(plays: readonly WorldPlay[]) {
  const bests = new Map<number, WorldPlay>();
  const moves: BoardMove[] = [];
  for (const play of plays) {
    const { id } = play.chart;
    const before = bests.get(id);
    if (!isPass(play.result) || (before && before.result.score >= play.result.score)) continue;
    bests.delete(id);
    if (isOnBoard(play)) moves.push(asMove(play, before, [...bests.values()]));
    bests.set(id, play);
  }
  return moves.reverse();
}

const found = fromPlays(() => new Map<Account, readonly BoardMove[]>());

/** A player's moves on the boards, latest first. */
export function boardMovesOf({ plays }: World, player: Account) {
  const moves = found(plays).get(player) ?? findMoves(plays.of(player.id));
  found(plays).set(player, moves);
  return moves;
}
