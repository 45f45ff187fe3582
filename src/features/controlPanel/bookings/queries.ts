/*
 * Reads the admin's view of the bookings and fills its gaps, so that the panel gets lists and
 * settings it can use without further checks. The raw answer goes through record readers, then
 * through defaults, and the result serves both the cached query and the direct reads before and
 * after a write.
 */
import { queryOptions } from "@tanstack/react-query";
import type { BookingsAdminView, NoShowStanding } from "@/api/records/adminBookings";
import type { CabinetBooking } from "@/api/records/bookings";
import { venueBookingsApi } from "@/api/registry";
import { bookingDefaults } from "@/kit/venue/bookings";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-bookings": [];
  }
}

/**
 * Used twice: for the week's list and for the missed bookings inside each standing.
 */
const bookings = listOf(
  recordReader<CabinetBooking>({
    machine_name: text,
    cancel_note: text,
    user: recordOf(recordReader({ username: text })),
    attendance: recordOf(recordReader({})),
  }),
);

const readView = recordReader<BookingsAdminView>({
  settings: recordOf(recordReader({})),
  machines: listOf(recordReader({ name: text })),
  bookings,
  blocks: listOf(recordReader({ id: text, reason: text })),
  no_shows: listOf(recordReader<NoShowStanding>({ username: text, bookings })),
});

const nothing = { machines: [], bookings: [], blocks: [] };

export async function fetchBookings(): Promise<BookingsAdminView> {
  const view = readView(recordFrom(await venueBookingsApi.admin(VENUE_SLUG)));
  // A standing without bookings gets an empty list, as withoutNoShows filters and counts it.
  const no_shows = view.no_shows?.map((each) => ({ ...each, bookings: each.bookings ?? [] })) ?? [];
  // A null would overwrite the default in the spread below. Zero is kept, since a strike limit of
  // 0 turns pauses off.
  const set = Object.entries(view.settings ?? {}).filter(([, value]) => value != null);
  const settings = { ...bookingDefaults, ...Object.fromEntries(set) };
  return { ...nothing, ...view, no_shows, settings };
}

/**
 * With a staleTime of 0, cached data counts as stale at once and is read again on the next mount.
 */
export const adminBookingsQuery = queryOptions({
  queryKey: ["admin-bookings"],
  queryFn: fetchBookings,
  staleTime: 0,
});
