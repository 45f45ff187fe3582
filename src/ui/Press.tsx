import type { ReactNode } from "react";
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type Role,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { markInUse } from "./scrollIntoView";

export type PressProps = {
  onPress?: (event: GestureResponderEvent) => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onLongPress?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Accessibility label; by default the text inside. */
  label?: string;
  /** "button" by default; "none" for a row that contains a button. */
  role?: Role | "none";
  selected?: boolean;
  checked?: boolean;
  expanded?: boolean;
  disabled?: boolean;
  /** Its work is running; presses are ignored meanwhile. */
  busy?: boolean;
  /** Opacity while pressed. */
  dim?: number;
  hitSlop?: number | Insets;
  testID?: string;
};

const nothing = () => {};

/** The base of everything that can be pressed. */
export function Press(props: PressProps) {
  const { label, role = "button", selected, checked, expanded, disabled, busy, ...more } = props;
  const { dim = 0.7, style, onPress, onPressIn, onPressOut, onLongPress, ...rest } = more;
  const locked = disabled || busy;
  const press = (event: GestureResponderEvent) => {
    markInUse(event?.currentTarget);
    onPress?.(event);
  };
  return (
    <Pressable
      {...rest}
      // Still takes the touch when locked: Android would pass it on to the row behind.
      onPress={locked ? nothing : press}
      onPressIn={locked ? undefined : onPressIn}
      // Not locked: the press itself may have locked the button, which must still spring back.
      onPressOut={onPressOut}
      onLongPress={locked ? undefined : onLongPress}
      accessibilityLabel={label}
      role={role === "none" ? undefined : role}
      aria-selected={selected}
      aria-checked={checked}
      aria-expanded={expanded}
      aria-disabled={locked}
      aria-busy={busy}
      {...(process.env.EXPO_OS === "web" && role === "button" && { "aria-pressed": selected })}
      style={({ pressed }) => [style, pressed && !locked && { opacity: dim }]}
    />
  );
}
