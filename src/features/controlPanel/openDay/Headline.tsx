/*
 * Draws the opening card of the round-up: the totals in a strip, a bar for each day and a closing
 * line of smaller figures. The bars are measured against the busiest day of the same report, so
 * their heights compare days within one event and not one event with another. Nothing is fetched
 * here; the report comes from the owner.
 */
import { StyleSheet, View } from "react-native";
import type { OpenDayRoundup } from "@/api/records/openDay";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { shortDay, weekdayLabel } from "./labels";

/** The figures of all days together, and of each. */
export function Headline({ report }: { report: OpenDayRoundup }) {
  // `window` is the report's range of days here and hides the browser's global of that name.
  // Absent totals or days become empty, so the card still renders.
  const { window, event, totals = {}, by_day = [] } = report;
  const { theme } = useTheme();
  // The 1 keeps the division below valid when there are no days or no plays. With days of 50 and
  // 200 plays this is 200, and the bars are 25% and 100% high. A day without plays still gets 6%,
  // so that its bar can be seen.
  const most = Math.max(1, ...by_day.map(({ plays = 0 }) => plays));
  return (
    <Card
      title={event?.title || "Open Day Weekend"}
      description={`${weekdayLabel(window?.from)} to ${weekdayLabel(window?.to)} · ${formatNumber(totals.players_who_played)} players on the machine`}
    >
      <AdminMetricStrip
        metrics={[
          { label: "Plays", value: formatNumber(totals.plays) },
          { label: "Steps", value: formatNumber(totals.steps) },
          { label: "Charts", value: formatNumber(totals.charts) },
          { label: "Songs", value: formatNumber(totals.songs) },
          { label: "New clears", value: formatNumber(totals.new_clears) },
          { label: "Titles earned", value: formatNumber(totals.achievements) },
        ]}
      />
      <Row gap="s" align="flex-start">
        {by_day.map(({ day, plays = 0, players = 0 }) => (
          <Column key={day} fill align="center" gap="xxs">
            <Txt kind="caption" color="textMuted">
              {shortDay(day)}
            </Txt>
            <View style={[styles.track, { backgroundColor: theme.surfaceMuted }]}>
              <View
                style={{
                  height: `${Math.max(6, (100 * plays) / most)}%`,
                  backgroundColor: theme.accent,
                }}
              />
            </View>
            <Txt kind="label" weight="800" tabular>
              {formatNumber(plays)}
            </Txt>
            <Txt kind="caption" color="textMuted" align="center">
              {`${players} players`}
            </Txt>
          </Column>
        ))}
      </Row>
      <Txt kind="small" color="textMuted">
        {`${formatNumber(totals.checkins)} check-ins · ${formatNumber(totals.rsvps)} people RSVP'd · ${formatNumber(totals.posts)} posts · ${formatNumber(totals.upscores)} scores beaten`}
      </Txt>
    </Card>
  );
}

/**
 * The bar's height is a percentage, so the track needs a fixed height of its own. `flex-end` makes
 * the bar grow from the bottom, and the hidden overflow cuts it to the round corners.
 */
const styles = StyleSheet.create({
  track: {
    alignSelf: "stretch",
    justifyContent: "flex-end",
    height: 72,
    borderRadius: radius.s,
    overflow: "hidden",
  },
});
