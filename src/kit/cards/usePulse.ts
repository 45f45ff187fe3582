/*
 * Runs an endless animation on one value that lasts as long as the component, so views bound to it
 * never need rebinding. A full beat is two swings of 460 ms, 920 ms in all.
 */
import { useEffect, useState } from "react";
import { Animated, Easing } from "react-native";
import { nativeDriver } from "@/platform/animation";

/** Swings between 0 and 1 while it is active, and is 0 otherwise. */
export function usePulse(active: boolean) {
  const [pulse] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!active) return;
    const swing = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration: 460,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: nativeDriver,
      });
    const beat = Animated.loop(Animated.sequence([swing(1), swing(0)]));
    beat.start();
    // The loop has to stop before the reset, or it could move the value away from 0 again.
    return () => {
      beat.stop();
      pulse.setValue(0);
    };
  }, [active, pulse]);
  return pulse;
}
