import { StyleSheet } from "react-native";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type NavPillProps = { label: string; active: boolean; onPress: () => void };

export function NavPill({ label, active, onPress }: NavPillProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      role="tab"
      label={label}
      selected={active}
      onPress={onPress}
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
