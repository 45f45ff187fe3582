/*
 * Draws a marker and a text box for the selected dot. Both hang from an anchor without height at
 * the dot's y, so the box can be set off upwards or downwards without knowing how tall it gets.
 * The box is centred on the dot, then held near the plot's sides.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { LandscapePoint } from "@/api/records/training";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import { usePlot } from "@/kit/plot/usePlot";
import { clamp } from "@/lib/numbers";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { describeLoad, modeColors } from "./landscape";

type CalloutProps = { dot: { point: LandscapePoint; x: number; y: number }; mode: ChartModeKey };

/** Marks the chosen player's dot, and tells their name and figures beside it. */
export function Callout({ dot: { point, x, y }, mode }: CalloutProps) {
  const { right } = usePlot();
  const styles = useThemedStyles(makeStyles);
  const color = modeColors[mode];
  // The limit below grows with the square of the text scale: at 1.5 it is 60 × 2.25 = 135, so a
  // dot at y 100 gets its box below instead of above. A scale under 1 leaves it at 60.
  const { fontScale } = useWindowDimensions();
  // Large text also takes more lines.
  const isHigh = y < highest * Math.max(1, fontScale) ** 2;
  // Hidden from screen readers, as the slider in Players tells the same. The viewer gets no marker
  // here, since OwnDot draws theirs.
  return (
    <View aria-hidden style={[styles.anchor, { top: y }]}>
      {!point.is_current_user && (
        <View
          style={[
            styles.dot,
            { left: x - dotSize / 2, borderColor: color },
            !fullImageUrl(point.avatar_url) && { backgroundColor: color },
          ]}
        />
      )}
      <View
        style={[
          styles.box,
          { left: clamp(x - width / 2, 4, right + 4 - width) },
          isHigh ? { top: gap } : { bottom: gap },
        ]}
      >
        <Txt kind="small" weight="800" numberOfLines={1}>
          {point.username || "anonymous"}
        </Txt>
        <Txt kind="caption" color="textMuted" tabular>
          {describeLoad(point, mode)}
        </Txt>
      </View>
    </View>
  );
}

/**
 * Fixed, because centring and clamping need it before layout: a dot at x 20 would put the left
 * edge at -55, so it becomes 4.
 */
const width = 150;
const gap = 16;
/** Above this there is no room over the dot. */
const highest = 60;
const dotSize = 14;

/**
 * Without pointerEvents "none" the box would catch touches meant for the touch view in Players,
 * which lies below it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Without a height: the box grows away from the dot, whatever the text size.
    anchor: { position: "absolute", left: 0, right: 0, height: 0, pointerEvents: "none" },
    dot: {
      position: "absolute",
      top: -dotSize / 2,
      width: dotSize,
      height: dotSize,
      borderRadius: radius.full,
      borderWidth: 3,
    },
    box: {
      position: "absolute",
      width,
      paddingHorizontal: space.s,
      paddingVertical: space.xs,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
  });
