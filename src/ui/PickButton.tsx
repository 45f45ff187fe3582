/*
 * A pill-shaped button for one choice in a group. It holds no state: the caller says whether it is
 * selected and which colours it then takes, while the unselected look comes from the theme.
 */
import { StyleSheet } from "react-native";
import type { IconName } from "./glyphs";
import { IconSymbol } from "./IconSymbol";
import { Press } from "./Press";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Given, Theme } from "./themes";

type PickButtonProps = {
  label: string;
  selected: boolean;
  /**
   * Also called when it is already selected, so the caller decides whether a second press clears
   * the choice.
   */
  onPress: () => void;
  /** Background while selected; `ink` is the text colour on it. */
  color: Given;
  ink: Given;
  /** Before the label while selected. */
  icon?: IconName;
  /**
   * Fades the button and stops its presses; a selected one keeps its fill.
   */
  disabled?: boolean;
  /**
   * Read out in place of `label`, for when the visible text is too short.
   */
  accessibilityLabel?: string;
};

/** One of a group of choices, filled while selected. */
export function PickButton(props: PickButtonProps) {
  const { label, selected, color, icon, disabled } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // One colour for text and icon. The caller's `ink` is meant for the fill, so it applies only
  // together with it.
  const ink = selected ? props.ink : theme.text;
  return (
    <Press
      label={props.accessibilityLabel ?? label}
      selected={selected}
      disabled={disabled}
      hitSlop={space.xs}
      onPress={props.onPress}
      style={[
        styles.button,
        selected && { borderColor: color, backgroundColor: color },
        disabled && styles.off,
      ]}
    >
      {icon && selected && <IconSymbol name={icon} size={14} color={ink} />}
      <Txt kind="small" weight="700" color={ink} numberOfLines={2} style={styles.label}>
        {label}
      </Txt>
    </Press>
  );
}

/**
 * The border is there in both states, so selecting recolours it without shifting the label; an
 * icon does add width. `maxWidth` and the shrinking label make long text wrap inside the pill.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      minHeight: 36,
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
  });
