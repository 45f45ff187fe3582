/*
 * Draws a pressable row with a plus sign and the words "New list", and leaves what a press does to
 * the caller. Its styles are made from the current theme, which gives the dashed border its
 * colour.
 */
import { StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

export function NewListRow({ onPress }: { onPress: () => void }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press label="New list" onPress={onPress} style={styles.row}>
      <IconSymbol name="plus" size={18} color="accent" />
      <Txt kind="label">New list</Txt>
    </Press>
  );
}

/**
 * The height is a minimum, so larger text can stretch the row.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: touchSize,
      paddingHorizontal: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
    },
  });
