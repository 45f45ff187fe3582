/*
 * Lays out a membership's summary: its title, plan, period and renewal text. The wording comes
 * from the summary helpers; this code decides what leads. When the membership has ended but
 * something else still gives access, that access comes first.
 */
import type { VenueAccess, VenueSubscription } from "@/api/records/venueAccess";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { describeAccess, getVenueMembershipSummary, isRunning } from "./summary";

type VenueMembershipDetailsProps = { access: VenueAccess; subscription: VenueSubscription };

/**
 * The state of a membership, below what else gives access once it has ended. Read out when it changes, such as after a
 * payment.
 */
export function VenueMembershipDetails({ access, subscription }: VenueMembershipDetailsProps) {
  const { title, periodLabel, period, renewalText, needsAttention } =
    getVenueMembershipSummary(subscription);
  // Needs both: access now, and a membership that isn't running. The membership's own title then
  // shrinks to a heading, so that "ended" doesn't read as the member's present state.
  const isOutdone = !!access.has_access && !isRunning(subscription);
  return (
    <Column gap="m" aria-live="polite">
      {isOutdone && (
        <Txt kind="title" role="heading">
          {describeAccess(access)}
        </Txt>
      )}
      <Column gap="xxs">
        <Txt kind={isOutdone ? "heading" : "title"} role="heading">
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
