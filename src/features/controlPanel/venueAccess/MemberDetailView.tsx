/*
 * Shows one subscriber below the list: key figures first, then subscriptions, payments and visits.
 * The query is made from the id, and QueryView decides between the loading state, the error and
 * the content, so the layout deals only with data that has arrived. Even then the member can be
 * missing, in which case a single line takes the place of all sections. Nothing is changed from
 * here.
 */
import type { Id } from "@/api/address";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { oneDecimal } from "@/lib/figures";
import { formatCurrency } from "@/lib/money";
import { Outcome } from "@/ui/Outcome";
import { QueryView } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { PaymentRow } from "./PaymentRow";
import { Rows } from "./QueryCard";
import { memberQuery } from "./queries";

/**
 * The caller names the subscriber by id alone and the view fetches the rest, so it doesn't depend
 * on what the list has loaded.
 */
type MemberDetailViewProps = {
  id: Id;
  /** Doesn't come into view below the list: it was open before. */
  stay: boolean;
};

/** What a subscriber has paid, and how often they have come. */
export function MemberDetailView({ id, stay }: MemberDetailViewProps) {
  // The query depends on the id, so another id leads to another member's data and not to a new
  // version of the same.
  const query = usePageQuery(memberQuery(id));
  // The three lists default to empty if the answer leaves them out, and each then shows its own
  // text. Payments stop at 10 and visits at 12, counted from the front: of 14 payments the first
  // 10 are shown, in the order in which they came. Nothing is sorted here, so which ones appear
  // depends on that order. Each payment is given the member's username and avatar, because
  // PaymentRow expects them on the payment. A subscription is titled by its cadence label, then by
  // its plan name, and as "Membership" if it has neither.
  return (
    <AdminSubsection>
      <QueryView
        query={query}
        errorText="Could not load subscriber details."
        loading={<LoadingState label="Loading subscriber details…" />}
      >
        {({ member, subscriptions = [], payments = [], checkins = [] }) =>
          member ? (
            <>
              <Outcome stay={stay} spoken={`@${member.username}`} style={{ gap: space.m }}>
                <Txt kind="heading" role="heading">
                  @{member.username}
                </Txt>
                <AdminMetricStrip
                  metrics={[
                    {
                      label: "Subscribed since",
                      value: formatAdminDate(member.first_subscribed_at, false),
                    },
                    { label: "Months", value: oneDecimal(member.total_subscribed_months) },
                    { label: "Visits / week", value: oneDecimal(member.average_visits_per_week) },
                    { label: "Total spent", value: formatCurrency(member.total_spent) },
                  ]}
                />
              </Outcome>
              <AdminSubsection title="Subscription history">
                <Rows
                  list={subscriptions}
                  empty="No subscriptions."
                  row={(each) => (
                    <AdminDataRow
                      key={each.id}
                      title={each.subscription_cadence_label || each.plan_name || "Membership"}
                      detail={`${formatAdminDate(each.created_at, false)} → ${formatAdminDate(each.current_period_end, false)}`}
                      meta={each.status?.toUpperCase()}
                    />
                  )}
                />
              </AdminSubsection>
              <AdminSubsection title="Payments">
                <Rows
                  list={payments.slice(0, 10)}
                  empty="No payments."
                  row={(payment) => (
                    <PaymentRow
                      key={payment.id}
                      payment={{ ...payment, username: member.username, avatar: member.avatar }}
                    />
                  )}
                />
              </AdminSubsection>
              <AdminSubsection title="Venue visits">
                <Rows
                  list={checkins.slice(0, 12)}
                  empty="No check-ins."
                  row={(visit) => (
                    <AdminDataRow
                      key={visit.id}
                      title={visit.machine_name || "Venue access"}
                      meta={formatAdminDate(visit.checked_in_at)}
                    />
                  )}
                />
              </AdminSubsection>
            </>
          ) : (
            <AdminEmpty>Subscriber details unavailable.</AdminEmpty>
          )
        }
      </QueryView>
    </AdminSubsection>
  );
}
