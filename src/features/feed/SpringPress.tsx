/*
 * A pressable whose content shrinks while it is held and can leap up when a given value changes.
 * Both movements drive one animated scale, so a new spring takes over from wherever the last one
 * has brought it.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, Pressable, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { nativeDriver } from "@/platform/animation";
import { space } from "@/ui/scale";

type SpringPressProps = {
  onPress: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  hitSlop?: number;
  accessibilityLabel?: string;
  disabled?: boolean;
  /** Its content springs up whenever this changes. */
  pop?: unknown;
};

/** A button whose content gives way under the finger. */
export function SpringPress(props: SpringPressProps) {
  const { onPress, children, style, contentStyle, hitSlop, accessibilityLabel, disabled, pop } =
    props;
  // The initialiser runs once, so all renders share the same animated value.
  const [scale] = useState(() => new Animated.Value(1));
  // Starts out as the first pop, so nothing leaps when the button is mounted.
  const popped = useRef(pop);

  useEffect(() => {
    if (popped.current === pop) return;
    popped.current = pop;
    // Up to 1.3 times the size, then back to 1 with a softer spring.
    Animated.sequence([spring(scale, 1.3, 4, 300), spring(scale, 1, 4, 180)]).start();
  }, [pop, scale]);

  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress}
      onPressIn={() => spring(scale, 0.82).start()}
      onPressOut={() => spring(scale, 1).start()}
      style={style}
    >
      <Animated.View style={[styles.content, contentStyle, { transform: [{ scale }] }]}>
        {children}
      </Animated.View>
    </Pressable>
  );
}

/**
 * The defaults serve the press and the release; the leap passes its own tension.
 */
const spring = (scale: Animated.Value, toValue: number, friction = 4, tension = 220) =>
  Animated.spring(scale, { toValue, friction, tension, useNativeDriver: nativeDriver });

const styles = StyleSheet.create({
  content: { flexDirection: "row", alignItems: "center", gap: space.xs },
});
