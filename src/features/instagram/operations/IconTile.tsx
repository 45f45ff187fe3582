/*
 * Draws an icon centred on a tinted, rounded square, with the tint taken from the current theme.
 */
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

/** Stands where other rows have a picture. */
export function IconTile({ icon }: { icon: IconName }) {
  const { theme } = useTheme();
  return (
    <View style={[styles.tile, { backgroundColor: theme.accentTint }]}>
      <IconSymbol name={icon} size={20} color="accent" />
    </View>
  );
}

/**
 * The side of 42 equals that of the account picture in OperationsHeader, so the row keeps its
 * layout when one replaces the other.
 */
const styles = StyleSheet.create({
  tile: {
    width: 42,
    height: 42,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.m,
  },
});
