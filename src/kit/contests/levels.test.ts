/*
 * Checks that clampLevel cuts fractions, clamps to 1–29 and falls back to 19.
 */
import { clampLevel } from "./levels";

test.each([
  ["7", 7],
  ["35", 29],
  ["0", 1],
  ["-3", 1],
  [" 20", 20],
  ["18.5", 18],
  ["abc", 19],
  [undefined, 19],
])("an address that asks for level %j gets %s", (asked, level) => {
  expect(clampLevel(asked)).toBe(level);
});
