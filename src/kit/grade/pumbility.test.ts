/*
 * Pins what a play is worth, how much a level weighs in singles and doubles, and how values are
 * cut to two decimals. The plays cover the spellings of mode, grade and plate as well as those
 * that are worth nothing.
 */
import { calculatePumbility, pumbilityLevelWeight, truncate2 } from "./pumbility";

// A missing grade and "PASS" are worth the same at equal scores, 340.4. Level 9, co-op, a broken
// grade and F give 0 even with a PG plate. A score of 0 or null gives 0 too, yet a play without
// any score field still counts by its grade, 292.6.
test.each([
  [{ level: 20, mode: "Single", grade: "SSS+", plate: "PG", score: 998_000 }, 357.2],
  [{ level: 24, mode: "Double", grade: "SSS", score: 991_000 }, 372.5],
  [{ level: 22, mode: "Single", grade: "AAA+", plate: "UG", score: 961_000 }, 354.51],
  [{ level: 22, mode: "Double", grade: "AAA+", plate: "UG", score: 961_000 }, 347.04],
  [{ level: 20, mode: "Double", score: 985_000 }, 340.4],
  [{ level: 20, mode: "Double", grade: "PASS", score: 985_000 }, 340.4],
  [{ level: 26, mode: "Single", grade: "S", plate: "eg", score: 972_000 }, 409.36],
  [{ level: "17", mode: "doubles", grade: "aa_p", plate: " sg ", score: "941000" }, 300.57],
  [{ level: 10, mode: "Single", grade: "D", score: 460_000 }, 234.95],
  [{ level: 9, mode: "Single", grade: "SSS+", plate: "PG", score: 998_000 }, 0],
  [{ level: 18, mode: "CoOp", grade: "SSS+", plate: "PG", score: 998_000 }, 0],
  [{ level: 18, mode: "d", grade: "x_SS", plate: "PG", score: 985_000 }, 0],
  [{ level: 18, mode: "s", grade: "F", plate: "PG", score: 985_000 }, 0],
  [{ level: 18, mode: "Double", grade: "A", plate: "RG", score: 0 }, 0],
  [{ level: 18, mode: "Double", grade: "A", plate: "rg", score: null }, 0],
  [{ level: 18, mode: "Double", grade: "A", plate: "rg" }, 292.6],
  [undefined, 0],
])("%j is worth %d", (play, value) => {
  expect(calculatePumbility(play)).toBe(value);
});

test("singles weigh one level more than doubles", () => {
  // Nothing below level 10 weighs anything. A single of 23 weighs 1, as does a double of 24.
  const levels = [9, 10, 20, 23, 24, 26, 28];
  expect(levels.map((level) => pumbilityLevelWeight(level, "Single"))).toEqual([
    0, 0.74, 0.94, 1, 1.04, 1.12, 1.2,
  ]);
  expect(levels.map((level) => pumbilityLevelWeight(level, "Double"))).toEqual([
    0, 0.72, 0.92, 0.98, 1, 1.08, 1.16,
  ]);
  // 354.515 is cut to 354.51, not rounded up; negative values and NaN become 0.
  expect([-1, Number.NaN, 354.515].map(truncate2)).toEqual([0, 0, 354.51]);
});
