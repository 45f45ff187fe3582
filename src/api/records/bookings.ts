import type { Id } from "../address";
import type { VenueMachine } from "./venue";

export type BookingStatus =
  "booked" | "checked_in" | "completed" | "no_show" | "cancelled" | "late_cancelled";

/** A cabinet held by a member. */
export type CabinetBooking = {
  id: Id;
  machine_id: Id;
  machine_name?: string;
  day: string;
  starts_at: string;
  ends_at: string;
  minutes: number;
  /** A `BookingStatus`, or one yet to come. */
  status: string;
  mine?: boolean;
  user?: { username?: string; avatar?: string | null } | null;
  /** Both only for administrators. */
  cancel_note?: string | null;
  attendance?: { attended?: boolean; plays?: number; checkin_at?: string | null } | null;
};

/** A time that can't be booked. */
export type BookingBlock = {
  /** Begins with "event:" if a community event blocks the time. */
  id: string;
  /** Missing or empty for all cabinets. */
  machine_id?: Id | null;
  starts_at: string;
  ends_at: string;
  reason?: string | null;
};

export type BookingSettings = {
  advance_days: number;
  /** The hour at the venue at which the furthest day opens. */
  open_hour: number;
  cancel_free_minutes: number;
  no_show_grace_minutes: number;
  /** 0 never pauses anybody. */
  no_show_limit: number;
  no_show_window_days: number;
  pause_days: number;
};

/** Whether the caller may book, and if not, why. */
type Verdict = {
  /** One that `refusalText` knows, or one yet to come. */
  reason?: string | null;
  paused_until?: string | null;
  no_shows?: number;
};

/** One day at the venue. */
export type BookingDay = {
  day: string;
  /** The first row of the grid begins, the last one ends. */
  starts_at: string;
  ends_at: string;
  /** The service's clock. */
  now: string;
  machines?: readonly VenueMachine[];
  bookings?: readonly CabinetBooking[];
  blocks?: readonly BookingBlock[];
  /** Who is checked in. */
  live?: readonly { machine_id: Id; user?: { username?: string } | null }[];
  settings?: Partial<BookingSettings>;
  window?: { today?: string; open_hour?: number; advance_days?: number };
  viewer?: Verdict & { can_book?: boolean };
};

export type BookingMonthDay = {
  day: string;
  bookable?: boolean;
  bookings?: number;
  mine?: boolean;
  blocked?: boolean;
};

export type BookingMonth = {
  days?: readonly BookingMonthDay[];
  window?: { advance_days?: number; open_hour?: number };
  viewer?: Verdict & { eligible?: boolean };
};
