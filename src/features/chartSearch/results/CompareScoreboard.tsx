/*
 * Sums up a comparison of two players above the list of results. tallyOf does the counting once
 * for all rows, and the heading, the charts shown and the number left over all come from that
 * tally, so they agree with each other. As more pages arrive, rows grows and the tally is made
 * anew.
 */
import { StyleSheet, View } from "react-native";
import type { ChartSearchFilter, ChartSearchRow } from "@/api/records/chartSearch";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { EraTag } from "./EraTag";
import { rowKey } from "./rowKey";
import { summaryOf, tallyOf } from "./tally";
import { VersusChart } from "./VersusChart";

type CompareScoreboardProps = {
  /** Of all pages loaded so far. */
  rows: readonly ChartSearchRow[];
  /** What the rows were searched with. */
  filter: ChartSearchFilter;
  viewerName?: string;
  rivalName?: string;
};

/** Two players' scores against each other: who leads, and the first charts side by side. */
export function CompareScoreboard({ rows, filter, ...names }: CompareScoreboardProps) {
  const tally = tallyOf(rows);
  // Rows without anything to compare give no card at all, rather than an empty one.
  if (!tally.compared) return null;
  // The fallback is chosen with || so that an empty name is replaced too, not just a missing one.
  const viewer = names.viewerName || "You";
  const rival = names.rivalName || "Them";
  // One bound is enough: a filter with only a min of 180 sets it. A bound of 0 counts as none.
  const hasTempo = !!(filter.bpm?.min || filter.bpm?.max);
  // With 3 charts remaining the last line reads "+3 more charts in the table below".
  return (
    <Card>
      <View style={styles.head}>
        <Row gap="s" align="flex-start">
          <Txt kind="heading" role="heading" style={styles.names}>
            <Txt kind="heading" color="accent">
              {viewer}
            </Txt>
            <Txt kind="heading" color="textMuted">
              {"  vs  "}
            </Txt>
            <Txt kind="heading" color="skill">
              {rival}
            </Txt>
          </Txt>
          <EraTag era={filter.era} />
        </Row>
        <Txt kind="small" color="textMuted">
          {summaryOf(tally, viewer, rival)}
        </Txt>
      </View>
      {tally.shown.map((row, place) => (
        <VersusChart key={rowKey(row, place)} {...{ row, viewer, rival, hasTempo }} />
      ))}
      {tally.remaining > 0 && (
        <>
          <Rule />
          <Txt kind="caption" color="textDim">
            +{plural(tally.remaining, "more chart")} in the table below
          </Txt>
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.xs },
  names: { flex: 1 },
});
