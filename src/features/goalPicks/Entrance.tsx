import { type ReactNode, useLayoutEffect, useState } from "react";
import { Animated, Easing, type ViewStyle } from "react-native";
import { nativeDriver } from "@/platform/animation";

type EntranceProps = {
  /** The place in the row of those that come in one after the other. */
  index: number;
  /** Each new one plays it again. */
  trigger: unknown;
  style?: ViewStyle;
  children: ReactNode;
};

/** Lets a card rise into its place. */
export function Entrance({ index, trigger, style, children }: EntranceProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const [offset] = useState(() =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [8, 0] }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: see `trigger`
  useLayoutEffect(() => {
    progress.setValue(0);
    const rise = Animated.timing(progress, {
      toValue: 1,
      delay: index * 40,
      duration: 320,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    rise.start();
    return () => rise.stop();
  }, [trigger, index, progress]);
  return (
    <Animated.View style={[style, { opacity: progress, transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
}
