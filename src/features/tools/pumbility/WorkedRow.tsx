/*
 * Sets a label on the left and its value on the right, as one line of a calculation.
 */
import { StyleSheet, View } from "react-native";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * The two flags are independent: strong draws a line above and makes the value bold, as under a
 * sum, while accent changes the value's size and colour. The value arrives as finished text, so
 * rounding is up to the caller.
 */
type WorkedRowProps = { label: string; value: string; strong?: boolean; accent?: boolean };

/** One step of the worked example. */
export function WorkedRow({ label, value, strong, accent }: WorkedRowProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.row, strong && styles.strong]}>
      <Txt kind="small" color="textMuted" style={styles.label}>
        {label}
      </Txt>
      <Txt
        kind={accent ? "title" : "label"}
        weight={strong ? "800" : "400"}
        color={accent ? "accent" : "text"}
        tabular
      >
        {value}
      </Txt>
    </View>
  );
}

/**
 * The label takes the free width, which pushes the value to the right edge.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: { flexDirection: "row", alignItems: "center", gap: space.s },
    strong: {
      paddingTop: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.borderStrong,
    },
    label: { flex: 1 },
  });
