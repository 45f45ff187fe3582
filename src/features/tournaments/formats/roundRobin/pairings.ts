import { type Id, isSameId } from "@/api/address";
import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";
import { isCompleted } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";

/** The best record first. Players without a seed come after those with one. */
export const inTableOrder = (players: readonly TournamentPlayer[]) =>
  players.toSorted(
    (a, b) =>
      readNumber(b.wins) - readNumber(a.wins) ||
      readNumber(a.losses) - readNumber(b.losses) ||
      (readNumber(a.seed_rank) || 99) - (readNumber(b.seed_rank) || 99),
  );

/** For each name its first letters, as many as tell it from the names before. */
export function shortTags(names: readonly (string | null | undefined)[]) {
  const used = new Set<string>();
  return names.map((name) => {
    const letters = (name ?? "").replace(/[^a-z0-9]/gi, "").toUpperCase();
    const tags = Array.from({ length: Math.max(1, letters.length - 1) }, (_, more) =>
      letters.slice(0, more + 2).padEnd(2, "X"),
    );
    const tag = tags.find((candidate) => !used.has(candidate)) ?? (letters.slice(0, 2) || "??");
    used.add(tag);
    return tag;
  });
}

/** Finds the match between two players. Where they met twice, each order has its own. */
export function pairingsOf(matches: readonly TournamentMatch[]) {
  const keyOf = (one: Id, other: Id) => `${one} ${other}`;
  const byPair = new Map<string, TournamentMatch>();
  for (const match of matches) {
    const { player1_id, player2_id } = match;
    if (player1_id && player2_id) byPair.set(keyOf(player1_id, player2_id), match);
  }
  return (one: Id, other: Id) => byPair.get(keyOf(one, other)) ?? byPair.get(keyOf(other, one));
}

/** A match without a winner counts for neither side. */
export function recordIn(matches: readonly TournamentMatch[], player: Id) {
  const decided = matches.filter(
    (match) =>
      isCompleted(match) &&
      match.winner_id &&
      (isSameId(match.player1_id, player) || isSameId(match.player2_id, player)),
  );
  const wins = decided.filter(({ winner_id }) => isSameId(winner_id, player)).length;
  return { wins, losses: decided.length - wins };
}
