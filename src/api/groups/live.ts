/*
 * Opens, runs and ends live play sessions, and reads player profiles and the hop leaderboard. The
 * id of the session in createSession's answer addresses what follows: messages, presence, co-hosts
 * and the end. Timeouts differ widely with the work the service does, from 45 seconds for creating
 * a session to five minutes for ending one.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { HopBoard } from "../records/hopBoard";
import type {
  LiveCohostAnswer,
  LiveDirectory,
  LiveEndResult,
  LiveProfile,
  LiveSession,
  LiveSessionDetail,
} from "../records/live";

/**
 * No field is required: `createSession()` sends an empty object.
 */
export type NewLiveSession = {
  title?: string;
  /** A broadcast of the linked video channel. It has a URL of its own, so omit `stream_url`. */
  youtube_broadcast_id?: string;
  stream_url?: string;
  is_unlisted?: boolean;
  session_type?: "live";
};

/** Live play sessions: the directory, the rooms and the leaderboard. */
export const createLiveApi = (client: ApiClient) => ({
  sessions: ({ limit }: { limit?: number } = {}) =>
    client.request<LiveDirectory>(withQuery("/api/live/sessions", { limit: ifSet(limit) })),
  session: (sessionId: Id) =>
    client.request<LiveSessionDetail>(path`/api/live/sessions/${sessionId}`),
  profile: (userId: Id) => client.request<LiveProfile>(path`/api/live/profile/${userId}`),

  // The answer's `session` is optional, so check it before using its id.
  createSession: (session: NewLiveSession = {}) =>
    client.request<{ session?: LiveSession }>("/api/live/sessions", {
      method: "POST",
      body: session,
      timeoutMs: 45_000,
    }),
  // The type admits a new `stream_url` and nothing else, so the title and visibility can't be
  // changed here.
  updateSession: (sessionId: Id, changes: { stream_url: string }) =>
    client.request(path`/api/live/sessions/${sessionId}`, { method: "PATCH", body: changes }),
  // With a shorter timeout the caller would give up before the LiveEndResult arrives.
  endSession: (sessionId: Id) =>
    client.request<LiveEndResult>(path`/api/live/sessions/${sessionId}/end`, {
      method: "POST",
      // The service first summarises the session and writes the post.
      timeoutMs: 300_000,
    }),
  sendMessage: (sessionId: Id, message: string) =>
    client.request(path`/api/live/sessions/${sessionId}/messages`, {
      method: "POST",
      body: { message },
    }),
  // The id is sent twice, in the address and as `session_id` in the body.
  sessionPresence: (sessionId: Id) =>
    client.request(path`/api/live/sessions/${sessionId}/presence`, {
      method: "POST",
      body: { session_id: sessionId },
    }),
  addCohost: (sessionId: Id, userId: Id) =>
    client.request<LiveCohostAnswer>(path`/api/live/sessions/${sessionId}/cohosts`, {
      method: "POST",
      body: { user_id: userId },
      timeoutMs: 90_000,
    }),
  // The co-host is named in the address, whereas addCohost sends `user_id` in the body.
  removeCohost: (sessionId: Id, userId: Id) =>
    client.request<LiveCohostAnswer>(path`/api/live/sessions/${sessionId}/cohosts/${userId}`, {
      method: "DELETE",
      timeoutMs: 90_000,
    }),

  hopLeaderboard: ({ limit }: { limit?: number } = {}) =>
    client.request<HopBoard>(withQuery("/api/live/hop/leaderboard", { limit: ifSet(limit) })),
});
