/*
 * Places one chart card in the fanned hand and animates its entry. A single progress value from 0
 * to 1 drives position, turn, size and opacity together, so they can't drift apart. placeInHand
 * supplies the resting turn and drop, and useFanIn moves the value.
 */
import { useEffect, useState } from "react";
import { Animated, Easing } from "react-native";
import { ChartCard } from "@/kit/cards/ChartCard";
import type { CardChart } from "@/kit/cards/chartCards";
import { nativeDriver } from "@/platform/animation";
import { useReduceMotion } from "@/platform/reduceMotion";
import { overlap, placeInHand } from "./hand";

type FannedCardProps = {
  song: CardChart;
  /** Its place in the hand. */
  index: number;
  count: number;
  width: number;
  isStruck: boolean;
  label?: string;
  onPress?: () => void;
};

/** A card of the dealt hand. It comes in after those on its left. */
export function FannedCard(props: FannedCardProps) {
  const { song, index, count, width, isStruck, label, onPress } = props;
  const progress = useFanIn(index);
  const { turn, drop } = placeInHand(index, count);
  // Not clamped, so the overshoot carries through: at 1.06 a card with a drop of 0 sits at 1.56,
  // just below its rest. Opacity is clamped, since it is full from 0.4 on and would otherwise go
  // past 1.
  const to = <T extends number | string>(from: T, rest: T) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, rest] });
  // A struck card goes behind its neighbours.
  return (
    <Animated.View
      style={{
        marginHorizontal: -overlap,
        zIndex: isStruck ? 0 : 1,
        opacity: progress.interpolate({
          inputRange: [0, 0.4],
          outputRange: [0, 1],
          extrapolate: "clamp",
        }),
        transform: [
          { translateY: to(-26, drop) },
          { rotate: to("0deg", `${turn}deg`) },
          { scale: to(0.85, 1) },
        ],
      }}
    >
      <ChartCard
        song={song}
        width={width}
        titleLines={1}
        state={isStruck ? "vetoed" : "face"}
        label={label}
        onPress={onPress}
        hint="Vetoes this chart"
      />
    </Animated.View>
  );
}

/** Runs a little beyond 1 before it settles there. */
function useFanIn(index: number) {
  const reduceMotion = useReduceMotion();
  // The initialiser runs once, so the value survives later renders and a strike doesn't replay the
  // entry.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With reduced motion the card is put at its end state at once; without this it would stay
    // invisible at 0.
    if (reduceMotion) {
      progress.setValue(1);
      return;
    }
    // The delay grows by 70 ms per place, so the third card (index 2) starts after 140 ms. Both
    // movements must use the same driver, because a value handed to the native side can't be
    // animated from JavaScript afterwards.
    const fan = Animated.sequence([
      Animated.delay(index * 70),
      Animated.timing(progress, {
        toValue: 1.06,
        duration: 240,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: nativeDriver,
      }),
      Animated.spring(progress, {
        toValue: 1,
        damping: 14,
        stiffness: 200,
        useNativeDriver: nativeDriver,
      }),
    ]);
    fan.start();
    // Stops the run on unmount, and before a new one starts if the index or the motion setting
    // changes.
    return () => fan.stop();
  }, [index, reduceMotion, progress]);
  return progress;
}
