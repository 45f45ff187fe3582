/*
 * Draws a square with the dance pad in its middle, both scaled from one size: at 96 the pad is 40
 * high, rounded from 40.32. `ChartCard` shows it for a card that lies face down or has no chart.
 */
import { StyleSheet, View } from "react-native";
import { radius } from "@/ui/scale";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { StepPanel } from "./StepPanel";

/** The back of a playing card. */
export function CardBack({ size = 96 }: { size?: number }) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.back, { width: size, height: size }]}>
      <StepPanel size={Math.round(size * 0.42)} color={theme.accent} />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    back: {
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: theme.accentTint,
      backgroundColor: theme.card,
    },
  });
