/*
 * Shows the account's figures, its daily trend and the ranked posts, or the details of a single
 * post in place of them all. Two queries feed it: the overview, which depends on the chosen
 * window, and the posts, which don't, so one can fail or reload without the other. The choices are
 * kept here because the cards below are unmounted while a post is open. Coming back from it
 * therefore finds the same window, trend and ranking.
 */
import { useState } from "react";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { StatGrid } from "@/ui/StatGrid";
import { LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { ACCOUNT_SUMMARY_METRICS, metricByName, metricValue } from "../rules";
import { ContentPerformance } from "./ContentPerformance";
import { InsightMetricReadout } from "./InsightMetricReadout";
import { InstagramMediaInsightDetail } from "./InstagramMediaInsightDetail";
import { instagramInsightLabel } from "./labels";
import { PerformanceTrend } from "./PerformanceTrend";
import { insightsOverviewQuery, mediaInsightsQuery } from "./queries";

/**
 * The values are strings because they serve as the segments' values, as the argument of the
 * overview query and as words in "30-day organic total".
 */
const windows = ["7", "30", "90"].map((value) => ({ value, label: `${value} days` }));

/** How the account and its posts do, as Instagram tells it. */
export function InsightsWorkspace() {
  const [days, setDays] = useState("30");
  // Trend and ranking both start with "reach" but are chosen apart. Either may name a metric that
  // isn't there; the component that gets it then falls back to its first option.
  const [trend, setTrend] = useState("reach");
  const [ranking, setRanking] = useState("reach");
  // Undefined until a post is opened. Closing it only turns `isOpen` off and keeps the id, by
  // which the list knows the row to return to.
  const [post, setPost] = useState<{ id: string; isOpen: boolean }>();
  // Both queries have to stay above the early return, since hooks must run in the same order on
  // each render. The open post also takes its first picture and caption from `posts`.
  const overview = usePageQuery(insightsOverviewQuery(days));
  const posts = usePageQuery(mediaInsightsQuery);
  if (post?.isOpen) {
    return (
      <InstagramMediaInsightDetail
        id={post.id}
        listed={posts.data?.find(({ media }) => media.id === post.id)?.media}
        onBack={() => setPost({ ...post, isOpen: false })}
      />
    );
  }
  // The trend card stands outside the `QueryView` and appears only when there is overview data.
  // Loading and errors are thus told once, in the first card.
  return (
    <>
      <Card
        title="Account performance"
        description="Organic account activity reported directly by Instagram. Missing data stays unavailable, never zero."
      >
        <AdminSegmented
          label="Reporting window"
          options={windows}
          value={days}
          onChange={setDays}
        />
        <Txt kind="small" color="textDim">
          Instagram retains account insight history for up to 90 days. Dates use UTC.
        </Txt>
        <QueryView
          query={overview}
          errorText="Could not load Instagram insights."
          loading={<LoadingState label="Reading Instagram insights…" />}
        >
          {({ followers, metrics }) => {
            // The tiles follow the order of `ACCOUNT_SUMMARY_METRICS`, not that of the answer. A
            // metric without a total becomes an empty list, which `flatMap` drops, so it gets no
            // tile rather than a 0.
            const totals = ACCOUNT_SUMMARY_METRICS.flatMap(
              (name) => metricByName(metrics, name, "total") ?? [],
            );
            return (
              <>
                <StatGrid>
                  <InsightMetricReadout
                    label="Followers"
                    value={formatNumber(followers)}
                    meta="Current account total"
                  />
                  {totals.map((metric) => (
                    <InsightMetricReadout
                      key={metric.name}
                      label={instagramInsightLabel(metric)}
                      value={metricValue(metric)}
                      meta={`${days}-day organic total`}
                    />
                  ))}
                </StatGrid>
                {!totals.length && (
                  <Txt kind="small" color="textDim">
                    This account returned daily trends but no additional range totals. Metric
                    availability depends on account size and activity.
                  </Txt>
                )}
              </>
            );
          }}
        </QueryView>
      </Card>
      {overview.data && (
        <PerformanceTrend metrics={overview.data.metrics} chosen={trend} onChoose={setTrend} />
      )}
      <Card
        title="Content performance"
        description="Rank recent posts, then open any row for every insight Instagram makes available for that format."
      >
        <QueryView
          query={posts}
          errorText="Could not load media insights."
          loading={<LoadingState label="Loading content performance…" />}
          empty={<AdminEmpty>No media insight rows returned.</AdminEmpty>}
        >
          {(all) => (
            <ContentPerformance
              posts={all}
              chosen={ranking}
              onChoose={setRanking}
              last={post?.id}
              onOpen={(id) => setPost({ id, isOpen: true })}
            />
          )}
        </QueryView>
      </Card>
    </>
  );
}
