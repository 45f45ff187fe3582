/*
 * Draws one group of charts as a card: a coloured level pill, a title and a summary line, then one
 * tile per chart in the order the group holds them. Filtering, grouping and sorting have happened
 * before the group arrives, so the card derives nothing but its texts. A press travels from a tile
 * through onPressChart with the chart itself, which lets one handler serve the whole list.
 */
import { useMappingHelper } from "@shopify/flash-list";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { TaggedChart } from "@/api/records/skills";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { ChartTile } from "./ChartTile";
import { type ChartGroup, passedLabel } from "./skillCharts";

type ChartGroupCardProps = { group: ChartGroup; onPressChart: (chart: TaggedChart) => void };

/** The charts of one mode and level, with the viewer's bests. */
export const ChartGroupCard = memo(function ChartGroupCard(props: ChartGroupCardProps) {
  const { group, onPressChart } = props;
  const { mode, level, charts } = group;
  // The list recycles cards for other groups. With mapped keys their tiles update instead of remounting.
  const { getMappingKey } = useMappingHelper();
  // The comparison is exact, and any mode but "Single" takes the D pill, the green colour and the
  // Doubles title.
  const isSingle = mode === "Single";
  const title = `${isSingle ? "Singles" : "Doubles"} · Lv. ${level}`;
  // passedLabel gives undefined until some chart has a score without a stage break. The filter
  // drops that gap, so the count then stands alone and not before a dangling " · ".
  const line = [plural(charts.length, "chart"), passedLabel(charts)].filter(Boolean).join(" · ");
  return (
    <Card padded={false} style={styles.card}>
      <Row gap="m" {...spoken(`${title}, ${line}`)} style={styles.head}>
        <View style={[styles.pill, isSingle ? styles.single : styles.double]}>
          <Txt kind="label" weight="800" color="#ffffff" tabular>
            {isSingle ? "S" : "D"}
            {level}
          </Txt>
        </View>
        <Column fill>
          <Txt kind="heading">{title}</Txt>
          <Txt kind="small" color="textMuted">
            {line}
          </Txt>
        </Column>
      </Row>
      {charts.map((chart, index) => (
        <QuietBoundary key={getMappingKey(chart.chart_id, index)}>
          <ChartTile chart={chart} onPress={onPressChart} />
        </QuietBoundary>
      ))}
    </Card>
  );
});

/**
 * Only the bottom is padded here, as the card itself is unpadded: the tiles bring their own side
 * padding, so that their press area reaches the card's edges.
 */
const styles = StyleSheet.create({
  card: { paddingBottom: space.s },
  head: { paddingHorizontal: space.l, paddingVertical: space.m },
  pill: {
    minWidth: 48,
    alignItems: "center",
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.full,
  },
  single: { backgroundColor: "rgba(217,61,98,0.85)" },
  double: { backgroundColor: "rgba(22,183,127,0.85)" },
});
