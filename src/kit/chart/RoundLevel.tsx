/*
 * Draws a round badge of fixed size with the bare level on it. The mode shows only in the
 * gradient, so the spoken text names it as well.
 */
import { StyleSheet, View } from "react-native";
import { radius } from "@/ui/scale";
import { LevelLabel } from "./LevelLabel";
import { modeGradient, spokenChart } from "./modes";

type RoundLevelProps = { mode?: string; level: number };

/** A chart's level on its song's picture, in the colours of its mode. */
export function RoundLevel({ mode, level }: RoundLevelProps) {
  // Only the first two entries of the mode's gradient are used here, while the smaller badges join
  // all of them.
  const backgroundImage = `linear-gradient(${modeGradient(mode).slice(0, 2).join()})`;
  return (
    <View style={[styles.badge, { backgroundImage }]}>
      <LevelLabel label={String(level)} spoken={spokenChart(mode, level)} fontSize={22} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 52,
    height: 52,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 2,
    borderColor: "rgba(255,255,255,0.5)",
    boxShadow: "0 4px 12px rgba(0,0,0,0.45)",
  },
});
