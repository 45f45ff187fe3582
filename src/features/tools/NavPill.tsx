/*
 * Draws one tab of a bar as a rounded pill, filled with the accent colour while it is active.
 */
import { StyleSheet } from "react-native";
import { Press, type PressProps } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type NavPillProps = Pick<PressProps, "onPress" | "onLayout"> & { label: string; active: boolean };

/**
 * `press` carries `onPress` and `onLayout` through to `Press`; `ToolsBar` needs the latter to
 * learn where each pill lies.
 */
export function NavPill({ label, active, ...press }: NavPillProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      {...press}
      role="tab"
      label={label}
      selected={active}
      hitSlop={{ top: 4, bottom: 4 }}
      style={[styles.pill, active && styles.active]}
    >
      <Txt
        kind="small"
        weight="700"
        numberOfLines={1}
        color={active ? "textOnAccent" : "textMuted"}
      >
        {label}
      </Txt>
    </Press>
  );
}

/**
 * `active` sets only the background and has to come after `pill` in the style list to win. With
 * the `hitSlop` of 4 above and below, a pill 36 high reacts over 44.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    pill: {
      justifyContent: "center",
      minHeight: 36,
      paddingHorizontal: space.m,
      borderRadius: radius.full,
      backgroundColor: theme.surfaceMuted,
    },
    active: { backgroundColor: theme.accent },
  });
