import type { User } from "@/api/records/account";
import type { Message, PinnedMessageRef } from "@/api/records/messages";
import { addPending, type Place, placeIn } from "@/kit/chat/addPending";
import type { Thread } from "../queries";

/**
 * A change to a thread. Patches are laid over every answer of the service until they are part of it, so they set values
 * instead of counting them on, and return the thread itself when there is nothing left to change.
 */
export type Patch = (thread: Thread) => Thread;

const pendingId = "optimistic-";

/** Whether the service doesn't know the message yet, so that nothing can be done with it. */
export const isPending = (message: Pick<Message, "id">) => message.id.startsWith(pendingId);

type Writer = Pick<User, "id" | "username" | "avatar">;
type Words = { conversationId: string; content: string; replyTo?: Message };

export function createPendingMessage(words: Words, { id, username, avatar }: Writer): Message {
  const { conversationId, content, replyTo } = words;
  return {
    id: pendingId + Date.now(),
    conversation_id: conversationId,
    message_type: "text",
    content,
    created_at: new Date().toISOString(),
    is_unsent: false,
    is_own: true,
    sender: { id, username, avatar },
    reply_to: replyTo
      ? {
          messageId: replyTo.id,
          senderUsername: replyTo.sender.username,
          messageType: replyTo.message_type,
          previewText: replyTo.content || "Shared content",
        }
      : null,
    reactions: [],
    viewer_reaction: "",
  };
}

/** Whether a message is the viewer's own, and says this. */
const says = (content: string | undefined) => (each: Message) =>
  !!each.is_own && !each.is_unsent && each.content === content;

/** Where the viewer's next message will stand. */
export const placeOf = (content: string, thread: Thread) =>
  placeIn(thread, isPending, says(content));

export const addMessage = (message: Message, place: Place): Patch =>
  addPending(message, place, says(message.content));

const changeMessage =
  (id: string, change: (message: Message) => Message): Patch =>
  (thread) => {
    const messages = thread.messages.map((each) => (each.id === id ? change(each) : each));
    // A thread that the message has dropped out of doesn't tell.
    const isDone = thread.messages.some((each, at) => each.id === id && each === messages[at]);
    return isDone ? thread : { ...thread, messages };
  };

export const editMessage = (id: string, content: string, updated_at: string) =>
  changeMessage(id, (message) =>
    message.content === content ? message : { ...message, content, updated_at },
  );

export const unsendMessage = (id: string) =>
  changeMessage(id, (message) =>
    message.is_unsent
      ? message
      : {
          ...message,
          is_unsent: true,
          content: "",
          message_type: "unsent",
          share: null,
          link_share: null,
          challenge_card: null,
          list_share: null,
          note_thread: null,
          reactions: [],
          viewer_reaction: "",
        },
  );

/** Makes this the viewer's one reaction to a message, or takes it back if it is empty. */
export const setReaction = (id: string, reaction: string) =>
  changeMessage(id, (message) => {
    const { viewer_reaction: old, reactions } = message;
    if (old === reaction) return message;
    const left = reactions
      .map((each) => (each.key === old ? { ...each, count: each.count - 1 } : each))
      .filter(({ count }) => count > 0);
    if (!reaction) return { ...message, viewer_reaction: "", reactions: left };
    const count = 1 + (left.find(({ key }) => key === reaction)?.count ?? 0);
    return {
      ...message,
      viewer_reaction: reaction,
      reactions: [...left.filter(({ key }) => key !== reaction), { key: reaction, count }].sort(
        (a, b) => b.count - a.count || (a.key < b.key ? -1 : 1),
      ),
    };
  });

/** The whole list of a conversation's pins, as the service tells it after each change. */
export const setPins =
  (pins: PinnedMessageRef[]): Patch =>
  (thread) => {
    const pinned = new Set(pins.map(({ message_id }) => message_id));
    return {
      ...thread,
      pinned_messages: pins,
      messages: thread.messages.map((each) =>
        !!each.pinned === pinned.has(each.id) ? each : { ...each, pinned: pinned.has(each.id) },
      ),
    };
  };
