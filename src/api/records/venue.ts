import type { Id } from "../address";

export type VenueMachine = {
  id: Id;
  name: string;
  position?: number | string | null;
  /** Missing counts as 0. */
  sort_order?: number | null;
};

export type Venue = { id: Id; slug: string; name: string; machines: readonly VenueMachine[] };

/** One visit of one member. Each answer carries some of the fields. */
export type Checkin = {
  id: string;
  user_id?: Id;
  username?: string;
  avatar?: string | null;
  machine_id?: Id;
  machine_name?: string;
  venue_slug?: string;
  venue_name?: string;
  checked_in_at?: string;
  /** Missing while the visit is open. */
  checked_out_at?: string | null;
  /** The phone that checked in; empty if an administrator did. */
  client_session_id?: string | null;
  venue_latitude?: number | string | null;
  venue_longitude?: number | string | null;
  proximity_radius_m?: number | null;
};

export type CheckinStatus = { checked_in?: boolean; checkin?: Checkin | null };

/** Who is at the venue now. */
export type ActiveCheckins = { activeCheckins?: readonly Checkin[] };

export type CheckinHistory = {
  stats?: {
    total_sessions?: number;
    total_hours?: number;
    week_sessions?: number;
    week_hours?: number;
    month_sessions?: number;
    month_hours?: number;
  };
  checkins?: readonly Checkin[];
};

export type VenueTimelineEvent = {
  id: Id;
  /** "checkin" for an arrival; anything else is a departure. */
  event_type: string;
  user_id: Id;
  username: string;
  avatar?: string | null;
  machine_name?: string;
  occurred_at: string;
  active?: boolean;
  session_minutes?: number;
};

export type VenueTimelineDay = {
  /** The venue's current day. */
  today?: string;
  summary?: { visitors?: number; sessions?: number; total_minutes?: number };
  events?: readonly VenueTimelineEvent[];
};

/** The response to a reported position. */
export type ProximityReply = {
  /** False once the visit has ended. */
  checked_in: boolean;
  tracked?: boolean;
  reason?: string;
};
