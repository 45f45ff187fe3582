/*
 * Checks the helpers behind the brackets, crosstables, pools and spoken labels on plain data,
 * without rendering anything. The tests share three players and a builder that makes a completed
 * match, whose facts each case overrides.
 */
import type { TournamentMatch } from "@/api/records/tournaments";
import { buildPlayerMap } from "@/kit/tournament/matchFacts";
import { columnsOf, linkBetween } from "./bracket/bracket";
import { levelRange } from "./levels";
import { pairingsOf, recordIn, shortTags } from "./roundRobin/pairings";
import { poolStandings, poolsOf } from "./roundRobin/pools";
import { spokenMatch } from "./sides";

const ana = { id: 1, name: "Ana" };
const jo = { id: 2, name: "Jo" };
const sam = { id: 3, name: "Sam" };
const players = buildPlayerMap([ana, jo, sam]);

let lastId = 0;
/**
 * The ids are strings here but numbers in the players, so the tests also cover comparing the two
 * kinds. The facts are spread last, so a case can blank a player or change the status.
 */
const match = (one: number, other: number, facts: Partial<TournamentMatch> = {}) => ({
  id: ++lastId,
  status: "COMPLETED",
  player1_id: String(one),
  player2_id: String(other),
  ...facts,
});

// Anabel finds AN taken and moves on to ANA, and J is padded to JX. Sa has no longer tag to offer,
// so it repeats SA. A name without Latin letters or digits becomes XX, and the next such name
// falls back to ??.
test.each([
  [
    ["Ana", "Anabel", "Jo", "J"],
    ["AN", "ANA", "JO", "JX"],
  ],
  [
    ["Sam", "Samuel", "Sa"],
    ["SA", "SAM", "SA"],
  ],
  [
    ["꽃길만", "", null],
    ["XX", "??", "??"],
  ],
])("%j have the tags %j", (names, tags) => {
  expect(shortTags(names)).toEqual(tags);
});

test("only matches with a winner count, and two meetings keep a cell each", () => {
  const first = match(1, 2, { winner_id: 2 });
  const second = match(2, 1, { winner_id: "2" });
  const shared = match(1, 3, { scores: { shared_win: 1 } });
  const running = match(3, 2, { status: "READY" });
  const matches = [first, second, shared, running];

  const find = pairingsOf(matches);
  expect([find(1, 2), find(2, 1), find(3, 1)]).toEqual([first, second, shared]);
  // Ana lost to Jo twice. The shared match has no winner, so it adds neither a win nor a loss,
  // which also puts Sam with 0–0 ahead of Ana with 0–2.
  expect(recordIn(matches, 1)).toEqual({ wins: 0, losses: 2 });
  expect(poolStandings(matches, players).map(({ name, wins }) => [name, wins])).toEqual([
    ["Jo", 2],
    ["Sam", 0],
    ["Ana", 0],
  ]);
});

test("pools are called by letters for as long as there are any", () => {
  // A missing pool reads as 0 and so becomes A, 7 is the last letter, H, and 8 is past the letters
  // and gives 8 + 1.
  const matches = [8, 7, null].map((pool_id) => match(1, 2, { pool_id }));
  expect(poolsOf(matches).map(({ name }) => name)).toEqual(["POOL A", "POOL H", "POOL 9"]);
});

test.each([
  [
    [1, 1, 2, 3, 4],
    ["Round 1", "Quarterfinals", "Semifinals", "Final!"],
  ],
  // Without a first round.
  [
    [3, 2],
    ["Final!", "Round 3"],
  ],
  [[0], ["Final!"]],
])("the rounds %j are headed %j", (rounds, labels) => {
  const columns = columnsOf(rounds.map((bracket_round) => match(1, 2, { bracket_round })));
  expect(columns.map(({ label, isFinal }) => label + (isFinal ? "!" : ""))).toEqual(labels);
});

test("lines lead on where each match has a next one, and end at the final", () => {
  const rounds = [1, 1, 2, 2, 3].map((bracket_round) => match(1, 2, { bracket_round }));
  const columns = columnsOf(rounds);
  // The last column is handed itself as the next one, so its undefined comes from being the final
  // and not from a missing neighbour.
  expect(columns.map((column, at) => linkBetween(column, columns[at + 1] ?? column))).toEqual([
    "straight",
    "pairs",
    undefined,
  ]);
});

test.each([
  [18, 18, "18"],
  [17, 19, "17–19"],
  [18, null, "18–"],
  [null, 19, ""],
])("levels from %j to %j read %s", (difficulty_min, difficulty_max, text) => {
  expect(levelRange({ difficulty_min, difficulty_max })).toBe(text);
});

test.each<[Partial<TournamentMatch>, string]>([
  [
    { winner_id: 1, scores: { player1_wins: 2, player2_wins: 0 } },
    "Ana versus Jo, Final, Ana won, 2 to 0",
  ],
  [{ scores: { shared_win: true } }, "Ana versus Jo, Final, draw"],
  [{ status: "ready", player2_id: null }, "Ana versus TBD, In play"],
  [{ status: "READY", player2_id: null, is_bye: true }, "Ana versus TBD, Bye"],
])("%j is said as %j", (facts, sentence) => {
  expect(spokenMatch(match(1, 2, facts), players)).toBe(sentence);
});
