/*
 * Draws a row that is one pressable switch: label and hint first, then a spinner while saving,
 * then a track with its knob. It keeps no state of its own. A press hands the opposite of `on` to
 * `onChange`, and the knob moves only once the parent passes the new `on` back.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Press } from "./Press";
import { Column } from "./Row";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type SwitchRowProps = {
  label: string;
  /** In a list: which one it switches. */
  accessibilityLabel?: string;
  /**
   * Shown under the label, and also given to `Press` as its hint.
   */
  hint?: string;
  on: boolean;
  onChange: (on: boolean) => void;
  /**
   * Dims the row; `saving` alone leaves the row's own style as it is.
   */
  disabled?: boolean;
  /** While the change is being saved: what the spinner beside the switch says. */
  saving?: string | false;
};

/** A switch with its label, all of which can be pressed. */
export function SwitchRow(props: SwitchRowProps) {
  const { label, accessibilityLabel = label, hint, on, onChange, disabled, saving } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      role="switch"
      label={accessibilityLabel}
      hint={hint}
      checked={on}
      disabled={disabled}
      busy={!!saving}
      onPress={() => onChange(!on)}
      style={[styles.row, disabled && styles.off]}
    >
      <Column fill>
        <Txt kind="label">{label}</Txt>
        {hint && (
          <Txt kind="small" color="textMuted">
            {hint}
          </Txt>
        )}
      </Column>
      {saving && <ActivityIndicator accessibilityLabel={saving} color={theme.spinner} />}
      <View style={[styles.track, on && styles.trackOn]}>
        <View style={[styles.knob, on && styles.knobOn]} />
      </View>
    </Press>
  );
}

/**
 * The track is 48 by 28. A border of 1 and a padding of 3 on each side leave 40 by 20, so the knob
 * of 20 fills the height and `flex-end` moves it by 20.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      paddingVertical: space.s,
    },
    off: { opacity: 0.5 },
    track: {
      width: 48,
      height: 28,
      padding: 3,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.surfaceMuted,
    },
    trackOn: { alignItems: "flex-end", backgroundColor: theme.accent, borderColor: theme.accent },
    knob: { width: 20, height: 20, borderRadius: radius.full, backgroundColor: theme.textMuted },
    knobOn: { backgroundColor: theme.textOnAccent },
  });
