/*
 * Sends the requests that link a video channel, read its state and broadcasts, and unlink it.
 */
import type { ApiClient } from "../client";
import type { YoutubeBroadcast, YoutubeConsent, YoutubeStatus } from "../records/youtube";

/** The player's linked video channel. */
export const createYoutubeApi = (client: ApiClient) => ({
  status: () => client.request<YoutubeStatus>("/api/youtube/status"),
  broadcasts: () => client.request<{ broadcasts?: YoutubeBroadcast[] }>("/api/youtube/broadcasts"),
  // Only starts the linking: the answer is a `YoutubeConsent`, and `next_path` is sent along with
  // the request.
  connectStart: (target: { next_path: string }) =>
    client.request<YoutubeConsent>("/api/youtube/connect/start", { method: "POST", body: target }),
  disconnect: () => client.request("/api/youtube/connection", { method: "DELETE" }),
});
