/*
 * Tells how often members sync, from the `syncs` part of the report. Without that part a single
 * explanatory card stands in for the page; with it come the totals, daily volume, freshness, types
 * and the members' cadence. Live events and imported checkpoints are shown as separate figures.
 * Members pass through asEntry, which words each one for the same FigureList that shows the sync
 * types.
 */
import type { PlatformStatsReport, SyncedMember } from "@/api/records/platformStats";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";
import { Bars } from "../Bars";
import { FigureList } from "../FigureList";
import { accountHandle, dateTimeLabel, reportDay, syncTypeLabel, weekAndMonth } from "../labels";

/**
 * Words one member as a title, a figure, three lines and a remark. It is given to users.map as it
 * stands, so it must go on reading only its first argument, as map also passes an index.
 */
function asEntry(member: SyncedMember) {
  const { average_days_between_syncs_30d: average } = member;
  // The default of 0 covers a row that has no events_30d, and the filter then drops it with the
  // types that had no events in 30 days. If none is left, the join below gives an empty string as
  // the second line.
  const types = member.by_type
    .filter(({ events_30d = 0 }) => events_30d > 0)
    .map(({ sync_type, events_30d }) => `${syncTypeLabel(sync_type)} ${formatNumber(events_30d)}`);
  // An average that is missing, null or 0 reads as too few observed days; an average of 2 reads
  // "Every 2.0 days on average".
  return {
    title: accountHandle(member.username),
    figure: `${weekAndMonth(member.events_7d, member.events_30d)} events`,
    lines: [
      `Last known sync ${dateTimeLabel(member.last_sync_at)} · first observed run ${dateTimeLabel(member.first_observed_sync_at)}`,
      types.join(" · "),
      `${formatNumber(member.sync_days_30d)} observed sync days`,
    ],
    remark: average
      ? `Every ${formatNumber(average, 1)} days on average`
      : "Cadence needs 2 observed days",
  };
}

/** How often scores are imported from the score site. */
export function SyncPage({ data: { syncs } }: { data: PlatformStatsReport }) {
  // Must come before the fields are taken out below: a report without syncs would throw there.
  // Missing tracking is told in words rather than drawn as zeros.
  if (!syncs) {
    return (
      <Card
        title="Sync history"
        description="Sync frequency must come from observed events, not a single last-known timestamp."
      >
        <AdminEmpty>
          Sync event tracking has not reported yet. Existing timestamps cannot be reconstructed into
          a truthful cadence.
        </AdminEmpty>
      </Card>
    );
  }
  // The four lists are mapped without a check, as the report's reader fills in empty ones. `users`
  // is the list of members here, but inside the by_day and freshness callbacks the same name is
  // that row's count.
  const { coverage_note, tracking_started_at, by_day, freshness, by_type, users } = syncs;
  // The note and the starting time go through `!!`, so that an empty string becomes false and not
  // a loose string among the card's children; React Native takes strings only inside text.
  return (
    <>
      <Card
        title="Sync health"
        description="Observed PIUGAME sync events. Imported last-known checkpoints are identified as backfill, not live sync runs."
      >
        <AdminMetricStrip
          metrics={[
            {
              label: "Sync events · 7 days",
              value: formatNumber(syncs.events_7d),
              detail: `${formatNumber(syncs.live_events_7d)} observed live`,
            },
            {
              label: "Sync events · 30 days",
              value: formatNumber(syncs.events_30d),
              detail: `${formatNumber(syncs.live_events_30d)} observed live`,
            },
            { label: "Members syncing · 7 days", value: formatNumber(syncs.users_7d) },
            { label: "Members syncing · 30 days", value: formatNumber(syncs.users_30d) },
            {
              label: "Imported checkpoints · 7 / 30 days",
              value: weekAndMonth(syncs.backfilled_events_7d, syncs.backfilled_events_30d),
              detail: "Not counted as live cadence",
            },
            {
              label: "Latest known sync",
              value: dateTimeLabel(syncs.latest_sync_at),
              detail: "Includes imported freshness checkpoints",
            },
          ]}
        />
        {!!coverage_note && (
          <Txt kind="small" color="textMuted">
            {coverage_note}
          </Txt>
        )}
        {!!tracking_started_at && (
          <Txt kind="small" color="textMuted">
            {`Observed event history begins ${dateTimeLabel(tracking_started_at)}.`}
          </Txt>
        )}
      </Card>
      <Card
        title="Daily sync volume"
        description="Exact observed events and distinct syncing members per day."
      >
        <Bars
          tint="skill"
          data={by_day.map(({ day, events, users }) => ({
            label: reportDay(day, false),
            value: events,
            caption: `${formatNumber(users)} members`,
          }))}
        />
      </Card>
      <Card title="Freshness" description="Linked members grouped by their latest known sync.">
        <Bars data={freshness.map(({ label, users }) => ({ label, value: users }))} />
      </Card>
      <Card
        title="Sync types"
        description="Recently played, pumbility, and best-score fetches have different jobs and remain separate."
      >
        <FigureList
          empty="No observed sync types yet."
          entries={by_type.map((type) => ({
            title: syncTypeLabel(type.sync_type),
            figure: `${weekAndMonth(type.events_7d, type.events_30d)} events`,
            lines: [
              `Latest known ${dateTimeLabel(type.latest_sync_at)}`,
              `${weekAndMonth(type.users_7d, type.users_30d)} members · 7d / 30d`,
            ],
          }))}
        />
      </Card>
      <Card
        title="Member sync cadence"
        description="Average cadence is only calculated after at least two distinct observed sync days. Showing up to 25 most recently synced members."
      >
        <FigureList empty="No member sync events observed yet." entries={users.map(asEntry)} />
      </Card>
    </>
  );
}
