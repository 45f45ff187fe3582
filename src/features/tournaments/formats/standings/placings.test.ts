/*
 * Checks how placings are worked out, from the order within a round robin to the choice between
 * stored and computed lists for a whole tournament. Players have one-letter ids and a match is a
 * pair of letters with the winner first, so that a whole table fits in a short string such as
 * "cab" or "1a 2c 3b". The first two groups of cases call the round robin and gauntlet functions
 * directly. The last one goes through getTournamentPlacings with snapshots and phases.
 */
import type { Tournament, TournamentMatch, TournamentPhase } from "@/api/records/tournaments";
import { computeGauntletPlacings, getTournamentPlacings, sortRoundRobinPlayers } from "./placings";

/**
 * Wins may be text, as one case gives "3" to prove that it is compared as a number.
 */
type Player = { id: string; wins?: number | string; losses?: number; [field: string]: unknown };

/**
 * The name equals the id, so a tie that nothing else decides comes out in alphabetical order of
 * the ids.
 */
const player = (id: string, wins: number | string, losses: number, facts = {}): Player => ({
  id,
  name: id,
  wins,
  losses,
  ...facts,
});

/** "ab": a beat b. */
const beat = (pair: string, facts: Partial<TournamentMatch> = {}): TournamentMatch => ({
  id: pair,
  status: "COMPLETED",
  player1_id: pair.charAt(1),
  player2_id: pair.charAt(0),
  winner_id: pair.charAt(0),
  ...facts,
});

/**
 * A shared win has no winner_id, so the flag in scores is all that tells it from a match without a
 * result.
 */
const drawn = (pair: string) => beat(pair, { winner_id: null, scores: { shared_win: 1 } });
const order = (players: readonly { id?: unknown }[]) => players.map(({ id }) => id).join("");

// Players are mostly listed in another order than the expected one, so that leaving the input
// untouched would fail. In the three-way tie a, b and c each have one win and one loss among
// themselves. The ratings put a (300) last, and seeds 2 and 3 put b before c. The win of d over a
// doesn't count there, because d has another record and so stands in another group.
test.each<[what: string, expected: string, players: Player[], matches: TournamentMatch[]]>([
  [
    "wins before losses, whatever their type",
    "cab",
    [player("a", 2, 0), player("b", 1, 0), player("c", "3", 5)],
    [],
  ],
  [
    "the match between two",
    "ba",
    [player("a", 2, 1, { pumbility: 1 }), player("b", 2, 1, { pumbility: 9 })],
    [beat("ba")],
  ],
  [
    "three that beat each other: the lower rating, then the lower seed",
    "dbca",
    [
      player("a", 2, 1, { pumbility: 300, seed_rank: 1 }),
      player("b", 2, 1, { pumbility: 200, seed_rank: 2 }),
      player("c", 2, 1, { pumbility: 200, seed: 3 }),
      player("d", 3, 0),
    ],
    ["ab", "bc", "ca", "da"].map((pair) => beat(pair)),
  ],
  [
    "three that didn't all beat each other",
    "cab",
    [player("a", 3, 2), player("b", 3, 2), player("c", 3, 2)],
    // Two wins for c; one win and one loss for a.
    [beat("ca"), beat("cb"), beat("ab"), beat("dc")],
  ],
  [
    "a shared win counts for both",
    "abc",
    [player("c", 2, 2), player("b", 2, 2), player("a", 2, 2)],
    [drawn("ab"), beat("ac"), beat("bc")],
  ],
  [
    "other formats and open matches tell nothing",
    "ab",
    [player("b", 1, 1), player("a", 1, 1)],
    [
      beat("ba", { bracket: "winners" }),
      beat("ba", { match_type: "gauntlet" }),
      beat("ba", { match_type: "hour_of_power" }),
      beat("ba", { status: "READY" }),
    ],
  ],
  ["nobody without an id", "a", [player("", 5, 0), player("a", 1, 0)], []],
])("round robin: %s", (_, expected, players, matches) => {
  expect(order(sortRoundRobinPlayers(players, matches))).toBe(expected);
});

/**
 * Rank and id in one word, so "8c" is player c in eighth place and gaps between ranks stay
 * visible.
 */
const places = (list: readonly { rank: number; player_id: string }[]) =>
  list.map(({ rank, player_id }) => `${rank}${player_id}`).join(" ");
/**
 * Without a gauntlet_order the position in the list is the step, so pairs are written from the
 * first rung to the last.
 */
const rungs = (...pairs: string[]) => pairs.map((pair) => beat(pair, { match_type: "gauntlet" }));
const roster = (ids: string) => [...ids].map((id) => player(id, 0, 0));

// With ten players and three rungs the losers take places 10, 9 and 8 and the winner takes 1,
// leaving 2 to 7 empty. The player who has left still counts towards the size of the field, which
// is why c stays third although two players are listed.
test.each<[what: string, expected: string, players: string, matches: TournamentMatch[]]>([
  ["six players", "1a 2c 3b 4e 5d 6f", "abcdef", rungs("ef", "ed", "ce", "cb", "ac")],
  ["four of ten players", "1a 8c 9b 10d", "abcdefghij", rungs("cd", "cb", "ac")],
  [
    "rungs out of order",
    "1a 2b 3c",
    "abc",
    [
      beat("ab", { match_type: "gauntlet", gauntlet_order: 2 }),
      beat("bc", { match_type: "gauntlet", gauntlet_order: 1 }),
    ],
  ],
  ["a rung still open", "", "abc", [...rungs("bc"), { id: 2, match_type: "gauntlet" }]],
  ["a player who has left", "1a 3c", "ac", rungs("bc", "ab")],
])("gauntlet: %s", (_, expected, ids, matches) => {
  expect(places(computeGauntletPlacings(roster(ids), matches))).toBe(expected);
});

describe("of a tournament", () => {
  // Everybody gets the same record of 2 and 1, so a new ranking of these placings rests on the
  // matches alone.
  const stored = (...ids: string[]) =>
    ids.map((player_id, place) => ({ player_id, rank: place + 1, wins: 2, losses: 1 }));
  // The id is the format itself, which lets the matches below belong to the phase "pools" by name.
  // Placings are stored as JSON text, and without them the snapshot is undefined.
  const phase = (format: string, placings?: object[]): TournamentPhase => ({
    id: format,
    format,
    status: "COMPLETED",
    placement_snapshots: placings && JSON.stringify({ placings }),
  });
  // The records rise from a to c, so a ranking computed from the roster reads c, b, a, the reverse
  // of the stored order a, b, c. That tells the two sources apart.
  const players = [player("a", 1, 0), player("b", 2, 0), player("c", 3, 0)];
  // In the pools, c beat b, b beat a and c beat a.
  const matches = ["cb", "ba", "ca"].map((pair) => beat(pair, { phase_id: "pools" }));

  // The snapshot "{" is broken JSON and has to count as nothing stored.
  test.each<[what: string, expected: object, snapshots: unknown, phases: TournamentPhase[]]>([
    ["nothing stored", { final: "1c 2b 3a", roundRobin: "1c 2b 3a", gauntlet: "" }, "{", []],
    [
      "pools are ranked again by their own matches",
      { final: "1c 2b 3a" },
      {},
      [phase("round_robin"), phase("pools", stored("a", "b", "c"))],
    ],
    [
      "a bracket stays as it is stored",
      { final: "1a 2b 3c", roundRobin: "1c 2b 3a" },
      { final: stored("c") },
      [phase("single_elim", stored("a", "b", "c"))],
    ],
    [
      "a phase without placings doesn’t fall back on the tournament’s",
      { roundRobin: "1c 2b 3a", final: "1c 2b 3a" },
      { round_robin: stored("a"), final: stored("a") },
      [phase("round_robin")],
    ],
    [
      "a stored gauntlet keeps the final as it is",
      { gauntlet: "1b 2a", final: "1b 2c" },
      { gauntlet: stored("b", "a"), final: stored("b", "c") },
      [],
    ],
  ])("%s", (_, expected, placement_snapshots, phases) => {
    const tournament = { id: 1, placement_snapshots } as Tournament;
    const placings = getTournamentPlacings({ tournament, phases, players, matches });
    const told = Object.entries(placings).map(([list, each]) => [list, places(each)]);
    // Lists that a case doesn't mention are not compared, as toMatchObject checks just the keys it
    // is given.
    expect(Object.fromEntries(told)).toMatchObject(expected);
  });
});
