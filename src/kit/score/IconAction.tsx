/*
 * Draws a round button that shows only an icon, so `label` is handed to `Press` as its name. While
 * `busy`, a spinner in the same colour takes the icon's place inside the fixed 48 × 48 circle, and
 * the row around it doesn't shift.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { amber as amberTone } from "../embeds/useTone";

type IconActionProps = {
  icon: IconName;
  label: string;
  onPress: () => void;
  accent?: boolean;
  amber?: boolean;
  busy?: boolean;
};

export function IconAction({ icon, label, onPress, accent, amber, busy }: IconActionProps) {
  const { theme } = useTheme();
  // `amber` wins if both flags are set; with neither, the icon is white.
  const color = amber ? amberTone.color : accent ? theme.accent : "#fff";
  return (
    <Press label={label} onPress={onPress} busy={busy} style={styles.button}>
      {busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <IconSymbol name={icon} size={22} color={color} />
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.16)",
    backgroundColor: "rgba(255,255,255,0.1)",
  },
});
