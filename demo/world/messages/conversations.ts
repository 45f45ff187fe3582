import type { EmbedFields } from "@/api/records/embeds";
import type { Account } from "../accounts.ts";
import { createIds } from "../ids.ts";
import { asMember, type Member, successorOf } from "./members.ts";

export type StoredMessage = {
  id: string;
  sender: Account;
  /** "text", "image", "stomp", "unsent" or the kind of its card. */
  type: string;
  content: string;
  at: number;
  editedAt?: number;
  answered?: StoredMessage;
  image?: { url: string; width?: number; height?: number };
  /** Called when the message is read, since most tests don't need the songs and plays behind it. */
  card?: () => EmbedFields | undefined;
  reactions: Map<Account, string>;
};

export type StoredConversation = {
  id: string;
  /** Only squads have one. */
  title?: string;
  avatar?: string;
  theme: string;
  createdAt: number;
  /** In the order in which they joined. */
  members: Map<Account, Member>;
  messages: StoredMessage[];
  /** Latest first. */
  pins: StoredMessage[];
  /** Until when each one counts as typing. */
  typing: Map<Account, number>;
};

const typingMs = 6_000;

const latest = ({ messages, createdAt }: StoredConversation) => messages.at(-1)?.at ?? createdAt;

export const unreadBy = ({ members, messages }: StoredConversation, user: Account) =>
  messages
    .slice(members.get(user)?.seen)
    .filter(({ sender, type }) => sender !== user && type !== "unsent").length;

export function read({ members, messages }: StoredConversation, user: Account) {
  const member = members.get(user);
  if (member) member.seen = messages.length;
}

export function startTyping({ typing }: StoredConversation, user: Account) {
  typing.set(user, Date.now() + typingMs);
}

export const whoTypes = ({ typing }: StoredConversation) =>
  [...typing].filter(([, until]) => until > Date.now()).map(([user]) => user);

/** Each has one reaction on a message. The same one again takes it back. */
export function react({ reactions }: StoredMessage, user: Account, reaction: string) {
  if (reactions.get(user) === reaction) reactions.delete(user);
  else reactions.set(user, reaction);
}

export function pin(conversation: StoredConversation, message: StoredMessage, pinned: boolean) {
  const others = conversation.pins.filter((each) => each !== message);
  conversation.pins = pinned ? [message, ...others] : others;
}

/** Only its place remains. */
export function unsend(conversation: StoredConversation, message: StoredMessage) {
  pin(conversation, message, false);
  const nothing = { content: "", image: undefined, card: undefined, answered: undefined };
  Object.assign(message, { ...nothing, type: "unsent", reactions: new Map() });
}

export function createConversations() {
  const nextId = createIds("conversation");
  const all = new Map<string, StoredConversation>();
  const isDirect = ({ title, members }: StoredConversation, a: Account, b: Account) =>
    !title && members.has(a) && members.has(b);

  return {
    find: (id: string) => all.get(id),
    /** A player's conversations: pinned ones first, then the latest. */
    of(user: Account) {
      const isPinned = ({ members }: StoredConversation) => Number(members.get(user)?.isPinned);
      return [...all.values()]
        .filter(({ members }) => members.has(user))
        .sort((a, b) => isPinned(b) - isPinned(a) || latest(b) - latest(a));
    },
    /** The first one is its creator. */
    start(people: readonly Account[], facts: Partial<StoredConversation> = {}) {
      const conversation: StoredConversation = {
        id: String(nextId()),
        theme: "",
        createdAt: Date.now(),
        members: new Map(
          people.map((each, index) => [each, asMember({ role: index ? "member" : "creator" })]),
        ),
        messages: [],
        pins: [],
        typing: new Map(),
        ...facts,
      };
      all.set(conversation.id, conversation);
      return conversation;
    },
    /** The conversation of two people, a new one if they had none. */
    direct(from: Account, to: Account) {
      return [...all.values()].find((each) => isDirect(each, from, to)) ?? this.start([from, to]);
    },
    send(to: StoredConversation, sender: Account, facts: Partial<StoredMessage>) {
      const id = `${to.id}-${to.messages.length + 1}`;
      const fresh = { id, sender, type: "text", content: "", at: Date.now(), reactions: new Map() };
      const message: StoredMessage = { ...fresh, ...facts };
      to.messages.push(message);
      to.typing.delete(sender);
      read(to, sender);
      return message;
    },
    /** Ends the conversation of two people. A squad lives on, if need be with a new creator, until nobody is left. */
    leave(conversation: StoredConversation, user: Account) {
      const { id, title, members } = conversation;
      const isCreator = members.get(user)?.role === "creator";
      members.delete(user);
      if (!title || !members.size) all.delete(id);
      else if (isCreator) successorOf([...members.values()]).role = "creator";
    },
  };
}

export type Conversations = ReturnType<typeof createConversations>;
