/*
 * States the requests expected for visit applications, notification preferences and the purchase
 * of passes and subscriptions at a venue.
 */
import type { Requests } from "./types";

/**
 * The status filter falls back to `pending` when the argument is missing, but an empty string is
 * kept and gives `?status=`. A decision carries `note` only if one was passed, and `approve:
 * false` is sent rather than dropped. `cancelSubscription` sends an empty JSON object, which
 * differs from sending no body. The purchase methods take plain arguments and name them in the
 * body, so [3, "monthly"] becomes `plan_id` 3 and `cadence_key` "monthly".
 */
export const venueAccessApi: Requests = [
  [
    "submitVisitApplication",
    [{ venue_slug: "v", experience: "none", preferred_date: "", message: "Hi" }],
    "POST /api/venue-access/applications",
    { body: { venue_slug: "v", experience: "none", preferred_date: "", message: "Hi" } },
  ],
  ["myVisitApplication", ["a b"], "GET /api/venue-access/applications/mine?venue_slug=a%20b"],
  [
    "adminVisitApplications",
    ["a/b"],
    "GET /api/venue-access/admin/applications/a%2Fb?status=pending",
  ],
  ["adminVisitApplications", ["v", ""], "GET /api/venue-access/admin/applications/v?status="],
  [
    "decideVisitApplication",
    ["a/b", false],
    "POST /api/venue-access/admin/applications/a%2Fb/decide",
    { body: { approve: false } },
  ],
  [
    "decideVisitApplication",
    [7, true, "Hi"],
    "POST /api/venue-access/admin/applications/7/decide",
    { body: { approve: true, note: "Hi" } },
  ],
  ["config", [], "GET /api/venue-access/config"],
  ["plans", ["a/b"], "GET /api/venue-access/plans/a%2Fb"],
  ["myAccess", ["a/b"], "GET /api/venue-access/my-access/a%2Fb"],
  ["myPayments", [], "GET /api/venue-access/my-payments"],
  ["adminNotificationPrefs", ["a/b"], "GET /api/venue-access/notifications/a%2Fb"],
  [
    "updateAdminNotificationPrefs",
    ["a/b", { notify_payments: false }],
    "PUT /api/venue-access/notifications/a%2Fb",
    { body: { notify_payments: false } },
  ],
  [
    "purchaseDayPass",
    [3, "2024-05-01"],
    "POST /api/venue-access/purchase/day-pass",
    { body: { plan_id: 3, pass_date: "2024-05-01" } },
  ],
  [
    "purchaseSubscription",
    [3, "monthly"],
    "POST /api/venue-access/purchase/subscription",
    { body: { plan_id: 3, cadence_key: "monthly" } },
  ],
  ["cancelSubscription", [], "POST /api/venue-access/cancel-subscription", { body: {} }],
];
