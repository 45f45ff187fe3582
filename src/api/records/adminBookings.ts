import type { Id } from "../address";
import type { BookingBlock, BookingSettings, CabinetBooking } from "./bookings";
import type { VenueMachine } from "./venue";

/** A member who has missed bookings lately. */
export type NoShowStanding = {
  user_id?: Id | null;
  username?: string;
  strikes: number;
  /** Until then the member can't book. */
  paused_until?: string | null;
  bookings: readonly CabinetBooking[];
};

/** Bookings of the last week and the next, and the rules for them. */
export type BookingsAdminView = {
  settings: BookingSettings;
  machines: readonly VenueMachine[];
  bookings: readonly CabinetBooking[];
  blocks: readonly BookingBlock[];
  no_shows: readonly NoShowStanding[];
};

export type ClearedNoShows = {
  cleared?: number;
  /** How many of them have become played bookings, and how many are excused. */
  attended?: number;
  excused?: number;
  members?: readonly unknown[];
};
