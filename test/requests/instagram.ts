/*
 * Pairs calls on an Instagram API client with the HTTP request expected from each of them. A row
 * holds a method name, its argument list, the verb with path and query, and, where needed, a
 * fourth element with the body, form entries or timeout. Rows repeat a method name to cover its
 * defaults, empty values and alternative argument shapes. Ids such as "a/b" show that an id must
 * be escaped to a%2Fb, or its slash would split the path into an extra segment.
 */
import type { Requests } from "./types";

/**
 * Used both as the argument and as the expected body, so the saved-reply rows hold only if the
 * fields go out with no renaming or wrapping.
 */
const reply = { title: "Hours", content: "Open daily", shortcut: "hours" };
/**
 * Both lists are empty on purpose for the check: an empty array has to reach the body as it is,
 * not be dropped as a missing value.
 */
const profile = { ice_breakers: [], persistent_menu: [] };
/**
 * The empty caption must stay in the published body, whereas an empty string in a thread filter is
 * left out of the URL.
 */
const post = { media_type: "IMAGE", media_url: "https://a.example/b.jpg", caption: "" };

/**
 * Query order is fixed by the client, not the caller: tag, priority, assignment, status and query
 * go in, yet q, status, assignment, priority and tag come out. Empty filters, a zero thread limit
 * and an empty before vanish along with the question mark. Omitted options fall back to 25 media,
 * 50 comments and 30 days. For sendMessage a plain string "Hi" becomes { type: "text", content:
 * "Hi" }, while an object passes through unchanged. The null assignee and the false flags must
 * survive in bodies, since they carry the change being asked for.
 */
export const instagramApi: Requests = [
  ["status", [], "GET /api/instagram/status"],
  [
    "connectStart",
    [{ next_path: "/control-panel?section=instagram" }],
    "POST /api/instagram/connect/start",
    { body: { next_path: "/control-panel?section=instagram" } },
  ],
  ["sync", [], "POST /api/instagram/sync", { body: {}, timeoutMs: 30_000 }],
  ["subscribeWebhook", [], "POST /api/instagram/webhook/subscribe", { body: {} }],
  ["disconnect", [], "DELETE /api/instagram/connection"],

  ["threads", [], "GET /api/instagram/threads"],
  ["threads", [{ query: "", status: "", tag: "vip" }], "GET /api/instagram/threads?tag=vip"],
  [
    "threads",
    [{ tag: "vip", priority: "high", assignment: "mine", status: "open", query: "a b" }],
    "GET /api/instagram/threads?q=a+b&status=open&assignment=mine&priority=high&tag=vip",
  ],
  ["thread", ["a/b"], "GET /api/instagram/threads/a%2Fb"],
  ["thread", [1, { limit: 0, before: "" }], "GET /api/instagram/threads/1"],
  [
    "thread",
    [1, { limit: 60, before: "2030-01-01 10:00" }],
    "GET /api/instagram/threads/1?before=2030-01-01+10%3A00&limit=60",
  ],
  [
    "sendMessage",
    ["a/b", "Hi"],
    "POST /api/instagram/threads/a%2Fb/messages",
    { body: { type: "text", content: "Hi" }, timeoutMs: 30_000 },
  ],
  [
    "sendMessage",
    [1, { type: "media_share", media_id: "m" }],
    "POST /api/instagram/threads/1/messages",
    { body: { type: "media_share", media_id: "m" }, timeoutMs: 30_000 },
  ],
  [
    "updateThread",
    ["a/b", { assigned_admin_user_id: null }],
    "PATCH /api/instagram/threads/a%2Fb",
    { body: { assigned_admin_user_id: null } },
  ],
  ["operators", [], "GET /api/instagram/operators"],
  [
    "addThreadNote",
    ["a/b", "Hi"],
    "POST /api/instagram/threads/a%2Fb/notes",
    { body: { content: "Hi" } },
  ],
  ["deleteThreadNote", ["a/b", "c/d"], "DELETE /api/instagram/threads/a%2Fb/notes/c%2Fd"],

  ["savedReplies", [], "GET /api/instagram/saved-replies"],
  ["createSavedReply", [reply], "POST /api/instagram/saved-replies", { body: reply }],
  ["updateSavedReply", ["a/b", reply], "PATCH /api/instagram/saved-replies/a%2Fb", { body: reply }],
  ["deleteSavedReply", ["a/b"], "DELETE /api/instagram/saved-replies/a%2Fb"],
  ["messagingProfile", [], "GET /api/instagram/messaging-profile"],
  ["saveMessagingProfile", [profile], "PUT /api/instagram/messaging-profile", { body: profile }],

  ["media", [], "GET /api/instagram/media?limit=25"],
  ["media", [{ limit: 5 }], "GET /api/instagram/media?limit=5"],
  ["comments", ["a/b"], "GET /api/instagram/media/a%2Fb/comments?limit=50"],
  ["comments", [1, { limit: 5 }], "GET /api/instagram/media/1/comments?limit=5"],
  [
    "setMediaCommentsEnabled",
    ["a/b", false],
    "PATCH /api/instagram/media/a%2Fb/comments",
    { body: { enabled: false } },
  ],
  [
    "replyToComment",
    ["a/b", "Hi"],
    "POST /api/instagram/comments/a%2Fb/replies",
    { body: { message: "Hi" } },
  ],
  [
    "privateReplyToComment",
    ["a/b", "Hi"],
    "POST /api/instagram/comments/a%2Fb/private-reply",
    { body: { message: "Hi" } },
  ],
  [
    "setCommentHidden",
    ["a/b", false],
    "PATCH /api/instagram/comments/a%2Fb",
    { body: { hidden: false } },
  ],
  ["deleteComment", ["a/b"], "DELETE /api/instagram/comments/a%2Fb"],

  [
    "uploadContentAsset",
    [new FormData()],
    "POST /api/instagram/content/assets",
    { form: [], timeoutMs: 30_000 },
  ],
  [
    "publishContent",
    [post],
    "POST /api/instagram/content/publish",
    { body: post, timeoutMs: 60_000 },
  ],
  ["insightsOverview", [], "GET /api/instagram/insights/overview?days=30"],
  ["insightsOverview", [{ days: 7 }], "GET /api/instagram/insights/overview?days=7"],
  ["mediaInsights", [], "GET /api/instagram/insights/media?limit=25"],
  ["mediaInsights", [{ limit: 5 }], "GET /api/instagram/insights/media?limit=5"],
  ["mediaInsight", ["a/b"], "GET /api/instagram/insights/media/a%2Fb"],
];
