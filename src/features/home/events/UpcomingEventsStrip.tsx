import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { EventRow } from "./EventRow";
import { upcomingEventsQuery } from "./queries";

/** The next community events, with the viewer's answers. */
export function UpcomingEventsStrip() {
  const { data: events = [] } = usePageQuery(upcomingEventsQuery);
  if (events.length === 0) return null;
  return (
    <Column gap="s">
      <Row gap="m" justify="space-between">
        <Txt kind="eyebrow" color="accent" role="heading">
          UPCOMING EVENTS
        </Txt>
        <Press role="link" hitSlop={8} onPress={() => openPath(links.events())}>
          <Txt kind="small" weight="700" color="accent">
            Calendar →
          </Txt>
        </Press>
      </Row>
      <Card padded={false}>
        {events.map((event, index) => (
          <QuietBoundary key={event.id}>
            {index > 0 && <Rule />}
            <EventRow event={event} onPress={() => openPath(links.event(event.id))} />
          </QuietBoundary>
        ))}
      </Card>
    </Column>
  );
}
