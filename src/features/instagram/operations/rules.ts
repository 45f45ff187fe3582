/*
 * Holds the view list, metric names and pure formatting rules for the Instagram operations pages.
 * Metric values take one path: metricRawValue picks the total or else the latest value of the
 * series, metricNumericValue reduces that to a number or null, and metricValue turns it into
 * words. metricTrendPoints goes its own way through the whole series. The rules share no state and
 * treat a missing value as missing, never as 0, so callers have to handle null, gaps and
 * "Unavailable".
 */
import type {
  InstagramInsightMetric,
  InstagramMedia,
  InstagramMetricValue,
  InstagramStatus,
} from "@/api/records/instagram";
import { fmtNum } from "@/lib/figures";
import { cutText } from "@/lib/labels";
import { findNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";
import type { IconName } from "@/ui/glyphs";
import { mediaTitle } from "../media/rules";

export type OperationsView =
  "overview" | "tools" | "comments" | "publish" | "insights" | "connection";

type Workspace = {
  value: OperationsView;
  label: string;
  icon: IconName;
  /** What it is for, on the overview. */
  description?: string;
  /** What its operator has to know. */
  note: string;
};

/**
 * The compiler checks that each value is an OperationsView, but not that every view has an entry
 * here. A new view therefore needs both changes.
 */
export const OPERATIONS_WORKSPACES: readonly Workspace[] = [
  {
    value: "overview",
    label: "Overview",
    icon: "house.fill",
    note: "Customer DMs stay in the shared inbox. This page is for operating and configuring the business account.",
  },
  {
    value: "tools",
    label: "Inbox tools",
    icon: "message.fill",
    description: "Questions and menu actions customers see when they start a DM.",
    note: "Icebreakers appear in Instagram mobile, not desktop. Menu postbacks open a new 24-hour reply window.",
  },
  {
    value: "comments",
    label: "Comments",
    icon: "bubble.left.and.bubble.right.fill",
    description: "Read, reply, hide or permanently remove post comments.",
    note: "A private comment reply is limited to one message in Meta’s allowed window. Follow-ups require the customer to answer.",
  },
  {
    value: "publish",
    label: "Publish",
    icon: "paperplane.fill",
    description: "Publish an image, Reel or Story as @corvane.",
    note: "Publishing is immediate. Reels need a public video URL that Instagram can fetch.",
  },
  {
    value: "insights",
    label: "Insights",
    icon: "chart.line.uptrend.xyaxis",
    description: "Live account and media performance reported by Instagram.",
    note: "Some account metrics require at least 100 followers. Missing values are unavailable, not zero.",
  },
  {
    value: "connection",
    label: "Connection",
    icon: "link",
    description: "Permissions, webhook health, reconnect and disconnect controls.",
    note: "Reconnect issues a fresh token; it does not create a second Instagram connection.",
  },
];

/**
 * Two keys, messaging_profile and messaging_tools, share one label, so a label can't serve as an
 * identifier. A key without an entry is shown as its own name with spaces for the underscores.
 */
const capabilityLabels: Record<string, string> = {
  profile: "Customer profiles",
  messaging: "Shared inbox",
  messaging_profile: "Inbox tools",
  messaging_tools: "Inbox tools",
  comments: "Comment moderation",
  publishing: "Publishing",
  insights: "Insights",
};

/** What the connection can be used for. */
export const capabilitiesOf = ({ capabilities }: InstagramStatus) =>
  Object.entries(capabilities ?? {}).map(([key, capability]) => ({
    key,
    label: capabilityLabels[key] ?? key.replaceAll("_", " "),
    isReady: !!capability?.available,
  }));

/** What the app asks Instagram for. All of it counts as granted if the service doesn't tell. */
export const scopesOf = ({ requested_scopes, granted_scopes }: InstagramStatus) =>
  (requested_scopes ?? granted_scopes ?? []).map((scope) => ({
    name: scope.replace("instagram_business_", ""),
    isGranted: granted_scopes?.includes(scope) ?? true,
  }));

export const ACCOUNT_SUMMARY_METRICS = [
  "reach",
  "views",
  "profile_views",
  "accounts_engaged",
  "total_interactions",
  "profile_links_taps",
];

export const RANKING_METRICS = ["reach", "views", "total_interactions", "likes"];

export const LIFETIME_METRICS = [
  "views",
  "impressions",
  "reach",
  "total_interactions",
  "likes",
  "comments",
  "shares",
  "saved",
];

export const VIEWING_METRICS = [
  "plays",
  "ig_reels_aggregated_all_plays_count",
  "clips_replays_count",
  "ig_reels_avg_watch_time",
  "ig_reels_video_view_total_time",
  "reels_skip_rate",
  "facebook_views",
  "crossposted_views",
];

export const POST_ACTION_METRICS = [
  "profile_activity",
  "profile_visits",
  "follows",
  "replies",
  "navigation",
];

/**
 * Null and undefined are allowed so that the result of metricByName, which is undefined when
 * nothing matches, can be passed on without a check.
 */
type Metric = InstagramInsightMetric | null | undefined;

/** The total, else the latest value. */
const metricRawValue = (metric: Metric): InstagramMetricValue | undefined =>
  metric?.total_value?.value ?? metric?.values?.at(-1)?.value;

/** Nothing for what can't be ranked or drawn: a missing value, a breakdown, words. */
export const metricNumericValue = (metric: Metric) => findNumber(metricRawValue(metric)) ?? null;

/**
 * Rounds to one decimal: 12.34 becomes 123.4, then 123, then 12.3.
 */
const toTenths = (value: number) => Math.round(value * 10) / 10;

/** "4.5 sec", "2m 5s". */
export function watchTime(ms: number) {
  const seconds = ms / 1000;
  if (seconds < 60) return `${seconds < 10 ? seconds.toFixed(1) : Math.round(seconds)} sec`;
  // Rounding comes before the split into minutes and seconds, so the rest can't show as 60:
  // 119,600 ms is 119.6 seconds, rounded to 120, which gives "2m 0s" rather than "1m 60s".
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}m ${whole % 60}s`;
}

/** A metric's value in words. What Instagram doesn't tell is "Unavailable", never 0. */
export function metricValue(metric: InstagramInsightMetric) {
  const raw = metricRawValue(metric);
  // Compared one by one instead of by truthiness, because a real 0 has to get through and be shown
  // as a number.
  if (raw === undefined || raw === null || raw === "") return "Unavailable";
  const value = metricNumericValue(metric);
  // There is a value here, but not a plain number. An object goes to breakdown, anything else is
  // shown as it came.
  if (value === null) return typeof raw === "object" ? breakdown(raw) : String(raw);
  switch (metric.name) {
    case "ig_reels_avg_watch_time":
    case "ig_reels_video_view_total_time":
      return watchTime(value);
    // Both notations end up alike: 0.253 is multiplied to 25.3%, and 25.3 stays 25.3%. The limit
    // itself, 1, is read as a full share and gives 100%.
    case "reels_skip_rate":
      // A share, or one in percent.
      return `${toTenths(value <= 1 ? value * 100 : value)}%`;
    default:
      return fmtNum(toTenths(value));
  }
}

/**
 * Names at most two parts, as in "follower 12 · non follower 30" for { follower: 12, non_follower:
 * "30" }. The typeof test is needed beside the number test, since Number(null) is 0 and would pass
 * as a figure. Filtering before the slice keeps unusable parts from taking one of the two places.
 * If nothing is left, the empty join falls back to "Available".
 */
const breakdown = (parts: Record<string, unknown>) =>
  Object.entries(parts)
    .filter(([, part]) => /number|string/.test(typeof part) && Number.isFinite(Number(part)))
    .slice(0, 2)
    .map(([name, part]) => `${name.replaceAll("_", " ")} ${fmtNum(Number(part))}`)
    .join(" · ") || "Available";

/** The account's metrics may come as a total and as a series. */
export const metricByName = (
  metrics: readonly InstagramInsightMetric[] | null | undefined,
  name: string,
  kind?: "total" | "series",
) => metrics?.find((metric) => metric.name === name && (!kind || metric.kind === kind));

export type InstagramTrendPoint = { timestamp: string; value: number };

/** What of a metric can be drawn over time. */
export const metricTrendPoints = (metric: Metric): InstagramTrendPoint[] =>
  recordsIn(metric?.values).flatMap(({ value, end_time }) => {
    // A day without a value is a gap, no zero.
    const figure = findNumber(value);
    // The comparison with undefined keeps a day whose value is 0. A value without an end_time is
    // dropped, as it has no place on the time axis.
    return end_time && figure !== undefined ? [{ timestamp: end_time, value: figure }] : [];
  });

/** A post's title on one line. */
export function shortMediaCaption(media: InstagramMedia, maxLength = 72) {
  // Line breaks and runs of spaces shrink to one space before the length is measured. With the
  // default of 72, a title of 80 characters is cut with a limit of 71, which leaves room for the
  // ellipsis, and trimEnd avoids a space in front of it.
  const title = mediaTitle(media).replace(/\s+/g, " ").trim();
  return title.length > maxLength ? `${cutText(title, maxLength - 1).trimEnd()}…` : title;
}

export function mediaFormat({ media_type, media_product_type }: InstagramMedia) {
  const type = media_type?.toUpperCase();
  const product = media_product_type?.toUpperCase();
  // Has to come before the media type: a reel whose type is VIDEO would otherwise be called
  // "Video".
  if (product === "REELS") return "Reel";
  if (type === "VIDEO") return "Video";
  if (type === "CAROUSEL_ALBUM") return "Carousel";
  // Tested before IMAGE, so an image whose product is STORY is a "Story" and not an "Image post".
  if (type === "STORY" || product === "STORY") return "Story";
  return type === "IMAGE" ? "Image post" : "Post";
}
