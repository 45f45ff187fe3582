/*
 * Draws a chart's mode and level as a small colored badge, with the short label to see and a
 * longer form from spokenChart for screen readers.
 */
import { StyleSheet, View } from "react-native";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { chartLabel, spokenChart } from "@/kit/chart/modes";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { modeBadgeColors } from "./formats";

type ChartBadgeProps = Pick<ChartSearchRow, "mode" | "level"> & { compact?: boolean };

/** Mode and level as players write them: "S21". The badge doesn't grow, so neither does its text. */
export function ChartBadge({ mode, level, compact }: ChartBadgeProps) {
  // join() puts commas between the colors, which is the separator a CSS gradient expects.
  const backgroundImage = `linear-gradient(to bottom right, ${modeBadgeColors(mode).join()})`;
  // The width is a minimum, 30 if compact and 34 otherwise, so short labels line up and a longer
  // one can still widen the badge.
  return (
    <View style={[styles.badge, { backgroundImage, minWidth: compact ? 30 : 34 }]}>
      <Txt
        {...described(spokenChart(mode, level))}
        kind="caption"
        allowFontScaling={false}
        color="#ffffff"
        style={[styles.label, !compact && styles.large]}
      >
        {chartLabel(mode, level)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: "center",
    alignItems: "center",
    paddingHorizontal: space.xs,
    paddingVertical: 1,
    borderRadius: radius.s,
  },
  label: { fontWeight: "800", letterSpacing: 0.2 },
  large: { fontSize: 12 },
});
