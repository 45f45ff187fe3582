/*
 * Draws a row of tabs, one for each entry of `playModes`, and fills the one that equals `value`.
 * The row keeps no choice of its own: a press on another tab goes out through `onChange`, and the
 * fill moves only when the parent hands the new `value` back. Order and wording come from
 * `playModes`, so a mode added there gets a tab here, and its colour comes from `playModeColor`.
 */
import { StyleSheet, View } from "react-native";
import { StepPanel } from "@/kit/cards/StepPanel";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { type PlayMode, playModes } from "./playModes";

type PlayModeChoiceProps = {
  value: PlayMode;
  /**
   * Not called for the tab that is already chosen, so the mode it gets differs from the current
   * `value`.
   */
  onChange: (mode: PlayMode) => void;
  /**
   * Dims the whole track to half opacity, and is handed on to each tab.
   */
  disabled?: boolean;
  /** Each mode in its colour. */
  colored?: boolean;
};

/** Singles, doubles or both. */
export function PlayModeChoice({ value, onChange, disabled, colored }: PlayModeChoiceProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <View role="tablist" style={[styles.track, disabled && styles.off]}>
      {(Object.keys(playModes) as PlayMode[]).map((mode) => {
        const isChosen = mode === value;
        // On the chosen tab this is the background, on the others the colour of the panel. The
        // chosen panel therefore switches to `textOnAccent`, or it would vanish into its own tab.
        const fill = colored ? playModeColor(theme, mode) : theme.accent;
        return (
          <Press
            key={mode}
            role="tab"
            label={playModes[mode].label}
            selected={isChosen}
            disabled={disabled}
            onPress={() => !isChosen && onChange(mode)}
            style={[styles.segment, isChosen && { backgroundColor: fill }]}
          >
            <StepPanel size={13} mode={mode} color={isChosen ? theme.textOnAccent : fill} />
            <Txt
              kind="label"
              weight="700"
              numberOfLines={1}
              maxFontSizeMultiplier={1.2}
              color={isChosen ? "textOnAccent" : "textMuted"}
            >
              {playModes[mode].label}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * Only singles stand apart: "doubles" and "both" share the accent, so colour alone doesn't tell
 * those two from each other.
 */
export const playModeColor = (theme: Theme, mode: PlayMode) =>
  mode === "singles" ? theme.danger : theme.accent;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    track: {
      flexDirection: "row",
      padding: space.xxs,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    segment: {
      flexGrow: 1,
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "center",
      gap: space.xs,
      minHeight: touchSize,
      paddingHorizontal: space.xs,
      borderRadius: radius.s + 1,
    },
    off: { opacity: 0.5 },
  });
