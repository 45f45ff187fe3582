/*
 * Shows one player's half of a compared chart: name, score and, if there is one, the grade in its
 * own colour. The caller decides who is ahead; this only turns isAhead into a visible border.
 */
import { StyleSheet, View } from "react-native";
import { gradeTone } from "@/kit/grade/gradeColor";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { formatNumber } from "@/lib/figures";
import { inkOf } from "@/ui/colors";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type VersusSideProps = {
  name: string;
  score?: number | null;
  grade?: string | null;
  /**
   * VersusChart passes false to both sides at a gap of 0.
   */
  isAhead: boolean;
};

/** One player's score on a chart. */
export function VersusSide({ name, score, grade, isAhead }: VersusSideProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // Only a null or undefined score becomes a dash; a score of 0 is printed as a number.
  return (
    <View style={[styles.side, isAhead && styles.ahead]}>
      <Txt kind="caption" color="textMuted" numberOfLines={1} style={styles.name}>
        {name}
      </Txt>
      <Txt kind="small" weight="700" tabular>
        {score == null ? "—" : formatNumber(score)}
      </Txt>
      {!!grade && (
        <Txt kind="caption" weight="800" color={inkOf(theme, gradeTone(grade))}>
          {getGradeDisplayLabel(grade, score)}
        </Txt>
      )}
    </View>
  );
}

/**
 * side already has a transparent border of the same width, so marking it as ahead changes a colour
 * and moves nothing.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    side: {
      flex: 1,
      minWidth: 0,
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      padding: space.s,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: "transparent",
      backgroundColor: theme.surfaceMuted,
    },
    ahead: { borderColor: theme.borderStrong },
    name: { flex: 1, minWidth: 0 },
  });
