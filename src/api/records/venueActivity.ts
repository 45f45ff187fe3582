import type { Id } from "../address";
import type { Checkin, Venue, VenueTimelineEvent } from "./venue";

/** A day on the venue's calendar. */
export type VenueActivityDay = {
  day: string;
  visitors: number;
  sessions: number;
  total_minutes: number;
  /** Recorded while their players were checked in. The same for all plays here. */
  inferred_plays: number;
  bookings: number;
};

export type VenueActivityHour = {
  /** From 0 to 23, on the venue's clock. */
  hour: number;
  /** Visits that began in it. */
  checkins: number;
  inferred_plays: number;
};

export type PlayedLevel = { mode: string; level: number; plays: number };

export type VenueActivityMember = {
  user_id: Id;
  username: string;
  avatar?: string | null;
  visits: number;
  days: number;
  total_minutes: number;
  avg_session_minutes: number;
  inferred_plays: number;
  plays_per_hour: number;
  single_plays: number;
  double_plays: number;
  coop_plays: number;
  other_plays: number;
  top_levels: readonly PlayedLevel[];
};

/** One visit, with its length so far while it is open. */
export type VenueVisit = Checkin & { session_minutes?: number; active?: boolean };

/** A booked day. */
export type VenueActivityBooking = {
  id: Id;
  pass_date: string;
  username: string;
  avatar?: string | null;
  plan_name?: string;
  /** The member checked in on that day. */
  attended?: boolean;
};

export type LiveMachine = {
  id: Id;
  name: string;
  active_count: number;
  active_users: readonly { user_id: Id; avatar?: string | null }[];
};

export type PlayedSong = { title: string; plays: number; players: number };

/** Who came to the venue in a range of days, for how long, and what they played. */
export type DojoActivityAnalytics = {
  venue: Pick<Venue, "name">;
  range: { from: string; to: string };
  summary: {
    unique_visitors: number;
    sessions: number;
    total_minutes: number;
    average_session_minutes: number;
    median_session_minutes: number;
    inferred_plays: number;
    /** Members checked in now. */
    active_now: number;
  };
  /** Each day of the range, oldest first. */
  by_day: readonly VenueActivityDay[];
  by_hour: readonly VenueActivityHour[];
  members: readonly VenueActivityMember[];
  sessions: readonly VenueVisit[];
  bookings: readonly VenueActivityBooking[];
  events: readonly VenueTimelineEvent[];
  live: { machines: readonly LiveMachine[] };
  /** Qualifies the plays. Either may be empty. */
  attribution?: { label?: string; caveat?: string } | null;
  by_mode: readonly { mode: string; plays: number }[];
  by_level: readonly PlayedLevel[];
  top_songs: readonly PlayedSong[];
  top_charts: readonly (PlayedSong & { mode: string; level: number })[];
};

/** What reaches the notifications of whoever asks. Missing means off. */
export type FloorAlerts = { notify_checkins?: boolean; notify_checkouts?: boolean };

export type AccessAlerts = {
  /** Off: none of the others counts. */
  subscribed?: boolean;
  notify_subscription_events?: boolean;
  notify_day_pass_purchases?: boolean;
  notify_payments?: boolean;
};
