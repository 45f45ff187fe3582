/*
 * Draws a scrollable bar chart with two bars for each month, takings and costs, and the month's
 * result as a figure below. The highest amount among all rows sets one common scale, so bars can
 * be compared within a month and between months. Each column reports its layout through `place`,
 * which is how the rail can bring the shown month into view.
 */
import { StyleSheet, View } from "react-native";
import type { MonthTotals } from "@/api/records/accounting";
import { formatCurrency } from "@/lib/money";
import { readNumber } from "@/lib/numbers";
import { monthNames, writtenMonth } from "@/lib/time/dates";
import { colorOf } from "@/ui/colors";
import { Rail } from "@/ui/Rail";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useChosenInView } from "@/ui/useChosenInView";
import { signedMoney } from "./money";

type MonthBarsProps = {
  rows: readonly MonthTotals[];
  /** The month to which it scrolls: a phone shows a third of them. */
  shown: string;
};

/**
 * The plot's style and `heightOf` both use this, so that the bars go on fitting if it is changed.
 */
const plotHeight = 144;

/** Takings beside costs, month by month. */
export function MonthBars({ rows, shown }: MonthBarsProps) {
  const { theme } = useTheme();
  const { rail, place } = useChosenInView(shown);
  // Takings and costs go into one list: a scale for each would make bars of equal height mean
  // different sums.
  const amounts = rows.flatMap((row) => [row.takings_pence, row.expenses_pence].map(readNumber));
  // The 1 keeps the scale above zero when there are no rows or all amounts are zero.
  const scale = Math.max(1, ...amounts);
  // With a scale of 100000 pence, 50000 gives 0.5 × 140 = 70 and the highest bar gets 140, four
  // short of the plot. 1000 would round to 1 and is raised to 4. Zero and negative amounts get no
  // bar.
  const heightOf = (pence: unknown) => {
    const amount = readNumber(pence);
    // A small month stays in sight.
    return amount > 0 ? Math.max(4, Math.round((amount / scale) * (plotHeight - 4))) : 0;
  };
  // The caption is cut out of the month's key: "2025-03" gives "03", then 3, and index 2 in
  // `monthNames`, which counts from zero.
  return (
    <Rail ref={rail}>
      {rows.map(({ month, takings_pence, expenses_pence, operating_result_pence: result }) => {
        // The bars carry no figures, so both sums are written out for the text that goes to
        // `spoken`.
        const takings = formatCurrency(takings_pence);
        const costs = formatCurrency(expenses_pence);
        return (
          <Column
            key={month}
            gap="xxs"
            align="center"
            style={styles.month}
            onLayout={place(month)}
            {...spoken(`${writtenMonth(month)}: ${takings} takings, ${costs} costs`)}
          >
            <Row
              align="flex-end"
              justify="center"
              style={[styles.plot, { borderBottomColor: theme.borderStrong }]}
            >
              <View
                style={[
                  styles.bar,
                  { height: heightOf(takings_pence), backgroundColor: colorOf(theme, "accent") },
                ]}
              />
              <View
                style={[
                  styles.bar,
                  styles.costs,
                  { height: heightOf(expenses_pence), backgroundColor: colorOf(theme, "danger") },
                ]}
              />
            </Row>
            <Txt kind="caption" color={month === shown ? "text" : "textMuted"}>
              {monthNames[Number(month.slice(5, 7)) - 1]}
            </Txt>
            <Txt kind="caption" color={readNumber(result) < 0 ? "danger" : "accent"} tabular>
              {signedMoney(result)}
            </Txt>
          </Column>
        );
      })}
    </Rail>
  );
}

const styles = StyleSheet.create({
  month: { minWidth: 58 },
  plot: {
    alignSelf: "stretch",
    gap: space.xs - 1,
    height: plotHeight,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  bar: { width: 13, borderTopLeftRadius: radius.s / 2, borderTopRightRadius: radius.s / 2 },
  costs: { opacity: 0.82 },
});
