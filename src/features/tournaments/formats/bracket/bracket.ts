import type { TournamentMatch } from "@/api/records/tournaments";
import { isBye, isCompleted } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";

/** "winners", "losers", "grand_finals", "third_place", or nothing in a bracket without others. */
export const bracketOf = ({ bracket }: TournamentMatch) => (bracket ?? "").toLowerCase();

const roundOf = ({ bracket_round, round_number }: TournamentMatch) =>
  readNumber(bracket_round) || readNumber(round_number) || 1;

const lastRounds = ["Final", "Semifinals", "Quarterfinals"];

export type BracketColumn = { label: string; isFinal: boolean; matches: TournamentMatch[] };

/** One column a round, the first one first. */
export function columnsOf(matches: readonly TournamentMatch[]): BracketColumn[] {
  const rounds = [...Map.groupBy(matches, roundOf)].toSorted(([a], [b]) => a - b);
  return rounds.map(([round, roundMatches]) => ({
    label: lastRounds[rounds.length - round] ?? `Round ${round}`,
    isFinal: round === rounds.length,
    matches: roundMatches.toSorted(
      (a, b) => readNumber(a.bracket_position) - readNumber(b.bracket_position),
    ),
  }));
}

/** How a column's matches lead to those of the next one: two to one, each to its own, or in no plain way. */
export function linkBetween(column: BracketColumn, next: BracketColumn | undefined) {
  if (!next || column.isFinal) return undefined;
  if (column.matches.length === next.matches.length * 2) return "pairs";
  return column.matches.length === next.matches.length ? "straight" : undefined;
}

export type BracketLink = ReturnType<typeof linkBetween>;

/** Both players are known, and the match isn't over. */
export const canRun = (match: TournamentMatch) =>
  !isBye(match) && !isCompleted(match) && !!match.player1_id && !!match.player2_id;
