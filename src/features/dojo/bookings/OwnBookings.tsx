/*
 * Lists the member's bookings in two groups, those still to come or under way and a few that are
 * over, and lets the member cancel. One query feeds both groups, which are split anew on each
 * render against a ticking clock, so a booking moves to the recent ones when it ends. A press on a
 * row's button asks for confirmation first, and only the confirmed answer starts the cancellation.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { BookingStatus, CabinetBooking } from "@/api/records/bookings";
import { BOOKING_STATUS_LABELS } from "@/kit/venue/bookings";
import { venueDayLabel } from "@/lib/time/dates";
import { hourMs } from "@/lib/time/instants";
import { ukRange } from "@/lib/time/venueClock";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { anotherTime, spanOf } from "./day";
import { useCancelBooking, useIsCancelling } from "./queries";

type OwnBookingsProps = { query: UseQueryResult<CabinetBooking[]>; today: string };

/**
 * Limits the recent group only; upcoming bookings are all shown.
 */
const shownRecent = 8;

/** What the member has booked, and what became of the last ones. */
export function OwnBookings({ query, today }: OwnBookingsProps) {
  const now = useNow();
  // Both conditions are needed. A cancelled booking of tomorrow fails on its status, and one still
  // marked booked fails as soon as its end is reached.
  const isUpcoming = (booking: CabinetBooking) =>
    ["booked", "checked_in"].includes(booking.status) && spanOf(booking).end > now;
  const cancel = useCancelBooking(
    "Inside two hours of the start, so today's block is spent. The cabinet is free for someone else.",
  );
  // Returns the handler for one booking. It reads `Date.now()` at the press and not the ticking
  // `now`, so the warning fits that moment: for a start at 15:00, a press at 13:30 warns that the
  // block is spent, while one at 13:00 sharp doesn't, since exactly two hours are not less than
  // two.
  const ask = (booking: CabinetBooking) => () =>
    confirmAction(
      "Cancel this booking?",
      spanOf(booking).start - Date.now() < 2 * hourMs
        ? "It starts within two hours, so today's block will count as used. The cabinet goes back to the pool."
        : anotherTime(booking.day, today),
      () => cancel.write(booking),
      { confirmLabel: "Cancel booking", destructive: true },
    );
  return (
    <Card title="Your bookings">
      <QueryView
        query={query}
        errorText="Could not load your bookings."
        empty={<Txt color="textMuted">Nothing booked. Pick a day above.</Txt>}
      >
        {(bookings) => {
          // Filtered before it is cut, so upcoming bookings don't use up the eight places. The
          // order is that of the answer; nothing is sorted here.
          const recent = bookings.filter((booking) => !isUpcoming(booking)).slice(0, shownRecent);
          return (
            <>
              {bookings.filter(isUpcoming).map((booking) => (
                <QuietBoundary key={booking.id}>
                  <BookingRow
                    booking={booking}
                    today={today}
                    onCancel={booking.status === "booked" ? ask(booking) : undefined}
                  />
                </QuietBoundary>
              ))}
              {recent.length > 0 && (
                <Txt kind="label" color="textMuted" role="heading">
                  Recent
                </Txt>
              )}
              {recent.map((booking) => (
                <QuietBoundary key={booking.id}>
                  <BookingRow booking={booking} today={today} />
                </QuietBoundary>
              ))}
            </>
          );
        }}
      </QueryView>
    </Card>
  );
}

type BookingRowProps = {
  booking: CabinetBooking;
  today: string;
  onCancel?: () => void;
};

/**
 * The button appears only with `onCancel`, which the list passes for upcoming bookings with the
 * status booked. A checked-in one is therefore listed without it.
 */
function BookingRow({ booking, today, onCancel }: BookingRowProps) {
  const { id, machine_name, day, minutes, status } = booking;
  // Asked by id, so each row shows its own progress and another booking can be cancelled
  // meanwhile.
  const isGoing = useIsCancelling(id);
  const { start, end } = spanOf(booking);
  // A status without a label is shown as it came, in a dim colour. `Object.hasOwn` keeps inherited
  // names such as `constructor` from passing as a label.
  const { label, color } = Object.hasOwn(BOOKING_STATUS_LABELS, status)
    ? BOOKING_STATUS_LABELS[status as BookingStatus]
    : { label: status, color: "textDim" as const };
  const title = `${machine_name || "Cabinet"} · ${venueDayLabel(day, today)}`;
  return (
    <Row gap="m">
      <Column fill gap="xxs">
        <Txt kind="label">{title}</Txt>
        <Txt kind="small" color="textMuted" tabular>
          {`${ukRange(start, end)} · ${minutes ?? "—"} min · `}
          <Txt kind="small" weight="700" color={color}>
            {label}
          </Txt>
        </Txt>
      </Column>
      {onCancel && (
        <Button
          label="Cancel"
          accessibilityLabel={`Cancel ${title}`}
          variant="secondary"
          small
          busy={isGoing}
          onPress={onCancel}
        />
      )}
    </Row>
  );
}
