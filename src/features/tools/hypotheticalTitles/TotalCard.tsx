/*
 * Shows the combined rating in large type, then the title it reaches, the distance to the next one
 * and the number of charts it comes from. Each of those last three lines is left out when the
 * report lacks it, so the card can shrink to the rating alone.
 */
import { StyleSheet } from "react-native";
import type { HypotheticalTitlesReport } from "@/api/records/tools";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

export function TotalCard({ report }: { report: HypotheticalTitlesReport }) {
  // The count is tested by type further down, so 0 still gets its line. A plain truth test would
  // hand a bare 0 to React Native, which allows strings and numbers only inside a text element.
  const { total, total_pumbility, source_score_count: count } = report;
  const styles = useThemedStyles(makeStyles);
  return (
    <Card style={styles.card}>
      <Column align="center" gap="xs">
        <Txt kind="eyebrow" color="textMuted" style={styles.capitals}>
          Total Pumbility
        </Txt>
        <Txt kind="display" color="accent" tabular>
          {fmtNum(total_pumbility, 2)}
        </Txt>
        {total?.title && (
          <Txt kind="heading" align="center">
            {total.title.name}
          </Txt>
        )}
        {total?.next && (
          <Txt kind="small" color="textMuted" align="center">
            {fmtNum(total.next.remaining, 2)} to {total.next.name}
          </Txt>
        )}
        {typeof count === "number" && (
          <Txt kind="small" color="textMuted" align="center">
            from {fmtNum(count)} archived Phoenix 1 charts
          </Txt>
        )}
      </Column>
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { borderColor: theme.accent },
    capitals: { textTransform: "uppercase" },
  });
