/*
 * Draws a row of colour squares, each with its label beside it, that wraps where the width runs
 * out.
 */
import { StyleSheet, View } from "react-native";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/**
 * The label serves as the React key as well, so no two entries of one legend may share it.
 */
export type LegendEntry = { label: string; color: string };

/** What the colours of a drawing mean. */
export const Legend = ({ items }: { items: readonly LegendEntry[] }) => (
  <Row wrap style={styles.legend}>
    {items.map(({ label, color }) => (
      <Row key={label} gap="xs">
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <Txt kind="small" color="textMuted" tabular>
          {label}
        </Txt>
      </Row>
    ))}
  </Row>
);

const styles = StyleSheet.create({
  legend: { columnGap: space.m, rowGap: space.xxs },
  swatch: { width: 8, height: 8, borderRadius: 2 },
});
