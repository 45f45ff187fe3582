/*
 * Expected requests of healthApi.
 */
import type { Requests } from "./types";

/**
 * Passed on unchanged as the body, so one object serves as argument and expectation.
 */
const upload = { plays: [{ play_id: 5, hr_avg: 150 }], session: { workout_uuid: "w" } };

/**
 * cardioSessions drops a limit of 0 and an empty user, whereas setMaxHr does send 0. The space in
 * "a b" becomes + in cardioSessions but %20 in hrProfile. playsNeedingHr asks for 10000 unless
 * given a limit.
 */
export const healthApi: Requests = [
  ["cardioSessions", [], "GET /api/health/cardio-sessions"],
  ["cardioSessions", [{ limit: 0, user_id: "" }], "GET /api/health/cardio-sessions"],
  [
    "cardioSessions",
    [{ limit: 30, user_id: "a b" }],
    "GET /api/health/cardio-sessions?user_id=a+b&limit=30",
  ],
  ["hrProfile", [], "GET /api/health/hr-profile"],
  ["hrProfile", [{ user_id: "a b" }], "GET /api/health/hr-profile?user_id=a%20b"],
  ["setMaxHr", [0], "POST /api/health/max-hr", { body: { max_hr: 0 } }],
  ["playsNeedingHr", [], "GET /api/health/plays-needing-hr?limit=10000"],
  ["playsNeedingHr", [5], "GET /api/health/plays-needing-hr?limit=5"],
  ["uploadHeartRate", [upload], "POST /api/health/heart-rate", { body: upload }],
];
