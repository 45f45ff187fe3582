/*
 * Draws one pressable menu row, an icon and a label in the same colour, and leaves what happens to
 * `onPress`.
 */
import { StyleSheet } from "react-native";
import type { IconName } from "./glyphs";
import { IconSymbol } from "./IconSymbol";
import { Press } from "./Press";
import { space, touchSize } from "./scale";
import { Txt } from "./Txt";

type ActionRowProps = {
  icon: IconName;
  label: string;
  color?: "text" | "textMuted" | "danger";
  onPress: () => void;
};

/** An action in the menu of some content. */
export function ActionRow({ icon, label, color = "text", onPress }: ActionRowProps) {
  return (
    <Press label={label} onPress={onPress} style={styles.row}>
      <IconSymbol name={icon} size={18} color={color} />
      <Txt kind="heading" weight="600" color={color} numberOfLines={1} style={styles.label}>
        {label}
      </Txt>
    </Press>
  );
}

/**
 * The label takes the width beside the icon, so a long one is cut at the row's end. `minHeight`
 * keeps a short row tall enough to hit.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
  label: { flex: 1 },
});
