/*
 * Pins down the pure functions behind the weekly page: reading a link, the time left, the status,
 * awards, levels and place marks. Times are passed in as numbers, so no clock has to be faked, and
 * most cases sit right at a limit.
 */
import { awardCategories, countdown, levelGroups, placeMark, statusAt, viewOf } from "./week";

// Spaces are trimmed and case is ignored, though the key keeps its own case. Three digits after
// the W fail the pattern, and so does an array, which turns into "2026-W09,2026-W10".
test.each([
  [undefined, "current", "main"],
  [{ weekKey: " 2026-w9 ", division: " COOP " }, "2026-w9", "coop"],
  [{ weekKey: "2026-W123", division: "both" }, "current", "main"],
  [{ weekKey: ["2026-W09", "2026-W10"] }, "current", "main"],
])("a link with %j opens %s, %s", (params, weekKey, division) => {
  expect(viewOf(params)).toMatchObject({ weekKey, division });
});

// Hours and days are rounded down: 59 minutes are 0h, and 48 hours less a minute are 47 full
// hours, hence 1d.
test.each([
  [0, ""],
  [59, "ends in 0h"],
  [24 * 60 - 1, "ends in 23h"],
  [24 * 60, "ends in 1d"],
  [48 * 60 - 1, "ends in 1d"],
])("%i minutes before the end: %j", (minutes, text) => {
  const end = "2026-03-08T23:59:59Z";
  expect(countdown(end, Date.parse(end) - minutes * 60_000)).toBe(text);
});

// The end itself already counts as ended. Without an end time the comparison is false, so an
// active week stays active.
test.each([
  ["active", "2026-03-08T23:59:59Z", 1, "active"],
  ["active", "2026-03-08T23:59:59Z", 0, "ended"],
  ["finalized", "2026-03-08T23:59:59Z", 0, "finalized"],
  ["active", undefined, 0, "active"],
  [undefined, undefined, 0, ""],
])("a week that is %s and ends %s is, %i ms before, %s", (status, ends_at_utc, before, shown) => {
  expect(statusAt({ status, ends_at_utc }, Date.parse("2026-03-08T23:59:59Z") - before)).toBe(
    shown,
  );
});

test("awards: a division's own categories in their order, with one winner and the runners-up", () => {
  const award = (award_key: string, rank: number, user_id: string) => ({
    award_key,
    rank,
    user_id,
  });
  const awards = [
    award("singles", 3, "a"),
    award("coop", 1, "b"),
    award("overall", 2, "c"),
    award("overall", 1, "d"),
    award("overall", 1, "e"),
    award("singles", 2, "f"),
    award("unheard of", 1, "g"),
  ];
  const shown = (division: "main" | "coop") =>
    awardCategories(awards, division).map(({ label, winner, others }) => [
      label,
      winner?.user_id,
      others.map(({ user_id }) => user_id).join(),
    ]);
  // Users d and e both have rank 1: the first one sent is the winner, and the other appears
  // nowhere, since the others need a rank above 1. Singles has no rank 1, so its winner is
  // undefined and f (2) comes before a (3).
  expect(shown("main")).toEqual([
    ["Overall", "d", "c"],
    ["Singles", undefined, "f,a"],
  ]);
  expect(shown("coop")).toEqual([["Co-Op", "b", ""]]);
});

test("levels stand in the order of their numbers, and co-op has only its own charts", () => {
  const byLevel = { 10: [{ id: 1, mode: "Single" }], 9: [{ id: 2, mode: "CoOp" }], 11: [] };
  const levels = (division: "main" | "coop") =>
    levelGroups(byLevel, division).map(({ level }) => level);
  // Sorted as text, "10" would come before "9". Level 11 has no charts and drops out; for co-op
  // level 10 drops out too, as its one chart is a single.
  expect([levels("main"), levels("coop")]).toEqual([["9", "10"], ["9"]]);
  expect([1, 3, 4].map(placeMark)).toEqual(["🥇", "🥉", "#4"]);
});
