/*
 * Draws the two buttons that settle one missed booking, as attended or as excused. Both hand a
 * deed to the shared writes, which ask first, read the list afresh, send, and then change the
 * cached view. The two differ only in the outcome and the words, so one local function builds the
 * deed for either.
 */
import { type Id, isSameId } from "@/api/address";
import type { BookingsAdminView } from "@/api/records/adminBookings";
import type { CabinetBooking } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { Button } from "@/ui/Button";
import { dayOfTime, whenOf, withoutNoShows } from "./rules";
import type { BookingWrites } from "./useBookingWrites";

type ResolveButtonsProps = { booking: CabinetBooking; username: string; writes: BookingWrites };

/**
 * An older no-show may stand only under its member's standing, beyond the listed week, so both
 * places are searched.
 */
const isMissed = ({ bookings, no_shows }: BookingsAdminView, id: Id) =>
  [
    ...bookings.filter(({ status }) => status === "no_show"),
    ...no_shows.flatMap((standing) => standing.bookings),
  ].some((each) => isSameId(each.id, id));

/** Takes a no-show back: the member was there, or had a reason. */
export function ResolveButtons({ booking, username, writes }: ResolveButtonsProps) {
  const { id } = booking;
  // Both buttons go by this one key. The wait therefore shows on the first, and the second has to
  // add busy to its own disabled.
  const key = `booking ${id}`;
  const label = `${username} · ${whenOf(booking)}`;
  const { busy, disabled } = writes.stateOf(key);

  function resolve(outcome: "attended" | "excused", title: string, fate: string, told: string) {
    // The same pair of statuses that withoutNoShows writes into the cached list.
    const settled = outcome === "attended" ? "completed" : "cancelled";
    void writes.ask<{ paused_until?: string | null }>({
      key,
      question: [title, `${label}. ${fate} The member is told.`],
      send: () => venueBookingsApi.resolveNoShow(VENUE_SLUG, id, outcome),
      // Once a fresh list no longer has it as missed, somebody has settled it, and the question
      // just confirmed no longer fits.
      isOther: (view) => !isMissed(view, id),
      find(view) {
        // The panel lists a week. An older one is only known to be settled.
        const status = view.bookings.find((each) => isSameId(each.id, id))?.status ?? settled;
        // A booking that a colleague excused reads "cancelled", so it is no proof that "attended"
        // went through.
        if (isMissed(view, id) || status !== settled) return undefined;
        // A standing that remains tells of a pause for the closing message. With none left the
        // answer is an empty object, as undefined would mean that nothing was done.
        return view.no_shows.find((standing) => standing.username === username) ?? {};
      },
      // The pause comes from the answer, since the member may have other strikes that keep it
      // going.
      after: (view, answer) =>
        withoutNoShows(view, [booking], {
          attended: outcome === "attended",
          pausedUntil: answer?.paused_until,
        }),
      done: (answer) =>
        `${told}. ` +
        (answer?.paused_until
          ? `Still paused until ${dayOfTime(answer.paused_until)}.`
          : "They can book."),
      failed: "Failed to update the booking",
    });
  }

  return (
    <>
      <Button
        small
        variant="secondary"
        label="Attended"
        accessibilityLabel={`Attended: ${label}`}
        busy={busy}
        disabled={disabled}
        onPress={() =>
          resolve(
            "attended",
            "Mark as attended?",
            "It becomes a played booking and stops counting as a strike.",
            "Marked as attended",
          )
        }
      />
      <Button
        small
        variant="quiet"
        label="Excuse"
        accessibilityLabel={`Excuse: ${label}`}
        disabled={busy || disabled}
        onPress={() =>
          resolve(
            "excused",
            "Excuse this no-show?",
            "The strike is removed and the booking shows as cancelled.",
            "No-show excused",
          )
        }
      />
    </>
  );
}
