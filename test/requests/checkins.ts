/*
 * Expected requests of checkinsApi, one row for each combination of arguments that matters.
 */
import type { Requests } from "./types";

/**
 * Checkout names a user only when given a non-empty id: none and "" both send {}, while "7" sends
 * user_id. An undefined accuracy is gone because the test passes bodies through JSON, but 0, false
 * and "" stay. The analytics query puts `from` before `to` whatever the order given, keeps an
 * empty `to`, and writes a space as +, where paths have %20. Grants are asked for by status,
 * "issued" unless told otherwise. myVenueAccess goes to /api/venue-access, unlike its neighbours.
 */
export const checkinsApi: Requests = [
  ["venues", [], "GET /api/checkins/venues"],
  ["activeCheckins", ["a b"], "GET /api/checkins/active/a%20b"],
  ["timeline", ["a/b", "2024-05-01"], "GET /api/checkins/timeline/a%2Fb?date=2024-05-01"],
  ["myStatus", [], "GET /api/checkins/my-status"],
  [
    "checkin",
    [{ venue_id: 1, machine_id: 2, client_session_id: "" }],
    "POST /api/checkins/checkin",
    { body: { venue_id: 1, machine_id: 2, client_session_id: "" } },
  ],
  ["checkout", [], "POST /api/checkins/checkout", { body: {} }],
  ["checkout", [""], "POST /api/checkins/checkout", { body: {} }],
  ["checkout", ["7"], "POST /api/checkins/checkout", { body: { user_id: "7" } }],
  [
    "proximity",
    [{ latitude: 0, longitude: -0.1, accuracy: undefined, checkin_id: "c" }],
    "POST /api/checkins/proximity",
    { body: { latitude: 0, longitude: -0.1, checkin_id: "c" } },
  ],
  ["history", [], "GET /api/checkins/history"],
  ["notificationPrefs", ["a/b"], "GET /api/checkins/notifications/a%2Fb"],
  [
    "updateNotificationPrefs",
    ["a/b", { notify_checkins: false }],
    "PUT /api/checkins/notifications/a%2Fb",
    { body: { notify_checkins: false } },
  ],
  [
    "dojoAnalytics",
    ["a b", { to: "", from: "x y" }],
    "GET /api/checkins/dojo/a%20b/analytics?from=x+y&to=",
  ],
  ["ladder", ["a b"], "GET /api/checkins/loyalty/ladder?venue=a%20b"],
  ["loyalty", ["a b"], "GET /api/checkins/loyalty/me?venue=a%20b"],
  ["myVenueAccess", ["a/b"], "GET /api/venue-access/my-access/a%2Fb"],
  ["dojoGrants", ["a/b"], "GET /api/checkins/dojo/a%2Fb/loyalty/grants?status=issued"],
  ["dojoGrants", ["v", "redeemed"], "GET /api/checkins/dojo/v/loyalty/grants?status=redeemed"],
  ["redeemDojoGrant", ["a/b", "c/d"], "POST /api/checkins/dojo/a%2Fb/loyalty/grants/c%2Fd/redeem"],
  [
    "issueDojoGrant",
    ["a/b", { user_id: "7", kind: "guest_pass", value_pence: 0, note: "" }],
    "POST /api/checkins/dojo/a%2Fb/loyalty/grants",
    { body: { user_id: "7", kind: "guest_pass", value_pence: 0, note: "" } },
  ],
];
