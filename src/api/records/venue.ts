/** A visit to the venue, with what tracking needs. */
export type Checkin = {
  id: string;
  client_session_id?: string | null;
  venue_latitude?: number | string | null;
  venue_longitude?: number | string | null;
  checked_in_at?: string;
  proximity_radius_m?: number | null;
};

export type CheckinStatus = { checkin?: Checkin | null };

/** The response to a reported position. */
export type ProximityReply = {
  /** False once the visit has ended. */
  checked_in: boolean;
  tracked?: boolean;
  reason?: string;
};
