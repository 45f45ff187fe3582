/*
 * Puts three community totals side by side in one card, with a hairline divider between
 * neighbours. The figures go through fmtNum on their way to Stat. The row stretches its children,
 * which gives the dividers their height, since they set only a width and a color.
 */
import { StyleSheet, View } from "react-native";
import type { ShoeStatsSummary } from "@/api/records/shoes";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { useTheme } from "@/ui/theme";

/**
 * The value is unknown because fmtNum takes the figure as the service sent it.
 */
type SummaryStatProps = { label: string; value: unknown };

const SummaryStat = ({ label, value }: SummaryStatProps) => (
  <Stat label={label} value={fmtNum(value)} />
);

/** Totals of the whole community. */
export const ShoesSummary = ({ summary }: { summary: ShoeStatsSummary }) => (
  <Card>
    <Row align="stretch" gap="s">
      <SummaryStat label="MODELS" value={summary.total_models} />
      <Divider />
      <SummaryStat label="PLAYERS" value={summary.players_with_shoes} />
      <Divider />
      <SummaryStat label="ENTRIES" value={summary.total_shoe_entries} />
    </Row>
  </Card>
);

function Divider() {
  const { theme } = useTheme();
  return <View style={{ width: StyleSheet.hairlineWidth, backgroundColor: theme.borderStrong }} />;
}
