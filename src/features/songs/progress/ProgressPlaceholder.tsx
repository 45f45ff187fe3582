/*
 * Draws three still bars of different widths where the figures will stand, marked as busy and
 * spoken as one message, while the sync status is loading.
 */
import { View } from "react-native";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { useTheme } from "@/ui/theme";

export function ProgressPlaceholder() {
  const { theme } = useTheme();
  const bar = { height: 10, borderRadius: 5, backgroundColor: theme.surfaceMuted };
  return (
    <View aria-busy {...spoken("Checking PIUGame score sync")} style={{ gap: space.m }}>
      <View style={[bar, { width: "64%" }]} />
      <View style={[bar, { height: 6 }]} />
      <View style={[bar, { width: "38%" }]} />
    </View>
  );
}
