/*
 * Gives each booking status its words and colour, and supplies booking rules to start from.
 */
import type { BookingSettings, BookingStatus } from "@/api/records/bookings";
import type { Color } from "@/ui/colors";

/**
 * The record type demands an entry for each BookingStatus. The two kinds of cancellation differ in
 * their words alone; "danger" is kept for the no-show.
 */
export const BOOKING_STATUS_LABELS: Record<BookingStatus, { label: string; color: Color }> = {
  booked: { label: "Booked", color: "accent" },
  checked_in: { label: "Checked in", color: "accent" },
  completed: { label: "Played", color: "textDim" },
  no_show: { label: "No-show", color: "danger" },
  cancelled: { label: "Cancelled", color: "textDim" },
  late_cancelled: { label: "Cancelled late", color: "textDim" },
};

/** The rules that hold until the venue's own are known. */
export const bookingDefaults: BookingSettings = {
  advance_days: 7,
  open_hour: 9,
  cancel_free_minutes: 120,
  no_show_grace_minutes: 15,
  no_show_limit: 2,
  no_show_window_days: 30,
  pause_days: 7,
};
