/*
 * Lets administrators read, answer and organise conversations with customers. The threads belong
 * to the Instagram connection, so without one the list is empty and each single thread is gone.
 * Handlers find a thread, change that object in place and answer with a record made from it. Input
 * is checked before anything is stored, so a refused request leaves the conversation's messages,
 * notes and settings as they were.
 */
import type { InstagramSendInput, InstagramThreadChanges } from "@/api/groups/instagram";
import type {
  InstagramMessage,
  InstagramOperator,
  InstagramThread,
  InstagramThreadDetail,
  InstagramThreadList,
  InstagramThreadNote,
} from "@/api/records/instagram";
import { isAdmin } from "@/shell/access";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { absoluteFor } from "../../instagram.ts";
import { withId } from "../../world/ids.ts";
import { createNote } from "../../world/instagram/desks.ts";
import {
  asMessage,
  asNote,
  asThread,
  byLatest,
  createMessage,
  type Message,
  replyWindow,
  type Thread,
} from "../../world/instagram/threads.ts";
import { instagramOf } from "../../world/instagram.ts";
import { pass } from "../../world/pace.ts";

const place = "/api/instagram/threads/:id";

/** Conversations with customers. */
export const endpoints: Endpoints = (app, world) => {
  const known = () => instagramOf(world());
  const threads = () => known().connection?.threads ?? [];
  const closedAt = () => known().connection?.closedAt;
  const recordOf = (c: Call, thread: Thread) => asThread(thread, absoluteFor(c), closedAt());

  // Checks for an administrator before looking for the thread, so others can't learn which ids
  // exist.
  function asked(c: Call) {
    administrator(c);
    return withId(threads(), c.req.param("id")) ?? refuse(404, "This conversation is gone.");
  }

  app.get("/api/instagram/threads", (c) => {
    administrator(c);
    // Sorts a copy, which leaves the connection's own list in its order.
    const all = threads().toSorted(byLatest);
    // Everything that isn't resolved counts as active: of ten threads with three resolved, seven
    // are active. The unread total still includes resolved ones.
    const active = all.filter(({ state }) => state !== "resolved");
    return c.json({
      threads: all.map((thread) => recordOf(c, thread)),
      total_unread: all.reduce((sum, { unread }) => sum + unread, 0),
      counts: {
        active: active.length,
        unassigned: active.filter(({ owner }) => !owner).length,
        resolved: all.length - active.length,
      },
    } satisfies InstagramThreadList);
  });

  app.get(place, (c) => {
    const thread = asked(c);
    // Opening a thread marks it as read. This comes before the record is made, so the answer
    // already shows zero.
    thread.unread = 0;
    // Takes the end of the list, where new messages are pushed, and so the latest 60 by default.
    const messages = thread.messages.slice(-Number(c.req.query("limit") ?? 60));
    return c.json({
      thread: recordOf(c, thread),
      messages: messages.map((message) => asMessage(message, thread, absoluteFor(c))),
      notes: thread.notes.map(asNote),
    } satisfies InstagramThreadDetail);
  });

  /** What a reply holds for the customer. */
  function contentOf(input: InstagramSendInput): Partial<Message> {
    // Only posts of the connected business can be shared.
    if (input.type === "media_share") {
      const post = withId(known().connection?.business.posts ?? [], input.media_id);
      if (!post) return refuse(404, "This post is gone.");
      const url = `/instagram-post/${post.id}`;
      return {
        metadata: { media_id: post.id },
        attachments: [{ type: "share", url, title: post.caption }],
      };
    }
    if (input.type === "image") {
      const { attachment_url, attachment_title: title = "" } = input;
      if (!/^https?:\/\//.test(attachment_url)) return refuse(400, "Upload the picture first.");
      // Instagram serves it from an address of its own.
      const url = `${attachment_url}?served=instagram`;
      return { text: title, attachments: [{ type: "image", url, title }] };
    }
    // Text is trimmed before it is measured, so blanks alone count as nothing, and exactly 1,000
    // characters still pass. A missing type is treated as plain text.
    const text = input.content?.trim();
    if (!text) return refuse(400, "There is nothing to send.");
    if (text.length > 1_000) return refuse(400, "Instagram takes 1,000 characters at most.");
    if (input.type === "quick_replies") {
      return { text, metadata: { quick_replies: input.quick_replies } };
    }
    return input.type === "button" ? { text, metadata: { buttons: input.buttons } } : { text };
  }

  app.post(`${place}/messages`, async (c) => {
    const by = administrator(c);
    const thread = asked(c);
    const input = await c.req.json<InstagramSendInput>();
    const content = contentOf(input);
    await pass(world().random.int(1_000, 3_000));
    // The window is checked after the wait because it may close, or the connection may change, in
    // the meantime.
    const { can_reply, reply_window_reason } = replyWindow(thread, closedAt());
    if (!can_reply) return refuse(409, reply_window_reason || "The reply window is closed.");
    if (thread.customer.refusal) return refuse(409, thread.customer.refusal);
    const message = createMessage(world(), {
      ...content,
      message_type: input.type ?? "text",
      at: Date.now(),
      isOurs: true,
      by,
    });
    thread.messages.push(message);
    // Not awaited, so the answer goes out before the customer has read the message. The stored
    // object is changed later, and the next reading of the thread shows it.
    void pass(10_000).then(() => {
      message.readAt = Date.now();
    });
    const record: InstagramMessage = asMessage(message, thread, absoluteFor(c));
    return c.json({ message: record });
  });

  app.patch(place, async (c) => {
    const thread = asked(c);
    const changes = await c.req.json<InstagramThreadChanges>();
    const { workflow_status, priority, tags, snoozed_until } = changes;
    const { assigned_admin_user_id: owner, linked_user_id: member } = changes;
    // Turns an empty id into undefined, which clears the field, and refuses an unknown one.
    const found = (id: typeof owner) =>
      id ? (world().account(id) ?? refuse(404, "No such player.")) : undefined;
    // Changes are gathered here and written together at the end. If a later field is refused, the
    // earlier ones haven't touched the thread. A key that is present but undefined clears its
    // field, while an absent key leaves it alone.
    const next: Partial<Thread> = {};
    if (workflow_status) next.state = workflow_status;
    if (priority) next.priority = priority;
    // Eight tags pass and nine are refused. An empty list is truthy, so it removes all tags.
    if (tags) next.tags = tags.length > 8 ? refuse(400, "Use up to eight tags.") : tags;
    if (snoozed_until !== undefined) {
      const until = Date.parse(snoozed_until);
      // The comparison is negated so that unreadable text, which parses to NaN, is refused like a
      // past time. Empty text skips the check and ends the snooze. There is no return here: refuse
      // itself has to stop the handler.
      if (snoozed_until && !(until > Date.now())) refuse(400, "Choose a time in the future.");
      next.snoozedUntil = until || undefined;
    }
    if (owner !== undefined) {
      next.owner = found(owner);
      if (next.owner && !isAdmin(next.owner)) refuse(400, "Only administrators own conversations.");
    }
    if (member !== undefined) {
      const account = found(member);
      // Keeps the time of linking along with the member, so linking the same member again renews
      // it.
      next.linked = account && { member: account, at: Date.now() };
    }
    Object.assign(thread, next);
    const record: InstagramThread = recordOf(c, thread);
    return c.json({ thread: record });
  });

  app.get("/api/instagram/operators", (c) => {
    administrator(c);
    const operators: InstagramOperator[] = world()
      .accounts.filter(isAdmin)
      .map(({ id, username }) => ({ id, username }));
    return c.json({ operators });
  });

  app.post(`${place}/notes`, async (c) => {
    const by = administrator(c);
    const thread = asked(c);
    const { content } = await c.req.json<{ content?: string }>();
    if (!content?.trim()) return refuse(400, "The note is empty.");
    const stored = createNote(world(), { content: content.trim(), at: Date.now(), by });
    // Notes are kept newest first, unlike messages, which are added at the end.
    thread.notes.unshift(stored);
    const note: InstagramThreadNote = asNote(stored);
    return c.json({ note });
  });

  app.delete(`${place}/notes/:note`, (c) => {
    const thread = asked(c);
    const note = withId(thread.notes, c.req.param("note")) ?? refuse(404, "This note is gone.");
    thread.notes = thread.notes.filter((each) => each !== note);
    return c.json({ ok: true });
  });
};
