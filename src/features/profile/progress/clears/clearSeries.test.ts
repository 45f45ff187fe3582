/*
 * Checks how raw level buckets become a sorted series, the paths drawn from it, and the mode a
 * chart begins with.
 */
import { bucketsToSeries, buildPaths, firstMode, levelEnds } from "./clearSeries";

const level = (at: number, cleared: number, total: number) => ({
  level: at,
  cleared_charts: cleared,
  total_charts: total,
});

test("levels are drawn in order, without those that have no charts", () => {
  // Given out of order, with numbers as text, a level without charts and an empty record. The last
  // two are dropped, as no percentage can be formed from a total of 0.
  const series = bucketsToSeries([
    level(28, 0, 2),
    { level: "1", cleared_charts: "3", total_charts: 4 },
    level(9, 0, 0),
    {},
  ]);
  expect(series).toEqual([
    { level: 1, cleared: 3, total: 4, percentage: 75 },
    { level: 28, cleared: 0, total: 2, percentage: 0 },
  ]);
  expect(levelEnds(series)).toEqual([1, 28]);
  // 0% lies at y 138 and 100% at 12, so 75% comes to 138 - 0.75 × 126 = 43.5.
  expect(buildPaths(series, "#ff7a7a", 320, 160, 1, 28)).toMatchObject({
    linePath: "M28.0,43.5 L312.0,138.0",
    areaPath: "M28.0,43.5 L312.0,138.0 L312.0,138.0 L28.0,138.0 Z",
  });
  // With equal ends there is no span to divide by, so the line is empty.
  expect(buildPaths(series, "#ff7a7a", 320, 160, 1, 1).linePath).toBe("");
  expect(levelEnds(bucketsToSeries(undefined))).toEqual([1, 28]);
});

test("a chart begins with the modes that have something to show, unless told otherwise", () => {
  const some = bucketsToSeries([level(18, 1, 2)]);
  expect(firstMode("both", { single: some, double: some })).toBe("both");
  expect(firstMode("both", { single: some, double: [] })).toBe("single");
  expect(firstMode("both", { single: [], double: some })).toBe("double");
  // An explicit mode is kept even when it has no points.
  expect(firstMode("double", { single: some, double: [] })).toBe("double");
});
