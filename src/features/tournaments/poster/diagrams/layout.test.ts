/*
 * Pins down the geometry of the diagrams with worked numbers, above all at the limits where
 * players, rungs or pools no longer fit.
 */
import { bracketColumns, ladderOf, pairsOf, poolsOf, ringOf } from "./layout";

// The top is 120 - 92 = 28, and eight on a ring make 8 * 7 / 2 = 28 pairs.
test("a ring begins at the top and joins everybody once", () => {
  const [top, right, left] = ringOf(3);
  expect(top).toEqual({ x: 120, y: 28 });
  expect(right?.x).toBeGreaterThan(120);
  expect(left?.x).toBeLessThan(120);
  expect(pairsOf(ringOf(8))).toHaveLength(28);
});

// The height is 42 * (rungs - 1) + 70: no players still give 4 rungs, so 42 * 3 + 70 = 196.
test.each([
  [0, 4, 196],
  [5, 5, 238],
  [10, 7, 322],
])("a ladder of %i players has %i rungs", (players, count, height) => {
  const ladder = ladderOf(players);
  expect(ladder.rungs.map(({ number }) => number).at(-1)).toBe(1);
  expect([ladder.rungs.length, ladder.height]).toEqual([count, height]);
});

test("a bracket narrows to its final", () => {
  expect(bracketColumns().map((column) => column.length)).toEqual([8, 4, 2, 1]);
  expect(bracketColumns()[3]).toEqual([{ x: 240, y: 116 }]);
});

// The places are roster indexes run together, a word for each pool. With 24 players a pool has 6,
// but only five rows fit, so 5 is skipped and the second pool starts at 6.
test.each([
  ["nobody", 0, 4, "0123 4567 891011 12131415"],
  ["five players", 5, 4, "01 23 45 67"],
  ["more than there is room for", 24, 4, "01234 678910 1213141516 1819202122"],
  ["two pools", 4, 2, "01 23"],
  ["more pools than are drawn", 8, 6, "01 23 45 67"],
])("pools of %s", (_, players, pools, places) => {
  const drawn = poolsOf(players, pools);
  expect(drawn.map(({ slots }) => slots.map(({ player }) => player).join("")).join(" ")).toBe(
    places,
  );
});
