/*
 * Draws one answer of a single choice as a pressable row, with a ticked or an empty circle before
 * its label. It keeps no state: the parent passes `chosen` and changes it in answer to `onPress`,
 * which is handed on for a row that is already chosen as well.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { IconSymbol } from "./IconSymbol";
import { Press } from "./Press";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type RadioRowProps = {
  label: string;
  chosen: boolean;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One of a few answers that all stay in sight. They stand in a view with the role "radiogroup". */
export function RadioRow({ label, chosen, onPress, disabled, style }: RadioRowProps) {
  const styles = useThemedStyles(makeStyles);
  // In the style list below later entries win, so the caller's `style` can override even the
  // chosen and the disabled look.
  return (
    <Press
      role="radio"
      label={label}
      checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, chosen && styles.chosen, disabled && styles.off, style]}
    >
      <IconSymbol
        name={chosen ? "checkmark.circle.fill" : "circle"}
        size={20}
        color={chosen ? "accent" : "textDim"}
      />
      <Txt weight={chosen ? "700" : "400"} style={styles.label}>
        {label}
      </Txt>
    </Press>
  );
}

/**
 * The border is 1 wide whether chosen or not. Choosing only recolours it, so the border itself
 * moves nothing.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    label: { flexShrink: 1 },
    off: { opacity: 0.5 },
  });
