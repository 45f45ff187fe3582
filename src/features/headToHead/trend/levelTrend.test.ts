/*
 * Checks the sums behind the trend chart: merging two series, keeping a range in order, choosing
 * which levels to label and rounding up the rating scale.
 */
import {
  buildChartData,
  endingAt,
  layOutTrend,
  pointsWithin,
  startingAt,
  type TrendPoint,
} from "./levelTrend";

/**
 * The averages can stay 0 because the tests that use these points look only at levels and ratings.
 */
const pointsAt = (levels: readonly number[], a_rating = 0) =>
  levels.map((level): TrendPoint => ({ level, a_avg: 0, b_avg: 0, a_rating, b_rating: 0 }));
const upTo = (count: number) => Array.from({ length: count }, (_, place) => place + 1);

test("both players' levels are merged, with 0 for whoever lacks one", () => {
  const at = (level: number, average_score: number) => ({
    level,
    average_score,
    rating_total: "9",
  });
  // The first list is given out of order, level 19 is in both, and the ratings are text, so this
  // covers sorting, merging and reading numbers at once.
  expect(buildChartData([at(19, 7), at(18, 8)], [at(20, 5), at(19, 6)])).toEqual([
    { level: 18, a_avg: 8, b_avg: 0, a_rating: 9, b_rating: 0 },
    { level: 19, a_avg: 7, b_avg: 6, a_rating: 9, b_rating: 9 },
    { level: 20, a_avg: 0, b_avg: 5, a_rating: 0, b_rating: 9 },
  ]);
});

test("choosing one end of the range beyond the other moves that along", () => {
  const range = { min: 15, max: 20 };
  expect(startingAt(17, range)).toEqual({ min: 17, max: 20 });
  expect(startingAt(22, range)).toEqual({ min: 22, max: 22 });
  expect(endingAt(12, range)).toEqual({ min: 12, max: 12 });
  const shown = pointsWithin(pointsAt([14, 15, 18, 21]), range);
  expect(shown.map(({ level }) => level)).toEqual([15, 18]);
});

test("at most six levels are named, the first and the last among them", () => {
  const named = (count: number) => layOutTrend(pointsAt(upTo(count))).labelled;
  expect(named(6)).toEqual([1, 2, 3, 4, 5, 6]);
  // Seven levels have places 0 to 6. Six even steps over them are 0, 1.2, 2.4, 3.6, 4.8 and 6,
  // rounded to 0, 1, 2, 4, 5 and 6, so level 4 is the one left out.
  expect(named(7)).toEqual([1, 2, 3, 5, 6, 7]);
  expect(named(12)).toEqual([1, 3, 5, 8, 10, 12]);
});

test.each([
  [0, 100],
  [1_200, 1_200],
  [1_234, 1_300],
])("a rating of %i has a scale up to %i", (rating, top) => {
  expect(layOutTrend(pointsAt([18], rating)).tops.rating).toBe(top);
});
