/*
 * Shows the month's summary as six tiles. The amounts arrive already worked out, in pence, and are
 * only formatted here. The result and the cash movement go through signedMoney and take their
 * colour from their sign; the other four are plain currency.
 */
import type { AccountingSummary } from "@/api/records/accounting";
import { formatCurrency } from "@/lib/money";
import { readNumber } from "@/lib/numbers";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { signedMoney } from "./money";

/**
 * Only an amount below zero is "danger": -1 gives "danger", while 0 and 1 give "accent".
 */
const toneOf = (pence: unknown) => (readNumber(pence) < 0 ? "danger" : "accent");

/** The six figures of the month. */
export function FinancialBand({ summary }: { summary: AccountingSummary }) {
  // These two can differ for the same month: by their captions, the result counts all recorded
  // costs, the movement only the dojo's account and cash.
  const { operating_result_pence: result, dojo_cash_movement_pence: movement } = summary;
  const online = formatCurrency(summary.online_takings_pence);
  const manual = formatCurrency(summary.manual_takings_pence);
  // Decides both the caption and the gold colour, so the two can't disagree.
  const isOwed = readNumber(summary.reimbursement_owed_pence) !== 0;
  return (
    <StatGrid>
      <StatTile
        label="TAKINGS"
        value={formatCurrency(summary.takings_pence)}
        sub={`${online} online · ${manual} manual`}
        color="accent"
      />
      <StatTile
        label="OPERATING COSTS"
        value={formatCurrency(summary.expenses_pence)}
        sub="Includes personally funded costs"
        color="danger"
      />
      <StatTile
        label="OPERATING RESULT"
        value={signedMoney(result)}
        sub="Takings less all recorded costs"
        color={toneOf(result)}
      />
      <StatTile
        label="DOJO CASH MOVEMENT"
        value={signedMoney(movement)}
        sub="Recorded dojo account and cash only"
        color={toneOf(movement)}
      />
      <StatTile
        label="OWNER FUNDED"
        value={formatCurrency(summary.owner_funded_pence)}
        sub="Costs paid outside the dojo account"
      />
      <StatTile
        label="REIMBURSEMENT OWED"
        value={formatCurrency(summary.reimbursement_owed_pence)}
        sub={isOwed ? "Still due to owners" : "Nothing recorded as owed"}
        color={isOwed ? "gold" : undefined}
      />
    </StatGrid>
  );
}
