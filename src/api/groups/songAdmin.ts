/*
 * Handles two bodies of work: the queue of pending songs, and the community data attached to a
 * chart. The queue's calls, changes included, are typed to answer with a PendingSongList, so a
 * caller can show the new list without another read. Community changes carry no typed answer, and
 * `community` has to be called again to see their effect. Skill suggestions go from submission to
 * the pending list, and from there to approval or rejection by suggestion id.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { PendingSongList, SkillReviews } from "../records/adminSongs";
import type {
  ChartCommunityData,
  SkillContributionStatus,
  SkillSuggestion,
} from "../records/songs";

/** Pending songs, and the tiers, notes and skills that players and administrators give to charts. */
export const createSongAdminApi = (client: ApiClient) => ({
  listPending: (includeResolved = false) =>
    client.request<PendingSongList>(
      withQuery("/api/song-admin/pending-songs", { include_resolved: ifSet(includeResolved) }),
    ),
  // `resolved` accepts only true, so the type offers no way to reopen a song through this call.
  update: (songId: Id, changes: { steam_link_exclusive: boolean } | { resolved: true }) =>
    client.request<PendingSongList>(path`/api/song-admin/pending-songs/${songId}`, {
      method: "PATCH",
      body: changes,
    }),
  addChart: (songId: Id, mode: string, level: number) =>
    client.request<PendingSongList>(path`/api/song-admin/pending-songs/${songId}/charts`, {
      method: "POST",
      body: { mode, level },
    }),
  // Needs the chart's id only, although `addChart` is addressed by song.
  removeChart: (chartId: Id) =>
    client.request<PendingSongList>(path`/api/song-admin/charts/${chartId}`, { method: "DELETE" }),

  community: (chartId: Id) =>
    client.request<ChartCommunityData>(path`/api/song-admin/charts/${chartId}/community`),
  /** Null removes the viewer's vote. */
  voteTier: (chartId: Id, tierName: string | null) =>
    client.request(path`/api/song-admin/charts/${chartId}/community/tier-vote`, {
      method: "PUT",
      body: { tier_name: tierName },
    }),
  // The outer `body` is the request option and the inner one is the service's field: the text
  // "Hard" is sent as an object whose `body` is "Hard".
  addNote: (chartId: Id, text: string) =>
    client.request(path`/api/song-admin/charts/${chartId}/community/notes`, {
      method: "POST",
      body: { body: text },
    }),
  deleteNote: (chartId: Id, noteId: Id) =>
    client.request(path`/api/song-admin/charts/${chartId}/community/notes/${noteId}`, {
      method: "DELETE",
    }),
  // An omitted rank is sent as 0, not left out, so pass the current rank when only the name should
  // change. Unlike `voteTier`, it takes no null.
  setChartTier: (chartId: Id, tierName: string, tierRank = 0) =>
    client.request(path`/api/song-admin/charts/${chartId}/tier`, {
      method: "PUT",
      body: { tier_name: tierName, tier_rank: tierRank },
    }),

  chartSkillSuggestions: (chartId: Id) =>
    client.request<SkillContributionStatus>(
      path`/api/song-admin/charts/${chartId}/skill-suggestions`,
    ),
  // The new suggestion comes wrapped in an object, under `suggestion`.
  submitChartSkillSuggestion: (chartId: Id, skills: string[]) =>
    client.request<{ suggestion: SkillSuggestion }>(
      path`/api/song-admin/charts/${chartId}/skill-suggestions`,
      {
        method: "POST",
        body: { skills },
      },
    ),
  // Both numbers are always in the address. With the default limit of 100, the second page starts
  // at offset 100.
  pendingChartSkillSuggestions: (limit = 100, offset = 0) =>
    client.request<SkillReviews>(
      path`/api/song-admin/skill-suggestions/pending?limit=${limit}&offset=${offset}`,
    ),
  // Takes the suggestion's id, not the chart's. Without a note, review_note is still sent, as an
  // empty string; rejecting does the same.
  approveChartSkillSuggestion: (suggestionId: Id, reviewNote = "") =>
    client.request(path`/api/song-admin/skill-suggestions/${suggestionId}/approve`, {
      method: "POST",
      body: { review_note: reviewNote },
    }),
  rejectChartSkillSuggestion: (suggestionId: Id, reviewNote = "") =>
    client.request(path`/api/song-admin/skill-suggestions/${suggestionId}/reject`, {
      method: "POST",
      body: { review_note: reviewNote },
    }),
});
