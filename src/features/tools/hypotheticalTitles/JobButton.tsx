/*
 * Draws a themed button that changes its text and gains a spinner while a job runs. It keeps no
 * state: the caller owns the busy flag and has to clear it when the job ends.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type JobButtonProps = {
  label: string;
  /** While it runs. */
  busyLabel: string;
  busy: boolean;
  onPress: () => void;
  filled?: boolean;
};

/** Starts something that takes a while, and says so meanwhile. */
export function JobButton({ label, busyLabel, busy, onPress, filled }: JobButtonProps) {
  const styles = useThemedStyles(makeStyles);
  // The hook runs on each render and only the colour name depends on filled, so the order of hooks
  // stays fixed.
  const ink = useColor()(filled ? "textOnAccent" : "accent");
  // Used for both the label of the press area and the visible text, so the two can't drift apart.
  const text = busy ? busyLabel : label;
  return (
    <Press
      label={text}
      busy={busy}
      onPress={onPress}
      style={[styles.button, filled && styles.filled, busy && styles.busy]}
    >
      {busy && <ActivityIndicator size="small" color={ink} />}
      <Txt kind="label" weight="700" color={ink} align="center" style={styles.label}>
        {text}
      </Txt>
    </Press>
  );
}

/**
 * A minimum height, not a fixed one, lets the button grow when a long label wraps beside the
 * spinner.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "center",
      gap: space.s,
      minHeight: touchSize,
      paddingHorizontal: space.l,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.accent,
    },
    filled: { backgroundColor: theme.accent },
    busy: { opacity: 0.7 },
    label: { flexShrink: 1 },
  });
