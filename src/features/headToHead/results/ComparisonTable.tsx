/*
 * Draws two players' figures in three columns: the metric, the first player and the second. The
 * header and the rows use the same column styles, which keeps them aligned. Metric finds the
 * leader of a contested row with leaderOf, stars that figure and describes the row to screen
 * readers in one sentence.
 */
import { StyleSheet, View } from "react-native";
import { formatNumber } from "@/lib/figures";
import type { Color } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { leaderOf, type Side, type Sides } from "../comparison";
import { winnerColor } from "../sides";

/**
 * The figures sit directly on the row as `a` and `b`, so a row can be handed to leaderOf as it is
 * and indexed by side.
 */
export type MetricRow = Sides<number> & {
  /**
   * Also the row's React key, so it must be unique within one table.
   */
  label: string;
  /** Marks the larger figure. */
  isContest?: boolean;
  color?: Color;
};

type ComparisonTableProps = {
  names: Sides<string>;
  rows: readonly MetricRow[];
};

export function ComparisonTable({ names, rows }: ComparisonTableProps) {
  return (
    <View>
      <Row gap="s" style={styles.row}>
        <Txt kind="caption" color="textDim" style={styles.label}>
          Metric
        </Txt>
        <Txt kind="caption" color="textDim" align="right" numberOfLines={1} style={styles.value}>
          {names.a}
        </Txt>
        <Txt kind="caption" color="textDim" align="right" numberOfLines={1} style={styles.value}>
          {names.b}
        </Txt>
      </Row>
      {rows.map((row) => (
        <Metric key={row.label} row={row} names={names} />
      ))}
    </View>
  );
}

function Metric({ row, names }: { row: MetricRow; names: Sides<string> }) {
  const { label, isContest, color } = row;
  // Stays undefined for an uncontested row as well as for a tie, and then neither side matches it
  // and no star appears.
  const leader = isContest ? leaderOf(row) : undefined;
  const value = (side: Side) => (
    <Txt kind="label" color={color} align="right" tabular style={styles.value}>
      {side === leader && (
        <Txt kind="label" color={winnerColor}>
          {"★ "}
        </Txt>
      )}
      {formatNumber(row[side], 0)}
    </Txt>
  );
  // Pairs each name with its figure, as in "You 42, Rival 40", since a listener has no column
  // headings to go by.
  const sentence = (["a", "b"] as const).map(
    (side) => `${names[side]} ${formatNumber(row[side], 0)}`,
  );
  return (
    <>
      <Rule />
      <Row gap="s" style={styles.row} {...spoken(`${label}: ${sentence.join(", ")}`)}>
        <Txt kind="small" color="textMuted" style={styles.label}>
          {label}
        </Txt>
        {value("a")}
        {value("b")}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: space.s },
  label: { flex: 1 },
  value: { flex: 1, minWidth: 0 },
});
