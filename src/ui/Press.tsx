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
  /** How strongly it is drawn while a finger is on it. */
  dim?: number;
  hitSlop?: number | Insets;
  testID?: string;
};

/** Everything that can be pressed. */
export function Press(props: PressProps) {
  const { label, role = "button", selected, checked, expanded, dim = 0.7, style, ...rest } = props;
  return (
    <Pressable
      {...rest}
      accessibilityLabel={label}
      role={role === "none" ? undefined : role}
      aria-selected={selected}
      aria-checked={checked}
      aria-expanded={expanded}
      aria-disabled={props.disabled}
      style={({ pressed }) => [style, pressed && { opacity: dim }]}
    />
  );
}
