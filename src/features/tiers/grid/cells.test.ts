/*
 * Checks the arithmetic and colours of the cells with fixed numbers.
 */
import { cellSize, formatScoreOverlay, getScoreFill } from "./cells";

// The first row: 386 less 16 of padding and 12 of gaps is 358, a quarter of which rounds down to
// 89. At 30 the room is negative and becomes zero.
test.each([
  [386, 4, 89, 56],
  [386, 5, 70, 44],
  [386, 6, 58, 36],
  [0, 5, 0, 0],
  [30, 5, 0, 0],
])("of %d, %d charts in a row take %d × %d each", (section, perRow, width, height) => {
  expect(cellSize(section, perRow)).toEqual({ width, height });
});

// Text is read as a number, and a missing score counts as zero.
test.each([
  [985_000, "98.5"],
  [1_000_000, "100.0"],
  ["953499", "95.3"],
  [null, "0.0"],
])("%p is written as %s", (score, text) => {
  expect(formatScoreOverlay(score)).toBe(text);
});

test("a score has the colour of its grade", () => {
  expect(getScoreFill("SS+", 985_000)).toBe("#FFB024");
  expect(getScoreFill(null, 950_000)).toBe("#BFBFBF");
  expect(getScoreFill(null, null)).toBe("#5A5A5A");
});
