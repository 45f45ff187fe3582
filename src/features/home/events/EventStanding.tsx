import type { CommunityEventSummary } from "@/api/records/events";
import { EventBadge } from "@/kit/events/EventBadge";
import { goingBadge } from "@/kit/events/rsvpBadge";
import { Txt } from "@/ui/Txt";

/** Whether the viewer goes to an event, or else how many do. */
export function EventStanding({ event }: { event: CommunityEventSummary }) {
  if (!event.rsvp_enabled) return <EventBadge label="LINE-UP SEALED" />;
  if (event.viewer_status === "going") return <EventBadge label={goingBadge(event)} />;
  return (
    <Txt kind="small" color="textDim" tabular>
      {event.going_count ?? 0} going
    </Txt>
  );
}
