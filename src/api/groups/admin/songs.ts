/*
 * Lists the songs that lack a duration and stores a duration for one of them.
 */
import type { ApiClient } from "../../client";
import type { MissingDurations } from "../../records/adminSongs";
import { queryString, type SearchQuery } from "./queryString";

export const songsAdmin = (client: ApiClient) => ({
  missingDurations: (query?: SearchQuery) =>
    client.request<MissingDurations>(`/api/songs/admin/durations/missing${queryString(query)}`),
  // The body names the song by its group key. The length is in seconds, so 2:05 is sent as 125.
  updateDuration: (duration: { song_group_key: string; duration_seconds: number }) =>
    client.request("/api/songs/admin/durations", { method: "PUT", body: duration }),
});
