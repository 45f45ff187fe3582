/*
 * Checks that plate codes are read loosely by `normalizePlate` and `getPlateName`, but strictly by
 * `getPlateStyle`.
 */
import { getPlateName, getPlateStyle, normalizePlate } from "./plates";

test.each([
  [" pg ", "PG", "PERFECT GAME"],
  ["tg", "TG", "TALENTED GAME"],
  ["XG", null, ""],
  ["P G", null, ""],
  ["PERFECT GAME", null, ""],
  [undefined, null, ""],
])("%j is the plate %j", (value, code, name) => {
  expect(normalizePlate(value)).toBe(code);
  expect(getPlateName(value)).toBe(name);
});

test("chip colours go by the exact code", () => {
  expect(getPlateStyle("UG")?.text).toBe("#c084fc");
  // "constructor" exists on every plain object, so it shows that inherited keys don't pass as
  // codes.
  expect(["pg", "constructor", null].map(getPlateStyle)).toEqual([undefined, undefined, undefined]);
});
