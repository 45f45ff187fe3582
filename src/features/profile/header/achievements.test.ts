/*
 * Checks how badges are picked and ordered, how a series is listed and how progress is capped.
 */
import { badgesOf, earnedInSeries, progressOf } from "./achievements";

const tier = (series_key: string, threshold: number | string) => ({
  series_key,
  series_id: series_key,
  threshold,
});

test("one badge a series, numbered ones first", () => {
  // "high" and "equal" tie at 50 and the first one stays. Series 2 comes before 10, as numbers do,
  // and {} has no series, so it is dropped.
  const [streak, ten, low, high, equal] = [
    tier("streak", 1),
    tier("10", "5"),
    tier("2", 10),
    tier("2", "50"),
    tier("2", 50),
  ];
  expect(badgesOf([streak, ten, low, high, equal, {}])).toEqual([high, ten, streak]);
  expect(earnedInSeries(low, [streak, low, high])).toEqual([high, low]);
  expect(earnedInSeries({ threshold: 1 }, [{ threshold: 1 }])).toEqual([]);
});

test.each([
  [30, 50, 0.6],
  [70, 50, 1],
  [5, 0, 1],
])("%i of %i", (current_value, threshold, share) => {
  expect(progressOf({ current_value, next_tier: { threshold } })).toBe(share);
});
