/*
 * Checks the rules of a battle without any screen: building a co-op pair, naming the next draw,
 * finding the winner and telling who may pick. Two small builders supply a valid battle with two
 * full teams, and each test overrides only the facts it is about.
 */
import type { TeamBattleState } from "@/api/records/teamBattle";
import { activeRound, areTeamsFull, drawLabel, pickingTeams, viewerRole, winnerOf } from "./battle";
import { advanceCoopPair } from "./coopPair";
import { readTeamBattle } from "./read";

/**
 * Member ids follow from the team's: team 1 gets 10 to 13 and team 2 gets 20 to 23, so no player
 * is in both.
 */
const team = (id: number, wins = 0, size = 4) => ({
  id,
  wins,
  members: Array.from({ length: size }, (_, index) => ({ id: 10 * id + index })),
});

/**
 * The facts replace whole entries and aren't merged into them. Whoever overrides the rules has to
 * repeat the team size.
 */
const battle = (facts: Partial<TeamBattleState> = {}): TeamBattleState => ({
  tournament: {},
  rules: { team_size: 4 },
  teams: [team(1), team(2)],
  sets: [],
  rounds: [],
  viewer: {},
  ...facts,
});

// The fourth row shows that a tap on one of a full pair changes nothing. In the last one, ids are
// trimmed, duplicates and blanks dropped, and a blank tap is ignored.
test.each([
  [[], "7", ["7"], null],
  [["7"], "7", [], null],
  [["7"], "9", ["7", "9"], ["7", "9"]],
  [["7", "9"], "7", ["7", "9"], null],
  [["7", "9"], 4, ["9", "4"], ["9", "4"]],
  [[" 7 ", 7, ""], " ", ["7"], null],
])("with %j chosen, a tap on %j chooses %j and submits %j", (chosen, tapped, ids, pair) => {
  expect(advanceCoopPair(chosen, tapped)).toEqual({ selectedIds: ids, pairToSubmit: pair });
});

test.each([
  [undefined, undefined, [], "DRAW GAME 1 · SET 1"],
  [2, undefined, [1, 2, 3, 4], "DRAW THE CO-OP CLOSER · SET 2"],
  [2, 0, [1, 2, 3, 4, 5, 6], "DRAW SUDDEN DEATH · SET 2"],
  [1, 3, [1], "DRAW GAME 2 · SET 1"],
  // The second game was voided.
  [3, undefined, [1, 3, 4, 5], "DRAW GAME 2 · SET 3"],
])("in set %j, with %j games a set and rounds for games %j", (set, games, played, label) => {
  // Each number serves as both round id and game number. Games 1, 3, 4 and 5 therefore leave a
  // gap, and the label must offer game 2 again.
  const state = battle({
    active_set_number: set,
    rules: { team_size: 4, games_per_set: games },
    sets: set ? [{ set_number: set, game_round_ids: played }] : [],
    rounds: played.map((id) => ({ id, game_number: id, status: "COMPLETED", selections: [] })),
  });
  expect(drawLabel(state)).toBe(label);
});

test("a battle may end level, and needs two full teams to begin", () => {
  expect(winnerOf(battle({ teams: [team(1, 2), team(2, 2)] }))).toBeUndefined();
  expect(winnerOf(battle({ teams: [team(1, 2), team(2, 3)] }))?.id).toBe(2);
  expect(areTeamsFull(battle())).toBe(true);
  // The second team has 3 of its 4 players.
  expect(areTeamsFull(battle({ teams: [team(1), team(2, 0, 3)] }))).toBe(false);
  expect(areTeamsFull(battle({ teams: [team(1)] }))).toBe(false);
  // An active id without a matching round counts as no active round.
  expect(activeRound(battle({ active_round_id: 5 }))).toBeUndefined();
});

test("an answer with null for a record is read like one without it", () => {
  const gone = { tournament: null, rules: null, viewer: null, teams: null };
  // The nulls have to go through readTeamBattle first. The helpers then find no teams, which
  // aren't full, and a viewer without any role.
  const state = readTeamBattle(gone as unknown as TeamBattleState);
  expect([areTeamsFull(state), viewerRole(state)]).toEqual([false, "spectator"]);
});

test.each([
  [{ is_admin: true, is_captain: true, team_id: 1 }, "operator", [1, 2]],
  [{ is_captain: true, team_id: "2" }, "captain", [2]],
  [{ is_captain: true, team_id: 3 }, "captain", []],
  [{ team_id: 1 }, "member", []],
  [{ team_id: null }, "spectator", []],
])("the viewer %j is a %s and picks for %j", (viewer, role, teams) => {
  // The battle has teams 1 and 2. An operator picks for both even when also a captain, the team id
  // "2" matches the number 2, and a captain of team 3 has nobody to pick for.
  const state = battle({ viewer });
  expect(viewerRole(state)).toBe(role);
  expect(pickingTeams(state).map(({ id }) => id)).toEqual(teams);
});
