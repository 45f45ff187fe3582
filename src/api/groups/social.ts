/*
 * Builds the requests for feeds, posts, comments, pumps, the song of the week and follows. Posts,
 * upscores, clears, weekly challenge plays and plays each have their own addresses, so a caller
 * must know which kind of item an id belongs to before it picks a method. New posts pass through
 * `postForm` and new comments through `comment`, which keeps their bodies alike across the item
 * kinds. Many changes have no typed answer, so callers that show the result have to read it again.
 */
import { type Id, ifSet, oneIf, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import { appendFile, type Upload } from "../forms";
import type { DailyHighlights } from "../records/highlights";
import type { Comment, PumpAnswer } from "../records/moderation";
import type { Play } from "../records/plays";
import type {
  ActivityEntry,
  ActivityNotificationPrefs,
  ActivityPage,
  FeedItem,
  PlayerSummary,
  PumperEntry,
  ReplayTalkItem,
  SocialCounts,
  SocialPost,
} from "../records/social";
import type { SongOfWeekPick } from "../records/songOfWeek";

export type FeedScope = "following" | "me" | "global";
export type ActivityGroup = "plays" | "posts" | "players" | "competition";

/**
 * Nothing is required here: an empty object type-checks and gives a form with no parts, so a
 * caller that wants at least one of the three has to check that itself.
 */
export type NewPost = { content?: string; youtubeUrl?: string; images?: Upload[] };

/** Identifies a play without its id. */
export type PlayFacts = {
  song_title: string;
  mode: string;
  level: number;
  score: number;
  user_id: Id;
};

/**
 * Holds just the switches to change, while the answer to the change is typed as the full
 * ActivityNotificationPrefs.
 */
export type ActivityNotificationChanges = {
  notify_posts?: boolean;
  notify_upscores?: boolean;
  notify_new_clears?: boolean;
};

/**
 * Translates the camel-case fields into the form's own names. Missing images default to an empty
 * list, so the loop needs no check, but a null would get past the default and fail in the loop.
 */
function postForm({ content, youtubeUrl, images = [] }: NewPost) {
  const form = new FormData();
  // An empty string counts as absent here. With content "" and a youtubeUrl set, the form holds
  // youtube_url and no content part.
  if (content) form.append("content", content);
  if (youtubeUrl) form.append("youtube_url", youtubeUrl);
  // Every image uses the same field name, "images", and they are added in array order, so three
  // photos mean three calls with that name.
  for (const image of images) appendFile(form, "images", image, "photo.jpg");
  return form;
}

/** A comment without a parent starts a thread. */
const comment = (content: string, parentId: Id | null = null) =>
  ({ method: "POST", body: { content, parent_id: parentId } }) as const;

/** The feed, comments and pumps, the song of the week, and follows. */
export const createSocialApi = (client: ApiClient) => ({
  feed: ({ page, scope }: { page?: number; scope?: FeedScope } = {}) =>
    client.request<FeedItem[]>(
      withQuery("/api/social/feed", { page: ifSet(page), scope: ifSet(scope) }),
    ),
  // Pages by the `before` marker, unlike `feed`, which takes a page number. Both filters are
  // optional, and so is the whole argument.
  activity: ({ before, group }: { before?: string; group?: ActivityGroup } = {}) =>
    client.request<ActivityPage>(
      withQuery("/api/social/activity", { before: ifSet(before), group: ifSet(group) }),
    ),
  recentActivity: () => client.request<ActivityEntry[]>("/api/social/recent-activity"),
  // A missing or empty scope becomes "following" here, whereas `feed` has no default of its own.
  // The answer has no type argument, so callers must narrow it themselves.
  exploreFeed: ({ scope, cursor }: { scope?: FeedScope; cursor?: string } = {}) =>
    client.request(
      withQuery("/api/social/feed/explore", {
        scope: scope || "following",
        cursor: ifSet(cursor),
      }),
    ),
  dailyHighlights: () => client.request<DailyHighlights>("/api/social/daily-highlights"),
  post: (postId: Id) => client.request<SocialPost>(path`/api/social/posts/${postId}`),
  // The form can hold several image files, and the request is given 30 seconds.
  createPost: (post: NewPost) =>
    client.request("/api/social/posts", {
      method: "POST",
      body: postForm(post),
      timeoutMs: 30_000,
    }),
  deletePost: (postId: Id) =>
    client.request(path`/api/social/posts/${postId}`, { method: "DELETE" }),
  // Only pages above 1 are passed on: page 3 gives page 3, while 1, 0 and negative numbers all
  // give undefined, which stands for the first page.
  userPosts: (userId: Id, page = 1) =>
    client.request<SocialPost[]>(
      withQuery(path`/api/social/posts/user/${userId}`, { page: page > 1 ? page : undefined }),
    ),
  upscoreById: (id: Id) => client.request<FeedItem>(path`/api/social/upscores/${id}`),
  clearById: (id: Id) => client.request<FeedItem>(path`/api/social/clears/${id}`),
  deleteUpscore: (id: Id) => client.request(path`/api/social/upscores/${id}`, { method: "DELETE" }),
  deleteClear: (id: Id) => client.request(path`/api/social/clears/${id}`, { method: "DELETE" }),
  getPlay: (playId: Id) => client.request<Play>(path`/api/social/plays/${playId}`),
  // The five facts are picked out one by one, so a larger play object can be passed in without its
  // other fields reaching the query. All five are required.
  lookupPlay: ({ song_title, mode, level, score, user_id }: PlayFacts) =>
    client.request<Play>(
      withQuery("/api/social/plays/lookup", { song_title, mode, level, score, user_id }),
    ),

  comments: (postId: Id) => client.request<Comment[]>(path`/api/social/posts/${postId}/comments`),
  // An omitted parentId arrives in `comment` as undefined and takes its default of null, so
  // leaving it out and passing null both start a thread. The other add-comment methods work the
  // same way.
  addPostComment: (postId: Id, content: string, parentId?: Id | null) =>
    client.request(path`/api/social/posts/${postId}/comments`, comment(content, parentId)),
  upscoreComments: (id: Id) => client.request<Comment[]>(path`/api/social/upscores/${id}/comments`),
  addUpscoreComment: (id: Id, content: string, parentId?: Id | null) =>
    client.request(path`/api/social/upscores/${id}/comments`, comment(content, parentId)),
  clearComments: (id: Id) => client.request<Comment[]>(path`/api/social/clears/${id}/comments`),
  addClearComment: (id: Id, content: string, parentId?: Id | null) =>
    client.request(path`/api/social/clears/${id}/comments`, comment(content, parentId)),
  weeklyChallengePlayComments: (id: Id) =>
    client.request<Comment[]>(path`/api/social/weekly-challenge-plays/${id}/comments`),
  addWeeklyChallengePlayComment: (id: Id, content: string, parentId?: Id | null) =>
    client.request(
      path`/api/social/weekly-challenge-plays/${id}/comments`,
      comment(content, parentId),
    ),
  playComments: (playId: Id) =>
    client.request<Comment[]>(path`/api/social/plays/${playId}/comments`),
  addPlayComment: (playId: Id, content: string, parentId?: Id | null) =>
    client.request(path`/api/social/plays/${playId}/comments`, comment(content, parentId)),
  // The comment id is enough here; the play's id isn't part of the address.
  deletePlayComment: (commentId: Id) =>
    client.request(path`/api/social/plays/comments/${commentId}`, { method: "DELETE" }),
  // `mine` sits in the second argument, so it can be set while the limit keeps its default:
  // passing undefined and then mine as true still asks for 10 items.
  latestReplayComments: (limit = 10, { mine }: { mine?: boolean } = {}) =>
    client.request<{ items: ReplayTalkItem[] }>(
      withQuery("/api/social/replay-comments/latest", { limit, mine: oneIf(mine) }),
    ),

  // Pumps toggle: the second one removes the first.
  pumpPost: (postId: Id) =>
    client.request<PumpAnswer>(path`/api/social/posts/${postId}/pump`, { method: "POST" }),
  pumpUpscore: (id: Id) =>
    client.request<PumpAnswer>(path`/api/social/upscores/${id}/pump`, { method: "POST" }),
  pumpClear: (id: Id) =>
    client.request<PumpAnswer>(path`/api/social/clears/${id}/pump`, { method: "POST" }),
  pumpWeeklyChallengePlay: (id: Id) =>
    client.request<PumpAnswer>(path`/api/social/weekly-challenge-plays/${id}/pump`, {
      method: "POST",
    }),
  // A comment id alone doesn't settle the address; the kind of item it was written on is needed
  // too. For "clear" and comment 7 the address is /api/social/comments/clear/7/pump. The type
  // admits four kinds, so comments on weekly challenge plays and on the song of the week have no
  // value here.
  pumpComment: (itemType: "post" | "upscore" | "clear" | "play", commentId: Id) =>
    client.request<PumpAnswer>(path`/api/social/comments/${itemType}/${commentId}/pump`, {
      method: "POST",
    }),
  // Lists who pumped, as PumperEntry records, and leaves the viewer's own pump alone. The pump
  // calls answer with a PumpAnswer instead, so the two results can't be swapped.
  postPumps: (postId: Id) => client.request<PumperEntry[]>(path`/api/social/posts/${postId}/pumps`),
  upscorePumps: (id: Id) => client.request<PumperEntry[]>(path`/api/social/upscores/${id}/pumps`),
  clearPumps: (id: Id) => client.request<PumperEntry[]>(path`/api/social/clears/${id}/pumps`),
  weeklyChallengePlayPumps: (id: Id) =>
    client.request<PumperEntry[]>(path`/api/social/weekly-challenge-plays/${id}/pumps`),

  // The scope is written straight into the address, so it is sent even when the caller leaves it
  // out, as "global". It accepts any string, not just a FeedScope.
  songOfWeekFeed: (scope = "global") =>
    client.request<SongOfWeekPick[]>(path`/api/social/song-of-week?scope=${scope}`),
  // The answer can be null, so check it before reading the pick.
  songOfWeekMe: () => client.request<SongOfWeekPick | null>("/api/social/song-of-week/me"),
  // Uses the same address as `songOfWeekMe`, with PUT. All three fields are required, so to change
  // just the caption, send the current chart_id and is_challenge with it.
  setSongOfWeekMe: (pick: { chart_id: Id; caption: string; is_challenge: boolean }) =>
    client.request("/api/social/song-of-week/me", { method: "PUT", body: pick }),
  songOfWeekDetail: (id: Id) =>
    client.request<SongOfWeekPick>(path`/api/social/song-of-week/${id}`),
  songOfWeekComments: (id: Id) =>
    client.request<Comment[]>(path`/api/social/song-of-week/${id}/comments`),
  addSongOfWeekComment: (id: Id, content: string, parentId?: Id | null) =>
    client.request(path`/api/social/song-of-week/${id}/comments`, comment(content, parentId)),
  // Takes the comment's id, not the pick's. Both are of type Id, so the compiler won't notice a
  // mix-up.
  deleteSongOfWeekComment: (commentId: Id) =>
    client.request(path`/api/social/song-of-week/comments/${commentId}`, { method: "DELETE" }),

  counts: (userId: Id) => client.request<SocialCounts>(path`/api/social/counts/${userId}`),
  followers: (userId: Id) => client.request<PlayerSummary[]>(path`/api/social/followers/${userId}`),
  following: (userId: Id) => client.request<PlayerSummary[]>(path`/api/social/following/${userId}`),
  followStatus: (userId: Id) =>
    client.request<{ following: boolean }>(path`/api/social/follow-status/${userId}`),
  // Shares its address with `unfollow`; the method alone tells them apart, POST to follow and
  // DELETE to stop.
  follow: (userId: Id) => client.request(path`/api/social/follow/${userId}`, { method: "POST" }),
  unfollow: (userId: Id) =>
    client.request(path`/api/social/follow/${userId}`, { method: "DELETE" }),
  activityNotifications: (userId: Id) =>
    client.request<ActivityNotificationPrefs>(path`/api/social/activity-notifications/${userId}`),
  setActivityNotifications: (userId: Id, changes: ActivityNotificationChanges) =>
    client.request<ActivityNotificationPrefs>(path`/api/social/activity-notifications/${userId}`, {
      method: "PUT",
      body: changes,
    }),
});
