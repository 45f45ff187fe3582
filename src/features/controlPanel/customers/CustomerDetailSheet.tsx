/*
 * Shows one customer in a bottom sheet: visits, rate, membership, bank transfer, discounts and
 * payments. The sheet loads the record by `userId` and hands it to `Detail`, which leaves out
 * sections that have nothing to say. `Rate` is the one part that writes; the rest only displays.
 * Amounts are kept in pence and turned into text by `shortPence` at the last moment.
 */
import { ActivityIndicator } from "react-native";
import type { Id } from "@/api/address";
import type { CustomerPayment, RateTier, VenueCustomerDetail } from "@/api/records/customers";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { errorText } from "@/lib/errors";
import { shortPence } from "@/lib/money";
import { Avatar } from "@/ui/Avatar";
import { BottomSheet } from "@/ui/BottomSheet";
import type { Color } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { customerQuery, useTierChange } from "./queries";
import { calendarDay, membershipText } from "./rules";

type CustomerDetailSheetProps = { userId: Id; onClose: () => void };

export function CustomerDetailSheet({ userId, onClose }: CustomerDetailSheetProps) {
  const query = usePageQuery(customerQuery(userId));
  // Before the data has come the user is empty, so the header below also tests `query.data`.
  // Without that test, "Customer" and "no email" would show while loading. The later `||` covers a
  // name that is null or empty, which the default here doesn't.
  const { username = "", email, avatar } = query.data?.user ?? {};
  return (
    <BottomSheet
      visible
      dim={0.6}
      maxHeight="88%"
      icon={query.data && <Avatar size={44} image={avatar} letterOf={username || "?"} />}
      title={query.data && (username || "Customer")}
      subtitle={query.data && (email || "no email")}
      onClose={onClose}
    >
      <QueryView query={query} errorText="Could not load this customer.">
        {(detail) => <Detail userId={userId} detail={detail} />}
      </QueryView>
    </BottomSheet>
  );
}

type DetailProps = { userId: Id; detail: VenueCustomerDetail };

function Detail({ userId, detail }: DetailProps) {
  // Parts of the record may be missing. Absent counts show as 0, and absent discounts or payments
  // count as empty lists. The payments section appears even then, as "Payments (0)" with a line
  // saying that nothing is recorded.
  const { usage, membership, manual, discounts = [], payments = [] } = detail;
  return (
    <>
      <AdminMetricStrip
        metrics={[
          { label: "Visits 30d", value: usage?.last_30 ?? 0 },
          { label: "90d", value: usage?.last_90 ?? 0 },
          { label: "Lifetime", value: usage?.lifetime ?? 0 },
          { label: "Last visit", value: calendarDay(usage?.last_visit) },
        ]}
      />
      <Rate userId={userId} detail={detail} />
      {!!membership?.status && membership.status !== "none" && (
        <AdminSubsection title="Membership">
          <Txt>{membershipText(detail)}</Txt>
        </AdminSubsection>
      )}
      {manual && (
        <AdminSubsection title="Bank transfer">
          <Txt>
            {`${manual.active ? "Active" : "Ended"} · expects ${shortPence(manual.expected_amount_pence)} on day ${manual.due_day ?? "—"}`}
          </Txt>
        </AdminSubsection>
      )}
      {discounts.length > 0 && (
        <AdminSubsection title="Discounts">
          {discounts.map(({ id, discount_percent, applies_to, active, expires_at }) => (
            <Txt key={id}>
              {`${discount_percent ?? "—"}%${applies_to ? ` on ${applies_to}` : ""}`}
              {!active && " (inactive)"}
              {!!expires_at && ` · until ${calendarDay(expires_at)}`}
            </Txt>
          ))}
        </AdminSubsection>
      )}
      <AdminSubsection title={`Payments (${payments.length})`}>
        {!payments.length && <Txt color="textMuted">Nothing recorded yet.</Txt>}
        {payments.map((payment, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids
          <PaymentRow key={at} payment={payment} />
        ))}
      </AdminSubsection>
    </>
  );
}

/**
 * In the order of the buttons. `as const` keeps the values as literals, so they fit `RateTier` and
 * not just any string.
 */
const tiers = [
  { value: "founder", label: "Founder" },
  { value: "early", label: "Early" },
  { value: "standard", label: "Standard" },
] as const;

/**
 * Shows what the customer pays and lets an admin change the tier by a single press, without a
 * separate save button. While a change is being written the buttons are disabled, so a second
 * press can't overtake the first.
 */
function Rate({ userId, detail }: DetailProps) {
  // The advertised price is added only where it differs: 4000 against 5000 pence shows both, 4000
  // against 4000 only one. Without a rate both are undefined, hence equal, and the addition is
  // left out.
  const { tier = "standard", amount, advertised, keep_rate_by } = detail.rate ?? {};
  const lostAt = detail.approval?.rate_tier_lost_at;
  // `write` also serves a press on the tier already selected. That matters where no tier is
  // recorded: "Standard" is then selected by default, and pressing it still sends that choice.
  const change = useTierChange(userId, tier, detail.user?.username);
  const { theme } = useTheme();
  return (
    <AdminSubsection title="Rate">
      <Txt>
        {"Pays "}
        <Txt weight="800" color="accent">
          {shortPence(amount)}
        </Txt>
        {amount !== advertised && ` (advertised ${shortPence(advertised)})`}
        {!!keep_rate_by && `  ·  keep by ${calendarDay(keep_rate_by)}`}
      </Txt>
      {!!lostAt && (
        <Txt kind="small" color="amber">
          {`Lost early rate ${calendarDay(lostAt)} — promoting restores it.`}
        </Txt>
      )}
      <Txt kind="small" color="textMuted">
        A press sets what this member pays.
      </Txt>
      <Row gap="s">
        <Column fill>
          <Segments<RateTier>
            look="accent"
            options={tiers}
            value={tier}
            disabled={change.isPending}
            onChange={change.write}
            onAgain={() => change.write(tier)}
          />
        </Column>
        {change.isPending && (
          <ActivityIndicator size="small" accessibilityLabel="Saving" color={theme.spinner} />
        )}
      </Row>
      {change.error && <Notice text={errorText(change.error, "Failed to set tier")} />}
    </AdminSubsection>
  );
}

/**
 * Short chips for the known values of a payment's `source`; the keys have to match those values
 * exactly.
 */
const sources: Record<string, { label: string; color: Color }> = {
  website: { label: "WEB", color: "emerald" },
  bank: { label: "BANK", color: "sky" },
};

function PaymentRow({ payment }: { payment: CustomerPayment }) {
  const { source = "", label, at, amount_pence } = payment;
  // A source other than `website` or `bank` gets the muted "OLD" chip, so an unfamiliar value
  // still draws a row.
  const chip = sources[source] ?? { label: "OLD", color: "textMuted" };
  return (
    <Row gap="s">
      <Pill color={chip.color}>{chip.label}</Pill>
      <Column fill>
        <Txt kind="small" numberOfLines={1}>
          {label || "Payment"}
        </Txt>
      </Column>
      <Txt kind="small" color="textMuted">
        {calendarDay(at)}
      </Txt>
      <Txt weight="700" tabular>
        {shortPence(amount_pence)}
      </Txt>
    </Row>
  );
}
