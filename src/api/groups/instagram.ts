/*
 * Connects the venue's account and then works with its threads, saved replies, comments, posts and
 * insights. Ids from one answer address the next request: threads lead to messages and notes,
 * media to comments and insights. To post a file, uploadContentAsset answers with a url and
 * publishContent takes one. Lists in the answers are often optional, so callers need a fallback
 * for a missing one.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type {
  InstagramComment,
  InstagramInsightsOverview,
  InstagramMedia,
  InstagramMediaInsight,
  InstagramMessage,
  InstagramOperator,
  InstagramSavedReply,
  InstagramStatus,
  InstagramSyncResult,
  InstagramThread,
  InstagramThreadDetail,
  InstagramThreadList,
  InstagramThreadNote,
} from "../records/instagram";

/**
 * Filters combine freely, and none is required. The names match the query parameters except for
 * `query`, which threads sends as `q`.
 */
export type InstagramThreadFilters = {
  query?: string;
  status?: string;
  assignment?: string;
  priority?: string;
  tag?: string;
};

/**
 * `type` decides which other fields are needed, so check it before reading them. A new kind of
 * message needs a variant of its own here; sendMessage passes it on unchanged.
 */
export type InstagramSendInput =
  | { type: "text"; content: string }
  | { type: "image"; attachment_url: string; attachment_title?: string }
  | {
      /**
       * The `title` is what the person sees and taps; the `payload` comes back to the service to
       * tell which reply was chosen.
       */
      type: "quick_replies";
      content: string;
      quick_replies: { title: string; payload: string }[];
    }
  | { type: "button"; content: string; buttons: { type: "web_url"; title: string; url: string }[] }
  | { type: "media_share"; media_id: Id };

/**
 * Leaving a field out differs from sending null: `{ assigned_admin_user_id: null }` takes the
 * thread from its operator, while `{ priority: "high" }` doesn't mention the operator at all.
 */
export type InstagramThreadChanges = {
  workflow_status?: "open" | "pending" | "resolved";
  /** Null for nobody. */
  assigned_admin_user_id?: Id | null;
  priority?: "low" | "normal" | "high" | "urgent";
  /** Null removes the link to the member. */
  linked_user_id?: Id | null;
  /** An empty string ends the snooze. */
  snoozed_until?: string;
  tags?: string[];
};

/**
 * Used for creating and updating alike, so an update has to give all three texts, including those
 * that stay the same.
 */
export type SavedReplyInput = { title: string; content: string; shortcut: string };

/**
 * Saving requires both lists, but messagingProfile reads them as a Partial. Fill in a list that is
 * absent from the answer before passing the profile to saveMessagingProfile.
 */
export type InstagramMessagingProfileInput = {
  ice_breakers: { question: string; payload: string }[];
  persistent_menu: (
    | { type: "postback"; title: string; payload: string }
    | { type: "web_url"; title: string; url: string }
  )[];
};

/**
 * The file itself isn't part of the request. Instagram fetches it from `media_url`, so a path on
 * the device won't do.
 */
export type InstagramPublishRequest = {
  media_type: "IMAGE" | "REELS" | "STORIES";
  media_url: string;
  caption: string;
};

/** The venue's Instagram account: its inbox, comments, posts and figures. */
export const createInstagramApi = (client: ApiClient) => ({
  status: () => client.request<InstagramStatus>("/api/instagram/status"),
  // Only starts the connection, which continues at `auth_url`. That can be absent or null, so
  // check it before opening.
  connectStart: (target: { next_path: string }) =>
    client.request<{ auth_url?: string | null }>("/api/instagram/connect/start", {
      method: "POST",
      body: target,
    }),
  sync: () =>
    client.request<InstagramSyncResult>("/api/instagram/sync", {
      method: "POST",
      body: {},
      timeoutMs: 30_000,
    }),
  subscribeWebhook: () =>
    client.request("/api/instagram/webhook/subscribe", { method: "POST", body: {} }),
  // A successful answer can still hold a warning, so don't drop the result unread.
  disconnect: () =>
    client.request<{ warning?: string | null }>("/api/instagram/connection", { method: "DELETE" }),

  threads: ({ query, status, assignment, priority, tag }: InstagramThreadFilters = {}) =>
    client.request<InstagramThreadList>(
      withQuery("/api/instagram/threads", {
        q: ifSet(query),
        status: ifSet(status),
        assignment: ifSet(assignment),
        priority: ifSet(priority),
        tag: ifSet(tag),
      }),
    ),
  thread: (threadId: Id, { before, limit }: { before?: string; limit?: number } = {}) =>
    client.request<InstagramThreadDetail>(
      withQuery(path`/api/instagram/threads/${threadId}`, {
        before: ifSet(before),
        limit: ifSet(limit),
      }),
    ),
  // A bare string is short for a text message: "Hi" is sent as `{ type: "text", content: "Hi" }`.
  // Any other variant goes out as it is.
  sendMessage: (threadId: Id, message: string | InstagramSendInput) =>
    client.request<{ message?: InstagramMessage }>(
      path`/api/instagram/threads/${threadId}/messages`,
      {
        method: "POST",
        body: typeof message === "string" ? { type: "text", content: message } : message,
        timeoutMs: 30_000,
      },
    ),
  // Sends just the given changes. The updated thread in the answer is optional, so keep the old
  // one at hand.
  updateThread: (threadId: Id, changes: InstagramThreadChanges) =>
    client.request<{ thread?: InstagramThread }>(path`/api/instagram/threads/${threadId}`, {
      method: "PATCH",
      body: changes,
    }),
  operators: () => client.request<{ operators?: InstagramOperator[] }>("/api/instagram/operators"),
  addThreadNote: (threadId: Id, content: string) =>
    client.request<{ note?: InstagramThreadNote }>(path`/api/instagram/threads/${threadId}/notes`, {
      method: "POST",
      body: { content },
    }),
  deleteThreadNote: (threadId: Id, noteId: Id) =>
    client.request(path`/api/instagram/threads/${threadId}/notes/${noteId}`, { method: "DELETE" }),

  savedReplies: () =>
    client.request<{ replies?: InstagramSavedReply[] }>("/api/instagram/saved-replies"),
  createSavedReply: (reply: SavedReplyInput) =>
    client.request("/api/instagram/saved-replies", { method: "POST", body: reply }),
  updateSavedReply: (replyId: Id, reply: SavedReplyInput) =>
    client.request(path`/api/instagram/saved-replies/${replyId}`, { method: "PATCH", body: reply }),
  deleteSavedReply: (replyId: Id) =>
    client.request(path`/api/instagram/saved-replies/${replyId}`, { method: "DELETE" }),
  messagingProfile: () =>
    client.request<Partial<InstagramMessagingProfileInput>>("/api/instagram/messaging-profile"),
  saveMessagingProfile: (profile: InstagramMessagingProfileInput) =>
    client.request("/api/instagram/messaging-profile", { method: "PUT", body: profile }),

  // The default is sent explicitly: `media()` asks for `?limit=25`, and `comments(id)` for
  // `?limit=50`.
  media: ({ limit = 25 }: { limit?: number } = {}) =>
    client.request<{ media?: InstagramMedia[] }>(path`/api/instagram/media?limit=${limit}`),
  comments: (mediaId: Id, { limit = 50 }: { limit?: number } = {}) =>
    client.request<{ comments?: InstagramComment[] }>(
      path`/api/instagram/media/${mediaId}/comments?limit=${limit}`,
    ),
  // Concerns the comments of a whole post; setCommentHidden hides or shows a single one.
  setMediaCommentsEnabled: (mediaId: Id, enabled: boolean) =>
    client.request(path`/api/instagram/media/${mediaId}/comments`, {
      method: "PATCH",
      body: { enabled },
    }),
  replyToComment: (commentId: Id, message: string) =>
    client.request(path`/api/instagram/comments/${commentId}/replies`, {
      method: "POST",
      body: { message },
    }),
  // Reaches the commenter as a direct message, whereas replyToComment answers under the comment
  // itself.
  privateReplyToComment: (commentId: Id, message: string) =>
    client.request(path`/api/instagram/comments/${commentId}/private-reply`, {
      method: "POST",
      body: { message },
    }),
  // `hidden` is the wanted state, so false shows the comment again. Unlike deleteComment, this can
  // be undone.
  setCommentHidden: (commentId: Id, hidden: boolean) =>
    client.request(path`/api/instagram/comments/${commentId}`, {
      method: "PATCH",
      body: { hidden },
    }),
  deleteComment: (commentId: Id) =>
    client.request(path`/api/instagram/comments/${commentId}`, { method: "DELETE" }),

  // The caller builds the form, so its field names are settled there. Make sure the answer has a
  // `url` before using it as `media_url`.
  uploadContentAsset: (form: FormData) =>
    client.request<{ url?: string }>("/api/instagram/content/assets", {
      method: "POST",
      body: form,
      timeoutMs: 30_000,
    }),
  publishContent: (post: InstagramPublishRequest) =>
    client.request<{ media_id?: string }>("/api/instagram/content/publish", {
      method: "POST",
      body: post,
      // The service waits for Instagram to fetch the file.
      timeoutMs: 60_000,
    }),

  insightsOverview: ({ days = 30 }: { days?: number } = {}) =>
    client.request<InstagramInsightsOverview>(path`/api/instagram/insights/overview?days=${days}`),
  mediaInsights: ({ limit = 25 }: { limit?: number } = {}) =>
    client.request<{ media?: InstagramMediaInsight[] }>(
      path`/api/instagram/insights/media?limit=${limit}`,
    ),
  // Answers with the insight itself, while mediaInsights wraps its list in `media`.
  mediaInsight: (mediaId: Id) =>
    client.request<InstagramMediaInsight>(path`/api/instagram/insights/media/${mediaId}`),
});
