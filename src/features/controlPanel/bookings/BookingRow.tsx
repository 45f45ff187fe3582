/*
 * Shows one booking with the action its state allows: a past no-show can be resolved, a coming
 * booking can be cancelled, and others offer nothing. Cancelling goes through `writes.ask`, which
 * gets the request together with the ways to recognise and to apply its result.
 */
import { isSameId } from "@/api/address";
import type { CabinetBooking } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { cabinetName, VENUE_SLUG } from "@/kit/venue/venue";
import { Button } from "@/ui/Button";
import { ResolveButtons } from "./ResolveButtons";
import { attendanceText, isComing, nameOf, statusLabel, whenOf } from "./rules";
import type { BookingWrites } from "./useBookingWrites";

type BookingRowProps = { booking: CabinetBooking; isPast?: boolean; writes: BookingWrites };

export function BookingRow({ booking, isPast, writes }: BookingRowProps) {
  const { id, minutes, status, machine_name, cancel_note } = booking;
  const username = nameOf(booking);
  const when = whenOf(booking);
  const isMissed = isPast && status === "no_show";
  // The prefix keeps booking 7 apart from a block with the id 7, as both kinds of rows share one
  // `writes`.
  const key = `booking ${id}`;

  const cancel = () =>
    writes.ask<unknown>({
      key,
      question: [
        "Cancel this booking?",
        `${username} · ${machine_name || "Cabinet"} · ${when}. The member keeps their day; the cabinet goes back to the pool.`,
      ],
      send: () => venueBookingsApi.adminCancel(VENUE_SLUG, id, "Cancelled by the dojo"),
      // A cancelled booking stays in the list, so finding its id isn't enough. Without the status,
      // a booking that still stands would pass for cancelled.
      find: ({ bookings }) =>
        bookings.find((each) => isSameId(each.id, id) && each.status === "cancelled"),
      // Changes the status in a copy of the view and leaves the booking in its place, so the row
      // stays and gets its new label.
      after: (view) => ({
        ...view,
        bookings: view.bookings.map((each) =>
          isSameId(each.id, id) ? { ...each, status: "cancelled" } : each,
        ),
      }),
      failed: "Failed to cancel",
    });

  // Parts that don't apply are false or empty and are filtered out before joining, so no separator
  // is left over: a coming booking of 90 minutes reads as its time, then "90 min". The cancel note
  // appears in past rows only.
  return (
    <AdminDataRow
      title={`${username} · ${cabinetName(machine_name)}`}
      detail={[when, `${minutes ?? "—"} min`, isPast && cancel_note].filter(Boolean).join(" · ")}
      meta={[statusLabel(status), isMissed && attendanceText(booking)].filter(Boolean).join(" · ")}
      stackActions={isMissed}
      actions={
        isMissed ? (
          <ResolveButtons booking={booking} username={username} writes={writes} />
        ) : (
          !isPast &&
          isComing(booking) && (
            <Button
              small
              variant="quiet"
              label="Cancel"
              accessibilityLabel={`Cancel: ${username} · ${when}`}
              {...writes.stateOf(key)}
              onPress={() => void cancel()}
            />
          )
        )
      }
    />
  );
}
