/*
 * Writes a ready-made score text over a jacket, sized from the cell so that it fits both ways, and
 * centred unless a tag needs the upper part.
 */
import { StyleSheet, Text, View } from "react-native";

type ScoreOverlayProps = {
  label: string;
  width: number;
  height: number;
  color: string;
  /** At the lower edge, as the tag with the measured level is above it. */
  isBelowTag: boolean;
};

/** A score written across a jacket. Touches go through. */
export function ScoreOverlay({ label, width, height, color, isBelowTag }: ScoreOverlayProps) {
  // The tighter side wins: a cell of 70 × 44 allows 24.2 by its height and 22.4 by its width, so
  // the text is 22.4 high. Line height and shadow follow from that, the shadow never below 2.
  const fontSize = Math.min(0.55 * height, 0.32 * width);
  return (
    <View style={[styles.cover, isBelowTag && styles.low]}>
      <Text
        numberOfLines={1}
        allowFontScaling={false}
        style={[
          styles.score,
          {
            color,
            fontSize,
            lineHeight: 1.1 * fontSize,
            textShadowRadius: Math.max(2, 0.15 * fontSize),
          },
        ]}
      >
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
  low: { justifyContent: "flex-end" },
  score: {
    fontWeight: "900",
    fontStyle: "italic",
    fontVariant: ["tabular-nums"],
    textShadowColor: "rgba(0, 0, 0, 0.85)",
    textShadowOffset: { width: 0, height: 2 },
  },
});
