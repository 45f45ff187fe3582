import type { PhaseConfig } from "@/api/records/tournaments";
import { pace } from "../pace.ts";
import { seat, unplayed } from "./matches.ts";
import type { Entry, Side, StoredMatch, StoredPhase } from "./records.ts";

const sides: readonly [Side, Side] = ["player1_id", "player2_id"];

type Levels = Pick<StoredMatch, "difficulty_min" | "difficulty_max">;
type Create = (facts: Partial<StoredMatch> & Levels) => StoredMatch;

const levelsOf = ({ difficulty_min = 18, difficulty_max = 22 }: PhaseConfig): Levels => ({
  difficulty_min,
  difficulty_max,
});

function levelsOfRound(config: PhaseConfig, round: number): Levels {
  const bands = config.round_levels ?? [];
  const band = bands.find((each) => each.round === round) ?? bands.at(-1);
  return levelsOf(band ? { difficulty_min: band.min, difficulty_max: band.max } : config);
}

/** Rounds in which everybody meets everybody once. Of an odd number, one rests in each. */
function roundsOf(entries: readonly Entry[]) {
  const [first, ...others] = entries.length % 2 ? [...entries, null] : entries;
  return others.map((_, turn) => {
    const ring = [first, ...others.slice(turn), ...others.slice(0, turn)];
    return ring.slice(0, ring.length / 2).map((one, place) => [one, ring.at(-1 - place)] as const);
  });
}

function drawRoundRobin(
  phase: StoredPhase,
  entries: readonly Entry[],
  create: Create,
  pool?: number,
) {
  const rounds = roundsOf(entries);
  const legs = phase.config.rounds_per_pool ?? 1;
  return Array.from({ length: pool === undefined ? 1 : legs }, (_, leg) =>
    rounds.flatMap((pairs, index) =>
      pairs.map((pair, order) => {
        const match = create({
          ...levelsOf(phase.config),
          round_number: leg * rounds.length + index + 1,
          schedule_order: order + 1,
          pool_id: pool,
        });
        for (const [place, side] of sides.entries()) seat({ match, side }, pair[place]?.id ?? null);
        return match;
      }),
    ),
  ).flat();
}

/** The best are dealt out first, there and back again, so that the pools are equally strong. */
function drawPools(phase: StoredPhase, create: Create) {
  const count = Math.min(phase.config.pool_count || 4, Math.floor(phase.entries.length / 2));
  const order = [...Array(count).keys()];
  const poolAt = (place: number) =>
    (Math.floor(place / count) % 2 ? order.toReversed() : order)[place % count];
  return order.flatMap((pool) => {
    const entries = phase.entries.filter((_, place) => poolAt(place) === pool);
    return drawRoundRobin(phase, entries, create, pool);
  });
}

/** Who meets whom in the first round, so that the best two can only meet in the final: 0 7 3 4 1 6 2 5. */
function seeding(size: number) {
  let order = [0];
  while (order.length < size) {
    const last = 2 * order.length - 1;
    order = order.flatMap((seed) => [seed, last - seed]);
  }
  return order;
}

/** Rounds of a bracket, from the first on, by the number of their matches. */
function createRounds(
  phase: StoredPhase,
  bracket: string,
  sizes: readonly number[],
  create: Create,
) {
  return sizes.map((size, index) =>
    Array.from({ length: size }, (_, position) =>
      create({
        ...levelsOfRound(phase.config, index + 1),
        bracket,
        bracket_round: index + 1,
        bracket_position: position + 1,
        round_number: index + 1,
      }),
    ),
  );
}

/** Leads to the match that two neighbours of the round before share. */
const wayIn = (round: readonly StoredMatch[] | undefined, place: number) => {
  const match = round?.[Math.floor(place / 2)];
  return match && { match, side: sides[place % 2] as Side };
};

function createWinners(phase: StoredPhase, create: Create) {
  const depth = Math.ceil(Math.log2(phase.entries.length));
  const sizes = Array.from({ length: depth }, (_, round) => 2 ** (depth - 1 - round));
  const rounds = createRounds(phase, "winners", sizes, create);
  for (const [index, round] of rounds.entries()) {
    for (const [place, match] of round.entries()) match.winnerTo = wayIn(rounds[index + 1], place);
  }
  return rounds;
}

function seatAll({ entries }: StoredPhase, first: readonly StoredMatch[] = []) {
  for (const [place, seed] of seeding(2 * first.length).entries()) {
    seat(wayIn(first, place), entries[seed]?.id ?? null);
  }
}

function drawSingle(phase: StoredPhase, create: Create) {
  const rounds = createWinners(phase, create);
  seatAll(phase, rounds[0]);
  return rounds.flat();
}

/** Whoever loses goes on in the losers bracket, whose rounds take in the losers of the other one by turns. */
function drawDouble(phase: StoredPhase, create: Create) {
  const winners = createWinners(phase, create);
  const sizes = winners.slice(1).flatMap(({ length }) => [length, length]);
  const losers = createRounds(phase, "losers", sizes, create);
  const [[final] = []] = createRounds(phase, "grand_finals", [1], create);
  if (!final) return [];

  for (const [index, round] of winners.entries()) {
    for (const [place, match] of round.entries()) {
      // From the other end, so that nobody meets the same opponent again at once.
      const joined = losers[2 * index - 1]?.at(-1 - place);
      match.loserTo = index
        ? joined && { match: joined, side: "player2_id" }
        : (wayIn(losers[0], place) ?? { match: final, side: "player2_id" });
    }
  }
  for (const [index, round] of losers.entries()) {
    for (const [place, match] of round.entries()) {
      const next = losers[index + 1];
      const across = next?.[place];
      match.winnerTo = !next
        ? { match: final, side: "player2_id" }
        : index % 2
          ? wayIn(next, place)
          : across && { match: across, side: "player1_id" };
    }
  }
  const last = winners.at(-1)?.[0];
  if (last) last.winnerTo = { match: final, side: "player1_id" };
  seatAll(phase, winners[0]);
  return [...winners.flat(), ...losers.flat(), final];
}

/** From the lowest two up: whoever wins meets the next one, on a harder chart. */
function drawGauntlet({ entries, config }: StoredPhase, create: Create) {
  const { start_level: start = 19, final_level: top = 24, final_level_max: hardest = top } = config;
  const climbers = entries.toReversed();
  const rungs = climbers.slice(1).map((_, index) => {
    const isLast = index === climbers.length - 2;
    const share = index / Math.max(1, climbers.length - 2);
    const level = isLast ? top : Math.round(start + share * (top - start));
    return create({
      match_type: "gauntlet",
      gauntlet_order: index + 1,
      difficulty_min: level,
      difficulty_max: isLast ? Math.max(hardest, level) : level,
    });
  });
  for (const [index, match] of rungs.entries()) {
    const next = rungs[index + 1];
    if (next) match.winnerTo = { match: next, side: "player2_id" };
    seat({ match, side: "player1_id" }, climbers[index + 1]?.id ?? null);
  }
  const [first] = rungs;
  if (first) seat({ match: first, side: "player2_id" }, climbers[0]?.id ?? null);
  return rungs;
}

/** One entry a player, open until the time is up. */
const drawSession = ({ entries, config }: StoredPhase, create: Create) =>
  entries.map(({ id }) =>
    create({
      ...levelsOf(config),
      match_type: "hour_of_power",
      status: "READY",
      player1_id: id,
      awaited: 0,
      // Three minutes stand for an hour.
      settlesAt: Date.now() + (config.duration_minutes ?? 60) * 3_000 * pace.factor,
    }),
  );

/** All matches of a phase, those that nobody has to play included. */
export function drawMatches(phase: StoredPhase, nextId: () => number): StoredMatch[] {
  const create: Create = (facts) => ({
    ...unplayed(),
    id: nextId(),
    phase_id: phase.id,
    best_of: Number(phase.config.best_of) === 1 ? 1 : 3,
    ...facts,
  });
  switch (phase.format) {
    case "pools":
      return drawPools(phase, create);
    case "single_elim":
      return drawSingle(phase, create);
    case "double_elim":
      return drawDouble(phase, create);
    case "gauntlet":
      return drawGauntlet(phase, create);
    case "hour_of_power":
    case "b15":
      return drawSession(phase, create);
    default:
      return drawRoundRobin(phase, phase.entries, create);
  }
}
