/*
 * Draws a small pill that can be pressed and is marked while active. It keeps no state: the parent
 * passes `active` and changes it in `onPress`. One ink colours the border, icon and label of an
 * active chip, and `markOf` derives it from the chip's own colour or the accent.
 */
import { StyleSheet } from "react-native";
import { type Color, markOf } from "./colors";
import type { IconName } from "./glyphs";
import { IconSymbol } from "./IconSymbol";
import { Press, type PressProps } from "./Press";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type ChipProps = {
  label: string;
  active?: boolean;
  onPress?: () => void;
  icon?: IconName;
  /**
   * Zero is shown, too; leave it undefined for a chip without a number.
   */
  count?: number;
  /** Shows an arrow: there is more to choose behind it. */
  opensList?: boolean;
  /** Colours the active chip instead of the accent: a name, a role, or six hexadecimal digits. */
  color?: Color;
  disabled?: boolean;
  /** As wide as all others in its row. For very short labels. */
  fill?: boolean;
  role?: PressProps["role"];
  onLayout?: PressProps["onLayout"];
  accessibilityLabel?: string;
};

/** One of a row of choices. */
export function Chip(props: ChipProps) {
  const { label, active = false, onPress, icon, count, disabled, role } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { ink: activeInk, tint } = markOf(theme, props.color ?? "accent");
  // An inactive chip is muted even if it has a colour of its own.
  const ink = active ? activeInk : theme.textMuted;
  // Screen readers get the count with the label, such as "Songs, 12", unless the caller words it.
  // The slop of 6 on each side makes a chip of the minimum height 32 respond over 44. Text in a
  // filling chip grows by a tenth at most, because its width is set by the row.
  return (
    <Press
      label={props.accessibilityLabel ?? (count === undefined ? label : `${label}, ${count}`)}
      role={role}
      selected={active}
      onPress={onPress}
      onLayout={props.onLayout}
      disabled={disabled}
      hitSlop={6}
      style={[
        styles.chip,
        active && { borderColor: ink, backgroundColor: props.color ? tint : theme.accentTint },
        disabled && styles.off,
        props.fill && styles.fill,
      ]}
    >
      {icon && <IconSymbol name={icon} size={14} color={ink} />}
      <Txt
        kind="small"
        weight="700"
        color={ink}
        numberOfLines={2}
        maxFontSizeMultiplier={props.fill ? 1.1 : undefined}
        style={styles.label}
      >
        {label}
      </Txt>
      {count !== undefined && (
        <Txt kind="caption" color={active ? ink : "textDim"} tabular>
          {count}
        </Txt>
      )}
      {props.opensList && <IconSymbol name="chevron.down" size={14} color={ink} />}
    </Press>
  );
}

/**
 * `fill` stands last in the style list and drops the side padding, which leaves a narrow chip its
 * whole width for the label. `maxWidth` and the shrinking label keep a long one inside its
 * container.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    chip: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      minHeight: 32,
      maxWidth: "100%",
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    label: { flexShrink: 1 },
    off: { opacity: 0.4 },
    fill: { flex: 1, justifyContent: "center", paddingHorizontal: 0 },
  });
