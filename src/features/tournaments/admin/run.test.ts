/*
 * Checks what `readRun` tells and offers for a table of tournament states. Each row gives phases,
 * matches and a player count, and the texts expected in order: status, buttons, hint.
 */
import type { TournamentMatch, TournamentPhase } from "@/api/records/tournaments";
import { readRun } from "./run";

/**
 * The id equals the order, so a match can be tied to its phase by that number.
 */
const phase = (phase_order: number, status: string, format = "pools"): TournamentPhase => ({
  id: phase_order,
  phase_order,
  format,
  status,
});
/**
 * The phase is given as the text "1" though phases here have numeric ids, so the rows also cover
 * ids of different types.
 */
const match = (status: string, facts: Partial<TournamentMatch> = {}) => ({
  id: 1,
  phase_id: "1",
  status,
  ...facts,
});
const winners = (status: string, bracket_round: number) =>
  match(status, { bracket: "winners", bracket_round });
/**
 * Two completed matches in round 1 of the winners' bracket; together with a match in round 2 they
 * count as semifinals.
 */
const semifinals = [winners("COMPLETED", 1), winners("COMPLETED", 1)];
const bracket = phase(1, "ACTIVE", "single_elim");
const thirdPlace = "🥉 Add 3rd place match";

test.each<
  [what: string, phases: TournamentPhase[], matches: TournamentMatch[], players: number, string[]]
>([
  [
    "the first phase needs players",
    [phase(1, "PENDING")],
    [],
    1,
    ["Add at least 2 players before starting.", "(▶ Start Pools)"],
  ],
  [
    "phases follow their order",
    [phase(3, "PENDING"), phase(2, "PENDING", "b15"), phase(1, "COMPLETED")],
    [],
    0,
    ["Best 15 is ready to start.", "▶ Start Best 15"],
  ],
  [
    "nothing passes a phase in an unknown state",
    [phase(1, "PAUSED"), phase(2, "PENDING")],
    [],
    2,
    [],
  ],
  [
    "a start that failed half-way",
    [phase(1, "ACTIVE")],
    [match("READY", { phase_id: 2 })],
    2,
    ["Pools is live but has no matches yet.", "Generate matches"],
  ],
  [
    "a bye counts as played",
    [phase(1, "ACTIVE")],
    [match("BYE"), match("READY")],
    2,
    ["Pools — 1/2 matches played.", "1 match left to play before this stage can be completed."],
  ],
  [
    "all are played",
    [phase(1, "ACTIVE")],
    [match("BYE"), match("COMPLETED")],
    2,
    ["Pools — 2/2 matches played.", "Complete Pools"],
  ],
  [
    "the semifinals are over",
    [bracket],
    [...semifinals, winners("COMPLETED", 2)],
    4,
    ["Single Elimination — 3/3 matches played.", thirdPlace, "Complete Single Elimination"],
  ],
  [
    "there is a match for third place",
    [bracket],
    [...semifinals, winners("COMPLETED", 2), match("COMPLETED", { bracket: "third_place" })],
    4,
    ["Single Elimination — 4/4 matches played.", "Complete Single Elimination"],
  ],
])("%s", (_, phases, matches, players, told) => {
  const run = readRun(phases, matches, players);
  // A disabled step is written in parentheses, so a row can tell it from one that can be pressed.
  const steps = run?.steps.map(({ label, disabled }) => (disabled ? `(${label})` : label)) ?? [];
  // Missing parts are dropped: without a run, the list is empty, which is what the row with the
  // unknown state expects.
  expect([run?.status, ...steps, run?.hint].filter(Boolean)).toEqual(told);
});
