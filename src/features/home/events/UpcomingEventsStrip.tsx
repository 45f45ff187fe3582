/*
 * Draws the home section of upcoming events, a row for each one, or nothing when there are none.
 * The rows come from the shared query, and `EventStanding` fills their right side. Each row has
 * its own boundary together with the rule above it, so that a row that fails to draw doesn't take
 * the section along.
 */
import { EventRow } from "@/kit/events/EventRow";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { EventStanding } from "./EventStanding";
import { upcomingEventsQuery } from "./queries";

/** The next community events, with the viewer's answers. */
export function UpcomingEventsStrip() {
  const { data: events = [] } = useDailyQuery(upcomingEventsQuery);
  // The default above makes an absent answer look like an empty list, so no heading stands over an
  // empty card while the query loads or after it fails.
  if (events.length === 0) return null;
  return (
    <Section
      title="UPCOMING EVENTS"
      more={{ label: "Calendar", onPress: () => openPath(links.events()) }}
    >
      <Card padded={false}>
        {events.map((event, index) => (
          <QuietBoundary key={event.id}>
            {index > 0 && <Rule />}
            <EventRow
              event={event}
              right={<EventStanding event={event} />}
              onPress={() => openPath(links.event(event.id))}
            />
          </QuietBoundary>
        ))}
      </Card>
    </Section>
  );
}
