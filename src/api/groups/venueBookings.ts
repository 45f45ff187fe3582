/*
 * Sends the requests for booking a venue's cabinets and for running those bookings. Each address
 * starts with the venue's slug, and the administrators' calls go through `admin` below it.
 * Bookings and blocks have ids of their own, which come after the slug, so a booking is cancelled
 * with both.
 */
import { type Id, ifSet, path } from "../address";
import type { ApiClient } from "../client";
import type { BookingsAdminView, ClearedNoShows } from "../records/adminBookings";
import type { BookingDay, BookingMonth, CabinetBooking } from "../records/bookings";

/**
 * Each setting is optional, so a caller can send only those that have changed.
 */
export type BookingSettingsChanges = {
  advance_days?: number;
  open_hour?: number;
  no_show_grace_minutes?: number;
  no_show_limit?: number;
  no_show_window_days?: number;
  pause_days?: number;
};

/** A time when a cabinet can't be booked, or all of them if none is given. */
export type BlockInput = {
  machine_id: Id | null;
  starts_at: string;
  ends_at: string;
  reason: string;
};

/** Bookings of the venue's cabinets, and their administration. */
export const createVenueBookingsApi = (client: ApiClient) => ({
  month: (slug: string, month: string) =>
    client.request<BookingMonth>(path`/api/venue-bookings/${slug}/month?month=${month}`),
  // The query names this value `date`, although the month's is called `month`.
  day: (slug: string, day: string) =>
    client.request<BookingDay>(path`/api/venue-bookings/${slug}/day?date=${day}`),
  mine: (slug: string) =>
    client.request<{ bookings?: CabinetBooking[] }>(path`/api/venue-bookings/${slug}/mine`),
  // A booking is a start and a length in minutes, whereas a block has a start and an end. An hour
  // and a half is `minutes: 90`, with no end to work out.
  book: (slug: string, booking: { machine_id: Id; starts_at: string; minutes: number }) =>
    client.request<{ booking?: CabinetBooking }>(path`/api/venue-bookings/${slug}`, {
      method: "POST",
      body: booking,
    }),
  // `free` may be missing from the answer, so a caller can't take its absence for a false.
  cancel: (slug: string, bookingId: Id) =>
    client.request<{ free?: boolean }>(path`/api/venue-bookings/${slug}/${bookingId}/cancel`, {
      method: "POST",
    }),

  admin: (slug: string) =>
    client.request<BookingsAdminView>(path`/api/venue-bookings/${slug}/admin`),
  saveSettings: (slug: string, changes: BookingSettingsChanges) =>
    client.request(path`/api/venue-bookings/${slug}/admin/settings`, {
      method: "PUT",
      body: changes,
    }),
  addBlock: (slug: string, block: BlockInput) =>
    client.request(path`/api/venue-bookings/${slug}/admin/blocks`, { method: "POST", body: block }),
  removeBlock: (slug: string, blockId: Id) =>
    client.request(path`/api/venue-bookings/${slug}/admin/blocks/${blockId}`, { method: "DELETE" }),
  // Cancels by a route of its own, not the member's, and carries a note. The note is an empty
  // string if none is given.
  adminCancel: (slug: string, bookingId: Id, note = "") =>
    client.request(path`/api/venue-bookings/${slug}/admin/${bookingId}/cancel`, {
      method: "POST",
      body: { note },
    }),
  /** Without a member it clears everyone's. */
  clearNoShows: (slug: string, userId?: Id) =>
    client.request<ClearedNoShows>(path`/api/venue-bookings/${slug}/admin/no-shows/clear`, {
      method: "POST",
      body: { user_id: ifSet(userId) },
    }),
  // Only these two outcomes can be sent. `paused_until` may be a time, null or missing in the
  // answer.
  resolveNoShow: (slug: string, bookingId: Id, outcome: "attended" | "excused") =>
    client.request<{ paused_until?: string | null }>(
      path`/api/venue-bookings/${slug}/admin/${bookingId}/resolve`,
      { method: "POST", body: { outcome } },
    ),
});
