/*
 * Shows one venue day, named by the `date` of the route, with arrows to the days beside it. A date
 * that can't be read ends in an empty state; otherwise VenueDay loads the day, reads it again each
 * minute and hands it to DayGrid. The line under the title and the grid draw from the same query,
 * while the planned session has its own, whose failure leaves the rest alone. A step rewrites the
 * route's parameter, so the route alone decides which day is shown.
 */
import { useLocalSearchParams, useNavigation } from "expo-router";
import { StyleSheet } from "react-native";
import type { BookingDay } from "@/api/records/bookings";
import { planDayQuery } from "@/kit/plan/queries";
import { SESSION_META } from "@/kit/plan/vocabulary";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { venueDayLabel } from "@/lib/time/dates";
import { addDays, utcMidnight } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { openPath, returnTo } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Dot } from "@/ui/Dot";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { DojoScreen } from "../section/DojoScreen";
import { DayGrid } from "./DayGrid";
import { bookingDayQuery, useDaysAround } from "./queries";
import { viewerText } from "./refusals";

type Params = { date: string };

/** One day at the venue: who holds which cabinet when, and what is left for the member. */
export function BookingDayScreen() {
  const { date = "" } = useLocalSearchParams<Params>();
  // VenueDay is a component of its own so that its hooks run for a real day only. In this one they
  // would stand behind a condition, which React does not allow.
  if (utcMidnight(date) !== undefined) return <VenueDay date={date} />;
  return (
    <DojoScreen section={links.bookings()}>
      <EmptyState title="That is not a day." fill />
    </DojoScreen>
  );
}

function VenueDay({ date }: Params) {
  const { user } = useAuth();
  const { setParams } = useNavigation<{ setParams: (params: Params) => void }>();
  // Today by the UK calendar and not by the phone's, which may already be a day ahead.
  const today = useDay(ukTodayKey);
  // Others may book while the page is open, hence the new read every 60 seconds.
  const query = usePageQuery({
    ...bookingDayQuery(VENUE_SLUG, date, user?.id),
    refetchInterval: 60_000,
  });
  // The flag turns true once the day on screen has data, and a failed refresh does not turn it
  // back, since the query keeps its old data.
  useDaysAround(date, user?.id, query.data !== undefined);
  // The page stays and shows another day: back leads to where the member came from, and the arrow keeps the focus.
  const step = (days: number) => () => setParams({ date: addDays(date, days) });
  // The page itself does not scroll because the grid does. RefreshFailure stands above the grid
  // only when there is data to keep; a failed first read is left to QueryView. The `key` makes a
  // new DayGrid for each date, so neither a tapped cell nor the note that it has scrolled is
  // carried over to another day.
  return (
    <DojoScreen
      section={links.bookings()}
      scroll={false}
      head={
        // The arrows stay under the thumb, however long the sentence.
        <Row align="flex-start">
          <IconButton icon="chevron.left" label="Previous day" onPress={step(-1)} />
          <Press
            name="Back to the calendar"
            role="link"
            onPress={() => returnTo(links.bookings())}
            style={styles.title}
          >
            <Txt kind="heading" align="center">
              {venueDayLabel(date, today)}
            </Txt>
            <Txt kind="small" color="textMuted" align="center">
              {subtitle(query.data)}
            </Txt>
          </Press>
          <IconButton icon="chevron.right" label="Next day" onPress={step(1)} />
        </Row>
      }
    >
      {user && <PlannedSession date={date} />}
      {query.data && (
        <Column style={styles.failure}>
          <RefreshFailure query={query} errorText="Could not load this day." plainError />
        </Column>
      )}
      <QueryView query={query} errorText="Could not load this day." plainError quietRefresh fill>
        {(day) => <DayGrid key={date} day={day} />}
      </QueryView>
    </DojoScreen>
  );
}

function subtitle(day: BookingDay | undefined) {
  // A space and not nothing, so that the line keeps its height and the header does not jump when
  // the answer comes.
  if (!day) return " ";
  return day.viewer?.can_book
    ? "Tap a free half hour to start your block"
    : viewerText(day) || "Calendar";
}

/** What the member's training plan has for the day. Without a plan the read fails, which is nothing to tell. */
function PlannedSession({ date }: Params) {
  // Trying again would not bring a plan that does not exist. After the failure `data` is
  // undefined, and the check below draws nothing.
  const session = usePageQuery({ ...planDayQuery(date), retry: false }).data?.session;
  if (!session?.text || session.type === "rest" || session.skipped) return null;
  return (
    <Press
      role="link"
      name="Open the planned session"
      onPress={() => openPath(links.planDay(date))}
      style={styles.planned}
    >
      <Dot color={SESSION_META[session.type]?.color ?? "textDim"} />
      <Column fill>
        <Txt kind="small" numberOfLines={2}>{`Planned: ${session.text}`}</Txt>
      </Column>
      <IconSymbol name="chevron.right" size={14} color="textDim" />
    </Press>
  );
}

const styles = StyleSheet.create({
  failure: { paddingHorizontal: space.l },
  title: { flex: 1, minHeight: touchSize, justifyContent: "center" },
  planned: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.l,
  },
});
