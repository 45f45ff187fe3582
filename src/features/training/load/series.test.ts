/*
 * Checks how a history becomes points for a graph and how a trend gets its arrow, malformed and
 * empty input included.
 */
import { buildEwmaSeries, trendOf } from "./series";

test("a day without a value leaves a gap, and figures may come as text", () => {
  const history = [
    { single: { current_form: "12.5", base_skill: 20 } },
    { single: null, double: { current_form: 1, base_skill: 1 } },
    null,
    { single: { current_form: "many", base_skill: null } },
  ];
  // Places 1 and 2 are left out, yet the last day keeps place 3. Figures that can't be read become
  // 0.
  expect(buildEwmaSeries(history as never, "single")).toEqual([
    { at: 0, form: 12.5, base: 20 },
    { at: 3, form: 0, base: 0 },
  ]);
  expect(buildEwmaSeries(undefined, "single")).toEqual([]);
});

test("a trend compares the last day with the first", () => {
  // [10, 50, 30] rises because 30 − 10 is above 0; the 50 between doesn't count.
  expect([[10, 50, 30], [20, 5], [20, 50, 20], []].map(trendOf)).toEqual(["↑", "↓", "→", "→"]);
});
