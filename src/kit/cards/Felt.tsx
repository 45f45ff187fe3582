/*
 * Draws a surface with a glow and a dashed seam, and lays its children over them. The two
 * decorations come first, so that the children are painted on top, and they take no touches.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { radius, space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type FeltProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** The table that cards lie on. */
export function Felt({ children, style }: FeltProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.table, style]}>
      <View style={styles.glow} />
      <View style={styles.stitch} />
      {children}
    </View>
  );
}

/**
 * The glow fades from the tint at the top to nothing at the bottom. Both decorations are
 * positioned absolutely, so they take no room from the children's layout.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    table: {
      overflow: "hidden",
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.accentTint,
      backgroundColor: theme.bg,
    },
    glow: {
      ...StyleSheet.absoluteFill,
      pointerEvents: "none",
      backgroundImage: `linear-gradient(${theme.accentTint}, transparent)`,
    },
    stitch: {
      position: "absolute",
      inset: space.s,
      pointerEvents: "none",
      borderRadius: radius.s,
      borderWidth: StyleSheet.hairlineWidth,
      borderStyle: "dashed",
      borderColor: theme.accentTint,
    },
  });
