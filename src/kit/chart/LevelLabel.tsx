import { StyleSheet, Text } from "react-native";
import { described } from "@/ui/spoken";

type LevelLabelProps = {
  label: string;
  /** The badge in words, as its colour says nothing to a screen reader. Empty if they are said beside it. */
  spoken: string;
  fontSize: number;
};

/** The text on a chart's mode-coloured badge. The badge doesn't grow, so neither does its text. */
export function LevelLabel({ label, spoken, fontSize }: LevelLabelProps) {
  return (
    <Text
      allowFontScaling={false}
      {...(spoken ? described(spoken) : { "aria-hidden": true })}
      numberOfLines={1}
      style={[styles.label, { fontSize }]}
    >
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
    // Only Android has this family. Browsers would fall back to a serif font.
    ...(process.env.EXPO_OS !== "web" && { fontFamily: "sans-serif-medium" }),
  },
});
