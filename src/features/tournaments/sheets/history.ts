import { type Id, isSameId } from "@/api/address";
import type { TournamentMatch } from "@/api/records/tournaments";
import { isGauntlet, isSharedWin } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";

/** What the player has finished, by round, with the gauntlet at the end. */
export const matchesPlayedBy = (player: Id, matches: readonly TournamentMatch[]) =>
  matches
    .filter(
      ({ status, player1_id, player2_id }) =>
        status === "COMPLETED" && (isSameId(player1_id, player) || isSameId(player2_id, player)),
    )
    .toSorted(
      (a, b) =>
        Number(isGauntlet(a)) - Number(isGauntlet(b)) ||
        (isGauntlet(a)
          ? readNumber(a.gauntlet_order) - readNumber(b.gauntlet_order)
          : readNumber(a.round_number) - readNumber(b.round_number)),
    );

export type Outcome = "win" | "loss" | "shared";

/** A match without a winner is lost for both. */
export function outcomeFor(player: Id, match: TournamentMatch): Outcome {
  if (isSharedWin(match)) return "shared";
  return isSameId(match.winner_id, player) ? "win" : "loss";
}

/** "2–1", the first player's wins first. A rung of the gauntlet isn't a series. */
export function seriesScore(match: TournamentMatch) {
  const { player1_wins, player2_wins } = match.scores ?? {};
  if (isGauntlet(match) || (player1_wins == null && player2_wins == null)) return "";
  return `${player1_wins ?? 0}–${player2_wins ?? 0}`;
}
