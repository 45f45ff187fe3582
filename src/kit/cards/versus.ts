import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { seedOf } from "../tournament/matchFacts";

/** A player in a match. One who isn't known yet has no name. */
export type Contender = {
  name?: string | null;
  avatar?: string | null;
  seed_rank?: number | string | null;
  pumbility?: number | string | null;
};

/** The line below a name. Never empty, so that both sides of a plate stay equally high. */
export function contenderLine(player: Contender) {
  const seed = seedOf(player);
  const rating = player.pumbility != null && formatNumber(player.pumbility);
  return [seed && `SEED ${seed}`, rating].filter(Boolean).join(" · ") || " ";
}

const spokenSide = (player: Contender | null | undefined, wins: number) =>
  [player?.name || "TBD", contenderLine(player ?? {}).trim(), plural(wins, "win")]
    .filter(Boolean)
    .join(", ");

/** Both players in one sentence, each with their own wins. */
export const spokenVersus = (
  player1: Contender | null | undefined,
  p1Wins: number,
  player2: Contender | null | undefined,
  p2Wins: number,
) => `${spokenSide(player1, p1Wins)}. ${spokenSide(player2, p2Wins)}`;

/** Whoever opens a battle sets its length, and each mark is a view. */
const longestSeries = 15;

/** How many games a plate has marks for. A series can outrun its best-of when games end level. */
export const gamesShown = (bestOf: number, p1Wins: number, p2Wins: number) =>
  Math.max(Math.min(bestOf, longestSeries), p1Wins + p2Wins);
