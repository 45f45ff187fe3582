/*
 * Shows the rating formula and, when the record has one, an example taken through it step by step.
 * The rows follow the order of the calculation: grade points, plus the plate bonus, give the
 * subtotal, and that times the weight gives the raw value, which is cut to two decimals. The steps
 * are the service's own figures, only formatted here, so a change to the formula has to reach both
 * the record and the fixed text.
 */
import { StyleSheet, View } from "react-native";
import type { PumbilityExplanation } from "@/api/records/tools";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { num, roundedUp } from "./num";
import { Footnote } from "./Table";
import { WorkedRow } from "./WorkedRow";

export function FormulaCard({ record }: { record: PumbilityExplanation }) {
  const styles = useThemedStyles(makeStyles);
  // May be absent; the card then keeps the formula and drops everything below it.
  const example = record.worked_example;
  // The raw value is shown with 4 decimals so that the digits lost in the last step can be seen. A
  // raw 12.3456 would become 12.34, where rounding would give 12.35. A missing grade, plate or
  // level shows as a dash in its label.
  return (
    <Card title="The formula">
      <View style={styles.formula}>
        <Txt kind="label" weight="700" color="accent" align="center">
          (grade points + plate bonus) × level weight
        </Txt>
      </View>
      {example && (
        <>
          <Txt kind="eyebrow" color="textMuted" style={styles.capitals}>
            WORKED EXAMPLE · {example.label}
          </Txt>
          <Column gap="s">
            <WorkedRow
              label={`${example.grade ?? "—"} is worth`}
              value={num(example.grade_points)}
            />
            <WorkedRow
              label={`${example.plate ?? "—"} plate adds`}
              value={`+ ${num(example.plate_bonus)}`}
            />
            <WorkedRow label="Subtotal" value={num(example.subtotal)} strong />
            <WorkedRow
              label={`D${example.level ?? "—"} weight`}
              value={`× ${num(example.weight)}`}
            />
            <WorkedRow label="Raw" value={num(example.raw, 4)} />
            <WorkedRow label="Truncated to 2dp" value={num(example.result)} strong accent />
          </Column>
          <Footnote>
            Note the last step truncates rather than rounds — {num(example.raw, 4)} becomes{" "}
            {num(example.result)}, not {roundedUp(example.raw)}.
          </Footnote>
        </>
      )}
    </Card>
  );
}

/**
 * The capitals also apply to the example's label, which comes from the service, so the whole
 * heading reads in one case.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    formula: { padding: space.m, borderRadius: radius.m, backgroundColor: theme.surfaceMuted },
    capitals: { textTransform: "uppercase" },
  });
