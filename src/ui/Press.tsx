import type { ReactNode } from "react";
import {
  type GestureResponderEvent,
  type Insets,
  type KeyDownEvent,
  type LayoutChangeEvent,
  Pressable,
  type Role,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native";
import { ignoreRelease } from "./ignoreRelease";
import { useIsResting } from "./Rest";
import { Said } from "./Said";
import { markInUse } from "./scrollIntoView";
import { spoken } from "./spoken";
import { markRefusalsSeen } from "./unseenRefusals";

export type PressProps = {
  onPress?: (event: GestureResponderEvent) => void;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onLongPress?: () => void;
  /** In ms, if the usual half second is too long. */
  delayLongPress?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Said in place of all texts inside: for icons and for words that are too short. Rows and cards go without, as a
   * screen reader then reads everything that they show.
   */
  label?: string;
  /** Said before the texts inside: whose figure it is, or what a press does. */
  name?: string;
  /** Said after the label. */
  hint?: string;
  /** "button" by default; "none" for a row that contains a button. */
  role?: Role | "none";
  /** Off for a row whose own buttons a screen reader must find. */
  accessible?: boolean;
  selected?: boolean;
  checked?: boolean;
  expanded?: boolean;
  disabled?: boolean;
  /** Its work is running; presses are ignored meanwhile. */
  busy?: boolean;
  /** Opacity while pressed. */
  dim?: number;
  /** Its ground while pressed, in place of the opacity. */
  pressedColor?: string;
  hitSlop?: number | Insets;
  testID?: string;
};

const nothing = () => {};
const isWeb = process.env.EXPO_OS === "web";

/** Browsers follow a link with Enter only if it is an anchor. */
const followLink = ({ nativeEvent, target, currentTarget }: KeyDownEvent) => {
  if (nativeEvent.key !== "Enter" || target !== currentTarget) return;
  (target as unknown as HTMLElement).click();
};

/** The right mouse button opens what a finger gets by holding, which has refused the browser's menu itself. */
const openMenu = (open: () => void) => (event: Event) => {
  if (event.defaultPrevented) return;
  event.preventDefault();
  open();
};

const unselectable: ViewStyle = { userSelect: "none" };

/** The base of everything that can be pressed. */
export function Press(props: PressProps) {
  const { label, name, hint, role = "button", selected, checked, expanded, ...others } = props;
  const { disabled, busy, children, ...more } = others;
  const {
    dim = 0.7,
    pressedColor,
    style,
    onPress,
    onPressIn,
    onPressOut,
    onLongPress,
    ...rest
  } = more;
  const isOff = disabled || busy;
  const isResting = useIsResting();
  const locked = isResting || isOff;
  if (!isOff && !onPress && !onPressIn && !onLongPress) {
    // No button without a press: the row behind it gets the touch.
    return (
      <View {...(label && spoken(label))} {...rest} style={style}>
        {name && <Said words={name} />}
        {children}
      </View>
    );
  }
  const press = (event: GestureResponderEvent) => {
    markInUse(event?.currentTarget);
    markRefusalsSeen();
    onPress?.(event);
  };
  const hold =
    onLongPress &&
    (() => {
      ignoreRelease();
      onLongPress();
    });
  return (
    <Pressable
      {...rest}
      // Still takes the touch when locked: Android would pass it on to the row behind.
      onPress={locked ? nothing : press}
      onPressIn={locked ? undefined : onPressIn}
      // Not locked: the press itself may have locked the button, which must still spring back.
      onPressOut={onPressOut}
      onLongPress={locked ? undefined : hold}
      // Browsers have no hints.
      accessibilityLabel={isWeb && label && hint ? `${label}, ${hint}` : label}
      accessibilityHint={hint}
      // Or TalkBack doesn't tell that it can be held.
      accessibilityActions={hold && !locked ? [{ name: "longpress" }] : undefined}
      onAccessibilityAction={hold}
      role={role === "none" ? undefined : role}
      aria-selected={selected}
      aria-checked={checked}
      aria-expanded={expanded}
      aria-disabled={locked}
      // Without a label, Android would say it in place of the texts inside.
      aria-busy={isWeb || label ? busy : undefined}
      // Takes the place of `aria-disabled`, which the browser's `Pressable` overwrites.
      {...(isWeb && { accessibilityDisabled: locked })}
      {...(isWeb && role === "button" && { "aria-pressed": selected })}
      {...(isWeb && role === "link" && { onKeyDown: followLink })}
      {...(isWeb && onLongPress && !locked && { onContextMenu: openMenu(onLongPress) })}
      style={({ pressed }) => [
        // Or the browser selects the text below the finger.
        onLongPress && unselectable,
        style,
        pressed && !locked && (pressedColor ? { backgroundColor: pressedColor } : { opacity: dim }),
        // What is disabled has a look of its own.
        isResting && !disabled && { opacity: 0.5 },
      ]}
    >
      {name && <Said words={name} />}
      {children}
    </Pressable>
  );
}
