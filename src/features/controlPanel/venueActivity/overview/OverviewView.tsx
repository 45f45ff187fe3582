/*
 * Lays out one loaded activity answer as a stack of cards: headline figures, the trend line, the
 * live machines, arrivals by hour, one day in detail and the alert settings. It holds no state of
 * its own: the chosen measure and day come in as props and go back out through onTrendMetric and
 * onDay, so the parent decides what is drawn next. Apart from the alert settings, the cards read
 * the same data object, so their figures belong to one fetch.
 */
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { durationLabel } from "@/lib/time/ages";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import type { TrendMetric } from "../activity";
import type { VenueAlerts } from "../alerts";
import type { VenueActivity } from "../queries";
import { RankBars } from "../RankBars";
import { AlertSettings } from "./AlertSettings";
import { DayDrillDown } from "./DayDrillDown";
import { LiveMachines } from "./LiveMachines";
import { VenueTrendChart } from "./VenueTrendChart";

/**
 * Without "as const" each value would widen to string and no longer fit TrendMetric, which
 * onTrendMetric expects.
 */
const metrics = [
  { value: "visitors", label: "People" },
  { value: "time", label: "Hours" },
  { value: "plays", label: "Plays" },
] as const;

type OverviewViewProps = {
  data: VenueActivity;
  trendMetric: TrendMetric;
  onTrendMetric: (metric: TrendMetric) => void;
  day: string;
  onDay: (day: string) => void;
  alerts: VenueAlerts;
};

/** The range in figures, the floor now, and one day more closely. */
export function OverviewView(props: OverviewViewProps) {
  const { data, trendMetric, onTrendMetric, day, onDay, alerts } = props;
  // The summary's figures aren't defaulted to 0 by the query, so active_now can be missing. The ??
  // below then shows a dash, while a real 0 still reads "0 checked in now".
  const { summary } = data;
  // In the hourly bars, hour 9 is padded to "09:00". The bar's length is the check-ins alone, and
  // the plays go into the note.
  return (
    <InTurn first={2}>
      <Card
        title="Range pulse"
        description="Attendance is measured from actual check-ins. Bookings stay separate."
      >
        <AdminMetricStrip
          metrics={[
            { label: "Visitors", value: formatNumber(summary.unique_visitors) },
            { label: "Visits", value: formatNumber(summary.sessions) },
            { label: "Time here", value: durationLabel(summary.total_minutes) },
            { label: "Average visit", value: durationLabel(summary.average_session_minutes) },
            { label: "Median visit", value: durationLabel(summary.median_session_minutes) },
            { label: "Recorded while in", value: formatNumber(summary.inferred_plays) },
          ]}
        />
      </Card>
      <Card
        title="Activity over time"
        description="Dates mark the start, midpoint and end; select the measure you need."
      >
        <AdminSegmented options={metrics} value={trendMetric} onChange={onTrendMetric} />
        <VenueTrendChart days={data.by_day} metric={trendMetric} />
      </Card>
      <Card title="Live floor" description={`${summary.active_now ?? "—"} checked in now`}>
        <LiveMachines machines={data.machines} />
      </Card>
      <Card
        title="Arrivals by hour"
        description="When visits begin, in London local time. Recorded plays are shown alongside each hour."
      >
        <RankBars
          rows={data.by_hour.map(({ hour, checkins, inferred_plays }) => ({
            label: `${String(hour).padStart(2, "0")}:00`,
            value: checkins,
            note: plural(inferred_plays, "recorded play"),
          }))}
        />
      </Card>
      <DayDrillDown data={data} day={day} onDay={onDay} />
      <AlertSettings alerts={alerts} />
    </InTurn>
  );
}
