/*
 * Lays out four cards from one month's books: the history bars, takings and costs by category, and
 * the latest entries. Nothing is fetched or sorted here; the last card takes the first eight
 * ledger rows in the order they come. LedgerList gets no actions, so its rows are short and can't
 * be edited from here.
 */
import type { CategoryTotal } from "@/api/records/accounting";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { BarRow } from "@/kit/plot/BarRow";
import { plural } from "@/lib/labels";
import { formatCurrency } from "@/lib/money";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { type Color, colorOf } from "@/ui/colors";
import { Column } from "@/ui/Row";
import { useTheme } from "@/ui/theme";
import { LedgerList } from "./LedgerList";
import { MonthBars } from "./MonthBars";
import type { Books } from "./queries";

/** Where the month's money came from and went to, beside the months around it. */
export const AccountingOverview = ({ books }: { books: Books }) => (
  <>
    <Card
      title="Twelve-month movement"
      description="Income and costs use the month the money was recorded; personally funded spend remains in operating costs."
    >
      <MonthBars rows={books.history} shown={books.month.key} />
    </Card>
    <Card
      title="Where takings came from"
      description="Successful payments and manual receipts only."
    >
      <BreakdownRows
        rows={books.breakdown.income}
        color="accent"
        empty="No takings recorded this month."
      />
    </Card>
    <Card
      title="Where money was spent"
      description="Operating costs, regardless of who funded them."
    >
      <BreakdownRows
        rows={books.breakdown.expenses}
        color="danger"
        empty="No operating costs recorded this month."
      />
    </Card>
    <Card
      title="Latest movements"
      description="The most recent eight rows in this month's register."
    >
      <LedgerList entries={books.ledger.slice(0, 8)} />
    </Card>
  </>
);

/**
 * The color is a theme colour's name, resolved with colorOf at render.
 */
type BreakdownRowsProps = { rows: readonly CategoryTotal[]; color: Color; empty: string };

/**
 * Draws one bar for each category, measured against the largest in the same list. Takings and
 * costs are scaled apart, so bar lengths can't be compared between the two cards.
 */
function BreakdownRows({ rows, color, empty }: BreakdownRowsProps) {
  const { theme } = useTheme();
  if (!rows.length) return <AdminEmpty>{empty}</AdminEmpty>;
  // With 12000 and 3000 pence the scale is 12000 and the shares are 1 and 0.25. The floor of 1
  // prevents a division by zero when all amounts are 0.
  const scale = Math.max(1, ...rows.map(({ amount_pence }) => readNumber(amount_pence)));
  return (
    <Column gap="m">
      {rows.map(({ key, label, amount_pence, count }) => (
        <BarRow
          key={key}
          label={label || key}
          text={formatCurrency(amount_pence)}
          note={plural(count, "ledger row")}
          share={readNumber(amount_pence) / scale}
          least={0.02}
          color={colorOf(theme, color)}
        />
      ))}
    </Column>
  );
}
