import type { ReactNode } from "react";
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type Role,
  type StyleProp,
  type ViewStyle,
} from "react-native";

export type PressProps = {
  onPress?: (event: GestureResponderEvent) => void;
  onPressIn?: () => void;
  onLongPress?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader says; without it, the texts inside. */
  label?: string;
  /** "button" unless said otherwise; none for a row that holds a button of its own. */
  role?: Role | "none";
  selected?: boolean;
  checked?: boolean;
  expanded?: boolean;
  disabled?: boolean;
  /** Its work is under way; it takes no press meanwhile. */
  busy?: boolean;
  /** How strongly it is drawn while a finger is on it. */
  dim?: number;
  hitSlop?: number | Insets;
  testID?: string;
};

const nothing = () => {};

/** Everything that can be pressed. */
export function Press(props: PressProps) {
  const { label, role = "button", selected, checked, expanded, disabled, busy, ...more } = props;
  const { dim = 0.7, style, onPress, onPressIn, onLongPress, ...rest } = more;
  const locked = disabled || busy;
  return (
    <Pressable
      {...rest}
      // A locked one still takes the touch: Android would hand it on to the row behind.
      onPress={locked ? nothing : onPress}
      onPressIn={locked ? undefined : onPressIn}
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
