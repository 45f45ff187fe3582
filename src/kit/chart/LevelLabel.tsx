import { StyleSheet, Text } from "react-native";

type LevelLabelProps = { label: string; fontSize: number };

/** The text on a chart's mode-coloured badge. The badge doesn't grow, so neither does its text. */
export function LevelLabel({ label, fontSize }: LevelLabelProps) {
  return (
    <Text allowFontScaling={false} numberOfLines={1} style={[styles.label, { fontSize }]}>
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  label: {
    color: "#fff",
    fontWeight: "700",
    letterSpacing: 0,
    fontVariant: ["tabular-nums"],
    includeFontPadding: false,
    // A family of the phone's; a browser would answer an unknown one with serifs.
    ...(process.env.EXPO_OS !== "web" && { fontFamily: "sans-serif-medium" }),
  },
});
