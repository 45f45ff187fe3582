import type { TournamentPlayer } from "@/api/records/tournaments";
import { seedOf } from "@/kit/tournament/matchFacts";

/** Seeded players first, the others by name. */
export const sortRoster = (players: readonly TournamentPlayer[]) =>
  players.toSorted(
    (a, b) => (seedOf(a) ?? 999) - (seedOf(b) ?? 999) || (a.name ?? "").localeCompare(b.name ?? ""),
  );
