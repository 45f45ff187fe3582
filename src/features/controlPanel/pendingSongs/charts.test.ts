/*
 * Checks how typed levels are read and how charts are ordered. The ranges passed in name only
 * CoOp, so the Double rows test the fallback of 1 to 29.
 */
import { inOrder, levelsOfMode, readLevel } from "./charts";

test.each([
  ["18", "Double", 18],
  ["18 or so", "Double", 18],
  ["30", "Double", undefined],
  ["0", "Double", undefined],
  ["", "Double", undefined],
  ["5", "CoOp", undefined],
  ["2", "CoOp", 2],
])("%p in %s is the level %p", (typed, mode, level) =>
  expect(readLevel(typed, levelsOfMode({ CoOp: [2, 4] }, mode))).toBe(level),
);

test("charts stand by mode and level", () => {
  const charts = [
    { id: 1, mode: "UCS", level: 9 },
    { id: 2, mode: "Double", level: 14 },
    { id: 3, mode: "Single", level: 12 },
    { id: 4, mode: "Single", level: 7 },
    { id: 5, mode: "CoOp", level: 2 },
  ];
  // Modes are compared as text, which puts CoOp first and UCS last. Within Single, level 7 (id 4)
  // comes before level 12 (id 3).
  expect(inOrder(charts).map(({ id }) => id)).toEqual([5, 2, 4, 3, 1]);
});
