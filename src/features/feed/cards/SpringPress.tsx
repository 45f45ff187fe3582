import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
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
  // Only what was touched can move: a feed holds hundreds of these, and few are ever pressed.
  const [scale, setScale] = useState<Animated.Value>();
  const popped = useRef(pop);
  const move = (...springs: Spring[]) => {
    const value = scale ?? new Animated.Value(1);
    setScale(value);
    Animated.sequence(
      springs.map((spring) => Animated.spring(value, { ...spring, useNativeDriver: nativeDriver })),
    ).start();
  };

  const popUp = useEffectEvent(() =>
    move({ toValue: 1.3, friction: 4, tension: 300 }, { toValue: 1, friction: 4, tension: 180 }),
  );
  useEffect(() => {
    if (popped.current === pop) return;
    popped.current = pop;
    popUp();
  }, [pop]);

  const content = [styles.content, contentStyle];
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={onPress}
      onPressIn={() => move({ toValue: 0.82, friction: 4, tension: 220 })}
      onPressOut={() => move({ toValue: 1, friction: 4, tension: 220 })}
      style={style}
    >
      {scale ? (
        <Animated.View style={[content, { transform: [{ scale }] }]}>{children}</Animated.View>
      ) : (
        <View style={content}>{children}</View>
      )}
    </Pressable>
  );
}

type Spring = { toValue: number; friction: number; tension: number };

const styles = StyleSheet.create({
  content: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    // The first touch makes it anew: what a finger lies on must stay, or the phone forgets the press.
    pointerEvents: "none",
  },
});
