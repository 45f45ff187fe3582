/*
 * Loads one view of the venue's bookings and shares it out among the figures, the no-shows, the
 * bookings, the rules and the blocks. The first card is there from the start, with its QueryView
 * dealing with the query's state; the others wait for data. One `writes` object serves no-shows,
 * bookings and blocks, so their outcomes meet in the banner of that first card. Time matters
 * twice: the present moment divides the bookings, and a new day mounts the lower cards afresh.
 */
import { Fragment } from "react";
import type { ClearedNoShows, NoShowStanding } from "@/api/records/adminBookings";
import { venueBookingsApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { ukTodayKey } from "@/lib/time/venueClock";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Told } from "@/ui/Told";
import { useNow } from "@/ui/ticker";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { BlockTime } from "./BlockTime";
import { BookingRow } from "./BookingRow";
import { adminBookingsQuery } from "./queries";
import { RulesForms } from "./RulesForms";
import {
  clearedText,
  clearQuestion,
  isComing,
  noShowRules,
  pausedIn,
  splitBookings,
  strikesIn,
  withoutNoShows,
} from "./rules";
import { StandingRows } from "./StandingRows";
import { useBookingWrites } from "./useBookingWrites";

/** Who has booked the venue's cabinets and who hasn't come, with the rules for both. */
export function BookingsAdminPanel() {
  const query = usePageQuery(adminBookingsQuery);
  const writes = useBookingWrites();

  // Clears one member when `one` is given, otherwise everybody in `standings`. The question, the
  // comparison and the change to the view all use the standings from the moment of the press,
  // which are those the admin had on screen.
  const clear = (standings: readonly NoShowStanding[], one?: NoShowStanding) => {
    // Narrows a list to those the clearing is about, so the functions below work for one member
    // and for all. With members 7 and 9 listed and 7 chosen, only the standing of 7 remains.
    const meantIn = (all: readonly NoShowStanding[]) =>
      one ? all.filter(({ user_id }) => user_id === one.user_id) : all;
    // The key is `clear 7` for member 7 and `all` for everybody, which is the key the "Clear all"
    // button reads its state under.
    void writes.ask<ClearedNoShows>({
      key: one ? `clear ${one.user_id}` : "all",
      question: clearQuestion(standings, one),
      send: () => venueBookingsApi.clearNoShows(VENUE_SLUG, one?.user_id ?? undefined),
      // Strikes still listed mean that it hasn't happened. Once they are gone, an empty object
      // stands in for the answer, because the view doesn't tell how many were cleared.
      find: ({ no_shows }) => (meantIn(no_shows).length ? undefined : {}),
      // Compares the strikes now with those asked about: if the question was about 3 and there are
      // 4, this is no longer the same clearing.
      isOther: ({ no_shows }) => strikesIn(meantIn(no_shows)) !== strikesIn(meantIn(standings)),
      // Gathers the bookings behind the chosen standings into one flat list, so standings with 2
      // and 1 bookings hand over 3 to be taken out of the view.
      after: (view) =>
        withoutNoShows(
          view,
          meantIn(standings).flatMap(({ bookings }) => bookings),
        ),
      done: clearedText,
      failed: "Failed to clear no-shows",
    });
  };

  const today = useDay(ukTodayKey);
  const { data: view } = query;
  // Before the data comes, an empty list keeps the split working. As the present time is an
  // argument, a booking can pass from upcoming to past without a new answer from the server.
  const { upcoming, past } = splitBookings(view?.bookings ?? [], useNow());
  // The two counts of upcoming bookings can differ: the figure takes only those isComing accepts,
  // the card title takes all rows. With five rows of which one is cancelled and not accepted, they
  // say 4 and 5. When `today` changes, the key of the Fragment changes too and React mounts its
  // contents anew, so state kept inside, such as the last block in BlockTime, starts over.
  // Standings without a user id are keyed by username instead.
  return (
    <>
      <Card
        title="Cabinet bookings"
        description="Members book one 90-minute block a day, first come first served. Unbooked time stays walk-in."
        right={<RefreshButton query={query} />}
      >
        <QueryView query={query} errorText="Failed to load bookings">
          {({ settings, no_shows }) => (
            <AdminMetricStrip
              metrics={[
                { label: "Upcoming", value: upcoming.filter(isComing).length },
                { label: "Window", value: `${settings.advance_days} days` },
                {
                  label: `No-shows ${settings.no_show_window_days}d`,
                  value: strikesIn(no_shows),
                },
                { label: "Paused", value: pausedIn(no_shows) },
              ]}
            />
          )}
        </QueryView>
        <Told {...writes.banner} />
      </Card>
      {view && (
        // After midnight, "Today" stands beside other rows.
        <Fragment key={today}>
          <Card
            title="No-shows"
            description={noShowRules(view.settings)}
            right={
              !!view.no_shows.length && (
                <Button
                  small
                  variant="secondary"
                  label="Clear all"
                  {...writes.stateOf("all")}
                  onPress={() => clear(view.no_shows)}
                />
              )
            }
          >
            {view.no_shows.map((standing) => (
              <QuietBoundary key={standing.user_id ?? standing.username}>
                <StandingRows
                  standing={standing}
                  windowDays={view.settings.no_show_window_days}
                  writes={writes}
                  onClear={() => clear(view.no_shows, standing)}
                />
              </QuietBoundary>
            ))}
            {!view.no_shows.length && <AdminEmpty>No strikes on anyone.</AdminEmpty>}
          </Card>
          <Card
            title={`Bookings (${upcoming.length} coming up)`}
            description="The next week, then the last one."
          >
            <Column>
              <InTurn>
                {upcoming.map((booking) => (
                  <BookingRow key={booking.id} booking={booking} writes={writes} />
                ))}
              </InTurn>
            </Column>
            {!!past.length && (
              <AdminSubsection title="Last week">
                <Column>
                  <InTurn>
                    {past.map((booking) => (
                      <BookingRow key={booking.id} isPast booking={booking} writes={writes} />
                    ))}
                  </InTurn>
                </Column>
              </AdminSubsection>
            )}
            {!view.bookings.length && <AdminEmpty>Nothing booked.</AdminEmpty>}
          </Card>
          <RulesForms settings={view.settings} />
          <BlockTime view={view} query={query} writes={writes} />
        </Fragment>
      )}
    </>
  );
}
