/*
 * Makes up the figures that Instagram reports for an account over some days and for a single post.
 * For an account, each day is counted from its own seed, then the days are added up for the totals
 * and listed one by one for the series. A post's figures use no random numbers: they follow from
 * its likes and comments, and its format decides which names appear.
 */
import type { InstagramInsightMetric } from "@/api/records/instagram";
import { createRandom } from "../random.ts";
import { day } from "../time.ts";
import type { Post } from "./posts.ts";

const total = (
  name: string,
  value: NonNullable<InstagramInsightMetric["total_value"]>["value"],
): InstagramInsightMetric => ({
  name,
  kind: "total",
  period: "total_over_range",
  total_value: { value },
});

const sum = (numbers: readonly number[]) => numbers.reduce((all, each) => all + each, 0);

/** What people did on one day, the same in every window. */
function countDay(business: string, followers: number, number: number) {
  // The seed names the business and the day, so a day has the same figures whether 7 or 30 days
  // are asked for. One source shared by all days would break that.
  const random = createRandom(`${business} on day ${number}`);
  // The evenings before the weekend are the busiest.
  const views = Math.round(
    (followers * (number % 7 === 1 ? 0.9 : 0.4) * random.int(60, 140)) / 100,
  );
  // On a busy day, 4,812 followers and a drawn 100 give 4,331 views, a reach of 2,685 and 303
  // deeds.
  return { views, reach: Math.round(views * 0.62), deeds: Math.round(views * 0.07) };
}

/** An account's figures for the last days, which end with their last second. */
export function accountFigures(
  { username, followers }: { username: string; followers: number },
  days: number,
): InstagramInsightMetric[] {
  const today = Math.floor(Date.now() / day);
  const counted = Array.from({ length: days }, (_, place) => {
    // Seven days run from today − 7 to today − 1: the day that isn't over yet is left out. Days
    // change at midnight UTC.
    const number = today - days + place;
    // The slice cuts off “.000Z” to make room for the other way to write UTC: day 0 ends at
    // 1970-01-01T23:59:59+0000.
    const end_time = `${new Date((number + 1) * day - 1_000).toISOString().slice(0, 19)}+0000`;
    return { number, end_time, ...countDay(username, followers, number) };
  });
  const series = (name: string, values: InstagramInsightMetric["values"]) => ({
    name,
    kind: "series",
    period: "day",
    values,
  });
  // Totals cover all the days counted, including those missing from the series of views, so that
  // series can add up to less than its total.
  const deeds = sum(counted.map((each) => each.deeds));
  return [
    total("reach", Math.round(sum(counted.map(({ reach }) => reach)) * 0.7)),
    total("views", sum(counted.map(({ views }) => views))),
    total("accounts_engaged", Math.round(deeds * 0.6)),
    total("total_interactions", deeds),
    total("website_clicks", String(Math.round(deeds / 9))),
    total("profile_links_taps", {
      DIRECTION: Math.round(deeds / 12),
      CALL: Math.round(deeds / 40),
      EMAIL: 0,
    }),
    total("profile_views", null),
    series(
      "reach",
      counted.map(({ reach: value, end_time }) => ({ value, end_time })),
    ),
    series(
      "follower_count",
      counted.map(({ end_time }) => ({ value: 3, end_time })),
    ),
    series(
      "views",
      // Instagram has lost two days of each month.
      counted
        .filter(({ number }) => number % 30 !== 11 && number % 30 !== 12)
        .map(({ views: value, end_time }) => ({ value, end_time })),
    ),
  ];
}

/** What Instagram counts for a post of this format. */
export function postFigures({ format, likes, comments }: Post): InstagramInsightMetric[] {
  const lifetime = (figures: Record<string, number>) =>
    Object.entries(figures).map(([name, value]) => ({
      name,
      period: "lifetime",
      values: [{ value }],
    }));
  const isSeen = { views: likes * 14, reach: likes * 9 };
  const shares = Math.round(likes / 11);
  if (format === "story") {
    const replies = Math.round(likes / 30);
    return lifetime({
      ...isSeen,
      total_interactions: replies + shares,
      shares,
      replies,
      navigation: likes * 11,
      profile_visits: Math.round(likes / 8),
      follows: Math.round(likes / 60),
    });
  }
  const saved = Math.round(likes / 17);
  // A reel with 220 likes and 50 comments has 20 shares and is saved 13 times, which makes 303
  // interactions. A story counts only replies and shares.
  const counted = {
    ...isSeen,
    total_interactions: likes + comments.length + shares + saved,
    likes,
    comments: comments.length,
    shares,
    saved,
  };
  // Without likes there are no views either, so “likes &&” keeps the average time and the skip
  // rate at 0 instead of 6,400 and 0.38.
  if (format === "reel") {
    return lifetime({
      ...counted,
      ig_reels_avg_watch_time: likes && 6_400 + likes * 3,
      ig_reels_video_view_total_time: likes * 14 * 6_400,
      reels_skip_rate: likes && 0.38,
      clips_replays_count: likes * 2,
    });
  }
  if (format === "video") return lifetime({ ...counted, plays: likes * 12 });
  return lifetime({
    ...counted,
    profile_visits: Math.round(likes / 6),
    follows: Math.round(likes / 45),
    profile_activity: Math.round(likes / 20),
  });
}
