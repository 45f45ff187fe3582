/*
 * Checks the plain functions that turn a battle record into its series line, result and host, and
 * the reading of a play mode from text. The records come from a short string with one letter per
 * chart, and the second argument overrides fields. No app or service is involved.
 */
import type { Duel } from "@/api/records/battles";
import { gamesOf, isHost, resultLine, resultTitle, seriesLine, standingOf } from "./battle";
import { playModeOf } from "./playModes";

/** A letter for each chart: won by player 1 or 2, "=" if drawn, "?" if it waits. */
const battle = (charts: string, more: Partial<Duel> = {}): Duel => ({
  id: 1,
  player1_name: "mina",
  songs: [...charts].map((result, id) => ({
    id,
    winner: { 1: "player1", 2: "player2", "=": "draw" }[result] ?? null,
  })),
  ...more,
});

// `best_of` counts as text or as a number, and 0 means an open battle. There "121" has three wins,
// so the plate shows 3 + 1 = 4 games, while an empty battle still shows 3.
test.each([
  [battle("1=", { best_of: "3", mode: "doubles" }), "BEST OF 3 · DOUBLES · 1 DRAW", 3],
  [battle("==1", { best_of: 5, mode: "odd" }), "BEST OF 5 · SINGLE + DOUBLE · 2 DRAWS", 5],
  [battle("121", { best_of: 0, mode: "singles" }), "OPEN BATTLE · SINGLES", 4],
  [battle(""), "OPEN BATTLE · SINGLE + DOUBLE", 3],
])("case %#: the plate tells the series", (duel, line, games) => {
  const standing = standingOf(duel);
  expect([seriesLine(duel, standing), gamesOf(duel, standing)]).toEqual([line, games]);
});

// The title follows the battle's own winner, not the charts: "1" with no winner is just over. A
// waiting chart isn't counted, so "12?" has two played.
test.each([
  ["1=1", "player1", "mina wins", "3 charts played · 1 tied"],
  ["2", "player2", "Player 2 wins", "1 chart played"],
  ["12?", "draw", "Battle drawn", "2 charts played"],
  ["1", null, "Battle over", "1 chart played"],
])("charts %s with the winner %s: %s", (charts, winner, title, line) => {
  const duel = battle(charts, { winner, status: "completed" });
  expect(standingOf(duel).isOver).toBe(true);
  expect([resultTitle(duel), resultLine(standingOf(duel))]).toEqual([title, line]);
});

// The record holds ids as numbers and the session as text, so 7 must match "7". A creator takes
// the role from player 1.
test("a battle without a creator is hosted by its first player", () => {
  const seats = { player1_user_id: 7, player2_user_id: 8 };
  expect(isHost(battle("", seats), "7")).toBe(true);
  expect(isHost(battle("", { ...seats, creator_user_id: 9 }), "7")).toBe(false);
  expect(isHost(battle(""), undefined)).toBe(false);
});

// Case and a final "s" don't matter. Anything else, even a missing mode, means both.
test.each([
  ["Single", "singles"],
  ["DOUBLE", "doubles"],
  ["doubles", "doubles"],
  ["coop", "both"],
  [undefined, "both"],
])("the mode %j is %s", (asked, mode) => {
  expect(playModeOf(asked)).toBe(mode);
});
