/*
 * Shows who has the app open and who plays, from a report that is already loaded. App activity and
 * ranked players are separate parts of it, so either can be empty while the other is shown. One
 * chosen member is kept as state; it picks the player whose details appear between the menu and
 * the full ranking. The list of recently active members comes from the activity part and is empty
 * without it.
 */
import { useState } from "react";
import type { PlatformActivity, PlatformStatsReport } from "@/api/records/platformStats";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatNumber } from "@/lib/figures";
import { readNumber, sum } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { Select } from "@/ui/Select";
import { Txt } from "@/ui/Txt";
import { Bars } from "../Bars";
import { FigureList } from "../FigureList";
import { accountHandle, compactTotal, dateTimeLabel, reportDay, weekAndMonth } from "../labels";
import { ActivityDays } from "./ActivityDays";
import { PlayerDetail } from "./PlayerDetail";

/** Who uses the app, and who plays. */
export function PeoplePage({ data }: { data: PlatformStatsReport }) {
  // The order of the players is taken from the report as it is: the menu numbers them by place, so
  // the first entry is written "1." without any sorting here.
  const { activity, top_players: players } = data;
  const [chosen, setChosen] = useState<string>();
  // Ids are compared as text because the menu's values are texts: with players 12 and 7, choosing
  // "7" finds the second. Before a choice, or when a newer report no longer has the chosen member,
  // the first player is shown. With no players at all this is undefined, and the card says so
  // instead.
  const shown = players.find(({ user_id }) => String(user_id) === chosen) ?? players[0];
  return (
    <>
      <Card
        title="Member activity"
        description="Active means Tavoro was in the foreground. Samples are rate-limited heartbeats, not minutes spent in the app."
      >
        {activity ? (
          <Activity activity={activity} />
        ) : (
          <AdminEmpty>Foreground activity tracking has not reported yet.</AdminEmpty>
        )}
      </Card>

      <Card
        title="Player workbook"
        description="Ranked by captured plays in the selected play window. Choose a member to inspect their mix and level spread."
      >
        {shown ? (
          <>
            <Select
              label="Member"
              options={players.map(({ user_id, username, plays }, place) => ({
                value: String(user_id),
                label: `${place + 1}. ${accountHandle(username)} · ${formatNumber(plays)} plays`,
              }))}
              value={String(shown.user_id)}
              onChange={setChosen}
            />
            <PlayerDetail player={shown} />
            <AdminSubsection title="Full ranking">
              <Bars
                data={players.map(({ username, plays, distinct_charts, charts }) => ({
                  label: accountHandle(username),
                  value: plays,
                  caption: `${formatNumber(distinct_charts ?? charts)} charts`,
                }))}
              />
            </AdminSubsection>
          </>
        ) : (
          <AdminEmpty>No linked player history in this window.</AdminEmpty>
        )}
      </Card>

      <Card
        title="Recently active members"
        description="Foreground samples are shown separately from logins so either signal can be read honestly."
      >
        <FigureList
          empty="No foreground member samples yet."
          entries={(activity?.recent_users ?? []).map((member) => ({
            title: accountHandle(member.username),
            figure: `${weekAndMonth(member.active_days_7d, member.active_days_30d)} active days`,
            lines: [
              `Last active ${dateTimeLabel(member.last_active_at)} · last login ${dateTimeLabel(member.last_login_at)}`,
              `${weekAndMonth(member.samples_7d, member.samples_30d)} samples · 7d / 30d`,
            ],
          }))}
        />
      </Card>
    </>
  );
}

/**
 * Expects activity to be there; the page shows its own text when it is not. The samples tile adds
 * up the days it is given, a missing figure counting as 0, so 40, none and 25 make 65. Nothing
 * here cuts the list to 30 days, so the tile's label relies on the days in the report.
 */
function Activity({ activity }: { activity: PlatformActivity }) {
  const { by_day, coverage_note, tracking_started_at } = activity;
  return (
    <>
      <AdminMetricStrip
        metrics={[
          { label: "Active · 7 days", value: formatNumber(activity.active_users_7d) },
          { label: "Active · 30 days", value: formatNumber(activity.active_users_30d) },
          {
            label: "Activity samples · 30 days",
            value: compactTotal(sum(by_day.map(({ samples }) => readNumber(samples)))),
            detail: "Rate-limited foreground samples",
          },
          {
            label: "Tracking began",
            value: reportDay(tracking_started_at),
            detail: `${activity.sample_interval_minutes ?? 0}-minute sample cap`,
          },
        ]}
      />
      <ActivityDays days={by_day} />
      {!!coverage_note && (
        <Txt kind="small" color="textMuted">
          {coverage_note}
        </Txt>
      )}
    </>
  );
}
