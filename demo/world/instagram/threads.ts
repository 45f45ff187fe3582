/*
 * Builds customer conversations from seeded talks and turns them into the records that the API
 * gives out. Inside, times are numbers and people are whole accounts; the conversions at the end
 * make server times, directions and short admin entries of them. Decisions, notes and messages sit
 * together on one thread object, which is read anew at each conversion. Whether a reply is allowed
 * or a thread is snoozed isn't stored but worked out against the clock.
 */
import type {
  InstagramMessage,
  InstagramThread,
  InstagramThreadNote,
} from "@/api/records/instagram";
import type { Account } from "../accounts.ts";
import { day, minute, serverTime } from "../time.ts";
import type { World } from "../world.ts";
import type { Customer } from "./customers.ts";
import { nextIdOf } from "./ids.ts";
import { factsOf } from "./talks.ts";

export type Message = Omit<
  InstagramMessage,
  "thread_id" | "direction" | "sent_at" | "read_at" | "sent_by_admin"
> & { at: number; isOurs: boolean; by?: Account; readAt?: number };

export type Note = { id: string; content: string; at: number; by?: Account };

/** What the administrators have decided about a conversation. */
export type Desk = {
  state: "open" | "pending" | "resolved";
  priority: "low" | "normal" | "high" | "urgent";
  owner?: Account;
  linked?: { member: Account; at: number };
  snoozedUntil?: number;
  tags: string[];
};

export type Thread = Desk & {
  id: string;
  customer: Customer;
  since: number;
  messages: Message[];
  notes: Note[];
  unread: number;
};

export const createMessage = (world: World, facts: Omit<Message, "id">): Message => {
  const id = nextIdOf(world)();
  return {
    id,
    meta_message_id: `meta_${id}`,
    message_type: "text",
    text: "",
    attachments: [],
    reactions: [],
    metadata: {},
    ...facts,
  };
};

/** A conversation as Instagram hands it out, which doesn't know who of the administrators has answered. */
export function createThread(world: World, customer: Customer, until: number): Thread {
  const { lines, ago, unread = 0 } = customer;
  const messages: Message[] = [];
  for (const [place, line] of lines.entries()) {
    const { isOurs = false, answers = 0, ...facts } = factsOf(line);
    // With four lines, left runs 3, 2, 1, 0, and the messages lie 18, 10, 4 and 0 minutes before
    // the talk's end, which is ago before until.
    const left = lines.length - 1 - place;
    // The older, the further apart.
    const at = until - ago - left * (left + 3) * minute;
    // Counts back from the messages pushed so far, so 1 means the line just before this one. With
    // 0 this reads the first message, but the id is then left out below.
    const answered = messages.at(-answers)?.meta_message_id;
    // Our lines count as read a minute later, except a failed one and the last line of the talk,
    // where left is 0.
    messages.push(
      createMessage(world, {
        ...facts,
        ...(answers && { reply_to_meta_message_id: answered }),
        at,
        isOurs,
        readAt: isOurs && facts.delivery_status !== "failed" && left ? at + minute : undefined,
      }),
    );
  }
  // Since is the time of the newest line, not of the first, and it gives a talk without lines a
  // place in the order too.
  return {
    id: nextIdOf(world)(),
    customer,
    since: until - ago,
    messages,
    notes: [],
    unread,
    state: "open",
    priority: "normal",
    tags: [],
  };
}

const lastAt = ({ messages, since }: Thread) => messages.at(-1)?.at ?? since;

export const byLatest = (a: Thread, b: Thread) => lastAt(b) - lastAt(a);

/** Whether a customer may be answered: for a while after they have written. */
export function replyWindow({ messages, customer }: Thread, closedAt = 0) {
  // Without a message since closedAt this is 0, which puts the end in 1970 and so closes the
  // window even with support.
  const asked = messages.findLast(({ isOurs, at }) => !isOurs && at >= closedAt)?.at ?? 0;
  // Support extends the window only once the first day is over. Thirty hours after the question, a
  // customer with support can be answered for another 138 hours, as human_agent; without it the
  // window ended six hours ago.
  const isSupport = !!customer.hasSupport && asked + day < Date.now();
  const end = asked + (isSupport ? 7 * day : day);
  if (end > Date.now()) {
    return {
      can_reply: true,
      reply_window_ends_at: serverTime(end),
      reply_window_reason: "",
      reply_mode: isSupport ? "human_agent" : "standard",
    };
  }
  const reason =
    "Instagram lets a business answer for 24 hours. This customer has to write again first.";
  return {
    can_reply: false,
    reply_window_ends_at: "",
    reply_window_reason: customer.isSilent ? "" : reason,
    reply_mode: "closed",
  };
}

function preview({ text, attachments, delivery_status, metadata }: Message) {
  // Comes first, so that the text of a deleted message doesn't show up in the list.
  if (delivery_status === "deleted") return "Message deleted";
  if (text) return text.slice(0, 120);
  if (metadata?.media_id) return "Shared a post";
  const type = attachments?.[0]?.type;
  return type ? `Sent ${type === "image" ? "a photo" : "an attachment"}` : "";
}

/** Makes an address absolute, as all are that Instagram gives. */
export type Absolute = (address: string) => string;

export function asThread(thread: Thread, absolute: Absolute, closedAt?: number): InstagramThread {
  const { customer, messages, owner, linked, snoozedUntil } = thread;
  const { username = "", display_name = "", isVerified } = customer;
  // Without a picture and a username this is an empty string, which is passed on without calling
  // absolute.
  const picture = customer.picture ?? (username && `/pictures/avatar/${username}.svg`);
  const last = messages.at(-1);
  return {
    id: thread.id,
    username,
    display_name,
    profile_picture_url: picture && absolute(picture),
    is_verified: !!isVerified,
    unread_count: thread.unread,
    last_message_at: serverTime(lastAt(thread)),
    last_message_preview: last ? preview(last) : "",
    last_message_direction: last?.isOurs ? "outbound" : "inbound",
    assigned_admin: owner ? { id: owner.id, username: owner.username } : null,
    linked_user: linked
      ? { id: linked.member.id, username: linked.member.username, avatar: linked.member.avatar }
      : null,
    linked_at: linked ? serverTime(linked.at) : "",
    priority: thread.priority,
    is_snoozed: (snoozedUntil ?? 0) > Date.now(),
    snoozed_until: snoozedUntil ? serverTime(snoozedUntil) : "",
    tags: thread.tags,
    workflow_status: thread.state,
    ...replyWindow(thread, closedAt),
  };
}

export function asMessage(message: Message, thread: Thread, absolute: Absolute): InstagramMessage {
  const { at, isOurs, by, readAt, attachments, ...facts } = message;
  // What stands before the facts is a default that they may replace. What follows them wins, so
  // direction and times come from isOurs, at and readAt.
  return {
    reply_to_meta_message_id: "",
    edited_at: "",
    edit_count: 0,
    is_unsupported: false,
    delivery_status: isOurs ? "sent" : "received",
    error_message: "",
    deleted_at: "",
    ...facts,
    thread_id: thread.id,
    direction: isOurs ? "outbound" : "inbound",
    attachments: attachments?.map((each) => ({ ...each, url: each.url && absolute(each.url) })),
    sent_at: serverTime(at),
    read_at: readAt ? serverTime(readAt) : "",
    sent_by_admin: by ? { id: by.id, username: by.username, avatar: by.avatar } : null,
  };
}

export const asNote = ({ id, content, at, by }: Note): InstagramThreadNote => ({
  id,
  content,
  created_at: serverTime(at),
  admin: by ? { username: by.username } : null,
});
