/*
 * Draws a column for each grade, with its count and label below, from the columns that
 * `gradeColumns` works out. Heights are relative to the fullest column and not to the number of
 * scores, so the tallest one fills the track. The same columns also make a sentence for `spoken`,
 * since the bars themselves have no words.
 */
import { StyleSheet, View } from "react-native";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { gradeColumns, type ScoredRecord } from "./gradeBands";

type GradeDistributionChartProps = {
  scores: readonly ScoredRecord[];
  /** What the scores are, such as "S18". */
  caption?: string;
};

/**
 * The height of the fullest column. If that has 40 scores, 10 scores get 24, and a single one gets
 * 4: it would round to 2, but is raised so that it can be seen. A count of 0 gets no height.
 */
const trackHeight = 96;

/** How many of a player's scores have which grade. */
export function GradeDistributionChart({ scores, caption }: GradeDistributionChartProps) {
  const { theme } = useTheme();
  const columns = gradeColumns(scores);
  // Up to 14 columns can come: twelve grades, NC and B-. From ten on, the gaps and letters shrink
  // to make them fit.
  const isDense = columns.length > 9;
  // Without scores there are no columns, and the 1 keeps the maximum finite.
  const most = Math.max(1, ...columns.map(({ count }) => count));
  // Without a caption the number of scores stands alone, with no dot before it.
  const total = [caption, plural(scores.length, "score")].filter(Boolean).join(" · ");
  // Includes the empty grades between two others, as in "S 1, S+ 0, SS 3".
  const sentence = columns.map(({ label, count }) => `${label} ${count}`).join(", ");
  return (
    <Card style={styles.card}>
      <Row gap="s" justify="space-between" wrap>
        <Txt kind="eyebrow" color="textDim" role="heading">
          GRADE DISTRIBUTION
        </Txt>
        <Txt kind="caption" color="textMuted" tabular>
          {total}
        </Txt>
      </Row>
      <Row gap={isDense ? "xxs" : "xs"} align="flex-end" {...spoken(`${total}: ${sentence}`)}>
        {columns.map(({ label, color, count }) => (
          <View key={label} style={styles.column}>
            <View
              style={[
                styles.fill,
                {
                  height: count && Math.max(4, Math.round((count / most) * trackHeight)),
                  backgroundColor: color,
                },
              ]}
            />
            <Txt
              kind="caption"
              weight="700"
              tabular
              allowFontScaling={false}
              numberOfLines={1}
              style={isDense && styles.denseCount}
            >
              {count || "·"}
            </Txt>
            <Txt
              kind="caption"
              weight="800"
              color={inkOf(theme, color)}
              // The columns don't grow with the letters.
              allowFontScaling={false}
              numberOfLines={1}
              ellipsizeMode="clip"
              adjustsFontSizeToFit
              minimumFontScale={0.7}
              style={isDense ? styles.denseLabel : styles.label}
            >
              {label}
            </Txt>
          </View>
        ))}
      </Row>
    </Card>
  );
}

/**
 * The columns share the width evenly up to 56 each. Fewer or more columns change only the gap and
 * the styles for dense text, not the track.
 */
const styles = StyleSheet.create({
  card: { padding: space.m },
  // Or a single grade would fill the card.
  column: { flex: 1, minWidth: 0, maxWidth: 56, alignItems: "center" },
  fill: { alignSelf: "stretch", borderTopLeftRadius: 3, borderTopRightRadius: 3 },
  label: { fontSize: 9 },
  denseLabel: { fontSize: 7, letterSpacing: -0.6 },
  denseCount: { fontSize: 9 },
});
