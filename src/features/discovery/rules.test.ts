/*
 * Pins down the rules for day cards and for the timeline of a day: the choice of the featured
 * play, the wording of the facts, durations, fails, clock times, filters and sorting. Most tests
 * are tables of input and expected result, laid over one small card or chart, so that each row
 * shows just the fields that matter to it.
 */
import type { DayDigest, DayPlay } from "@/api/records/explore";
import {
  arrange,
  clockLabel,
  factsOf,
  featureFor,
  isFailPlay,
  playTime,
  timelineOf,
} from "./rules";

const card: DayDigest = { user_id: "u", day: "2026-03-04", username: "mina" };
const chart = { song_title: "Neon Tide", mode: "Single", level: 20 };
const best = { ...chart, score: 990_000 };
const gain = { ...chart, score: 950_000, pumbility_gain: 12 };

// The first row has its own pick. In the second the level pick is null, so the top score steps in
// and brings its own caption. In the third there are no highlights at all and best_play is left.
test.each([
  [{ highlights: { score: best, pumbility: gain } }, "pumbility", gain, "Biggest gain"],
  [{ highlights: { score: best, level: null } }, "level", best, "Best of the day"],
  [{ highlights: null, best_play: gain }, "score", gain, "Best of the day"],
] as const)("%j features for %s", (picks, metric, play, caption) => {
  expect(featureFor({ ...card, ...picks }, metric)).toEqual({ play, caption });
});

// An average of 16.96 becomes 17.0, while a whole 17 stays without a decimal. Zeros and the empty
// machine name give no fact. A single award shows its name only if the list holds one.
test.each<[Partial<DayDigest>, string[]]>([
  [{ level_low: 18, level_high: 18 }, ["Lv 18"]],
  [{ level_low: 14, level_high: 20, level_avg: 16.67 }, ["Lv 14–20 · avg 16.7"]],
  [{ level_low: 14, level_high: 20, level_avg: 16.96 }, ["Lv 14–20 · avg 17.0"]],
  [{ level_low: 14, level_high: 20, level_avg: 17 }, ["Lv 14–20 · avg 17"]],
  [{ level_low: 0, level_high: 0, calories: 0, machine: "" }, []],
  [{ hr_avg: 142, hr_peak: 181 }, ["142/181 bpm"]],
  [{ hr_avg: 142, hr_peak: null }, ["142 bpm"]],
  [{ award_count: 1, awards: [{ name: "High rise" }] }, ["High rise"]],
  [{ award_count: 1, awards: [], filling_clears: 1 }, ["1 badge", "Top 50 filling · 1 clear"]],
])("%j is told as %j", (facts, labels) => {
  expect(factsOf({ ...card, ...facts }).map(({ label }) => label)).toEqual(labels);
});

// The limits of rounding: 29 seconds are 0.48 minutes and go down, 30 go up. 3,570 seconds are
// 59.5 minutes, round to 60 and so turn into a full hour.
test.each([
  [0, ""],
  [29, "0m"],
  [30, "1m"],
  [3_569, "59m"],
  [3_570, "1h 00m"],
  [3_900, "1h 05m"],
])("%d seconds are %j", (seconds, label) => {
  expect(playTime(seconds)).toBe(label);
});

// Either sign is enough: a score of 0 fails despite an A, and a broken grade fails despite a high
// score. Without score or grade a play is no fail.
test.each([
  [{ score: 0, grade: "A" }, true],
  [{ score: 900_000, grade: "x_AA" }, true],
  [{ score: 300_000, grade: "STAGE_BREAK" }, true],
  [{ score: 900_000 }, false],
  [{}, false],
])("%j is a fail: %s", (play, isFail) => {
  expect(isFailPlay(play)).toBe(isFail);
});

test("the time of a play is shown as it was written", () => {
  expect(["2025-03-04 18:07:55", "2025-03-04T09:05:00Z", "18:07", null].map(clockLabel)).toEqual([
    "18:07",
    "09:05",
    "",
    "",
  ]);
});

test("plays are filtered and sorted; equal ones keep the order of time", () => {
  // Plays 5 and 6 are equal in everything but id, so they show whether ties keep their order.
  const plays: DayPlay[] = [
    { ...chart, id: 1, level: 20, score: 990_000 },
    { ...chart, id: 2, level: 22, score: 950_000 },
    { ...chart, id: 3, level: 22, score: 980_000 },
    { ...chart, id: 4, level: 5, score: 900_000, pumbility_gain: 1 },
    { ...chart, id: 5, level: 23, score: 0 },
    { ...chart, id: 6, level: 23, score: 0 },
  ];
  const entries = timelineOf(plays);
  const ids = (...choice: [Parameters<typeof arrange>[1], Parameters<typeof arrange>[2]]) =>
    arrange(entries, ...choice).map(({ play }) => play.id);
  expect(ids("passes", "time")).toEqual([1, 2, 3, 4]);
  expect(ids("passes", "level")).toEqual([3, 2, 1, 4]);
  // Play 4 leads in spite of its low level, being the only one with a gain; the others follow by
  // calculated pumbility.
  expect(ids("all", "pumbility")).toEqual([4, 3, 1, 2, 5, 6]);
  expect(ids("fails", "level")).toEqual([5, 6]);
});
