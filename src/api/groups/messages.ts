/*
 * Reads and changes conversations, their messages and squads, and handles stories and notes under
 * the highlights address. Conversation calls need a conversationId, which getOrCreateDirect or
 * createSquad can supply; story calls need a userId and mostly a storyId too. Nothing is cached
 * here, so callers keep their own lists and update them from the answers.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import type { MessageEmbedPayload } from "../records/embeds";
import type {
  Conversation,
  ConversationInbox,
  ConversationThread,
  MessageSearchHit,
  PinnedMessageRef,
  SquadDetail,
  TypingUser,
} from "../records/messages";
import type {
  StoryCounted,
  StoryHighlights,
  StoryReel,
  StoryStats,
  StoryTalk,
} from "../records/stories";

/**
 * Callers have to handle an absent conversation as well as null.
 */
type WithConversation = { conversation?: Conversation | null };

/**
 * A reply is an ordinary text that also names the message it answers; leave `reply_to_message_id`
 * out otherwise.
 */
export type TextMessage = { content: string; reply_to_message_id?: Id };

/** The service's default. */
const usualLimit = 50;

/** Direct and squad conversations, stories and notes. */
export const createMessagesApi = (client: ApiClient) => ({
  conversations: () => client.request<ConversationInbox>("/api/messages/conversations"),
  // A limit of 50 equals usualLimit and is passed as undefined, so the service applies its own
  // default; a limit of 20 goes through ifSet. If the service's default ever changes, usualLimit
  // must change with it, or callers who ask for 50 will get a different number.
  conversation: (conversationId: Id, { before, limit }: { before?: Id; limit?: number } = {}) =>
    client.request<ConversationThread>(
      withQuery(path`/api/messages/conversations/${conversationId}`, {
        before: ifSet(before),
        limit: limit === usualLimit ? undefined : ifSet(limit),
      }),
    ),
  /** Also sends the card, so it needs no separate message. */
  getOrCreateDirect: (userId: Id, message: MessageEmbedPayload | Record<string, never> = {}) =>
    client.request<WithConversation>(path`/api/messages/direct/${userId}`, {
      method: "POST",
      body: message,
    }),
  // Without members the body still has `member_ids`, as an empty list.
  createSquad: ({ title, memberIds = [] }: { title: string; memberIds?: Id[] }) =>
    client.request<WithConversation>("/api/messages/squads", {
      method: "POST",
      body: { title, member_ids: memberIds },
    }),
  // Sends the wanted state rather than a toggle: true pins, false unpins. Repeating the request
  // therefore asks for the same result.
  pinConversation: (conversationId: Id, pinned: boolean) =>
    client.request(path`/api/messages/conversations/${conversationId}/pin`, {
      method: "PUT",
      body: { pinned },
    }),
  setConversationTheme: (conversationId: Id, theme: string) =>
    client.request<WithConversation>(path`/api/messages/conversations/${conversationId}/theme`, {
      method: "PUT",
      body: { theme },
    }),
  stompConversation: (conversationId: Id) =>
    client.request(path`/api/messages/conversations/${conversationId}/stomp`, { method: "POST" }),
  // The text isn't passed through ifSet as optional parameters are, so decide before the call
  // whether an empty search is worth a request. `results` can be null as well as absent.
  searchConversationMessages: (conversationId: Id, q: string) =>
    client.request<{ results?: MessageSearchHit[] | null }>(
      path`/api/messages/conversations/${conversationId}/messages/search?q=${q}`,
    ),

  // Takes texts and cards. Pictures go through sendImageMessage, which has its own address and
  // sends a form.
  sendMessage: (conversationId: Id, message: TextMessage | MessageEmbedPayload) =>
    client.request(path`/api/messages/conversations/${conversationId}/messages`, {
      method: "POST",
      body: message,
    }),
  // The caller builds the form. An upload can be slow, hence the timeout of 30 seconds.
  sendImageMessage: (conversationId: Id, form: FormData) =>
    client.request(path`/api/messages/conversations/${conversationId}/messages/image`, {
      method: "POST",
      body: form,
      timeoutMs: 30_000,
    }),
  // Carries the new text alone, so an edit can't change which message it replies to.
  editMessage: (conversationId: Id, messageId: Id, content: string) =>
    client.request(path`/api/messages/conversations/${conversationId}/messages/${messageId}`, {
      method: "PUT",
      body: { content },
    }),
  unsendMessage: (conversationId: Id, messageId: Id) =>
    client.request(path`/api/messages/conversations/${conversationId}/messages/${messageId}`, {
      method: "DELETE",
    }),
  setReaction: (conversationId: Id, messageId: Id, reaction: string) =>
    client.request(
      path`/api/messages/conversations/${conversationId}/messages/${messageId}/reactions`,
      { method: "POST", body: { reaction } },
    ),
  // Answers with the list of pinned messages, not just the one that changed, so a caller can
  // replace its list. Treat null and absent alike.
  pinMessage: (conversationId: Id, messageId: Id, pinned: boolean) =>
    client.request<{ pinned_messages?: PinnedMessageRef[] | null }>(
      path`/api/messages/conversations/${conversationId}/messages/${messageId}/pin`,
      {
        method: "PUT",
        body: { pinned },
      },
    ),
  // Shares its address with typing: this POST reports that the viewer is writing, and typing reads
  // who else is.
  sendTyping: (conversationId: Id) =>
    client.request(path`/api/messages/conversations/${conversationId}/typing`, {
      method: "POST",
      body: {},
    }),
  // Gives the state at one moment; ask again to notice when somebody starts or stops.
  typing: (conversationId: Id) =>
    client.request<{ typing?: TypingUser[] | null }>(
      path`/api/messages/conversations/${conversationId}/typing`,
    ),

  // A squad has no id of its own here. It's a conversation, so all squad calls take the
  // conversationId.
  squad: (conversationId: Id) =>
    client.request<SquadDetail>(path`/api/messages/conversations/${conversationId}/squad`),
  updateSquad: (conversationId: Id, changes: { title: string }) =>
    client.request(path`/api/messages/conversations/${conversationId}/squad`, {
      method: "PUT",
      body: changes,
    }),
  addSquadMember: (conversationId: Id, userId: Id) =>
    client.request(path`/api/messages/conversations/${conversationId}/squad/members`, {
      method: "POST",
      body: { user_id: userId },
    }),
  /** With the viewer's own id, the viewer leaves the squad. */
  removeSquadMember: (conversationId: Id, userId: Id) =>
    client.request(path`/api/messages/conversations/${conversationId}/squad/members/${userId}`, {
      method: "DELETE",
    }),
  setSquadMemberRole: (conversationId: Id, userId: Id, role: "moderator" | "member") =>
    client.request(
      path`/api/messages/conversations/${conversationId}/squad/members/${userId}/role`,
      { method: "PUT", body: { role } },
    ),
  // Either switch can be sent alone, so changing one doesn't require knowing the other.
  setSquadNotifications: (
    conversationId: Id,
    changes: { notifications_enabled?: boolean; notify_mentions?: boolean },
  ) =>
    client.request(path`/api/messages/conversations/${conversationId}/squad/notifications`, {
      method: "PUT",
      body: changes,
    }),

  highlights: () => client.request<StoryHighlights>("/api/messages/highlights"),
  story: (userId: Id) => client.request<StoryReel>(path`/api/messages/highlights/${userId}/story`),
  createStoryItem: (form: FormData) =>
    client.request("/api/messages/highlights/story", {
      method: "POST",
      body: form,
      timeoutMs: 30_000,
    }),
  // Answers with the same type as storyEngagement, as toggleStoryPump does, so the new figures are
  // there without a second request.
  markStoryViewed: (userId: Id, storyId: Id) =>
    client.request<StoryCounted>(path`/api/messages/highlights/${userId}/story/${storyId}/view`, {
      method: "POST",
    }),
  storyEngagement: (userId: Id, storyId: Id) =>
    client.request<StoryCounted>(
      path`/api/messages/highlights/${userId}/story/${storyId}/engagement`,
    ),
  // Unlike pinMessage, this sends no wanted state; the outcome depends on what the service has
  // stored. Don't repeat the call blindly after a failure.
  toggleStoryPump: (userId: Id, storyId: Id) =>
    client.request<StoryCounted>(path`/api/messages/highlights/${userId}/story/${storyId}/pump`, {
      method: "POST",
    }),
  storyComments: (userId: Id, storyId: Id) =>
    client.request<StoryTalk>(path`/api/messages/highlights/${userId}/story/${storyId}/comments`),
  // The answer joins StoryTalk and StoryCounted, so one request renews both the comments and the
  // figures.
  addStoryComment: (userId: Id, storyId: Id, content: string) =>
    client.request<StoryTalk & StoryCounted>(
      path`/api/messages/highlights/${userId}/story/${storyId}/comments`,
      {
        method: "POST",
        body: { content },
      },
    ),
  storyStats: (userId: Id, storyId: Id) =>
    client.request<StoryStats>(path`/api/messages/highlights/${userId}/story/${storyId}/stats`),
  // Answers with the `stories` of the reel alone, as deleteStory does. Merge them into the
  // StoryReel already loaded instead of replacing it, or its other fields are lost.
  archiveStory: (userId: Id, storyId: Id) =>
    client.request<Pick<StoryReel, "stories">>(
      path`/api/messages/highlights/${userId}/story/${storyId}/archive`,
      {
        method: "POST",
      },
    ),
  deleteStory: (userId: Id, storyId: Id) =>
    client.request<Pick<StoryReel, "stories">>(
      path`/api/messages/highlights/${userId}/story/${storyId}`,
      {
        method: "DELETE",
      },
    ),
  // The note has no id in these calls: creating and clearing use the same address, which is why
  // clearNote takes no argument.
  createNote: (note: { content: string }) =>
    client.request("/api/messages/highlights/note", { method: "POST", body: note }),
  clearNote: () => client.request("/api/messages/highlights/note", { method: "DELETE" }),
});
