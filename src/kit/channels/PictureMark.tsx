/*
 * Draws a round accent-coloured mark with an icon, ringed in the page's background colour so that
 * it stands out from the picture beneath.
 */
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

/** What kind of conversation it is, at the lower corner of its picture. */
export function PictureMark({ icon }: { icon: IconName }) {
  const { theme } = useTheme();
  return (
    <View style={[styles.mark, { borderColor: theme.bg, backgroundColor: theme.accent }]}>
      <IconSymbol name={icon} size={11} color="textOnAccent" />
    </View>
  );
}

/**
 * Placed against the parent's edges and hanging 3 over them, so a parent that clips its content
 * would cut it.
 */
const styles = StyleSheet.create({
  mark: {
    position: "absolute",
    right: -3,
    bottom: -3,
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 2,
  },
});
