/*
 * Lets the viewer choose one of the account's daily series and hands its points to the chart.
 * Totals and series without points are sorted out first, so they never become a segment. The
 * choice itself is kept by the parent.
 */
import type { InstagramInsightMetric } from "@/api/records/instagram";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { Card } from "@/ui/Card";
import { metricTrendPoints } from "../rules";
import { InstagramTrendChart } from "./InstagramTrendChart";
import { instagramInsightLabel } from "./labels";

type PerformanceTrendProps = {
  metrics: readonly InstagramInsightMetric[];
  /** The name of the metric that is drawn, if the account has it. */
  chosen: string;
  onChoose: (name: string) => void;
};

/** One of the account's daily series. */
export function PerformanceTrend({ metrics, chosen, onChoose }: PerformanceTrendProps) {
  // Each entry serves twice: `value` and `label` make it an option of the segments, and `points`
  // is what the chart draws.
  const trends = metrics
    .filter(({ kind }) => kind === "series")
    .map((metric) => ({
      value: metric.name,
      label: instagramInsightLabel(metric),
      points: metricTrendPoints(metric),
    }))
    .filter(({ points }) => points.length > 0);
  // A chosen metric that this window lacks gives way to the first series. Undefined only if there
  // is none at all, which leads to the empty text.
  const trend = trends.find(({ value }) => value === chosen) ?? trends[0];
  return (
    <Card
      title="Performance trend"
      description="Daily values show direction and volatility across the selected reporting window."
    >
      {trend ? (
        <>
          <AdminSegmented label="Trend" options={trends} value={trend.value} onChange={onChoose} />
          <InstagramTrendChart label={trend.label} points={trend.points} />
        </>
      ) : (
        <AdminEmpty>Instagram returned no daily series for this account and period.</AdminEmpty>
      )}
    </Card>
  );
}
