/*
 * Checks how figures are written, from missing values to rounding and percentages. The commas
 * expected here need a default language that writes thousands that way, such as English.
 */
import { fmtNum, formatNumber, oneDecimal, percentOf } from "./figures";

test.each([
  // value, as a figure that may be missing, as a count
  [0, "0", "0"],
  [1234567, "1,234,567", "1,234,567"],
  [12.5, "12.5", "12.5"],
  ["995000", "—", "995,000"],
  ["x", "—", "0"],
  [null, "—", "0"],
  [undefined, "—", "0"],
  [Number.NaN, "—", "0"],
])("%j is written %s or %s", (value, figure, count) => {
  expect([fmtNum(value), formatNumber(value)]).toEqual([figure, count]);
});

test("decimals are fixed when asked for", () => {
  expect([fmtNum(375, 1), fmtNum(0.945, 2), formatNumber("1234.5", 0)]).toEqual([
    "375.0",
    "0.95",
    "1,235",
  ]);
});

test("halves of a tenth go up", () => {
  // `toFixed` makes it 1.1.
  expect([1.15, 2, "0.25"].map(oneDecimal)).toEqual(["1.2", "2.0", "0.3"]);
});

test("a share of nothing is none", () => {
  // 0.625 of the default whole is 62.5 percent, which rounds to 63. A whole of 0 is caught before
  // the division, which would give Infinity.
  expect([percentOf(0.625), percentOf(2, 3), percentOf(3, 0)]).toEqual([63, 67, 0]);
});
