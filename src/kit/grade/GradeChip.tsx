import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { inkOn } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { useTheme } from "@/ui/theme";
import { brand, themes } from "@/ui/themes";
import { getGradeDisplayLabel, getGradeTier, TIER_COLORS } from "./grades";

type GradeChipProps = {
  /** As the service sends it; without one, the score decides. */
  grade?: unknown;
  score?: number | string | null;
  size?: "xs" | "sm";
  style?: StyleProp<TextStyle>;
};

/** The colours can be read only on a dark background, which they bring along on the light theme. */
const ground = brand.graphite;

export function GradeChip({ grade, score = 0, size = "sm", style }: GradeChipProps) {
  const label = getGradeDisplayLabel(grade, score);
  const tier = getGradeTier(grade, score);
  const { theme } = useTheme();
  const grounded = theme === themes.light;
  return (
    <Text
      {...described(`Grade ${label}`)}
      numberOfLines={1}
      style={[
        styles.grade,
        size === "xs" && styles.small,
        { color: inkOn(ground, TIER_COLORS[tier]) },
        grounded && styles.grounded,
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
    backgroundColor: ground,
    lineHeight: 15,
  },
  small: { fontSize: 10 },
});
