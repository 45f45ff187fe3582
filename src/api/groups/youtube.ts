import type { ApiClient } from "../client";

/** The player's linked video channel. */
export const createYoutubeApi = (client: ApiClient) => ({
  status: () => client.request("/api/youtube/status"),
  broadcasts: () => client.request("/api/youtube/broadcasts"),
  connectStart: (target: { next_path: string }) =>
    client.request("/api/youtube/connect/start", { method: "POST", body: target }),
  disconnect: () => client.request("/api/youtube/connection", { method: "DELETE" }),
});
