import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { radius, space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { getGradeDisplayLabel, getGradeTier, TIER_COLORS } from "./grades";

type GradeChipProps = {
  /** As the service sends it; without one, the score decides. */
  grade?: unknown;
  score?: number | string | null;
  size?: "xs" | "sm";
  style?: StyleProp<TextStyle>;
};

export function GradeChip({ grade, score = 0, size = "sm", style }: GradeChipProps) {
  const label = getGradeDisplayLabel(grade, score);
  const color = TIER_COLORS[getGradeTier(grade, score)];
  const { themeKey } = useTheme();
  return (
    <Text
      aria-label={`Grade ${label}`}
      numberOfLines={1}
      style={[
        styles.grade,
        size === "xs" && styles.small,
        { color },
        themeKey === "light" && styles.grounded,
        style,
      ]}
    >
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  grade: { fontSize: 12, lineHeight: 16, fontWeight: "800", letterSpacing: 0.3 },
  // The colours are made for dark grounds; on a light one they could not be read.
  grounded: { paddingHorizontal: space.xs, borderRadius: radius.s, backgroundColor: "#16211c" },
  small: { fontSize: 10, lineHeight: 14 },
});
