/*
 * Checks how strictly each helper reads a mode and a level: short letters and spoken names
 * tolerate odd spelling, while gradients need the exact name.
 */
import {
  chartLabel,
  getBadgeLabel,
  getModeShort,
  MODE_GRADIENTS,
  modeGradient,
  normalizeMode,
  spokenChart,
} from "./modes";

// A badge takes its C only from the exact "CoOp", so "coop" with 3 shows a bare 3, yet is still
// spoken as co-op. A level of 0 or "" gives "?", but "??" comes back as it is.
test.each([
  ["Double", 22, "22", "Double 22"],
  ["Single", "17.5", "17", "Single 17"],
  ["CoOp", "3", "C3", "Co-op, 3 players"],
  ["coop", 3, "3", "Co-op, 3 players"],
  ["UCS", 15, "UCS", "UCS"],
  ["user custom step", 15, "UCS", "UCS"],
  ["Single", "", "?", "Single"],
  ["Single", 0, "?", "Single"],
  ["Single", "??", "??", "Single"],
  [undefined, undefined, "?", "?"],
])("the badge of %j %j says %s, or %j aloud", (mode, level, label, words) => {
  expect([getBadgeLabel(mode, level), spokenChart(mode, level)]).toEqual([label, words]);
});

test("mode names: short letters are lenient, colours are not", () => {
  expect(["CoOp", " double", "", null].map(getModeShort)).toEqual(["C", "D", "X", "X"]);
  expect(modeGradient("Single")).toBe(MODE_GRADIENTS.Single);
  // Plain objects inherit "constructor", so a lookup that didn't ask for own keys would return a
  // function instead of colours.
  expect(["single", "constructor", null].map(modeGradient)).toEqual(
    Array(3).fill(MODE_GRADIENTS.CoOp),
  );
  expect([" Singles", "d", "CoOp", "UCS", null].map(normalizeMode)).toEqual([
    "single",
    "double",
    "",
    "",
    "",
  ]);
});

test("in a chart's label, co-op and players' own charts share a letter", () => {
  const labels = ["Single", "Double", "CoOp", "UCS", undefined].map((mode) => chartLabel(mode, 4));
  expect(labels).toEqual(["S4", "D4", "C4", "C4", "C4"]);
  expect(chartLabel("Single", null)).toBe("S");
});
