/**
 * Turns the keys that Instagram uses for metrics and periods into words for the screen. Both
 * exported functions hand their own table to one shared lookup, which normalises the key, prefers
 * the table's text and otherwise builds a title from the key itself. Entries must be in lower
 * case, since the lookup lowers what it is given.
 */
const metrics: Record<string, string> = {
  reach: "Accounts reached",
  profile_views: "Profile visits",
  profile_visits: "Profile visits",
  follower_count: "Followers",
  follows: "Follows",
  follows_and_unfollows: "Follows and unfollows",
  website_clicks: "Website clicks",
  profile_links_taps: "Profile link taps",
  accounts_engaged: "Accounts engaged",
  views: "Views",
  content_views: "Content views",
  impressions: "Impressions",
  likes: "Likes",
  comments: "Comments",
  shares: "Shares",
  saved: "Saves",
  replies: "Replies",
  total_interactions: "Total interactions",
  navigation: "Story navigation",
  profile_activity: "Profile activity",
  plays: "Plays",
  ig_reels_avg_watch_time: "Average watch time",
  ig_reels_video_view_total_time: "Total watch time",
  clips_replays_count: "Replays",
  ig_reels_aggregated_all_plays_count: "All plays",
  reels_skip_rate: "Skip rate",
  facebook_views: "Facebook views",
  crossposted_views: "Cross-posted views",
};

const periods: Record<string, string> = {
  day: "Daily",
  week: "Weekly",
  days_28: "28-day total",
  lifetime: "Lifetime total",
  total_over_range: "Selected date range",
  month: "Monthly",
};

/** Instagram adds metrics without notice: those are called by their key, "Story Exits". */
function labelFrom(labels: Record<string, string>, name: string | null | undefined) {
  // " Reach " becomes "reach" here and so finds its entry; null and undefined become an empty key.
  const key = (name ?? "").trim().toLowerCase();
  const words = key.replace(/[_\s]+/g, " ").replace(/\b\w/g, (letter) => letter.toUpperCase());
  // An empty key yields empty words, which `??` would let through; `||` moves on to the fixed
  // text, for periods as well.
  return labels[key] ?? (words || "Instagram metric");
}

/** What a metric counts. */
export const instagramInsightLabel = ({ name }: { name?: string | null }) =>
  labelFrom(metrics, name);

/** Which time it covers. */
export const instagramInsightPeriodLabel = ({ period }: { period?: string | null }) =>
  labelFrom(periods, period);
