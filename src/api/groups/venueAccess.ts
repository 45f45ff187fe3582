/*
 * Sends the requests that decide whether somebody may play at a venue, from the first application
 * to payment. Reads name the venue by its slug, while purchases name only a plan, whose id the
 * caller has to know already. Both purchases answer with a `Checkout`, which the caller has to
 * carry on with. The calls for administrators stand beside those for members, and nothing here
 * tells the two kinds of user apart.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type {
  Checkout,
  VenueAccess,
  VenueAccessConfig,
  VenuePayment,
  VenuePlans,
  VisitApplication,
} from "../records/venueAccess";
import type { AccessAlerts } from "../records/venueActivity";

type VisitApplicationInput = {
  venue_slug: string;
  experience: string;
  preferred_date: string;
  message: string;
};

/** Who may play at the venue: first visits, plans, passes and subscriptions. */
export const createVenueAccessApi = (client: ApiClient) => ({
  submitVisitApplication: (application: VisitApplicationInput) =>
    client.request<{ application?: VisitApplication | null }>("/api/venue-access/applications", {
      method: "POST",
      body: application,
    }),
  // `application` may be missing as well as null, so a caller checks for both.
  myVisitApplication: (slug: string) =>
    client.request<{ application?: VisitApplication | null }>(
      path`/api/venue-access/applications/mine?venue_slug=${slug}`,
    ),
  /** An empty status returns all applications. */
  adminVisitApplications: (slug: string, status = "pending") =>
    client.request<{ applications?: VisitApplication[] }>(
      path`/api/venue-access/admin/applications/${slug}?status=${status}`,
    ),
  // Approving and declining share this call, told apart by `approve`. The note may be left out in
  // both cases.
  decideVisitApplication: (applicationId: Id, approve: boolean, note?: string) =>
    client.request(path`/api/venue-access/admin/applications/${applicationId}/decide`, {
      method: "POST",
      body: { approve, note },
    }),

  config: () => client.request<VenueAccessConfig>("/api/venue-access/config"),
  plans: (slug: string) => client.request<VenuePlans>(path`/api/venue-access/plans/${slug}`),
  myAccess: (slug: string) =>
    client.request<VenueAccess>(path`/api/venue-access/my-access/${slug}`),
  // The list may come bare or wrapped in an object, so a caller has to handle both shapes, and a
  // wrapper without `payments` too.
  myPayments: () =>
    client.request<VenuePayment[] | { payments?: VenuePayment[] }>("/api/venue-access/my-payments"),

  adminNotificationPrefs: (slug: string) =>
    client.request<AccessAlerts>(path`/api/venue-access/notifications/${slug}`),
  // Answers with the preferences in the same type that `adminNotificationPrefs` reads, so the
  // answer can take their place.
  updateAdminNotificationPrefs: (slug: string, changes: AccessAlerts) =>
    client.request<AccessAlerts>(path`/api/venue-access/notifications/${slug}`, {
      method: "PUT",
      body: changes,
    }),

  purchaseDayPass: (planId: Id, day: string) =>
    client.request<Checkout>("/api/venue-access/purchase/day-pass", {
      method: "POST",
      body: { plan_id: planId, pass_date: day },
    }),
  purchaseSubscription: (planId: Id, cadenceKey: string) =>
    client.request<Checkout>("/api/venue-access/purchase/subscription", {
      method: "POST",
      body: { plan_id: planId, cadence_key: cadenceKey },
    }),
  // Names neither a plan nor a venue: the body is an empty object.
  cancelSubscription: () =>
    client.request("/api/venue-access/cancel-subscription", { method: "POST", body: {} }),
});
