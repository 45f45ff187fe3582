/*
 * States the requests expected for a venue's bookings and for their administration.
 */
import type { Requests } from "./types";

/**
 * `adminCancel` sends `note: ""` when no note is given, so the field is there in both cases.
 * `clearNoShows` does the opposite: without a user, or with an empty string, the body is `{}`,
 * while 7 yields `user_id: 7`. An `open_hour` of 0, a `machine_id` of `null` and an empty reason
 * pass through as values, not as gaps. Month and date travel in the query, the venue and booking
 * ids in the path.
 */
export const venueBookingsApi: Requests = [
  ["month", ["a b", "2024-05"], "GET /api/venue-bookings/a%20b/month?month=2024-05"],
  ["day", ["a/b", "2024-05-01"], "GET /api/venue-bookings/a%2Fb/day?date=2024-05-01"],
  ["mine", ["a/b"], "GET /api/venue-bookings/a%2Fb/mine"],
  [
    "book",
    ["a/b", { machine_id: 2, starts_at: "2024-05-01 10:00:00", minutes: 60 }],
    "POST /api/venue-bookings/a%2Fb",
    { body: { machine_id: 2, starts_at: "2024-05-01 10:00:00", minutes: 60 } },
  ],
  ["cancel", ["a/b", "c/d"], "POST /api/venue-bookings/a%2Fb/c%2Fd/cancel"],
  ["admin", ["a/b"], "GET /api/venue-bookings/a%2Fb/admin"],
  [
    "saveSettings",
    ["a/b", { advance_days: 14, open_hour: 0 }],
    "PUT /api/venue-bookings/a%2Fb/admin/settings",
    { body: { advance_days: 14, open_hour: 0 } },
  ],
  [
    "addBlock",
    ["a/b", { machine_id: null, reason: "" }],
    "POST /api/venue-bookings/a%2Fb/admin/blocks",
    { body: { machine_id: null, reason: "" } },
  ],
  ["removeBlock", ["a/b", "c/d"], "DELETE /api/venue-bookings/a%2Fb/admin/blocks/c%2Fd"],
  [
    "adminCancel",
    ["a/b", "c/d"],
    "POST /api/venue-bookings/a%2Fb/admin/c%2Fd/cancel",
    { body: { note: "" } },
  ],
  [
    "adminCancel",
    ["v", 7, "Sorry"],
    "POST /api/venue-bookings/v/admin/7/cancel",
    { body: { note: "Sorry" } },
  ],
  ["clearNoShows", ["a/b"], "POST /api/venue-bookings/a%2Fb/admin/no-shows/clear", { body: {} }],
  ["clearNoShows", ["v", ""], "POST /api/venue-bookings/v/admin/no-shows/clear", { body: {} }],
  [
    "clearNoShows",
    ["v", 7],
    "POST /api/venue-bookings/v/admin/no-shows/clear",
    { body: { user_id: 7 } },
  ],
  [
    "resolveNoShow",
    ["a/b", "c/d", "excused"],
    "POST /api/venue-bookings/a%2Fb/admin/c%2Fd/resolve",
    { body: { outcome: "excused" } },
  ],
];
