/*
 * Turns stored conversations and messages into the records that the API types describe, as one
 * viewer sees them: unread counts, own messages and own reactions depend on who asks. The thread
 * and the squad both embed the conversation's own record, and the thread adds a page of messages,
 * read receipts and pins. Building a thread doesn't mark it as read.
 */
import type {
  Conversation,
  ConversationThread,
  Message,
  MessageSearchHit,
  PinnedMessageRef,
  SquadDetail,
} from "@/api/records/messages";
import { type Account, asPerson } from "../accounts.ts";
import { serverTime } from "../time.ts";
import { excerpt } from "../topics.ts";
import { type StoredConversation, type StoredMessage, unreadBy } from "./conversations.ts";
import { permissionsOf } from "./members.ts";

/** In a squad it matters who has said it. */
function previewOf({ sender, content }: StoredMessage, isNamed: boolean) {
  // Without any words, as under a photo, the name is left out too, so no preview is just a name
  // and a colon.
  const words = excerpt(content);
  return words && isNamed ? `${sender.username}: ${words}` : words;
}

export function asConversation(conversation: StoredConversation, viewer: Account): Conversation {
  const { id, title, avatar, theme, createdAt, members, messages } = conversation;
  // In a conversation of two this is the other one. It is undefined once nobody but the viewer is
  // in it.
  const partner = [...members.keys()].find((member) => member !== viewer);
  const last = messages.at(-1);
  const record = {
    id,
    theme,
    unread_count: unreadBy(conversation, viewer),
    is_pinned: !!members.get(viewer)?.isPinned,
    created_at: serverTime(createdAt),
    last_message_at: last && serverTime(last.at),
    last_message: last && {
      sender_user_id: last.sender.id,
      preview: previewOf(last, !!title && last.sender !== viewer),
      content: last.content,
      message_type: last.type,
    },
  };
  // The title alone decides what is a squad. With neither title nor partner the record goes out
  // without a kind.
  if (title) return { ...record, kind: "squad", title, avatar, member_count: members.size };
  if (!partner) return record;
  // The partner's record carries the id as user_id, so it is renamed and the other fields are
  // passed on.
  const { id: user_id, ...person } = asPerson(partner);
  return { ...record, kind: "direct", title: partner.username, partner: { user_id, ...person } };
}

/** Most frequent first. */
function reactionsOn({ reactions }: StoredMessage) {
  // Groups the reactions by key and counts each group: fire, pump, fire gives fire 2 and pump 1.
  // Equal counts are ordered by key, so the result doesn't depend on who reacted first.
  const byKey = Map.groupBy(reactions.values(), (key) => key);
  return [...byKey]
    .map(([key, { length: count }]) => ({ key, count }))
    .sort((a, b) => b.count - a.count || (a.key < b.key ? -1 : 1));
}

export function asMessage(
  message: StoredMessage,
  { id, pins }: StoredConversation,
  viewer: Account,
): Message {
  // The card is built anew on each call and spread last, so its fields win over those above it. An
  // answered message is read as it is now: if it has been unsent since, the reply shows that type
  // and no text.
  const { sender, type, content, at, editedAt, answered, image, reactions, card } = message;
  return {
    id: message.id,
    conversation_id: id,
    message_type: type,
    content,
    created_at: serverTime(at),
    updated_at: editedAt === undefined ? undefined : serverTime(editedAt),
    is_unsent: type === "unsent",
    is_own: sender === viewer,
    pinned: pins.includes(message),
    sender: asPerson(sender),
    reply_to: answered
      ? {
          messageId: answered.id,
          senderUsername: answered.sender.username,
          messageType: answered.type,
          previewText: excerpt(answered.content),
        }
      : null,
    reactions: reactionsOn(message),
    viewer_reaction: reactions.get(viewer) ?? "",
    image,
    ...card?.(),
  };
}

const asHit = ({ id, sender, type, content, at }: StoredMessage): MessageSearchHit => ({
  id,
  sender_username: sender.username,
  created_at: serverTime(at),
  message_type: type,
  content,
});

/** The messages with these words, latest first. */
export const search = ({ messages }: StoredConversation, words: string) =>
  messages
    .filter(({ content }) => content.toLowerCase().includes(words.trim().toLowerCase()))
    .toReversed()
    .slice(0, 50)
    .map(asHit);

export const pinsOf = ({ pins }: StoredConversation): PinnedMessageRef[] =>
  pins.map(({ id, sender, type, content }) => ({
    message_id: id,
    sender_username: sender.username,
    message_type: type,
    content,
  }));

/**
 * The message with the id in before is not part of the page itself.
 */
type Page = { before?: string; limit?: number };

export function asThread(
  conversation: StoredConversation,
  viewer: Account,
  { before, limit = 50 }: Page,
): ConversationThread {
  const { members, messages } = conversation;
  // Of 120 messages the first page is 70 to 119, and the one before message 70 is 20 to 69. An
  // unknown id gives -1, which the limits at 0 turn into an empty page; a negative number would
  // make slice count from the end.
  const end = before ? messages.findIndex(({ id }) => id === before) : messages.length;
  return {
    conversation: asConversation(conversation, viewer),
    messages: messages
      .slice(Math.max(0, end - limit), Math.max(0, end))
      .map((message) => asMessage(message, conversation, viewer)),
    read_receipts: [...members].flatMap(([{ id: user_id, username }, { seen }]) => {
      // What a member has seen is a count, so 120 points to index 119. With 0 there is no such
      // message and no receipt.
      const last = messages[seen - 1];
      return last ? { user_id, username, last_read_message_id: last.id } : [];
    }),
    pinned_messages: pinsOf(conversation),
  };
}

export function asSquad(conversation: StoredConversation, viewer: Account): SquadDetail {
  // Undefined for somebody who isn't in the squad, and then viewer_membership is too.
  const own = conversation.members.get(viewer);
  return {
    conversation: asConversation(conversation, viewer),
    members: [...conversation.members].map(([user, { role }]) => ({
      user_id: user.id,
      role,
      user: asPerson(user),
    })),
    viewer_membership: own && {
      role: own.role,
      permissions: permissionsOf(own),
      notifications_enabled: own.notifications,
      notify_mentions: own.mentions,
    },
  };
}
