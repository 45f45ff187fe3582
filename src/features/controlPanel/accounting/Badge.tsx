/*
 * Draws a short caption on a rounded ground, whose colour is looked up by its key in the current
 * theme.
 */
import { StyleSheet } from "react-native";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** A kind or a state, told apart by its ground. */
export function Badge({ ground, children }: { ground: keyof Theme; children: string }) {
  const { theme } = useTheme();
  return (
    <Txt
      kind="caption"
      weight="800"
      color="textMuted"
      style={[styles.badge, { backgroundColor: theme[ground] }]}
    >
      {children}
    </Txt>
  );
}

/**
 * On iOS the ground of a text keeps square corners unless overflow is hidden.
 */
const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: space.xs,
    paddingVertical: space.xxs,
    borderRadius: radius.s,
    overflow: "hidden",
  },
});
