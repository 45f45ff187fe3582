import type { BoardImprovement } from "@/api/records/progress";
import type { Account } from "../accounts.ts";
import { fromPlays } from "../kept.ts";
import type { WorldPlay } from "../plays.ts";
import { ratedCharts, ratingOf } from "../rating.ts";
import { isPass } from "../scoring.ts";
import { chartFacts } from "../songs/songs.ts";
import { minute, serverTime } from "../time.ts";
import type { World } from "../world.ts";

/** A play as the public boards know it, whether or not its player uses the app. */
export type BoardPlay = Pick<WorldPlay, "id" | "chart" | "result" | "at">;

/** A score that moved its player on the public board of the chart. */
type BoardMove = {
  play: BoardPlay;
  /** The player's score there until then; missing for a first entry. */
  before?: BoardPlay;
  /** How much it raised the player's rating. */
  gain: number;
  /** The chart's place among the player's rated ones of its mode, and of all; 0 for none. */
  slots: { mode: number; total: number };
};

/** Boards show 300 players. On those with fewer, everybody has a place. */
export const isOnBoard = ({ chart, result }: BoardPlay) =>
  chart.boardPlayers > 0 && (chart.boardPlayers <= 300 || result.score >= 955_000);

function slotAmong(rating: number, others: readonly BoardPlay[]) {
  const slot = 1 + others.filter((other) => ratingOf(other) > rating).length;
  return slot <= ratedCharts ? slot : 0;
}

function asMove(play: BoardPlay, before: BoardPlay | undefined, others: BoardPlay[]): BoardMove {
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

/** From plays in the order they were played; the latest move comes first. */
export function findMoves(plays: readonly BoardPlay[]): readonly BoardMove[] {
  const bests = new Map<number, BoardPlay>();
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

const asImprovement = (
  { play, before, gain, slots }: BoardMove,
  playerName: string,
): BoardImprovement => ({
  id: play.id,
  kind: before ? "upscore" : "new_entry",
  ...chartFacts(play.chart),
  old_score: before?.result.score,
  new_score: play.result.score,
  rating_delta: gain,
  top50_position_mode: slots.mode,
  top50_position_total: slots.total,
  player_name: playerName,
  // The boards don't tell when a score was played; it is known if the play was imported too.
  played_at: play.id % 4 ? serverTime(play.at) : "",
  detected_at: serverTime(Math.min(play.at + 50 * minute, Date.now())),
});

type MoveFilter = { mode?: string; before?: string };

/** A player's latest moves as the service tells them. Boards know players by name only. */
export const improvementsOf = (
  moves: readonly BoardMove[],
  playerName: string,
  { mode, before }: MoveFilter,
) =>
  moves
    .filter(({ play }) => !mode || play.chart.mode === mode)
    .map((move) => asImprovement(move, playerName))
    .filter(({ detected_at }) => !before || String(detected_at) < before)
    .slice(0, 40);
