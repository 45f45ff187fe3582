/*
 * Draws a dot and a short label in a tinted pill. The label is free text, so the pill serves for
 * other states than a running one, but dot and colours stay the same.
 */
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/** The state of a table, such as "FINAL". */
export function LiveTag({ label = "LIVE" }: { label?: string }) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.tag}>
      <View style={styles.dot} />
      <Txt kind="eyebrow" color="accent" weight="900">
        {label}
      </Txt>
    </View>
  );
}

/**
 * Centring the tag itself keeps it as wide as its content, where a column would otherwise stretch
 * it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    tag: {
      flexDirection: "row",
      alignItems: "center",
      alignSelf: "center",
      gap: space.xs,
      paddingHorizontal: space.s,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.accent,
      backgroundColor: theme.accentTint,
    },
    dot: { width: 5, height: 5, borderRadius: radius.full, backgroundColor: theme.accent },
  });
