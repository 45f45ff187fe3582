import { useState } from "react";
import { ifSet } from "@/api/address";
import type { NoShowStanding } from "@/api/records/adminBookings";
import type { BookingBlock, CabinetBooking } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { Told } from "@/kit/admin/Told";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { cabinetName, VENUE_SLUG } from "@/kit/venue/venue";
import { plural } from "@/lib/labels";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { confirmAsync } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { BlockTime } from "./BlockTime";
import { adminBookingsQuery } from "./queries";
import { BookingWindow, NoShowRules } from "./RulesForms";
import {
  attendanceText,
  blockSpan,
  clearedText,
  clearQuestion,
  dayOfTime,
  isComing,
  noShowRules,
  pausedIn,
  splitBookings,
  statusLabel,
  strikesIn,
  whenOf,
} from "./rules";

const toConfirm = { confirmLabel: "Confirm", destructive: true };

const nameOf = ({ user }: CabinetBooking) => user?.username || "Member";
const titleOf = (booking: CabinetBooking) =>
  `${nameOf(booking)} · ${cabinetName(booking.machine_name)}`;
const spanOf = (booking: CabinetBooking) => `${whenOf(booking)} · ${booking.minutes} min`;

/** Who has booked the venue's cabinets and who hasn't come, with the rules for both. */
export function BookingsAdminPanel() {
  const query = usePageQuery(adminBookingsQuery());
  const { theme } = useTheme();
  const { busy, run, banner } = useAdminWrites("bookings");
  const [pressed, setPressed] = useState("");
  /** The pressed button shows the wait, and all others rest. */
  const stateOf = (key: string) => ({
    busy: busy && pressed === key,
    disabled: busy && pressed !== key,
  });

  async function clear(standings: readonly NoShowStanding[], one?: NoShowStanding) {
    const { title, message } = clearQuestion(standings, one);
    if (!(await confirmAsync(title, message, toConfirm))) return;
    setPressed(one ? `clear ${one.user_id}` : "all");
    run({
      send: () => venueBookingsApi.clearNoShows(VENUE_SLUG, one?.user_id ?? undefined),
      done: clearedText,
      failed: "Failed to clear no-shows",
    });
  }

  async function resolve(booking: CabinetBooking, username: string, attended: boolean) {
    const label = `${username} · ${whenOf(booking)}`;
    const [title, fate] = attended
      ? ["Mark as attended?", "It becomes a played booking and stops counting as a strike."]
      : ["Excuse this no-show?", "The strike is removed and the booking shows as cancelled."];
    if (!(await confirmAsync(title, `${label}. ${fate} The member is told.`, toConfirm))) return;
    setPressed(`booking ${booking.id}`);
    run({
      send: () =>
        venueBookingsApi.resolveNoShow(VENUE_SLUG, booking.id, attended ? "attended" : "excused"),
      done: (answer) =>
        `${attended ? "Marked as attended" : "No-show excused"}. ` +
        (answer?.paused_until
          ? `Still paused until ${dayOfTime(answer.paused_until)}.`
          : "They can book."),
      failed: "Failed to update the booking",
    });
  }

  async function cancel(booking: CabinetBooking) {
    const message =
      `${nameOf(booking)} · ${booking.machine_name || "Cabinet"} · ${whenOf(booking)}. ` +
      "The member keeps their day; the cabinet goes back to the pool.";
    if (!(await confirmAsync("Cancel this booking?", message, toConfirm))) return;
    setPressed(`booking ${booking.id}`);
    run({
      send: () => venueBookingsApi.adminCancel(VENUE_SLUG, booking.id, "Cancelled by the dojo"),
      failed: "Failed to cancel",
    });
  }

  async function unblock(block: BookingBlock, span: string) {
    if (!(await confirmAsync("Remove this block?", span, toConfirm))) return;
    setPressed(`block ${block.id}`);
    run({
      send: () => venueBookingsApi.removeBlock(VENUE_SLUG, block.id),
      failed: "Failed to remove the block",
    });
  }

  const resolveButtons = (booking: CabinetBooking, username = nameOf(booking)) => (
    <>
      <Button
        small
        variant="secondary"
        label="Attended"
        {...stateOf(`booking ${booking.id}`)}
        onPress={() => void resolve(booking, username, true)}
      />
      <Button
        small
        variant="quiet"
        label="Excuse"
        disabled={busy}
        onPress={() => void resolve(booking, username, false)}
      />
    </>
  );

  const { data: view } = query;
  const { upcoming, past } = splitBookings(view?.bookings ?? []);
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
        <Told {...banner} />
      </Card>
      {view && (
        <>
          <Card
            title="No-shows"
            description={noShowRules(view.settings)}
            right={
              !!view.no_shows.length && (
                <Button
                  small
                  variant="secondary"
                  label="Clear all"
                  {...stateOf("all")}
                  onPress={() => void clear(view.no_shows)}
                />
              )
            }
          >
            {view.no_shows.map((standing) => {
              const { user_id, username = "Member", strikes, paused_until } = standing;
              return (
                <Column key={user_id ?? username}>
                  <AdminDataRow
                    title={username}
                    detail={`${plural(strikes, "no-show")} in ${view.settings.no_show_window_days} days`}
                    meta={paused_until ? `Paused until ${dayOfTime(paused_until)}` : "Can book"}
                    actions={
                      // Without a member, the service would clear everyone's.
                      ifSet(user_id) && (
                        <Button
                          small
                          variant="secondary"
                          label="Clear"
                          {...stateOf(`clear ${user_id}`)}
                          onPress={() => void clear(view.no_shows, standing)}
                        />
                      )
                    }
                  />
                  {standing.bookings.map((booking) => (
                    <AdminDataRow
                      key={booking.id}
                      leading={
                        <Dot color={booking.attendance?.attended ? theme.success : theme.border} />
                      }
                      title={`${whenOf(booking)} · ${cabinetName(booking.machine_name)}`}
                      detail={attendanceText(booking)}
                      stackActions
                      actions={resolveButtons(booking, username)}
                    />
                  ))}
                </Column>
              );
            })}
            {!view.no_shows.length && <AdminEmpty>No strikes on anyone.</AdminEmpty>}
          </Card>
          <Card
            title={`Bookings (${upcoming.length} coming up)`}
            description="The next week, then the last one."
          >
            <Column>
              {upcoming.map((booking) => (
                <AdminDataRow
                  key={booking.id}
                  title={titleOf(booking)}
                  detail={spanOf(booking)}
                  meta={statusLabel(booking.status)}
                  actions={
                    isComing(booking) && (
                      <Button
                        small
                        variant="quiet"
                        label="Cancel"
                        {...stateOf(`booking ${booking.id}`)}
                        onPress={() => void cancel(booking)}
                      />
                    )
                  }
                />
              ))}
            </Column>
            {!!past.length && (
              <AdminSubsection title="Last week">
                <Column>
                  {past.map((booking) => {
                    const isMissed = booking.status === "no_show";
                    const seen = isMissed && attendanceText(booking);
                    return (
                      <AdminDataRow
                        key={booking.id}
                        title={titleOf(booking)}
                        detail={[spanOf(booking), booking.cancel_note].filter(Boolean).join(" · ")}
                        meta={[statusLabel(booking.status), seen].filter(Boolean).join(" · ")}
                        stackActions={isMissed}
                        actions={isMissed && resolveButtons(booking)}
                      />
                    );
                  })}
                </Column>
              </AdminSubsection>
            )}
            {!view.bookings.length && <AdminEmpty>Nothing booked.</AdminEmpty>}
          </Card>
          <NoShowRules settings={view.settings} />
          <BookingWindow settings={view.settings} />
          <BlockTime
            view={view}
            stateOf={(block) => stateOf(`block ${block.id}`)}
            onRemove={(block) => void unblock(block, blockSpan(block, view.machines))}
          />
        </>
      )}
    </>
  );
}
