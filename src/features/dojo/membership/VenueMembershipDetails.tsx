import type { VenueSubscription } from "@/api/records/venueAccess";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { getVenueMembershipSummary } from "./summary";

/** The state of a membership. Read out when it changes, such as after a payment. */
export function VenueMembershipDetails({ subscription }: { subscription: VenueSubscription }) {
  const { title, periodLabel, period, renewalText, needsAttention } =
    getVenueMembershipSummary(subscription);
  return (
    <Column gap="m" aria-live="polite">
      <Column gap="xxs">
        <Txt kind="title" role="heading">
          {title}
        </Txt>
        {!!subscription.plan_name && <Txt color="textMuted">{subscription.plan_name}</Txt>}
      </Column>
      <Column gap="xxs">
        <Txt kind="small" color="textMuted">
          {periodLabel}
        </Txt>
        <Txt weight="700">{period}</Txt>
      </Column>
      <Txt kind="small" color={needsAttention ? "danger" : "text"}>
        {renewalText}
      </Txt>
    </Column>
  );
}
