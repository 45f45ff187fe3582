/*
 * Carries a visit from the choice of a venue through check-in and location reports to check-out,
 * and adds the floor's state, alerts, loyalty and staff grants. Most addresses name the venue by
 * its slug, but `checkin` takes its id in the body. A `client_session_id` goes with the check-in
 * and with each proximity report. The report also needs the check-in's id, so it can only follow a
 * check-in.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type {
  BeltLadder,
  CheckinReply,
  GrantKind,
  LoyaltyStanding,
  StaffGrant,
} from "../records/loyalty";
import type {
  ActiveCheckins,
  CheckinHistory,
  CheckinStatus,
  ProximityReply,
  Venue,
  VenueTimelineDay,
} from "../records/venue";
import type { VenueAccess } from "../records/venueAccess";
import type { DojoActivityAnalytics, FloorAlerts } from "../records/venueActivity";

/** The phone's location during a visit. */
export type ProximityReport = {
  latitude: number;
  longitude: number;
  /**
   * Optional, for a reading that comes without an accuracy.
   */
  accuracy?: number;
  /**
   * The time of the reading, which can be earlier than the time of sending.
   */
  observed_at: string;
  checkin_id: Id;
  client_session_id: string;
};

/** Check-in and check-out, the live floor, belts, vouchers and attendance. */
export const createCheckinsApi = (client: ApiClient) => ({
  venues: () => client.request<Venue[]>("/api/checkins/venues"),
  activeCheckins: (slug: string) =>
    client.request<ActiveCheckins>(path`/api/checkins/active/${slug}`),
  timeline: (slug: string, day: string) =>
    client.request<VenueTimelineDay>(path`/api/checkins/timeline/${slug}?date=${day}`),

  myStatus: () => client.request<CheckinStatus>("/api/checkins/my-status"),
  // Without `user_id` the body names no user; pass it to say whose visit this is.
  checkin: (visit: { venue_id: Id; machine_id: Id; client_session_id: string; user_id?: string }) =>
    client.request<CheckinReply>("/api/checkins/checkin", { method: "POST", body: visit }),
  // Can be called without an argument; the missing id then goes through `ifSet`, and the body
  // names no user.
  checkout: (userId?: Id) =>
    client.request("/api/checkins/checkout", { method: "POST", body: { user_id: ifSet(userId) } }),
  proximity: (report: ProximityReport) =>
    client.request<ProximityReply>("/api/checkins/proximity", { method: "POST", body: report }),
  history: () => client.request<CheckinHistory>("/api/checkins/history"),

  notificationPrefs: (slug: string) =>
    client.request<FloorAlerts>(path`/api/checkins/notifications/${slug}`),
  updateNotificationPrefs: (slug: string, changes: FloorAlerts) =>
    client.request<FloorAlerts>(path`/api/checkins/notifications/${slug}`, {
      method: "PUT",
      body: changes,
    }),
  // Both ends of the range are required, so they go to `withQuery` without `ifSet`.
  dojoAnalytics: (slug: string, { from, to }: { from: string; to: string }) =>
    client.request<DojoActivityAnalytics>(
      withQuery(path`/api/checkins/dojo/${slug}/analytics`, { from, to }),
    ),

  ladder: (slug: string) =>
    client.request<BeltLadder>(path`/api/checkins/loyalty/ladder?venue=${slug}`),
  // The answer may be null, so a screen needs a view for a player without a standing.
  loyalty: (slug: string) =>
    client.request<LoyaltyStanding | null>(path`/api/checkins/loyalty/me?venue=${slug}`),
  myVenueAccess: (slug: string) =>
    client.request<VenueAccess>(path`/api/venue-access/my-access/${slug}`),

  // `dojoGrants(slug)` asks for `status=issued`. The type has no value for both states, so showing
  // redeemed grants as well takes a second call.
  dojoGrants: (slug: string, status: "issued" | "redeemed" = "issued") =>
    client.request<{ grants?: StaffGrant[] }>(
      path`/api/checkins/dojo/${slug}/loyalty/grants?status=${status}`,
    ),
  // Takes the grant's id, not the user's. A list of issued grants loaded earlier is out of date
  // afterwards.
  redeemDojoGrant: (slug: string, grantId: Id) =>
    client.request(path`/api/checkins/dojo/${slug}/loyalty/grants/${grantId}/redeem`, {
      method: "POST",
    }),
  // The value is in pence, so 5.00 is sent as 500. `note` is required, so pass an empty string if
  // there is nothing to say.
  issueDojoGrant: (
    slug: string,
    grant: { user_id: string; kind: GrantKind; value_pence: number; note: string },
  ) =>
    client.request(path`/api/checkins/dojo/${slug}/loyalty/grants`, {
      method: "POST",
      body: grant,
    }),
});
