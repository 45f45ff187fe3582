/*
 * Draws a bar whose fill grows from empty to the given share of the track. An animated value runs
 * towards progress and is translated into a width in percent. With reduced motion it takes its
 * final value at once.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { useReduceMotion } from "@/platform/reduceMotion";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

type BeltBarProps = { progress: number; color: string; isCelebrating: boolean };

/** Fills up to the member's progress; a little later while the banner above still moves. */
export function BeltBar({ progress, color, isCelebrating }: BeltBarProps) {
  const { theme } = useTheme();
  const isStill = useReduceMotion();
  // Made once and kept, so a new progress continues from where the bar stands instead of from
  // zero.
  const [share] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) {
      share.setValue(progress);
      return;
    }
    const filling = Animated.timing(share, {
      toValue: progress,
      duration: 900,
      delay: isCelebrating ? 650 : 250,
      easing: Easing.out(Easing.cubic),
      // It can't animate a width.
      useNativeDriver: false,
    });
    filling.start();
    // Stops the old run before the next effect starts one on the same value, and when the bar goes
    // away.
    return () => filling.stop();
  }, [progress, isCelebrating, isStill, share]);
  // A progress of 0.4 gives 40%; clamping keeps 1.2 at 100% and anything below zero at 0%.
  const width = share.interpolate({
    inputRange: [0, 1],
    outputRange: ["0%", "100%"],
    extrapolate: "clamp",
  });
  return (
    <View aria-hidden style={[styles.track, { backgroundColor: theme.surfaceMuted }]}>
      <Animated.View style={[styles.fill, { width, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: radius.full, overflow: "hidden" },
  fill: { height: "100%", borderRadius: radius.full },
});
