import { ActivityIndicator, StyleSheet } from "react-native";
import { type Color, colorOf, markOf } from "./colors";
import type { IconName } from "./glyphs";
import { IconSymbol } from "./IconSymbol";
import { Press, type PressProps } from "./Press";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type ButtonProps = {
  label: string;
  onPress?: () => void;
  icon?: IconName;
  /** Behind the label, for one that leads on. */
  endIcon?: IconName;
  variant?: "primary" | "secondary" | "outline" | "quiet" | "danger" | "text" | "dangerText";
  /** In place of the accent, for an outlined button. */
  color?: Color;
  /** Shows a spinner; it can't be pressed meanwhile. */
  busy?: boolean;
  /** Tells what is being done, beside the spinner. */
  busyLabel?: string;
  disabled?: boolean;
  small?: boolean;
  /** For wet hands, and phones that lie on a machine. */
  large?: boolean;
  /** Full width, even in a container that centres its children. */
  block?: boolean;
  /** Takes the space that its row has left, and is as high as the others there. */
  fill?: boolean;
  /** "link" for a button that only opens another page. */
  role?: PressProps["role"];
  accessibilityLabel?: string;
  /** Said after the label. */
  hint?: string;
};

export function Button(props: ButtonProps) {
  const {
    onPress,
    icon,
    variant = "primary",
    busy,
    busyLabel,
    disabled,
    small,
    large,
    block,
  } = props;
  const label = (busy && busyLabel) || props.label;
  // The label keeps its space, so that nothing moves while the button is busy.
  const isHidden = busy && !busyLabel;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const color = {
    primary: theme.textOnAccent,
    secondary: theme.text,
    outline: markOf(theme, props.color ?? "accent").ink,
    quiet: colorOf(theme, "accent"),
    danger: colorOf(theme, "danger"),
    text: colorOf(theme, "accent"),
    dangerText: colorOf(theme, "danger"),
  }[variant];
  return (
    <Press
      label={props.accessibilityLabel ?? label}
      hint={props.hint}
      role={props.role}
      onPress={onPress}
      disabled={disabled}
      busy={busy}
      hitSlop={small ? 6 : 0}
      style={[
        styles.button,
        small && styles.small,
        styles[variant],
        variant === "outline" && { borderColor: color },
        large && styles.large,
        block && styles.block,
        props.fill && styles.fill,
        (disabled || busy) && styles.off,
      ]}
    >
      {busy && busyLabel && <ActivityIndicator size="small" color={color} />}
      {icon && (
        <IconSymbol name={icon} size={small ? 16 : 18} color={isHidden ? "transparent" : color} />
      )}
      <Txt
        kind={small ? "small" : large ? "heading" : "label"}
        weight="700"
        color={isHidden ? "transparent" : color}
        align="center"
        numberOfLines={2}
        style={styles.label}
      >
        {label}
      </Txt>
      {props.endIcon && (
        <IconSymbol name={props.endIcon} size={18} color={isHidden ? "transparent" : color} />
      )}
      {isHidden && <ActivityIndicator size="small" color={color} style={StyleSheet.absoluteFill} />}
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "center",
      gap: space.s,
      minHeight: touchSize,
      maxWidth: "100%",
      paddingHorizontal: space.l,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: "transparent",
    },
    label: { flexShrink: 1 },
    primary: { backgroundColor: theme.accent },
    secondary: { backgroundColor: theme.surfaceMuted, borderColor: theme.border },
    outline: {},
    quiet: { backgroundColor: theme.accentTint },
    danger: { backgroundColor: theme.dangerBg, borderColor: theme.dangerBorder },
    // In line with what stands above and below.
    text: { paddingHorizontal: 0 },
    dangerText: { paddingHorizontal: 0 },
    small: { minHeight: 32, paddingHorizontal: space.m, borderRadius: radius.s },
    large: { minHeight: 56 },
    block: { alignSelf: "stretch" },
    fill: { flex: 1, alignSelf: "stretch" },
    off: { opacity: 0.5 },
  });
