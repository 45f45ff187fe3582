/*
 * Tests how values become positions, ticks, paths and short texts.
 */
import {
  areaPath,
  evenTicks,
  linePath,
  plotFigure,
  scaleOf,
  spokenSeries,
  wholeTicks,
} from "./scales";

test("a scale may run downwards, and puts a single value in the middle", () => {
  // 25 lies a quarter of the way from 138 to 12: 138 - 31.5 = 106.5.
  expect([0, 25, 100].map(scaleOf([0, 100], [138, 12]))).toEqual([138, 106.5, 12]);
  expect(scaleOf([18, 18], [36, 136])(18)).toBe(86);
});

test("ticks hold both ends", () => {
  expect(evenTicks([0, 100])).toEqual([0, 25, 50, 75, 100]);
  // 27 split into at most 6 steps gives 4.5, rounded up to 5; the end, 28, is added after 26.
  expect(wholeTicks([1, 28])).toEqual([1, 6, 11, 16, 21, 26, 28]);
  expect(wholeTicks([17, 20])).toEqual([17, 18, 19, 20]);
  expect(wholeTicks([17, 17])).toEqual([17]);
});

test("a line's area is closed along the bottom", () => {
  const points = [
    [0, 12],
    [50, 7.25],
  ] as const;
  expect(linePath(points)).toBe("M0.0,12.0 L50.0,7.3");
  expect(areaPath(points, 138)).toBe("M0.0,12.0 L50.0,7.3 L50.0,138.0 L0.0,138.0 Z");
  expect(linePath([]) + areaPath([], 138)).toBe("");
});

test("a line is told by its ends and its extremes", () => {
  expect(spokenSeries("Heart rate", [120, 171, 164])).toBe(
    "Heart rate: from 120 to 164, lowest 120, highest 171",
  );
  expect(spokenSeries("Heart rate", [])).toBe("Heart rate");
});

// The sign is taken off before rounding, so -1,250 gives -1.3k, where rounding -12.5 itself would
// give -12. The unit is chosen before rounding too, hence 1000k.
test.each([
  [0, "0"],
  [0.5, "0.5"],
  [12.04, "12.0"],
  [950, "950"],
  [1_049, "1k"],
  [1_150, "1.2k"],
  [-1_250, "-1.3k"],
  [999_950, "1000k"],
  [2_500_000, "2.5m"],
])("the figure %d reads %s", (value, text) => expect(plotFigure(value)).toBe(text));
