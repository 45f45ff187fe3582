/*
 * Wraps the shared `Press` around content whose scale springs with the finger and whenever `pop`
 * changes. Press-in, press-out and pop all go through `move`, which gives up under reduced motion,
 * marks the content as touched and then runs its springs one after another on a single shared
 * value. Until the first move, the same content sits in a plain `View`.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import {
  AccessibilityInfo,
  Animated,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { nativeDriver } from "@/platform/animation";
import { Press, type PressProps } from "@/ui/Press";
import { space } from "@/ui/scale";

type SpringPressProps = {
  onPress: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  hitSlop?: PressProps["hitSlop"];
  accessibilityLabel: string;
  selected?: boolean;
  disabled?: boolean;
  /** The content pops whenever this changes. */
  pop?: unknown;
};

/** Like `Press`, with content that gives way under the finger. */
export function SpringPress(props: SpringPressProps) {
  const { children, style, contentStyle, hitSlop, accessibilityLabel, disabled, pop } = props;
  const { onPress, selected } = props;
  // The initialiser function builds the value once instead of on each render. It starts at 1, so
  // swapping the plain view for the animated one causes no jump in size.
  const [scale] = useState(() => new Animated.Value(1));
  // Only animated once touched: a feed has hundreds of these, and few are ever pressed.
  const [touched, setTouched] = useState(false);
  // Begins as the first `pop`, so mounting doesn't count as a change.
  const popped = useRef(pop);

  const move = async (...springs: Spring[]) => {
    // Asked on each move, so a changed setting applies from the next touch. If the question itself
    // fails, the animation runs.
    if (await AccessibilityInfo.isReduceMotionEnabled().catch(() => false)) return;
    setTouched(true);
    Animated.sequence(
      springs.map((spring) => Animated.spring(scale, { ...spring, useNativeDriver: nativeDriver })),
    ).start();
  };

  // As an effect event it needn't be a dependency below, where `move`, new on each render, would
  // rerun the effect.
  const popUp = useEffectEvent(
    () =>
      void move(
        { toValue: 1.3, friction: 4, tension: 300 },
        { toValue: 1, friction: 4, tension: 180 },
      ),
  );
  useEffect(() => {
    if (popped.current === pop) return;
    popped.current = pop;
    popUp();
  }, [pop]);

  const content = [styles.content, contentStyle];
  return (
    <Press
      label={accessibilityLabel}
      selected={selected}
      disabled={disabled}
      dim={1}
      hitSlop={hitSlop}
      onPress={onPress}
      onPressIn={() => void move({ toValue: 0.82, friction: 4, tension: 220 })}
      onPressOut={() => void move({ toValue: 1, friction: 4, tension: 220 })}
      style={style}
    >
      {touched ? (
        <Animated.View style={[content, { transform: [{ scale }] }]}>{children}</Animated.View>
      ) : (
        <View style={content}>{children}</View>
      )}
    </Press>
  );
}

type Spring = { toValue: number; friction: number; tension: number };

const styles = StyleSheet.create({
  content: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    // The first touch replaces this view. If it were the touch's target, the press would be lost.
    pointerEvents: "none",
  },
});
