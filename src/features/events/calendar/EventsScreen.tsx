/*
 * Shows one month of events twice, as a calendar and as a list below it. The month stands in the
 * address: MonthBar writes it there, the screen reads it back, checks it and derives the query
 * from it. One query feeds both views. The calendar gets all the events of its six weeks, whereas
 * the list keeps those that start in the month itself. The calendar is drawn even while there are
 * no data, and it is left to the list's QueryView to tell of loading, failure or an empty month.
 */
import { useLocalSearchParams, useNavigation } from "expo-router";
import { Fragment } from "react";
import { t } from "@/i18n/texts";
import { EventBadge } from "@/kit/events/EventBadge";
import { EventRow } from "@/kit/events/EventRow";
import { rsvpBadge } from "@/kit/events/rsvpBadge";
import { monthKeyOf, monthTitle, shiftMonth } from "@/lib/time/months";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Section } from "@/ui/Section";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { EventCalendar } from "./EventCalendar";
import { agendaOf, monthSpan, parseMonthKey } from "./month";
import { monthQuery } from "./queries";

/**
 * Both come from the address, so either may be absent, and the month may be any text at all.
 */
type Params = { month?: string; selected?: string };

/** The community's events, a month at a time. */
export function EventsScreen() {
  const { month: asked, selected } = useLocalSearchParams<Params>();
  const today = useDay();
  // An unusable month falls back to the current one: "2025-13" is refused, and a today of
  // "2025-03-08" is cut to "2025-03".
  const month = parseMonthKey(asked) ?? today.slice(0, 7);
  // The query's key follows from the month, so a new month in the address is enough to have its
  // events fetched.
  const query = usePageQuery(monthQuery(month));
  // Needs no more than an id, so the calendar's entries and the list's rows can share it.
  const openEvent = ({ id }: { id: string }) => openPath(links.event(id));
  return (
    <Screen top="scrolls">
      <Row justify="space-between" gap="m" wrap>
        <Txt kind="title" role="heading">
          Events
        </Txt>
        <Button
          small
          icon="plus"
          role="link"
          label={t("events.newEvent")}
          onPress={() => openPath(links.newEvent())}
        />
      </Row>
      <Column gap="s">
        <MonthBar month={month} />
        <EventCalendar
          monthDate={monthSpan(month).first}
          events={query.data ?? []}
          selectedEventId={selected}
          onPressEvent={openEvent}
        />
      </Column>
      <Section title={t("events.thisMonth")}>
        <QueryView
          query={query}
          errorText="Could not load the events."
          explained
          isEmpty={(events) => agendaOf(events, month).length === 0}
          empty={
            <Card>
              <EmptyState
                title={t("events.noEventsThisMonth")}
                body="Know something happening? Create the event and get the crew together."
              />
            </Card>
          }
        >
          {(events) => (
            <Card padded={false}>
              <InTurn key={month}>
                {agendaOf(events, month).map((event, index) => {
                  // An event may have no badge, and its row then gets nothing on the right.
                  const badge = rsvpBadge(event);
                  return (
                    <Fragment key={event.id}>
                      {index > 0 && <Rule />}
                      <EventRow
                        event={event}
                        right={badge && <EventBadge label={badge} />}
                        selected={event.id === selected}
                        onPress={() => openEvent(event)}
                      />
                    </Fragment>
                  );
                })}
              </InTurn>
            </Card>
          )}
        </QueryView>
      </Section>
    </Screen>
  );
}

/**
 * Holds no month of its own. The arrows count from the month that is shown, across the turn of a
 * year too: one step back from "2025-01" is "2024-12". The third button goes to the current month
 * from wherever one is.
 */
function MonthBar({ month }: { month: string }) {
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  // Changes the parameters of the open screen instead of pushing another, so paging through months
  // doesn't pile up screens to go back through.
  const show = (shown: string) => setParams({ month: shown });
  return (
    <Row gap="xs">
      <IconButton
        icon="chevron.left"
        label={t("events.previousMonth")}
        onPress={() => show(shiftMonth(month, -1))}
      />
      <Txt
        kind="heading"
        role="heading"
        aria-live="polite"
        align="center"
        maxFontSizeMultiplier={1.4}
        style={{ flex: 1 }}
      >
        {monthTitle(month)}
      </Txt>
      <IconButton
        icon="chevron.right"
        label={t("events.nextMonth")}
        onPress={() => show(shiftMonth(month, 1))}
      />
      <Button
        small
        variant="secondary"
        label={t("common.today")}
        onPress={() => show(monthKeyOf(Date.now()))}
      />
    </Row>
  );
}
