/*
 * Draws the facts that have a label as a wrapping row of chips, so callers can list every possible
 * fact and leave the label empty where the day has none. The icon is the React key, so no two
 * facts of one strip may share an icon.
 */
import { StyleSheet } from "react-native";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { FactChip } from "../FactChip";
import type { Fact } from "../rules";

/** Below a line at the foot of a card; nothing without a fact. */
export function FactStrip({ facts }: { facts: readonly Fact[] }) {
  const { theme } = useTheme();
  const told = facts.filter(({ label }) => label);
  return (
    told.length > 0 && (
      <Row wrap gap="xs" style={[styles.strip, { borderColor: theme.border }]}>
        {told.map((fact) => (
          <FactChip key={fact.icon} {...fact} />
        ))}
      </Row>
    )
  );
}

const styles = StyleSheet.create({
  strip: { paddingTop: space.m, borderTopWidth: StyleSheet.hairlineWidth },
});
