/*
 * Shows the tab's total and lines, then any settlement notice, then the ways to pay. The total is
 * the tab's own figure and is not added up from the lines.
 */
import type { FridgeShelf, FridgeTab } from "@/api/records/fridge";
import { formatPence } from "@/lib/money";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Settled } from "@/ui/Settled";
import { Txt } from "@/ui/Txt";
import { SettlementArea } from "./SettlementArea";
import { SettlementMessage } from "./SettlementMessage";
import { TabLine } from "./TabLine";
import type { Settlement } from "./useSettlement";

type TabCardProps = { tab: FridgeTab; shelf: FridgeShelf | undefined; settlement: Settlement };

/** What the member has taken, and the way to pay for it. */
export function TabCard({ tab, shelf, settlement }: TabCardProps) {
  // A tab that comes without these fields is shown as an empty one with a total of 0.
  const { entries = [], total_pence = 0 } = tab;
  // The notice does not depend on the total, so it can still be read once the tab is empty.
  // `SettlementArea` does depend on it and is left out at 0, which is why it has no case for an
  // empty tab.
  return (
    <Card>
      <Row justify="space-between" gap="m">
        <Txt kind="heading" role="heading">
          Your tab
        </Txt>
        <Txt kind="title" tabular>
          {formatPence(total_pence)}
        </Txt>
      </Row>
      {entries.length ? (
        <Settled gap="xs" ids={entries.map(({ id }) => id)}>
          {entries.map((entry) => (
            <TabLine key={entry.id} entry={entry} />
          ))}
        </Settled>
      ) : (
        <Txt kind="small" color="textMuted">
          Nothing on your tab — tap an item above when you grab one.
        </Txt>
      )}
      {settlement.notice && <SettlementMessage {...settlement.notice} />}
      {total_pence > 0 && <SettlementArea tab={tab} shelf={shelf} settlement={settlement} />}
    </Card>
  );
}
