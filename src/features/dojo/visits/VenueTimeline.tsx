/*
 * Shows one London day of arrivals and departures, with buttons to step through the days. The
 * chosen day is part of the query, so choosing another one asks for that day's events. The answer
 * also says which day is today, and this decides the title, the Today button and how far forward
 * one may go. Below the buttons stands the loaded day, its error or a loading state.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { Fragment, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { VenueTimelineDay } from "@/api/records/venue";
import { fmtNum } from "@/lib/figures";
import { findNumber } from "@/lib/numbers";
import { durationLabel } from "@/lib/time/ages";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { InTurn } from "@/ui/InTurn";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Stat } from "@/ui/Stat";
import { EmptyState, ErrorLine, ExplainedError, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { EventRow } from "./EventRow";
import { venueTimelineQuery } from "./queries";
import { dayTitle } from "./visitTimes";

/** Who came to the venue and who left, day by day. */
export function VenueTimeline({ venueSlug }: { venueSlug: string }) {
  // Fixed when the component mounts and never set again. Only this day is asked for anew every 30
  // seconds; on other days the interval is `false`. Past midnight the view stays on it and goes on
  // asking.
  const [firstDay] = useState(ukTodayKey);
  const [day, setDay] = useState(firstDay);
  const query = usePageQuery({
    ...venueTimelineQuery(venueSlug, day),
    refetchInterval: day === firstDay && 30_000,
  });
  // The service's day comes first; the phone's reckoning of the London day serves until an answer
  // is there, or if the answer names none. After midnight a new answer moves `today` on while
  // `day` stays, and so the Today button appears.
  const today = query.data?.today || ukTodayKey();

  // Day keys are compared as text, which works because they run year, month, day with leading
  // zeros: "2031-07-04" >= "2031-07-04" stops the right arrow, "2031-07-03" doesn't.
  return (
    <Card
      title="Dojo activity"
      description="Member arrivals and departures · London time"
      right={
        <View style={styles.today}>
          {day !== today && (
            <Button small variant="quiet" label="Today" onPress={() => setDay(today)} />
          )}
        </View>
      }
    >
      <Row justify="space-between">
        <IconButton
          icon="chevron.left"
          label="Previous day"
          onPress={() => setDay(addDays(day, -1))}
        />
        <Column fill align="center">
          <Txt kind="label" align="center" aria-live="polite">
            {dayTitle(day, today)}
          </Txt>
          <Txt kind="caption" color="textDim">
            Europe/London
          </Txt>
        </Column>
        <IconButton
          icon="chevron.right"
          label="Next day"
          disabled={day >= today}
          onPress={() => setDay(addDays(day, 1))}
        />
      </Row>
      <Day query={query} />
    </Card>
  );
}

/**
 * Data goes before errors: if a later refresh fails, the events stay and the error is only a line
 * above them. The full error is for a day of which nothing has been loaded.
 */
function Day({ query }: { query: UseQueryResult<VenueTimelineDay> }) {
  const error = useLoadError(query);
  const retry = { onRetry: useRetry(query), busy: query.isFetching };
  if (query.data) {
    return (
      <>
        {error && <ErrorLine {...retry} error={error} fallback="Activity could not be loaded" />}
        <Ledger day={query.data} />
      </>
    );
  }
  return error ? (
    <ExplainedError
      {...retry}
      title="Activity could not be loaded"
      error={error.message ? error : "Try this day again."}
    />
  ) : (
    <LoadingState />
  );
}

/**
 * The quiet day is told only from here, so only once an answer has come; a failed load never
 * passes for an empty one. The summary may be absent and its figures may be text.
 */
function Ledger({ day: { summary, events = [] } }: { day: VenueTimelineDay }) {
  return (
    <>
      <Row align="flex-start">
        <Stat value={fmtNum(findNumber(summary?.visitors))} label="people" />
        <Stat value={fmtNum(findNumber(summary?.sessions))} label="visits" />
        <Stat value={durationLabel(summary?.total_minutes)} label="time here" />
      </Row>
      {events.length ? (
        <Column>
          <InTurn>
            {events.map((event) => (
              <Fragment key={event.id}>
                <Rule />
                <EventRow event={event} />
              </Fragment>
            ))}
          </InTurn>
        </Column>
      ) : (
        <EmptyState title="A quiet day at the dojo" body="No one checked in or out on this date." />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  /** As high as its button, or the arrows would slip away from under the finger. */
  today: { minHeight: 32 },
});
