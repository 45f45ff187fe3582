import type { TournamentMatch } from "@/api/records/tournaments";
import type { PlayerMap } from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";
import { recordIn } from "./pairings";

/** The pools with their matches: "POOL A" to "POOL H", then "POOL 9". */
export const poolsOf = (matches: readonly TournamentMatch[]) =>
  [...Map.groupBy(matches, ({ pool_id }) => readNumber(pool_id))]
    .toSorted(([a], [b]) => a - b)
    .map(([pool, poolMatches]) => ({
      name: `POOL ${"ABCDEFGH"[pool] ?? pool + 1}`,
      matches: poolMatches,
    }));

/** Whoever plays in the pool, with the record of its matches alone. */
export function poolStandings(matches: readonly TournamentMatch[], players: PlayerMap) {
  const ids = matches.flatMap(({ player1_id, player2_id }) => [player1_id, player2_id]);
  // A bye can come as a match that was won.
  const played = matches.filter(({ player1_id, player2_id }) => player1_id && player2_id);
  return [...new Set(ids.map((id) => players.get(id)))]
    .filter((player) => !!player)
    .map((player) => ({ ...player, ...recordIn(played, player.id) }))
    .toSorted(
      (a, b) =>
        b.wins - a.wins || a.losses - b.losses || (a.name ?? "").localeCompare(b.name ?? ""),
    );
}
