/*
 * Prepares post metrics for display: what posts can be ranked by, the ranking with its bars, the
 * mix of reactions and the metrics under headings. All of it is computed from the arguments and
 * the name lists of the parent rules, and the input arrays are left as they were. A figure that
 * can't be read is null throughout, which keeps it apart from a real zero.
 */
import type { InstagramInsightMetric } from "@/api/records/instagram";
import {
  LIFETIME_METRICS,
  metricByName,
  metricNumericValue,
  POST_ACTION_METRICS,
  RANKING_METRICS,
  shortMediaCaption,
  VIEWING_METRICS,
} from "../rules";
import { instagramInsightLabel } from "./labels";
import type { PostInsight } from "./queries";

type Metrics = readonly InstagramInsightMetric[];

const figureIn = (metrics: Metrics, name: string) =>
  metricNumericValue(metricByName(metrics, name));

/** By what these posts can be ranked. */
export const rankingOptions = (posts: readonly PostInsight[]) =>
  RANKING_METRICS.filter((name) =>
    posts.some(({ metrics }) => figureIn(metrics, name) !== null),
  ).map((name) => ({ value: name, label: instagramInsightLabel({ name }) }));

/** The best first. Posts without the figure follow, in the order in which they came. */
export function rankPosts(posts: readonly PostInsight[], name: string) {
  const all = posts.map((post) => ({ post, value: figureIn(post.metrics, name) }));
  // Returning an empty list drops a post without a figure and also narrows the value to a number,
  // which the subtraction below needs.
  const ranked = all.flatMap(({ post, value }) => (value === null ? [] : { post, value }));
  // This sorts a fresh array, so the caller's posts keep their order. The sort is stable: posts
  // with equal figures stay as they came.
  ranked.sort((a, b) => b.value - a.value);
  return {
    posts: [...ranked, ...all.filter(({ value }) => value === null)].map(({ post }) => post),
    bars: ranked.map(({ post: { media }, value }) => ({
      id: media.id,
      label: shortMediaCaption(media),
      value,
    })),
  };
}

/** What people did with a post, the most frequent first. */
export const engagementMix = (metrics: Metrics) =>
  ["likes", "comments", "shares", "saved"]
    .flatMap((name) => {
      // Zero likes still make an entry; just a null figure is left out.
      const value = figureIn(metrics, name);
      return value === null ? [] : { id: name, label: instagramInsightLabel({ name }), value };
    })
    .sort((a, b) => b.value - a.value);

const byFormat = "Only metrics supported by this post format are shown.";

/**
 * The order here is the order of the headings, and the order of names within a list is that of its
 * metrics. A name in two lists would appear under both headings.
 */
const groups = [
  {
    title: "Lifetime performance",
    description: "Current organic totals reported by Meta for this individual post.",
    names: LIFETIME_METRICS,
  },
  { title: "Viewing and retention", description: byFormat, names: VIEWING_METRICS },
  { title: "Actions from this post", description: byFormat, names: POST_ACTION_METRICS },
];

/**
 * Names in this set are kept out of the last group. Taking a name off its list therefore moves the
 * metric to "Additional insight" instead of hiding it.
 */
const grouped = new Set(groups.flatMap(({ names }) => names));

/** A post's metrics under their headings, with those last that the app doesn't know. */
export const groupMetrics = (metrics: Metrics) =>
  [
    ...groups.map(({ names, ...heading }) => ({
      ...heading,
      metrics: names.flatMap((name) => metricByName(metrics, name) ?? []),
    })),
    {
      title: "Additional insight",
      description: "Additional data made available by Instagram for this media object.",
      metrics: metrics.filter(({ name }) => !grouped.has(name)),
    },
  ].filter((group) => group.metrics.length > 0);
