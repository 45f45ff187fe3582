/*
 * Reads cardio sessions, heart-rate profiles and the plays that need heart rates, and sends
 * measurements back. hrProfile and setMaxHr both answer with an HrProfile, so a caller can show
 * the new profile without asking again.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { CardioSessions, HeartRateUpload, HrProfile, PlaysNeedingHr } from "../records/health";

/** Heart rates of plays and workouts. */
export const createHealthApi = (client: ApiClient) => ({
  cardioSessions: ({ user_id, limit }: { user_id?: Id; limit?: number } = {}) =>
    client.request<CardioSessions>(
      withQuery("/api/health/cardio-sessions", { user_id: ifSet(user_id), limit: ifSet(limit) }),
    ),
  /** Defaults to the signed-in player. */
  hrProfile: ({ user_id }: { user_id?: Id } = {}) =>
    client.request<HrProfile>(
      user_id ? path`/api/health/hr-profile?user_id=${user_id}` : "/api/health/hr-profile",
    ),
  /** Zero resets it to the maximum calculated by the service. */
  setMaxHr: (beatsPerMinute: number) =>
    client.request<HrProfile>("/api/health/max-hr", {
      method: "POST",
      body: { max_hr: beatsPerMinute },
    }),
  // The limit is always part of the address: without an argument it ends in `?limit=10000`, so one
  // answer can be very long.
  playsNeedingHr: (limit = 10_000) =>
    client.request<PlaysNeedingHr>(path`/api/health/plays-needing-hr?limit=${limit}`),
  uploadHeartRate: (upload: HeartRateUpload) =>
    client.request("/api/health/heart-rate", { method: "POST", body: upload }),
});
