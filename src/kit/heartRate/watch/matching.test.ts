/*
 * Tests the functions that tie a watch's samples and workouts to plays, with hand-made data
 * instead of a health store. Times hang on one fixed instant or are small bare numbers, since the
 * functions compare and subtract them. Many inputs sit right at the edge of a window, a tie or a
 * rounding step.
 */
import type { HealthWorkout, HeartRateSample } from "./healthKit";
import {
  computePlayHr,
  downsample,
  highestBpm,
  parsePlayedAt,
  pickBestWorkout,
  timedPlays,
  zoneSeconds,
} from "./matching";

const six = Date.UTC(2024, 4, 1, 18);

/**
 * Each sample is one beat faster than the one before, so the figures show which samples were
 * counted.
 */
const samplesAt = (times: readonly number[], bpm = 150): HeartRateSample[] =>
  times.map((t, index) => ({ t, bpm: bpm + index }));

const workout = (uuid: string, start: number, end: number): HealthWorkout => ({
  uuid,
  start,
  end,
  activityType: 16,
  calories: 300,
});

test("times without a zone are UTC; plays without a time or an id are left out", () => {
  expect(
    ["2024-05-01 18:00:00", " 2024-05-01T19:00:00+01:00 ", "last night", null].map(parsePlayedAt),
  ).toEqual([six, six, 0, 0]);
  const time = { played_at_utc: "", date_played: "2024-05-01 18:00:00" };
  expect(
    timedPlays([{ id: 0, ...time }, { id: "x", ...time }, { id: 4 }, { play_id: "7", ...time }]),
  ).toEqual([{ id: 7, playedAt: six }]);
});

test("a play's heart rate is what the watch recorded around its end", () => {
  // Only the middle two lie in the window, which includes both its ends: 151 and 152 average
  // 151.5, rounded to 152, and are 95 + 20 = 115 seconds apart. Two samples are too few for a
  // series.
  const samples = samplesAt([six - 95_001, six - 95_000, six + 20_000, six + 20_001]);
  expect(computePlayHr(7, six, samples, [])).toEqual({
    play_id: 7,
    hr_avg: 152,
    hr_peak: 152,
    hr_min: 151,
    hr_duration_s: 115,
    hr_series: [],
    source: "samples",
  });
  expect(computePlayHr(7, six + 200_000, samples, [])).toBeUndefined();
  const five = samplesAt([0, 1, 2, 3, 4].map((index) => six + index * 1_000));
  expect(computePlayHr(7, six, five, [workout("w", six, six + 1)])).toMatchObject({
    hr_series: [150, 151, 152, 153, 154],
    source: "workout",
  });
});

test("a long series keeps its ends and is thinned evenly", () => {
  const values = Array.from({ length: 100 }, (_, index) => index);
  const thinned = downsample(values);
  expect(thinned).toHaveLength(40);
  // The step is 99 / 39, about 2.54, and each position is rounded: 2.54 gives 3, 5.08 gives 5,
  // 7.62 gives 8.
  expect(thinned.slice(0, 6)).toEqual([0, 3, 5, 8, 10, 13]);
  expect(thinned.at(-1)).toBe(99);
  expect(downsample(values.slice(0, 40))).toHaveLength(40);
});

test("the workout with the most plays counts, then the longest, then the latest", () => {
  const plays = [10, 20, 110, 120, 210].map((playedAt, id) => ({ id, playedAt }));
  const best = (...workouts: HealthWorkout[]) => pickBestWorkout(workouts, plays)?.uuid;
  expect(best(workout("one", 200, 290), workout("two", 100, 130))).toBe("two");
  expect(best(workout("short", 100, 130), workout("long", 0, 40))).toBe("long");
  // Both hold two plays and last equally long, so the first one passed stays. That is the latest
  // only if the workouts come in that order.
  expect(best(workout("late", 100, 130), workout("early", 0, 30))).toBe("late");
  expect(best(workout("empty", 300, 900))).toBeUndefined();
});

test("each sample stands for the time to the next one, but not for a gap", () => {
  const times = [0, 10, 20, 80].map((seconds) => six + seconds * 1_000);
  const bpms = [176, 177, 176, 100];
  const samples = times.map((t, index) => ({ t, bpm: bpms[index] as number }));
  // 176 gets 10 seconds plus 15 for the capped gap of 60, 177 gets 10, and the last sample, with
  // none after it, counts as 1.
  expect(zoneSeconds(samples, 190)).toEqual({ z4: 25, z5: 10, z0: 1 });
});

test("more samples than a function takes arguments have a highest one", () => {
  expect(highestBpm(Array.from({ length: 300_000 }, (_, t) => ({ t, bpm: 60 + (t % 90) })))).toBe(
    149,
  );
});
