/*
 * Shows the five judgement counts of a play as labelled cells in one row that may wrap. The counts
 * are read once, and both the spoken sentence and the cells take them by index, so all three
 * follow the order of `judgements`.
 */
import { StyleSheet, View } from "react-native";
import type { Judgements } from "@/api/records/plays";
import { fmtNum } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

/**
 * The order here is the order on screen, and each field name doubles as its label. `as const`
 * keeps the names literal, so that `data[field]` type-checks.
 */
const judgements = [
  { field: "perfect", color: "#3fa9ff" },
  { field: "great", color: "#41d76a" },
  { field: "good", color: "#f2d63c" },
  { field: "bad", color: "#cb5ce6" },
  { field: "miss", color: "#ff5d5d" },
] as const;

/** How a play's steps were judged, if that is known. */
export function JudgmentGrid({ data }: { data: Judgements }) {
  const counts = judgements.map(({ field }) => readWhole(data[field]));
  // Five zeros count as unknown and draw nothing; a single miss is enough to show the grid with
  // its zeros.
  if (!counts.some((count) => count > 0)) return null;
  const sentence = judgements.map(({ field }, index) => `${field} ${fmtNum(counts[index])}`);
  return (
    <Row wrap {...spoken(sentence.join(", "))} style={styles.grid}>
      {judgements.map(({ field, color }, index) => (
        <View key={field} style={styles.cell}>
          <Txt kind="caption" weight="800" color={color} numberOfLines={1}>
            {field.toUpperCase()}
          </Txt>
          <Txt kind="heading" weight="800" tabular numberOfLines={1}>
            {fmtNum(counts[index])}
          </Txt>
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  grid: {
    rowGap: space.xs,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: "rgba(255,255,255,0.07)",
  },
  // As wide as its texts: with large letters some go into a second row, and none is cut.
  cell: { flexGrow: 1, alignItems: "center", paddingHorizontal: space.xs },
});
