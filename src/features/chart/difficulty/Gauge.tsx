/*
 * Draws a horizontal track with a round marker on it, placed by percentage and coloured by a theme
 * key. Both values come from gaugeMark, which has already clamped the percentage to 0–100. It is
 * hidden from screen readers.
 */
import { StyleSheet, View } from "react-native";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { gaugeMark } from "./difficulty";

/** Where the chart stands between the easiest and the hardest of its level. The verdict above it says so in words. */
export function Gauge({ percent, color }: ReturnType<typeof gaugeMark>) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Column gap="xs" aria-hidden>
      <View style={styles.track}>
        <View style={[styles.marker, { left: `${percent}%`, backgroundColor: theme[color] }]} />
      </View>
      <Row justify="space-between">
        <Txt kind="eyebrow" color="textDim" style={styles.caption}>
          easier
        </Txt>
        <Txt kind="eyebrow" color="textDim" style={styles.caption}>
          harder
        </Txt>
      </Row>
    </Column>
  );
}

const ring = 2;
/**
 * The border counts towards the width, so 12 plus a ring of 2 on both sides gives 16 and leaves a
 * dot of 12.
 */
const markerSize = 12 + 2 * ring;
const trackHeight = 6;

/**
 * The track keeps a margin of (16 − 6) / 2 = 5 above and below, and the marker starts 5 above it,
 * so it is centred and stays within that space. Shifting it left by 8 puts its middle on the
 * percentage.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    track: {
      height: trackHeight,
      marginVertical: (markerSize - trackHeight) / 2,
      borderRadius: radius.full,
      backgroundColor: theme.surfaceMuted,
    },
    marker: {
      position: "absolute",
      top: (trackHeight - markerSize) / 2,
      marginLeft: -markerSize / 2,
      width: markerSize,
      height: markerSize,
      borderRadius: radius.full,
      borderWidth: ring,
      borderColor: theme.card,
    },
    caption: { textTransform: "uppercase" },
  });
