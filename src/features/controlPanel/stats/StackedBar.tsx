/*
 * Draws the parts of a whole as one bar, with a legend of figures and percentages below. Flex
 * shares out the width by value, so the bar itself needs no percentages.
 */
import { StyleSheet, View } from "react-native";
import { Legend } from "@/kit/plot/Legend";
import { formatNumber } from "@/lib/figures";
import { readNumber, sum } from "@/lib/numbers";
import { type Color, colorOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

/**
 * Labels serve as keys in the bar, so they must differ within one bar.
 */
type Part = { label: string; value?: number; colour: Color };

/** The shares of one whole, side by side in a bar, with their figures below. */
export function StackedBar(props: { parts: readonly Part[] }) {
  const { theme } = useTheme();
  // Missing values are settled once here, so bar, total and legend use the same numbers.
  const parts = props.parts.map((part) => ({ ...part, value: readNumber(part.value) }));
  const total = sum(parts.map(({ value }) => value));
  // Parts of 1 and 2 give 33.3 and 66.7. An empty whole gives 0.0 instead of dividing by zero.
  const shareOf = (value: number) => (total > 0 ? (value / total) * 100 : 0).toFixed(1);
  return (
    <Column gap="s">
      {/* The gap tells neighbours of one colour apart. */}
      <Row align="stretch" style={[styles.bar, { backgroundColor: theme.surfaceMuted }]}>
        {parts
          .filter(({ value }) => value > 0)
          .map(({ label, value, colour }) => (
            <View key={label} style={{ flex: value, backgroundColor: colorOf(theme, colour) }} />
          ))}
      </Row>
      <Legend
        items={parts.map(({ label, value, colour }) => ({
          label: `${label} ${formatNumber(value)} · ${shareOf(value)}%`,
          color: colorOf(theme, colour),
        }))}
      />
    </Column>
  );
}

const styles = StyleSheet.create({
  bar: { height: 18, gap: 2, borderRadius: radius.full, overflow: "hidden" },
});
