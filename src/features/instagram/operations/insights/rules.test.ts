/*
 * Checks the pure functions behind the insights page: labels, the chart's layout, the ranking of
 * posts and the grouping of metrics. Nothing is rendered and no service is asked. Small builders
 * make days, metrics and posts, so each test spells out just the values that matter to it.
 */
import type { InstagramInsightMetric } from "@/api/records/instagram";
import { layOutDays } from "./chartMath";
import { instagramInsightLabel, instagramInsightPeriodLabel } from "./labels";
import { engagementMix, groupMetrics, rankingOptions, rankPosts } from "./rules";

test("known and unknown keys", () => {
  expect(instagramInsightLabel({ name: " Reach " })).toBe("Accounts reached");
  expect(instagramInsightLabel({ name: "story_exits" })).toBe("Story Exits");
  expect(instagramInsightLabel({ name: " " })).toBe("Instagram metric");
  expect(instagramInsightPeriodLabel({ period: "days_90" })).toBe("Days 90");
  expect(instagramInsightPeriodLabel({})).toBe("Instagram metric");
});

/**
 * The first value falls on 1 March, the next on 2 March and so on. The day is one digit after a
 * fixed 0, so this takes nine values at most.
 */
const trend = (...values: number[]) =>
  layOutDays(values.map((value, at) => ({ timestamp: `2026-03-0${at + 1}T23:59:59+0000`, value })));

// The first row spreads over 200 and gets 36 below and 16 above, which is 18 and 8 percent of it.
// Equal values still get an axis one unit high, and the lower end doesn't go below zero.
test.each([
  [[1000, 1100, 1200], 964, 1216],
  [[0, 40, 25], 0, 43.2],
  [[100, 500], 0, 532],
  [[5, 5], 4.82, 5.82],
  [[0, 0], 0, 1],
  [[-20, -10], 0, 1],
])("the axis for %j", (values, lower, upper) => {
  const axis = trend(...values);
  expect(axis?.lower).toBeCloseTo(lower);
  expect(axis?.upper).toBeCloseTo(upper);
});

test("days are drawn by their time, without those that can't be", () => {
  const layout = layOutDays([
    { timestamp: "2026-03-04T23:59:59+0000", value: 4 },
    { timestamp: "2026-03-02T23:59:59+0000", value: 2 },
    { timestamp: "soon", value: 9 },
    { timestamp: "2026-03-03T23:59:59+0000", value: Number.NaN },
    { timestamp: "2026-03-01T23:59:59+0000", value: 1 },
    { timestamp: "2026-03-05T00:30:00+0100", value: 5 },
  ]);
  // Half past midnight on 5 March at +0100 is 23:30 on 4 March in UTC, so the 5 comes before the
  // 4.
  expect(layout?.values).toEqual([1, 2, 5, 4]);
  expect(layout?.named.map(({ text }) => text)).toEqual(["1 Mar", "2 Mar", "4 Mar"]);
  expect(layOutDays([{ timestamp: "", value: 1 }])).toBeUndefined();
});

/**
 * The cast lets a test pass forms that a service may send, such as "2" or an object of parts.
 */
const metric = (name: string, value: number | string | object | null): InstagramInsightMetric => ({
  name,
  total_value: { value: value as InstagramInsightMetric["name"] },
});
const post = (id: string, ...metrics: InstagramInsightMetric[]) => ({
  media: { id, caption: id },
  metrics,
});

test("posts without a figure come last, and have no bar", () => {
  const posts = [
    post("none"),
    post("low", metric("reach", "2")),
    post("parts", metric("reach", { follower: 90 })),
    post("high", metric("reach", 30)),
    post("low too", metric("reach", 2), metric("likes", null)),
  ];
  // "2" counts as a number, while an object of parts is no single figure, so "parts" joins "none"
  // at the end. The two posts with 2 keep their given order.
  const ranking = rankPosts(posts, "reach");
  expect(ranking.posts.map(({ media }) => media.id)).toEqual([
    "high",
    "low",
    "low too",
    "none",
    "parts",
  ]);
  expect(ranking.bars.map(({ value }) => value)).toEqual([30, 2, 2]);
  // The one "likes" in these posts is null, so it isn't offered.
  expect(rankingOptions(posts)).toEqual([{ value: "reach", label: "Accounts reached" }]);
});

test("a post's metrics under their headings", () => {
  const metrics = [
    metric("story_exits", 3),
    metric("saved", 5),
    metric("likes", 5),
    metric("comments", 9),
    metric("shares", null),
    metric("likes", 70),
    metric("follows", 1),
  ];
  // Grouping asks whether a metric is there, not whether it has a figure: the null "shares" stays.
  // Of the two "likes", the first is taken.
  expect(groupMetrics(metrics).map((group) => [group.title, ...group.metrics])).toEqual([
    ["Lifetime performance", metrics[2], metrics[3], metrics[4], metrics[1]],
    ["Actions from this post", metrics[6]],
    ["Additional insight", metrics[0]],
  ]);
  expect(engagementMix(metrics).map(({ label }) => label)).toEqual(["Comments", "Likes", "Saves"]);
});
