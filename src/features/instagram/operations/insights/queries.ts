import { queryOptions } from "@tanstack/react-query";
import type {
  InstagramInsightMetric,
  InstagramMedia,
  InstagramMediaInsight,
} from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";

// Instagram counts by the day, and takes its time to answer.
const slow = { staleTime: 300_000, meta: { follows: "nothing" } } as const;

const metricsIn = (list: InstagramMediaInsight["metrics"]): InstagramInsightMetric[] =>
  recordsIn(list).map((metric) => ({ ...metric, values: recordsIn(metric.values) }));

/** The account's figures over the last days. */
export const insightsOverviewQuery = (days: string) =>
  queryOptions({
    queryKey: ["instagram", "insights", "overview", days],
    queryFn: async () => {
      const { account, metrics } = recordFrom(
        await instagramApi.insightsOverview({ days: Number(days) }),
      );
      return { followers: account?.follower_count, metrics: metricsIn(metrics) };
    },
    ...slow,
  });

const cleanInsight = ({ media, metrics }: InstagramMediaInsight) => ({
  media: asRecord(media),
  metrics: metricsIn(metrics),
});

/** A post with its figures. */
export type PostInsight = ReturnType<typeof cleanInsight> & { media: InstagramMedia };

const hasPost = (insight: ReturnType<typeof cleanInsight>): insight is PostInsight =>
  !!insight.media;

/** The latest posts, in the service's order. */
export const mediaInsightsQuery = queryOptions({
  queryKey: ["instagram", "insights", "media"],
  queryFn: async () =>
    recordsIn(recordFrom(await instagramApi.mediaInsights()).media)
      .map(cleanInsight)
      .filter(hasPost),
  ...slow,
});

/** Everything that Instagram tells of one post. */
export const mediaInsightQuery = (mediaId: string) =>
  queryOptions({
    queryKey: ["instagram", "insights", "media", "detail", mediaId],
    queryFn: async () => cleanInsight(recordFrom(await instagramApi.mediaInsight(mediaId))),
    ...slow,
  });
