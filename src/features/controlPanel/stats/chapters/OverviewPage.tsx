/*
 * Sums up a loaded report in cards: headline figures, play over time, active members, hours and
 * weekdays, catalogue coverage and game versions. The report arrives complete from the parent, and
 * the period is passed along only to word and group the play trend. The one thing kept here is
 * whether that trend counts plays or steps. App activity is a separate part of the report that may
 * be absent, so the cards using it each have something to show in its place, while play figures
 * stand on their own.
 */
import { useState } from "react";
import type { PlatformStatsReport } from "@/api/records/platformStats";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatNumber } from "@/lib/figures";
import { weekdayNames } from "@/lib/time/dates";
import { Card } from "@/ui/Card";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";
import { Bars } from "../Bars";
import { FigureList } from "../FigureList";
import { compactTotal, dateTimeLabel, reportDay } from "../labels";
import type { PeriodKey } from "../periods";
import { ActivityDays } from "./ActivityDays";
import { type Measure, playTrend } from "./trend";

type OverviewPageProps = { data: PlatformStatsReport; period: PeriodKey };

/**
 * The values are handed straight to playTrend as the measure to plot, so an option added here
 * needs a measure that function knows.
 */
const measures: { value: Measure; label: string }[] = [
  { value: "plays", label: "Plays" },
  { value: "steps", label: "Steps" },
];

/**
 * Words the grouping of the trend for its card: days for "7d", weeks for "30d" and "90d", and
 * months for whatever period is left. The bars themselves come from playTrend, which is given the
 * same period, so a change to the grouping there needs its wording changed here too.
 */
function trendDescription(period: PeriodKey) {
  if (period === "7d") return "Day by day.";
  if (period === "30d" || period === "90d") return "Grouped into UK calendar weeks.";
  return "Month by month from the first captured play.";
}

/** The platform at a glance: how much is played, by how many, when, and how much of the catalogue. */
export function OverviewPage({ data, period }: OverviewPageProps) {
  // Decides both the points of the trend and how they are written: steps are shortened by
  // compactTotal, while plays pass no format and get the default of the bars. The choice lives as
  // long as this page is mounted, so leaving the chapter or changing the window brings it back to
  // plays.
  const [measure, setMeasure] = useState<Measure>("plays");
  // Activity and the busiest day may be missing. Without activity the two member tiles say
  // "Unavailable" rather than 0, which would read as a measured figure, and without a busiest day
  // its line is left out. A missing coverage percentage, by contrast, is shown as 0%.
  const { span, totals, activity, busiest_day, coverage } = data;
  // Both ends of the span are needed for the sentence, so if either is missing the text says that
  // nothing was captured. Each version ends in a full stop because the card's description goes on
  // with another sentence.
  const captured =
    span.first_day && span.last_day
      ? `${formatNumber(totals.plays)} captured plays between ${reportDay(span.first_day)} and ${reportDay(span.last_day)}.`
      : "No plays were captured in this window.";
  // Labels are made from the raw buckets: hour 9 becomes "09:00", and a weekday is looked up by
  // its number in weekdayNames, with the number itself shown if there is no such name. Of the
  // eras, "phoenix1" is titled as the archive and any other as Phoenix 2.
  return (
    <>
      <Card
        title="At a glance"
        description={`${captured} The selected play window does not change the rolling app-activity measures.`}
      >
        <AdminMetricStrip
          metrics={[
            {
              label: "Active members · 7 days",
              value: activity ? formatNumber(activity.active_users_7d) : "Unavailable",
              detail: "Foreground app use",
            },
            {
              label: "Active members · 30 days",
              value: activity ? formatNumber(activity.active_users_30d) : "Unavailable",
              detail: "Foreground app use",
            },
            {
              label: "Captured plays",
              value: formatNumber(totals.plays),
              detail: `${formatNumber(span.active_days)} active play days`,
            },
            {
              label: "Steps danced",
              value: compactTotal(totals.steps),
              detail: `${formatNumber(totals.steps_per_play)} per play`,
            },
            {
              label: "Players",
              value: formatNumber(totals.players_with_plays),
              detail: `${formatNumber(totals.registered_users)} registered accounts`,
            },
            {
              label: "Songs / charts",
              value: `${formatNumber(totals.songs_played)} / ${formatNumber(totals.charts_played)}`,
              detail: "Distinct in this window",
            },
          ]}
        />
        <Txt kind="small" color="textMuted">
          {activity?.coverage_note ||
            "Foreground activity tracking has not reported yet. Play history remains available independently."}
        </Txt>
      </Card>

      <Card title="Play activity" description={trendDescription(period)}>
        <Segments look="accent" options={measures} value={measure} onChange={setMeasure} />
        <Bars
          data={playTrend(data, period, measure)}
          valueFormat={measure === "steps" ? compactTotal : undefined}
        />
        {busiest_day && (
          <Txt kind="small" color="textMuted">
            {`Peak day: ${reportDay(busiest_day.day)} · ${formatNumber(busiest_day.plays)} plays · ${formatNumber(busiest_day.players)} players.`}
          </Txt>
        )}
      </Card>

      <Card
        title="Active member trend"
        description="Unique members with an explicit foreground sample on each UK day. This is not inferred from background requests."
      >
        {activity ? (
          <ActivityDays days={activity.by_day} />
        ) : (
          <AdminEmpty>Activity samples will appear after tracking begins.</AdminEmpty>
        )}
        {activity?.tracking_started_at && (
          <Txt kind="small" color="textMuted">
            {`Tracked since ${dateTimeLabel(activity.tracking_started_at)} · sampled at most once every ${activity.sample_interval_minutes ?? 0} minutes.`}
          </Txt>
        )}
      </Card>

      <Card
        title="When people play"
        description="UK local time. Cabinet timestamps are converted from Korea time before these buckets are calculated."
      >
        <AdminSubsection title="Hour of day">
          <Bars
            tint="skill"
            data={data.by_hour.map(({ hour, plays }) => ({
              label: `${String(hour).padStart(2, "0")}:00`,
              value: plays,
            }))}
          />
        </AdminSubsection>
        <AdminSubsection title="Day of week">
          <Bars
            tint="skill"
            data={data.by_weekday.map(({ weekday, plays }) => ({
              label: weekdayNames[weekday] ?? String(weekday),
              value: plays,
            }))}
          />
        </AdminSubsection>
      </Card>

      <Card
        title="Catalogue coverage"
        description="Song + mode matching survives re-ratings; exact chart coverage is Phoenix 2 only."
      >
        <AdminMetricStrip
          metrics={[
            { label: "Song + mode coverage", value: `${coverage.song_coverage_pct ?? 0}%` },
            { label: "Songs untouched", value: formatNumber(coverage.songs_untouched) },
            { label: "Catalogue song + modes", value: formatNumber(coverage.catalogue_song_modes) },
            { label: "Phoenix 2 chart coverage", value: `${coverage.p2_chart_coverage_pct ?? 0}%` },
          ]}
        />
        <Txt kind="small" color="textMuted">
          {`${formatNumber(coverage.played_not_in_catalogue)} captured chart ratings have no exact catalogue row; these are mostly Phoenix 1 difficulties that changed in Phoenix 2.`}
        </Txt>
      </Card>

      <Card
        title="Game versions"
        description="Era totals stay separate so ratings remain comparable."
      >
        <FigureList
          empty="No era totals in this window."
          entries={data.eras.map(({ era, first_play, last_play, plays, steps, players }) => ({
            title: era === "phoenix1" ? "Phoenix 1 archive" : "Phoenix 2 live",
            figure: `${formatNumber(plays)} plays`,
            lines: [
              `${reportDay(first_play)} → ${reportDay(last_play)}`,
              `${compactTotal(steps)} steps · ${formatNumber(players)} players`,
            ],
          }))}
        />
      </Card>
    </>
  );
}
