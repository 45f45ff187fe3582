/*
 * Shows one calendar month of a venue's access records, with a drilldown whose rows can open a
 * member or revoke what somebody holds. The month, the drilldown and the chosen member sit in one
 * state object that the caller creates with useOverviewView and passes in, so they outlast this
 * tab when it unmounts. The month's records aren't fetched here: a press changes the state, the
 * caller queries for the new month, and the answer returns through the query prop. Revoking asks
 * for confirmation first and then runs through the caller's writes object, whose busy flag
 * disables the buttons.
 */
import { type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import type { VenueAccessOverview } from "@/api/records/adminVenue";
import type { VenueSubscription } from "@/api/records/venueAccess";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { formatCurrency } from "@/lib/money";
import { readNumber, sum } from "@/lib/numbers";
import { shiftMonth } from "@/lib/time/months";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useChosenInView } from "@/ui/useChosenInView";
import { MemberDetailView } from "./MemberDetailView";
import { PaymentRow } from "./PaymentRow";
import { Rows } from "./QueryCard";
import { currentMonthKey, type Holding, revocation } from "./queries";
import { VenueRow } from "./VenueRow";

/**
 * Kept as const so that View can take its drilldown union from these values. Drilldown's switch
 * has no default, so a new entry needs its own case there.
 */
const drilldowns = [
  { value: "summary", label: "Summary" },
  { value: "revenue", label: "Revenue" },
  { value: "payments", label: "Payments" },
  { value: "passes", label: "Day passes" },
  { value: "subscribers", label: "Subscribers" },
] as const;

/**
 * The month is a key that is compared as text, so keys must sort in calendar order. The member
 * stays undefined until a subscriber is pressed, and changing the month or drilldown doesn't clear
 * it.
 */
type View = { month: string; drilldown: (typeof drilldowns)[number]["value"]; member?: Id };

/**
 * The function form reads the current month once, when the caller mounts, and not on later
 * renders; a panel left open into a new month keeps the old one.
 */
export const useOverviewView = () =>
  useState<View>(() => ({ month: currentMonthKey(), drilldown: "summary" }));

type OverviewTabProps = {
  view: ReturnType<typeof useOverviewView>;
  query: UseQueryResult<VenueAccessOverview>;
  /** As they were last told: they stay while another month is loading. */
  months: VenueAccessOverview["month_cards"];
  writes: AdminWrites;
};

/** One month of the venue: its takings, and who has paid for what. */
export function OverviewTab({ view, query, months, writes }: OverviewTabProps) {
  const [{ month, drilldown, member }, setView] = view;
  // Merges into the latest state and not into the one this render saw, so two changes in a row
  // can't undo each other.
  const change = (part: Partial<View>) => setView((now) => ({ ...now, ...part }));
  // Month cards from the last answer can name the new month before its own answer arrives. The
  // title takes the server's label first, then this one, then the bare key; an empty label is
  // passed over too.
  const label = months?.find(({ month_key }) => month_key === month)?.month_label;
  return (
    <>
      <Card
        title={query.data?.selected_month_label || label || month}
        description="Review venue activity one calendar month at a time."
        right={<RefreshButton query={query} />}
      >
        <Row wrap gap="s" justify="space-between">
          <Button
            small
            variant="text"
            icon="chevron.left"
            label="Previous month"
            onPress={() => change({ month: shiftMonth(month, -1) })}
          />
          <Button
            small
            variant="text"
            endIcon="chevron.right"
            label="Next month"
            disabled={month >= currentMonthKey()}
            onPress={() => change({ month: shiftMonth(month, 1) })}
          />
        </Row>
        {months && (
          <MonthCards cards={months} month={month} onChange={(next) => change({ month: next })} />
        )}
        <QueryView query={query} errorText="Could not load venue access.">
          {({ stats }) => (
            <AdminMetricStrip
              metrics={[
                { label: "Revenue", value: formatCurrency(stats?.selected_month_revenue) },
                { label: "Payments", value: stats?.selected_month_payments ?? 0 },
                { label: "Day passes", value: stats?.selected_month_day_passes ?? 0 },
                { label: "Active members", value: stats?.active_subscriptions ?? 0 },
                { label: "Lifetime revenue", value: formatCurrency(stats?.total_revenue) },
              ]}
            />
          )}
        </QueryView>
        <AdminSegmented
          label="Drilldown"
          options={drilldowns}
          value={drilldown}
          onChange={(next) => change({ drilldown: next })}
        />
      </Card>
      {query.data && (
        <Drilldown
          key={drilldown}
          data={query.data}
          {...{ month, drilldown, member }}
          writes={writes}
          onMember={(member) => change({ member })}
        />
      )}
    </>
  );
}

type MonthCardsProps = {
  cards: NonNullable<VenueAccessOverview["month_cards"]>;
  month: string;
  onChange: (month: string) => void;
};

function MonthCards({ cards, month, onChange }: MonthCardsProps) {
  const styles = useThemedStyles(makeStyles);
  const { rail, place } = useChosenInView(month);
  return (
    <Rail ref={rail}>
      {cards.map((card) => {
        // No card is marked when the shown month has none among them, as can happen after stepping
        // back with the button.
        const isChosen = card.month_key === month;
        return (
          <Card
            key={card.month_key}
            small
            selected={isChosen}
            onLayout={place(card.month_key)}
            onPress={() => onChange(card.month_key)}
            style={[styles.month, isChosen && styles.chosen]}
          >
            <Txt kind="caption" weight="700" color={isChosen ? "accent" : "textMuted"}>
              {card.month_label || card.month_key}
            </Txt>
            <Txt kind="label" tabular>
              {formatCurrency(card.revenue)}
            </Txt>
            <Txt kind="caption" color="textDim">
              {card.payment_count ?? 0} pay • {card.day_pass_count ?? 0} pass
            </Txt>
          </Card>
        );
      })}
    </Rail>
  );
}

/** What the last paid day means: not every membership goes on by itself. */
function endingOf({ status, cancelled_at, is_recurring }: VenueSubscription) {
  // Tested first, so an overdue membership says so even if it has been cancelled as well.
  if (status === "past_due") return "Payment overdue since";
  // Only an explicit false counts as not recurring: with is_recurring missing and no cancelled_at
  // the row says Renews, with false it says Ends.
  return cancelled_at || is_recurring === false ? "Ends" : "Renews";
}

type DrilldownProps = View & {
  data: VenueAccessOverview;
  writes: AdminWrites;
  onMember: (id: Id) => void;
};

function Drilldown({ data, month, drilldown, member, writes, onMember }: DrilldownProps) {
  const client = useQueryClient();
  // Remembers who was pressed since this mount. OverviewTab keys Drilldown by the drilldown value,
  // so switching away and back clears it while member survives in the view; MemberDetailView then
  // gets stay as true, and as false right after a press.
  const [opened, setOpened] = useState<Id>();
  const { stats, payments = [], day_passes = [], active_subscribers = [] } = data;
  // Feeds both the summary's sum and the revenue list: of a succeeded payment of 500 and a failed
  // one of 300, just the 500 is counted.
  const succeeded = payments.filter(({ status }) => status === "succeeded");
  // Builds the action that VenueRow draws as a button. The icon matters beyond its looks: VenueRow
  // gives a button with an icon the danger variant, and turns on stackActions where width divided
  // by font scale is below 380, as with 390 / 1.1 ≈ 355.
  const revoke = (kind: "day_pass" | "subscription", holding: Holding) => ({
    label: "Revoke",
    icon: "trash" as const,
    disabled: writes.busy || holding.id === undefined,
    async onPress() {
      const { id, username } = holding;
      // The button is already disabled without an id; this check also narrows the type, so that
      // revocation below gets an id that is certainly there.
      if (id === undefined) return;
      const what = kind === "day_pass" ? "day pass" : "subscription";
      const whose = username ? ` for @${username}` : "";
      const isSure = await confirmAdmin("Revoke venue access", `Revoke this ${what}${whose}?`);
      if (!isSure) return;
      // The month is the one shown when the button was pressed, even if the view moves on while
      // the confirmation is open.
      writes.run(revocation(client, kind, { ...holding, id }, month));
    },
  });
  switch (drilldown) {
    case "summary":
      return (
        <Card title="Month summary">
          <AdminMetricStrip
            metrics={[
              { label: "New subscriptions", value: stats?.selected_month_subscriptions ?? 0 },
              { label: "Today’s passes", value: stats?.today_day_passes ?? 0 },
              {
                label: "Successful revenue",
                value: formatCurrency(sum(succeeded.map(({ amount }) => readNumber(amount)))),
              },
            ]}
          />
        </Card>
      );
    case "revenue":
    case "payments":
      return (
        <Card
          title={drilldown === "revenue" ? "Successful revenue" : "Payment transactions"}
          description={`${payments.length} recorded in this month`}
        >
          <Rows
            list={drilldown === "revenue" ? succeeded : payments}
            empty="No matching payments."
            row={(payment) => <PaymentRow key={payment.id} payment={payment} />}
          />
        </Card>
      );
    case "passes":
      return (
        <Card title="Day passes" description={`${day_passes.length} recorded in this month`}>
          <Rows
            list={day_passes}
            empty="No day passes."
            row={(pass) => (
              <VenueRow
                key={pass.id}
                person={pass}
                fact={formatAdminDate(pass.pass_date, false)}
                detail={pass.plan_name || "Day pass"}
                meta={`${(pass.status || "unknown").toUpperCase()} • Logged ${formatAdminDate(pass.created_at)}`}
                action={revoke("day_pass", pass)}
              />
            )}
          />
        </Card>
      );
    case "subscribers":
      return (
        <Card
          title="Active subscribers"
          description="Select a member to inspect billing and visit history."
        >
          <Rows
            list={active_subscribers}
            empty="No active subscribers."
            row={(each) => (
              <VenueRow
                key={each.id}
                person={each}
                detail={each.subscription_cadence_label || each.plan_name || "Membership"}
                meta={
                  each.current_period_end &&
                  `${endingOf(each)} ${formatAdminDate(each.current_period_end, false)}`
                }
                selected={each.user_id !== undefined && each.user_id === member}
                onPress={() => {
                  // A subscriber without user_id can't be opened. The selected test above leaves
                  // them out as well, since their undefined would equal the undefined member and
                  // mark them while nobody is chosen.
                  if (each.user_id === undefined) return;
                  // Set together with the member, so that both arrive in one render and the new
                  // detail view starts with stay false.
                  setOpened(each.user_id);
                  onMember(each.user_id);
                }}
                action={revoke("subscription", each)}
              />
            )}
          />
          {member !== undefined && (
            <MemberDetailView key={member} id={member} stay={member !== opened} />
          )}
        </Card>
      );
  }
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    month: { minWidth: 132 },
    chosen: { borderColor: theme.accentDeep, backgroundColor: theme.accentTint },
  });
