/*
 * Works out who finished where, as a round robin table, a gauntlet table and a final table.
 * getTournamentPlacings picks a source for each: placings stored with a completed phase or with
 * the tournament, else a computation from roster and matches. Round robin players are grouped by
 * equal records, and the ties are then settled by the matches within the group. Gauntlet places
 * follow from the step at which a player lost. Both ways end in snapshotPlayer, which gives roster
 * players and stored placings the same shape.
 */
import { type Id, isSameId } from "@/api/address";
import type {
  StoredPlacing,
  Tournament,
  TournamentMatch,
  TournamentPhase,
  TournamentPlacing,
  TournamentPlayer,
} from "@/api/records/tournaments";
import { isGauntlet, matchesOf, rungsOf } from "@/kit/tournament/matchFacts";
import { parseConfig } from "@/kit/tournament/parseConfig";
import { readNumber, readWhole } from "@/lib/numbers";
import { asRecord, recordsIn } from "@/lib/records";

/** Somebody who can be ranked: on the roster, or in stored placings. */
type Ranked = Partial<TournamentPlayer> & { player_id?: Id | null };

/**
 * Null and undefined become an empty string, and numeric ids become text. Ids must pass through
 * here before they serve as map keys, or 7 and "7" would be two players.
 */
const trimmed = (value: unknown) => String(value ?? "").trim();

/** The id on the roster; empty if there is none. */
const getPlayerId = ({ player_id, id }: Ranked) => trimmed(player_id || id);

/**
 * A seed_rank of 0 is kept; the fallback to seed applies to null and undefined.
 */
const seedOf = ({ seed_rank, seed }: Ranked) => readWhole(seed_rank ?? seed);

/**
 * Takes the rank from the caller and ignores one that the player already carries, so stored
 * placings can be renumbered.
 */
export const snapshotPlayer = (player: Ranked, rank: number): TournamentPlacing => ({
  rank,
  player_id: getPlayerId(player),
  name: trimmed(player.name || "Unknown"),
  avatar: trimmed(player.avatar),
  nationality: trimmed(player.nationality),
  skill_title: trimmed(player.skill_title),
  pumbility: readWhole(player.pumbility),
  wins: readWhole(player.wins),
  losses: readWhole(player.losses),
  points: readNumber(player.points),
  buchholz: readNumber(player.buchholz),
  seed_rank: seedOf(player),
});

/** Ranks in the given order. */
const ranked = (players: readonly Ranked[]) =>
  players.map((player, index) => snapshotPlayer(player, index + 1));

/** Brackets, rungs and timed sessions tell nothing about a tie in a round robin. */
const isRoundRobinTieBreakerMatch = (match: TournamentMatch) =>
  match.status === "COMPLETED" &&
  !!match.player1_id &&
  !!match.player2_id &&
  !isGauntlet(match) &&
  match.match_type !== "hour_of_power" &&
  !match.bracket;

/** What each member of a group has won and lost against the others in it. */
function buildHeadToHeadStats(group: readonly Ranked[], matches: readonly TournamentMatch[]) {
  // The same stats objects are counted up in place below and compared by identity.
  const stats = new Map(group.map((player) => [getPlayerId(player), { wins: 0, losses: 0 }]));
  for (const match of matches.filter(isRoundRobinTieBreakerMatch)) {
    const ids = [trimmed(match.player1_id), trimmed(match.player2_id)];
    const [one, other] = ids.map((id) => stats.get(id));
    // A match against somebody outside the group says nothing about the tie, so both sides must be
    // found.
    if (!one || !other) continue;
    // Comes before the look at winner_id, since a shared win adds a win to both and a loss to
    // neither.
    if (match.scores?.shared_win) {
      one.wins++;
      other.wins++;
      continue;
    }
    const winner = stats.get(trimmed(match.winner_id));
    if (!winner) continue;
    winner.wins++;
    // The map returns one object per id, so comparing with "one" is enough to find the loser.
    (winner === one ? other : one).losses++;
  }
  return stats;
}

/** More wins first, then fewer losses. */
const compareRoundRobinRecord = (a: Ranked, b: Ranked) =>
  readWhole(b.wins) - readWhole(a.wins) || readWhole(a.losses) - readWhole(b.losses);

/** For a tie that no result decides: whoever had the harder task goes first. */
const compareRoundRobinFallback = (a: Ranked, b: Ranked) =>
  readWhole(a.pumbility) - readWhole(b.pumbility) ||
  seedOf(a) - seedOf(b) ||
  String(a.name ?? "").localeCompare(String(b.name ?? ""));

/** Orders players with equal records by the matches between them. */
function sortTieGroup<Player extends Ranked>(
  group: readonly Player[],
  matches: readonly TournamentMatch[],
) {
  // Counted once for the whole group. In a circle where a beat b, b beat c and c beat a, all have
  // 1 and 1, and the fallback decides.
  const stats = buildHeadToHeadStats(group, matches);
  const statsOf = (player: Player) => stats.get(getPlayerId(player));
  return group.toSorted(
    (a, b) =>
      compareRoundRobinRecord(statsOf(a) ?? {}, statsOf(b) ?? {}) ||
      compareRoundRobinFallback(a, b),
  );
}

export function sortRoundRobinPlayers<Player extends Ranked>(
  players: readonly Player[],
  matches: readonly TournamentMatch[],
) {
  // The key is the record, such as "3-1", built from converted numbers so that "3" and 3 land in
  // one group. Players without an id are dropped first, as no match could be tied to them.
  const groups = Map.groupBy(
    players.filter(getPlayerId),
    ({ wins, losses }) => `${readWhole(wins)}-${readWhole(losses)}`,
  );
  // A group exists only once it has a member, and its members share one record, so the first can
  // speak for all when groups are ordered.
  return [...groups.values()]
    .toSorted(([a], [b]) => compareRoundRobinRecord(a as Player, b as Player))
    .flatMap((group) => sortTieGroup(group, matches));
}

/** Ranks a roster, or stored placings anew. */
export const computeRoundRobinPlacings = (
  players: readonly Ranked[],
  matches: readonly TournamentMatch[],
) => ranked(sortRoundRobinPlayers(players, matches));

/** The loser of each rung has its place, the winner of the last one the first. Empty until all are played. */
export function computeGauntletPlacings(
  players: readonly TournamentPlayer[],
  matches: readonly TournamentMatch[],
) {
  const rungs = rungsOf(matches);
  const last = rungs.at(-1);
  // One open rung could still move players, so no partial table is given.
  if (!last || rungs.some((rung) => rung.status !== "COMPLETED" || !rung.winner_id)) return [];

  const sides = rungs.flatMap(({ player1_id, player2_id }) => [player1_id, player2_id]);
  // Takes in the sides of the rungs as well as the roster, so a player who has since left still
  // counts and the places below don't shift.
  const field = new Set([...players.map(getPlayerId), ...sides.map(trimmed)].filter(Boolean));
  const places = new Map<string, number>();
  for (const [index, rung] of rungs.entries()) {
    const { player1_id, player2_id, winner_id, gauntlet_order } = rung;
    const loser = trimmed(isSameId(player1_id, winner_id) ? player2_id : player1_id);
    // A missing or zero gauntlet_order falls back on the position, counted from 1.
    const step = readWhole(gauntlet_order) || index + 1;
    // With six in the field, the loser of step 1 is sixth and the loser of step 5 is second. The
    // lower limit of 2 keeps first place free when the step numbers exceed the field. A later loss
    // by the same player replaces the earlier place.
    if (loser) places.set(loser, Math.max(2, field.size - step + 1));
  }
  // Set last, so it overrides a place from a rung this player had lost before.
  places.set(trimmed(last.winner_id), 1);

  const byId = new Map(players.map((player) => [getPlayerId(player), player]));
  // Losers were entered from the bottom up, hence the sort. Those no longer on the roster are left
  // out, but their place stays vacant.
  return [...places]
    .flatMap(([id, place]) => {
      const player = byId.get(id);
      return player ? [snapshotPlayer(player, place)] : [];
    })
    .toSorted((a, b) => a.rank - b.rank);
}

type TournamentFacts = {
  tournament: Tournament;
  phases: readonly TournamentPhase[];
  players: readonly TournamentPlayer[];
  matches: readonly TournamentMatch[];
};

/** What the service has stored comes first; the rest is computed. */
export function getTournamentPlacings({ tournament, phases, players, matches }: TournamentFacts) {
  const snapshots = asRecord(parseConfig(tournament.placement_snapshots));
  const completed = phases.filter(({ status }) => status === "COMPLETED");
  // If a format was completed more than once, the one furthest down the list counts.
  const roundRobinPhase = completed.findLast(({ format }) => format === "round_robin");
  const gauntletPhase = completed.findLast(({ format }) => format === "gauntlet");
  const lastPhase = completed.at(-1);

  /** A phase decides alone, even if it has none. */
  const stored = (phase: TournamentPhase | undefined, key: string) =>
    recordsIn(phase ? parseConfig(phase.placement_snapshots)?.placings : snapshots?.[key]);
  // Without a phase there is nothing to narrow by, so all matches serve.
  const playedIn = (phase?: TournamentPhase) => (phase ? matchesOf(phase, matches) : matches);
  const unchanged = (placings: readonly StoredPlacing[]) =>
    placings.map((placing) => snapshotPlayer(placing, readWhole(placing.rank)));

  // Stored round robin placings supply the players and records, but not the order: they are ranked
  // again by the matches.
  const storedRoundRobin = stored(roundRobinPhase, "round_robin");
  const roundRobin = computeRoundRobinPlacings(
    storedRoundRobin.length > 0 ? storedRoundRobin : players,
    playedIn(roundRobinPhase),
  );

  const storedGauntlet = stored(gauntletPhase, "gauntlet");
  const gauntlet =
    storedGauntlet.length > 0
      ? unchanged(storedGauntlet)
      : computeGauntletPlacings(players, matches);

  const storedFinal = stored(lastPhase, "final");
  // Says whether a stored final may be ranked again by records. A bracket's order doesn't follow
  // from wins and losses, so it must stay. Without a completed phase, the presence of gauntlet
  // placings decides.
  const isRanked = lastPhase
    ? lastPhase.format === "round_robin" || lastPhase.format === "pools"
    : gauntlet.length === 0;
  // A finished gauntlet outranks the round robin.
  const computed = gauntlet.length > 0 ? gauntlet : roundRobin;
  const final =
    storedFinal.length === 0
      ? computed
      : isRanked
        ? computeRoundRobinPlacings(storedFinal, playedIn(lastPhase))
        : unchanged(storedFinal);

  return { roundRobin, gauntlet, final };
}
