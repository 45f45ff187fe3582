/*
 * Checks the size and place of emblem letters against numbers worked out for a cell of 100 by 60.
 */
import { emblemLayout } from "./gradeEmblem";

const cell = { width: 100, height: 60, overlaySize: 78 };

test("letters overlap around the middle, and the plus stands at the right edge", () => {
  // Three letters span 0.62 + 2 × 0.42 = 1.46 font sizes, so 78 / 1.46 gives 53.42.
  const { letters, plus } = emblemLayout({ ...cell, label: "SSS+" });
  expect(letters.map(({ text }) => text).join("")).toBe("SSS");
  expect(letters.map(({ x }) => x.toFixed(2))).toEqual(["27.56", "50.00", "72.44"]);
  expect(letters[0]?.size).toBeCloseTo(53.42);
  expect(letters[0]?.y).toBeCloseTo(32.67);
  expect(plus).toMatchObject({ x: 98 });
  expect(plus && [plus.size, plus.y].map((value) => value.toFixed(2))).toEqual(["29.38", "18.57"]);
});

// The height caps the size at 60 × 0.95 = 57. Percentages are held between 20 and 100, so 10
// counts as 20: 20 / 1.46 = 13.7. A lone "+" is a letter.
test.each([
  ["A", 78, 57],
  ["SSS", 150, 57],
  ["SSS", 100, 57],
  ["SSS", 10, 13.7],
  ["+", 78, 57],
])("%s at %d percent is %d high", (label, overlaySize, size) => {
  const { letters, plus } = emblemLayout({ ...cell, label, overlaySize });
  expect(letters[0]?.size).toBeCloseTo(size, 1);
  expect(plus).toBe(false);
});
