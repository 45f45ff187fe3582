import { type ReactNode, useEffect, useState } from "react";
import { Animated, Easing, type ViewStyle } from "react-native";
import { nativeDriver } from "@/platform/animation";
import { useReduceMotion } from "@/platform/reduceMotion";
import { space } from "@/ui/scale";

type ArrivalProps = {
  /** Off for what was there when the page opened. */
  isNew: boolean;
  style?: ViewStyle;
  children: ReactNode;
};

/** Moves something into its place as it arrives, so that a glance catches it. */
export function Arrival({ isNew, style, children }: ArrivalProps) {
  const isStill = useReduceMotion();
  const [way] = useState(() => new Animated.Value(isNew ? 1 : 0));
  useEffect(() => {
    if (!isNew) return;
    const timing = { toValue: 0, duration: 360, easing: Easing.out(Easing.cubic) };
    Animated.timing(way, { ...timing, useNativeDriver: nativeDriver }).start();
  }, [isNew, way]);
  const moving = {
    opacity: way.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    transform: [{ translateY: Animated.multiply(way, space.l) }],
  };
  return <Animated.View style={[style, !isStill && moving]}>{children}</Animated.View>;
}
