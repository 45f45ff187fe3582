/*
 * Draws one card for a group: a head with the badge, the label and the number of songs, then a row
 * for each chart in the order given. A tap on a row passes the chart's key straight up.
 */
import { StyleSheet, View } from "react-native";
import type { B1gOneChartGroup } from "@/api/records/practice";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { PracticeRow } from "./PracticeRow";

/**
 * Handed on to the rows as it is; a new function made here would defeat their memo.
 */
type ChartGroupProps = { group: B1gOneChartGroup; onOpen: (chartKey: string) => void };

/** The charts of one mode and level in a round. */
export function ChartGroup({ group, onOpen }: ChartGroupProps) {
  const { mode, level, label, charts } = group;
  // The card has no padding of its own, so the head brings its own spacing. A rule stands before
  // each row but the first: three charts get two rules.
  return (
    <Card padded={false}>
      <Row gap="s" style={styles.head}>
        <ChartBadge mode={mode} level={level} withMode />
        <Txt kind="eyebrow" color="textMuted" numberOfLines={1} style={styles.label}>
          {label?.toUpperCase()}
        </Txt>
        <Txt kind="caption" color="textDim">
          {plural(charts.length, "song")}
        </Txt>
      </Row>
      {charts.map((chart, place) => (
        <View key={chart.chart_key}>
          {place > 0 && <Rule />}
          <QuietBoundary>
            <PracticeRow chart={chart} onOpen={onOpen} />
          </QuietBoundary>
        </View>
      ))}
    </Card>
  );
}

/**
 * The label takes the free width, which pushes the number of songs to the far edge.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: space.l, paddingTop: space.m, paddingBottom: space.xs },
  label: { flex: 1 },
});
