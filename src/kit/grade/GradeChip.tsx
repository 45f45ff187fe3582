import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { radius, space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { themes } from "@/ui/themes";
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
  grade: { fontSize: 12, fontWeight: "800", letterSpacing: 0.3 },
  grounded: {
    paddingHorizontal: space.xs,
    borderRadius: radius.s,
    // The colours are made for dark pages.
    backgroundColor: themes.dark.card,
    lineHeight: 15,
  },
  small: { fontSize: 10 },
});
