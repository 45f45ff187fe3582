/*
 * Draws two cards from one query: the tabs still to be paid, with totals above them, and the
 * payments that came in lately. The rows are drawn in the order of the answer; nothing is sorted
 * here. The panel keeps the id of the expanded tab and passes each row its state and a toggle, so
 * that opening one closes another.
 */
import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { formatCurrency } from "@/lib/money";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { adminFridgeTabsQuery } from "./queries";
import { TabRow } from "./TabRow";

/** Who has drinks from the venue's fridge to pay for, and who has paid lately. */
export function FridgeTabsAdminPanel() {
  const query = usePageQuery(adminFridgeTabsQuery());
  // A single id, so at most one person's tab is open at a time; undefined means that all are
  // closed.
  const [opened, setOpened] = useState<Id>();
  // Read outside `QueryView`, because the second card stands beside the first. While there is no
  // data it is undefined and that card is left out, so loading and failure are told once, in the
  // first. An empty list is truthy and still gets its card, with the text for no payments.
  const settlements = query.data?.recent_settlements;
  return (
    <>
      <Card
        title="Open fridge tabs"
        description="Who has drinks on the slate right now, biggest first."
        right={<RefreshButton query={query} />}
      >
        <QueryView query={query} errorText="Failed to load fridge tabs">
          {({ summary, tabs, min_settle_pence = 0 }) => (
            <>
              <AdminMetricStrip
                metrics={[
                  { label: "Owed", value: formatCurrency(summary?.total_owed_pence) },
                  { label: "Open tabs", value: summary?.open_tab_count ?? 0 },
                  { label: "Drinks out", value: summary?.item_count ?? 0 },
                  { label: "Mid-checkout", value: formatCurrency(summary?.settling_pence) },
                ]}
              />
              <InTurn>
                {tabs.map((tab) => {
                  // Decides both how the row looks and what a press does. Pressing the open tab
                  // sets undefined and closes it; pressing another moves the id there, which
                  // closes the first.
                  const expanded = isSameId(tab.user_id, opened);
                  // Keyed by user, which takes one tab per person for granted. The least sum to
                  // settle comes with the answer and is the same for all rows; if it is left out,
                  // it counts as 0.
                  return (
                    <TabRow
                      key={tab.user_id}
                      tab={tab}
                      minSettlePence={min_settle_pence}
                      expanded={expanded}
                      onToggle={() => setOpened(expanded ? undefined : tab.user_id)}
                    />
                  );
                })}
              </InTurn>
              {!tabs.length && (
                <AdminEmpty>Nothing on the slate — every tab is settled. 🎉</AdminEmpty>
              )}
            </>
          )}
        </QueryView>
      </Card>
      {settlements && (
        <Card title="Recently settled" description="Last 10 completed Square payments.">
          {settlements.map(({ id, username, paid_at, amount_pence }) => (
            <Row key={id} gap="s">
              <IconSymbol name="checkmark.circle.fill" size={18} color="success" />
              <Column fill>
                <Txt kind="small" numberOfLines={1}>
                  {username || "Member"}
                </Txt>
              </Column>
              <Txt kind="caption" color="textDim">
                {formatAdminDate(paid_at, false)}
              </Txt>
              <Txt kind="small" tabular>
                {formatCurrency(amount_pence)}
              </Txt>
            </Row>
          ))}
          {!settlements.length && <AdminEmpty>No settled payments yet.</AdminEmpty>}
        </Card>
      )}
    </>
  );
}
