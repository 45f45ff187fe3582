/*
 * Describes the requests expected from a messaging client that covers conversations, squads, and
 * highlights with their stories and notes. Each row ties a method and its arguments to one verb
 * and URL, plus a body or form where the call sends one. Nested resources take several ids in
 * order, conversation before message or member, and highlight before story item. Using "a/b" for
 * the first and "c/d" for the second makes swapped ids show up as a wrong URL.
 */
import type { Requests } from "./types";

/**
 * A message with no text, only a nested link_share. It serves both sendMessage and
 * getOrCreateDirect, so neither may require content or flatten the inner object.
 */
const card = { link_share: { path: "/clear/7" } };
/**
 * The reply target travels in the body beside the text, with its numeric id kept as a number.
 */
const answer = { content: "Hi", reply_to_message_id: 7 };

/**
 * A conversation limit of 50 is left out of the URL while 30 is sent, so changing that cut-off
 * changes which rows hold. The message search escapes "c d&e" to c%20d%26e, whereas the before
 * cursor turns "a b" into a+b; the two are built by different encodings and compared as text.
 * createSquad renames memberIds to member_ids and sends [] when it is missing. Some POST calls
 * expect an empty object as body, such as sendTyping, and others none, such as stompConversation,
 * so the two cases are not interchangeable. Pin rows use false to prove that unpinning is sent
 * explicitly.
 */
export const messagesApi: Requests = [
  ["conversations", [], "GET /api/messages/conversations"],
  ["conversation", ["a/b"], "GET /api/messages/conversations/a%2Fb"],
  ["conversation", [1, { limit: 30 }], "GET /api/messages/conversations/1?limit=30"],
  ["conversation", [1, { limit: 50, before: "" }], "GET /api/messages/conversations/1"],
  [
    "conversation",
    [1, { limit: 30, before: "a b" }],
    "GET /api/messages/conversations/1?before=a+b&limit=30",
  ],
  ["getOrCreateDirect", ["a/b"], "POST /api/messages/direct/a%2Fb", { body: {} }],
  ["getOrCreateDirect", [1, card], "POST /api/messages/direct/1", { body: card }],
  [
    "createSquad",
    [{ title: "Crew" }],
    "POST /api/messages/squads",
    { body: { title: "Crew", member_ids: [] } },
  ],
  [
    "createSquad",
    [{ title: "Crew", memberIds: [1, "u"] }],
    "POST /api/messages/squads",
    { body: { title: "Crew", member_ids: [1, "u"] } },
  ],
  [
    "pinConversation",
    ["a/b", false],
    "PUT /api/messages/conversations/a%2Fb/pin",
    { body: { pinned: false } },
  ],
  [
    "setConversationTheme",
    ["a/b", ""],
    "PUT /api/messages/conversations/a%2Fb/theme",
    { body: { theme: "" } },
  ],
  ["stompConversation", ["a/b"], "POST /api/messages/conversations/a%2Fb/stomp"],
  [
    "searchConversationMessages",
    ["a/b", "c d&e"],
    "GET /api/messages/conversations/a%2Fb/messages/search?q=c%20d%26e",
  ],

  ["sendMessage", ["a/b", card], "POST /api/messages/conversations/a%2Fb/messages", { body: card }],
  ["sendMessage", [1, answer], "POST /api/messages/conversations/1/messages", { body: answer }],
  [
    "sendImageMessage",
    ["a/b", new FormData()],
    "POST /api/messages/conversations/a%2Fb/messages/image",
    { form: [], timeoutMs: 30_000 },
  ],
  [
    "editMessage",
    ["a/b", "c/d", "Hi"],
    "PUT /api/messages/conversations/a%2Fb/messages/c%2Fd",
    { body: { content: "Hi" } },
  ],
  ["unsendMessage", ["a/b", "c/d"], "DELETE /api/messages/conversations/a%2Fb/messages/c%2Fd"],
  [
    "setReaction",
    ["a/b", "c/d", "fire"],
    "POST /api/messages/conversations/a%2Fb/messages/c%2Fd/reactions",
    { body: { reaction: "fire" } },
  ],
  [
    "pinMessage",
    ["a/b", "c/d", false],
    "PUT /api/messages/conversations/a%2Fb/messages/c%2Fd/pin",
    { body: { pinned: false } },
  ],
  ["sendTyping", ["a/b"], "POST /api/messages/conversations/a%2Fb/typing", { body: {} }],
  ["typing", ["a/b"], "GET /api/messages/conversations/a%2Fb/typing"],

  ["squad", ["a/b"], "GET /api/messages/conversations/a%2Fb/squad"],
  [
    "updateSquad",
    ["a/b", { title: "Crew" }],
    "PUT /api/messages/conversations/a%2Fb/squad",
    { body: { title: "Crew" } },
  ],
  [
    "addSquadMember",
    ["a/b", "c/d"],
    "POST /api/messages/conversations/a%2Fb/squad/members",
    { body: { user_id: "c/d" } },
  ],
  [
    "removeSquadMember",
    ["a/b", "c/d"],
    "DELETE /api/messages/conversations/a%2Fb/squad/members/c%2Fd",
  ],
  [
    "setSquadMemberRole",
    ["a/b", "c/d", "moderator"],
    "PUT /api/messages/conversations/a%2Fb/squad/members/c%2Fd/role",
    { body: { role: "moderator" } },
  ],
  [
    "setSquadNotifications",
    ["a/b", { notify_mentions: false }],
    "PUT /api/messages/conversations/a%2Fb/squad/notifications",
    { body: { notify_mentions: false } },
  ],

  ["highlights", [], "GET /api/messages/highlights"],
  ["story", ["a/b"], "GET /api/messages/highlights/a%2Fb/story"],
  [
    "createStoryItem",
    [new FormData()],
    "POST /api/messages/highlights/story",
    { form: [], timeoutMs: 30_000 },
  ],
  ["markStoryViewed", ["a/b", "c/d"], "POST /api/messages/highlights/a%2Fb/story/c%2Fd/view"],
  ["storyEngagement", ["a/b", "c/d"], "GET /api/messages/highlights/a%2Fb/story/c%2Fd/engagement"],
  ["toggleStoryPump", ["a/b", "c/d"], "POST /api/messages/highlights/a%2Fb/story/c%2Fd/pump"],
  ["storyComments", ["a/b", "c/d"], "GET /api/messages/highlights/a%2Fb/story/c%2Fd/comments"],
  [
    "addStoryComment",
    ["a/b", "c/d", "Hi"],
    "POST /api/messages/highlights/a%2Fb/story/c%2Fd/comments",
    { body: { content: "Hi" } },
  ],
  ["storyStats", ["a/b", "c/d"], "GET /api/messages/highlights/a%2Fb/story/c%2Fd/stats"],
  ["archiveStory", ["a/b", "c/d"], "POST /api/messages/highlights/a%2Fb/story/c%2Fd/archive"],
  ["deleteStory", ["a/b", "c/d"], "DELETE /api/messages/highlights/a%2Fb/story/c%2Fd"],
  [
    "createNote",
    [{ content: "Hi" }],
    "POST /api/messages/highlights/note",
    { body: { content: "Hi" } },
  ],
  ["clearNote", [], "DELETE /api/messages/highlights/note"],
];
