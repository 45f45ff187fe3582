/*
 * Draws a small bordered badge with a gamepad icon, coloured by the current theme.
 */
import { StyleSheet, View } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** Marks a song that only the game's home version has. */
export function SteamLinkBadge() {
  const styles = useThemedStyles(makeStyles);
  // The icon has no text of its own, so the view is made a single accessible image whose label
  // says what it means.
  return (
    <View accessible role="img" aria-label="Steam Link exclusive" style={styles.badge}>
      <IconSymbol name="gamecontroller.fill" size={11} color="textDim" />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    badge: {
      paddingHorizontal: space.xs,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
  });
