/*
 * Draws a tier as a card: a head with its name and number of charts, and a body with the cells.
 * The body gets its full height from the number of charts, while just the first `drawn` of them
 * are mounted, so a page can be filled bit by bit without moving. The component is memoised, so
 * when more charts are drawn, sections whose own count stays the same are skipped.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Chart } from "@/api/records/songs";
import type { TierRow } from "@/api/records/tiers";
import { inkOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { OnDarkGround, useTheme } from "@/ui/theme";
import { type CellLook, ChartCell } from "./ChartCell";
import { BODY_PADDING, CELL_GAP, cellSize, gridHeight } from "./cells";
import { tierStyle } from "./tierStyles";

type TierSectionProps = CellLook & {
  tier: TierRow;
  /** How many of its charts, from the first. */
  drawn: number;
  /** Inside its border; zero until it is known. */
  width: number;
  /**
   * Sets both the width of a cell and the number of rows, so the reserved height fits the way the
   * cells wrap.
   */
  songsPerRow: number;
  onChartPress: (chart: Chart) => void;
  onJacket: (chart: Chart) => void;
};

/** The charts of one tier, under its name. */
export const TierSection = memo(function TierSection(props: TierSectionProps) {
  // `look` is everything not named here, which includes `onJacket`; it goes to the cells
  // unchanged.
  const { tier, drawn, width, songsPerRow, onChartPress, ...look } = props;
  const { theme } = useTheme();
  const { label, accent, tint, body } = tierStyle(tier.name);
  // For a width of 386 and 5 in a row, paddings and gaps leave 354, which gives cells of 70 × 44.
  const size = cellSize(width, songsPerRow);
  // The size is zero before the width is known, and also if the section is too narrow for its
  // cells.
  const isFilled = tier.charts.length > 0 && size.width > 0;
  // Counts all charts, not just the drawn ones: 12 charts in rows of 5, each 44 high, take 3 rows
  // and 156 in all. An empty tier has no fixed height and fits itself to its dash.
  const height = isFilled ? gridHeight(tier.charts.length, songsPerRow, size.height) : undefined;
  return (
    <View style={[styles.card, { backgroundColor: theme.card }]}>
      <View style={[styles.head, { backgroundColor: tint }]}>
        <View style={[styles.stripe, { backgroundColor: accent }]} />
        <Txt
          kind="eyebrow"
          role="heading"
          color={inkOf(theme, accent)}
          style={[styles.name, styles.capitals]}
        >
          {label}
        </Txt>
        <Txt kind="caption" color="textDim" tabular>
          {tier.charts.length}
        </Txt>
      </View>
      <OnDarkGround>
        <View style={[styles.body, { backgroundColor: body, height }]}>
          {isFilled &&
            tier.charts.slice(0, drawn).map((chart) => (
              <ChartCell
                // Android reads a picture for its first size, and would blur it in another one.
                key={`${chart.chart_id} ${size.width}`}
                chart={chart}
                {...size}
                {...look}
                onPress={onChartPress}
              />
            ))}
          {!tier.charts.length && (
            <Txt color="textDim" align="center" style={styles.name}>
              —
            </Txt>
          )}
        </View>
      </OnDarkGround>
    </View>
  );
});

/**
 * The gap and padding of `body` have to be the constants that `cellSize` and `gridHeight` reckon
 * with. Larger ones here would push the last chart of a row onto the next.
 */
const styles = StyleSheet.create({
  card: {
    overflow: "hidden",
    borderRadius: radius.m,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "rgba(148, 163, 184, 0.15)",
  },
  head: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  stripe: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
  name: { flex: 1 },
  capitals: { textTransform: "uppercase" },
  body: { flexDirection: "row", flexWrap: "wrap", gap: CELL_GAP, padding: BODY_PADDING },
});
