/*
 * Pins down how figures are written: decimals, rounding to hundredths, and the range of scores
 * that belongs to a grade.
 */
import { num, roundedUp, scoreRange } from "./num";

test("figures have a fixed number of decimals, and a dash stands for a missing one", () => {
  expect([num(0.94), num(375, 1), num(345.9, 4), num(undefined)]).toEqual([
    "0.94",
    "375.0",
    "345.9000",
    "—",
  ]);
});

// The first case lies halfway: 321.245 becomes 32125 hundredths, hence 321.25.
test.each([
  [321.245, "321.25"],
  [337.46, "337.46"],
  [undefined, "—"],
])("%s would be rounded to %s", (raw, rounded) => {
  expect(roundedUp(raw)).toBe(rounded);
});

// Without a next grade, or with 0 for it, the range stays open.
test.each([
  [995_000, undefined, "995,000+"],
  [995_000, 0, "995,000+"],
  [990_000, 995_000, "990,000 – 994,999"],
  [0, 450_000, "0 – 449,999"],
])("a grade from %i to the next at %s", (from, next, range) => {
  expect(scoreRange(from, next)).toBe(range);
});
