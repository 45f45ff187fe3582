import type { TournamentPlayer } from "@/api/records/tournaments";
import { readWhole } from "@/lib/numbers";

/** Undefined for a player without a seed. */
export const seedOf = ({ seed_rank }: TournamentPlayer) => readWhole(seed_rank) || undefined;

/** Seeded players first, the others by name. */
export const sortRoster = (players: readonly TournamentPlayer[]) =>
  players.toSorted(
    (a, b) => (seedOf(a) ?? 999) - (seedOf(b) ?? 999) || (a.name ?? "").localeCompare(b.name ?? ""),
  );
