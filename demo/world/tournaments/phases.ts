/*
 * Takes a phase from pending to completed: tells whether it may start, picks its field, draws its
 * matches, adds extra ones, and ranks the players at the end. The placings stored by one phase
 * decide the field of the next. A phase has to be activated before its matches are generated,
 * because the draw reads the entries set then.
 */
import {
  computeGauntletPlacings,
  computeRoundRobinPlacings,
  snapshotPlayer,
} from "@/features/tournaments/formats/standings/placings";
import { createIds } from "../ids.ts";
import { kept } from "../kept.ts";
import type { World } from "../world.ts";
import { drawMatches } from "./draw.ts";
import { isOpen, seat, unplayed } from "./matches.ts";
import {
  asPlayer,
  type Entry,
  phasesOf,
  recordIn,
  type StoredMatch,
  type StoredPhase,
  type StoredTournament,
} from "./records.ts";

const matchIds = kept(() => ({ next: createIds("tournament match") }));

/** Those whom the advancement rule lets play on, the best first. A rule without its number stops nobody. */
function advancedFrom({ entries, placings, matches, advancement }: StoredPhase) {
  const { type, threshold = 0 } = advancement;
  // A count of 0 is taken as no limit too, so everybody passes.
  const count = advancement.count || entries.length;
  const poolOf = (id: string) =>
    matches.find(({ player1_id, player2_id }) => [player1_id, player2_id].includes(Number(id)))
      ?.pool_id;
  // Relies on placings being sorted best first. With two per pool and placings from pools 0, 0, 1,
  // 0, the fourth has two of their own pool ahead and is out, while the third has none and is in.
  const advanced = placings.filter(({ player_id, points }, place) => {
    if (type === "top_n") return place < count;
    if (type === "threshold") return points >= threshold;
    if (type !== "per_pool_top_n") return true;
    const ahead = placings.slice(0, place);
    return ahead.filter((other) => poolOf(other.player_id) === poolOf(player_id)).length < count;
  });
  return advanced.flatMap(
    ({ player_id }) => entries.find(({ id }) => id === Number(player_id)) ?? [],
  );
}

/** Whoever comes to the first phase without a seed is seeded by rating. */
function seeded(world: World, { entries }: StoredTournament) {
  const ratingOf = (entry: Entry) => Number(asPlayer(world, entry).pumbility);
  const order = entries.toSorted(
    (a, b) => (a.seed ?? 999) - (b.seed ?? 999) || ratingOf(b) - ratingOf(a),
  );
  // Writes to the roster's own entries, so the seeds outlast this call. Even asking reasonToWait
  // about a pending first phase sets them. Seeds that were given stay as they are.
  for (const [place, entry] of order.entries()) entry.seed ??= place + 1;
  return order;
}

/** Who would play in a phase. */
function fieldOf(world: World, tournament: StoredTournament, phase: StoredPhase) {
  const phases = phasesOf(tournament);
  // For the first phase the index is -1, which finds nothing, so the field comes from the roster.
  const before = phases[phases.indexOf(phase) - 1];
  return before ? advancedFrom(before) : seeded(world, tournament);
}

/** Why a phase can't start yet. */
export function reasonToWait(world: World, tournament: StoredTournament, phase: StoredPhase) {
  const phases = phasesOf(tournament);
  const before = phases.slice(0, phases.indexOf(phase));
  if (phase.status !== "PENDING") return "This stage has already started";
  if (before.some(({ status }) => status !== "COMPLETED")) return "Complete the stage before first";
  // Checked last, since a phase has no placings to advance from until it is completed.
  if (fieldOf(world, tournament, phase).length > 1) return undefined;
  return before.length > 0
    ? "Fewer than 2 players have advanced to this stage"
    : "Add at least 2 players before starting";
}

/**
 * Checks nothing itself, so ask reasonToWait first. The field is fixed here: later changes to the
 * roster list don't reach the entries of a running phase.
 */
export function activate(world: World, tournament: StoredTournament, phase: StoredPhase) {
  phase.entries = fieldOf(world, tournament, phase);
  phase.status = "ACTIVE";
  tournament.phase = "ACTIVE";
}

/** Draws the matches of a phase once. */
export function generate(world: World, phase: StoredPhase, again = false) {
  // Drawing again replaces the whole list, results and added matches included.
  if (again || phase.matches.length === 0) {
    phase.matches = drawMatches(phase, matchIds(world).next);
  }
}

/** One more match at the levels of another, for two who have already met somebody there. */
function addMatch(
  world: World,
  phase: StoredPhase,
  like: StoredMatch,
  players: readonly (number | null)[],
  facts: Partial<StoredMatch>,
) {
  // The order of the spreads matters: unplayed() clears the players and results copied from the
  // other match. It doesn't clear winnerTo and loserTo, so that match should lead nowhere, as the
  // finals passed in here do.
  const match: StoredMatch = {
    ...like,
    ...unplayed(),
    id: matchIds(world).next(),
    ...facts,
  };
  const [one = null, other = null] = players;
  // A new match awaits two players, so it takes both calls to open it. A null on either side would
  // turn it into a bye.
  seat({ match, side: "player1_id" }, one);
  seat({ match, side: "player2_id" }, other);
  phase.matches.push(match);
}

/** Lets the losers of the semifinals meet. False if they can't, or do already. */
export function addThirdPlace(world: World, phase: StoredPhase) {
  const { matches, format } = phase;
  const final = matches.find(({ bracket, winnerTo }) => bracket === "winners" && !winnerTo);
  const semifinals = matches.filter(({ winnerTo }) => winnerTo && winnerTo.match === final);
  // A semifinal that was a bye has no loser to seat, so with three players in the bracket there is
  // no match for third place.
  const isPossible =
    format === "single_elim" &&
    semifinals.length === 2 &&
    semifinals.every(({ status }) => status === "COMPLETED") &&
    !matches.some(({ bracket }) => bracket === "third_place");
  if (!final || !isPossible) return false;
  const losers = semifinals.map(({ winner_id, player1_id, player2_id }) =>
    winner_id === player1_id ? player2_id : player1_id,
  );
  addMatch(world, phase, final, losers, { bracket: "third_place" });
  return true;
}

/** Whoever comes from the losers bracket has to win the grand final twice. */
export function addReset(world: World, phase: StoredPhase) {
  const finals = phase.matches.filter(({ bracket }) => bracket === "grand_finals");
  const [final] = finals;
  // The draw seats the winner of the losers bracket as player 2, so only a win on that side calls
  // for another match. A second grand final already there means this was done before.
  if (!final?.winner_id || final.winner_id !== final.player2_id || finals.length > 1) return;
  if (!phase.config.grand_final_reset) return;
  const players = [final.player1_id, final.player2_id];
  // Round 2 gives it a depth of 102 against 101, so the placings go by this match and not by the
  // first final.
  addMatch(world, phase, final, players, { bracket_round: 2, round_number: 2 });
}

/** How far a match is from the first round. The one for third place lies between semifinals and final. */
const depthOf = ({ bracket, bracket_round }: StoredMatch) =>
  Number(bracket_round) + (bracket === "grand_finals" ? 100 : bracket === "third_place" ? -0.5 : 0);

/** By how far they came, then by who won there. */
function bracketOrder({ entries, matches }: StoredPhase) {
  // In a bracket of eight the final is round 3: its winner reaches 3.25 and its loser 3, the
  // winner for third place 2.75 and the loser 2.5. Byes don't count, and whoever completed no
  // match gets 0.
  const reachOf = ({ id }: Entry) => {
    const own = matches.filter(
      ({ status, player1_id, player2_id }) =>
        status === "COMPLETED" && [player1_id, player2_id].includes(id),
    );
    const last = own.toSorted((a, b) => depthOf(a) - depthOf(b)).at(-1);
    return last ? depthOf(last) + (last.winner_id === id ? 0.25 : 0) : 0;
  };
  // The sort is stable, so players who came equally far keep the order of the field, the better
  // one first.
  return entries.toSorted((a, b) => reachOf(b) - reachOf(a));
}

function placingsOf(world: World, phase: StoredPhase) {
  const { format, matches, entries } = phase;
  const asField = (entry: Entry) => {
    const record = recordIn(matches, entry);
    // Only timed sessions give points. In other formats the number of wins stands in for them.
    return { ...asPlayer(world, entry, record), points: record.points || record.wins };
  };
  const field = entries.map(asField);
  const listed = (players: typeof field) =>
    players.map((player, place) => snapshotPlayer(player, place + 1));
  switch (format) {
    case "round_robin":
    case "pools":
      return computeRoundRobinPlacings(field, matches);
    case "gauntlet":
      return computeGauntletPlacings(field, matches);
    case "single_elim":
    case "double_elim":
      return listed(bracketOrder(phase).map(asField));
    default:
      return listed(field.toSorted((a, b) => b.points - a.points));
  }
}

/**
 * A phase without matches isn't played yet. Byes count as done, which is also how timed sessions
 * end.
 */
export const isPlayed = ({ matches }: StoredPhase) => matches.length > 0 && !matches.some(isOpen);

/** Ends a tournament that has no phase left to play. */
export function endIfOver(tournament: StoredTournament) {
  const { phases } = tournament;
  // Without the check for length, a tournament with no phases would end at once, as every() is
  // true of an empty list.
  if (phases.length > 0 && phases.every(({ status }) => status === "COMPLETED")) {
    tournament.phase = "COMPLETED";
  }
}

export function complete(world: World, tournament: StoredTournament, phase: StoredPhase) {
  // Has to be set before endIfOver, which looks at the status of this phase too.
  phase.status = "COMPLETED";
  phase.placings = placingsOf(world, phase);
  endIfOver(tournament);
}
