/*
 * Decides what a member can do about paying a tab: continue an open checkout, read why settling
 * isn't possible yet, or start a checkout. The checks run in a fixed order and the first that
 * applies wins. The actions and busy flags all come from the shared `settlement`, so nothing is
 * stored here.
 */
import type { FridgeShelf, FridgeTab } from "@/api/records/fridge";
import { formatPence } from "@/lib/money";
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { Settlement } from "./useSettlement";

type SettlementAreaProps = {
  tab: FridgeTab;
  /**
   * Undefined while the drinks have not loaded, which the tab does not wait for.
   */
  shelf: FridgeShelf | undefined;
  settlement: Settlement;
};

export function SettlementArea({ tab, shelf, settlement }: SettlementAreaProps) {
  const { total_pence = 0 } = tab;
  // Comes before the shelf and minimum checks, so a checkout that is already open can be reached
  // without the shelf and whatever the total is.
  if (tab.settling) return <OpenCheckout tab={tab} settlement={settlement} />;
  // Only the service knows whether a tab can be settled, and from which amount on.
  if (!shelf) return null;
  // Only a missing minimum becomes 1,000; a minimum of 0 is kept.
  const minimum = shelf.min_settle_pence ?? 1_000;
  // With a minimum of 1,000 and a total of 650, the text asks for 350 more. A total of exactly
  // 1,000 passes.
  if (total_pence < minimum) {
    return (
      <Txt kind="small" color="textMuted">
        {formatPence(minimum)} minimum to settle — add {formatPence(minimum - total_pence)} more.
      </Txt>
    );
  }
  if (!shelf.square_enabled) {
    return (
      <Txt kind="small" color="textMuted">
        Square checkout is temporarily unavailable. Your tab is saved.
      </Txt>
    );
  }
  // Stays busy through both steps, preparing the checkout and opening it, so there is no gap
  // between them for a second press.
  return (
    <Button
      label={`Settle ${formatPence(total_pence)} with Square`}
      busy={settlement.isPreparing || settlement.isOpening}
      busyLabel="Preparing checkout…"
      onPress={() => void settlement.settle()}
    />
  );
}

/**
 * Whether there is an `address` decides the texts and the first button: with one, the button opens
 * it; without one, it calls `settle` again. The second button asks for a check in either case.
 */
function OpenCheckout({ tab, settlement }: Pick<SettlementAreaProps, "tab" | "settlement">) {
  const { address, isOpening, isPreparing, isChecking } = settlement;
  // The amount held for the checkout comes first; if it is missing or 0, the tab's total is shown.
  const amount = formatPence(tab.settling_amount_pence || tab.total_pence);
  return (
    <Column gap="m">
      <Column gap="xs">
        <Row gap="s">
          <IconSymbol name="link" size={18} color="accent" />
          <Txt kind="label">{address ? "Square checkout ready" : "Recovering your checkout"}</Txt>
        </Row>
        <Txt kind="small" color="textMuted">
          {address
            ? `${amount} is waiting in Square. If it didn’t open, continue below.`
            : "Your tab is safely held. Try again to recover the same checkout — no duplicate will be created."}
        </Txt>
      </Column>
      <Button
        label={address ? "Continue to Square" : "Try checkout again"}
        accessibilityLabel={address && "Continue to Square checkout"}
        busy={isOpening || isPreparing}
        busyLabel={isOpening ? "Opening Square…" : "Recovering checkout…"}
        onPress={() => void (address ? settlement.open(address) : settlement.settle())}
      />
      <Button
        label="I’ve paid — check now"
        icon="arrow.triangle.2.circlepath"
        variant="secondary"
        busy={isChecking}
        busyLabel="Checking…"
        onPress={() => void settlement.check()}
      />
    </Column>
  );
}
