/*
 * Checks where a goal begins, in level and in mode, and the words that a chart gets for its
 * distance from the target.
 */
import { levelsWithCharts } from "../levels";
import { goalStatus, pickDefaultLevel, strongerMode } from "./goals";

/**
 * Object keys are strings, so the levels also pass through the reading of numbers. Each has 20
 * charts, or it would be filtered out.
 */
const levels = (cleared: Record<number, number>) =>
  levelsWithCharts(
    Object.entries(cleared).map(([level, charts]) => ({
      level,
      cleared_charts: charts,
      total_charts: 20,
    })),
  );

// In the first case 16 and 18 tie at 12 clears. In the third, 21 isn't offered, and the middle of
// four levels is index 2, which is 17.
test.each([
  ["the most clears, and the higher level of two", { 15: 3, 16: 12, 18: 12, 20: 1 }, 20, 18],
  ["without clears, the competitive level", { 15: 0, 16: 0, 17: 0 }, 15, 15],
  ["or the middle, if that level has no charts", { 15: 0, 16: 0, 17: 0, 18: 0 }, 21, 17],
  ["nothing to choose from", {}, 18, undefined],
])("a goal begins at %s", (_, cleared, competitive, expected) => {
  expect(pickDefaultLevel(levels(cleared), competitive)).toBe(expected);
});

test("a goal begins in the mode of the higher competitive level, singles on a tie", () => {
  const of = (single: number, double: number) =>
    strongerMode({ competitive_levels: { single: { level: single }, double: { level: double } } });
  expect([of(17, 19), of(18, 18), strongerMode(undefined)]).toEqual(["double", "single", "single"]);
  expect(strongerMode({ competitive_levels: { double: { level: 3 } } })).toBe("double");
});

// "almost" isn't a known closeness, so the word itself is shown.
test.each([
  ["close", 1_250, "+1,250 pts to go"],
  ["unplayed", 0, "Unplayed"],
  ["achieved", 40, "Achieved"],
  ["close", null, "Close"],
  ["almost", 0, "almost"],
])("a chart that is %s with %s points missing says %s", (closeness, points_needed, words) => {
  expect(goalStatus({ chart_id: 1, closeness, points_needed })).toBe(words);
});
