/*
 * Draws one attribute of a scouting report as a row of glyph, bar and value. The plain form suits
 * small tiles, while `detailed` adds the name, a spoken label and gold for a top score.
 */
import { StyleSheet, View } from "react-native";
import { inkOf } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { ScoutReport } from "./scouting";

const cyan = "#22d3ee";
const gold = "#facc15";

type AttributeBarProps = {
  attribute: ScoutReport["attributes"][number];
  /** With its name, and golden for a top score. */
  detailed?: boolean;
};

/** One of the four scores of a scouting report. */
export function AttributeBar({ attribute, detailed }: AttributeBarProps) {
  // The bar's length comes from `score`, out of 100, while the text shows `value`.
  const { label, glyph, score, value, isTop } = attribute;
  const { theme } = useTheme();
  // A top score stays cyan in the plain form. The bar takes the gold as it is, but text gets it
  // through `inkOf`, which takes the theme into account.
  const isGolden = detailed && isTop;
  return (
    <Row gap="s" {...(detailed && spoken(`${label} ${value}`))}>
      <Txt kind="caption" align="center" style={styles.glyph}>
        {glyph}
      </Txt>
      {detailed && (
        <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.label}>
          {label}
        </Txt>
      )}
      <View style={styles.bar}>
        <ProgressBar value={score} max={100} height={6} color={isGolden ? gold : cyan} />
      </View>
      <Txt
        kind="caption"
        weight="800"
        align="right"
        tabular
        color={isGolden ? inkOf(theme, gold) : "textMuted"}
        style={styles.value}
      >
        {value}
      </Txt>
    </Row>
  );
}

/**
 * The minimum widths keep the bars of stacked rows in line even when glyphs or values differ in
 * width.
 */
const styles = StyleSheet.create({
  glyph: { minWidth: 20 },
  label: { width: "24%" },
  bar: { flex: 1 },
  value: { minWidth: 22 },
});
