/*
 * Handles conversations between two people and in squads: reading, sending, editing, unsending,
 * reactions and pins. A request first resolves its conversation, then, where one is named, the
 * message in it, with a stricter lookup for the caller's own messages. Text, cards, photos and
 * stomps all end in the same send function, which checks blocks, stores the message, notifies
 * squad members and sets off a possible answer. Stored messages are turned into records for the
 * person who asks.
 */
import type { MessageEmbedPayload } from "@/api/records/embeds";
import { type Call, caller, type Endpoints, refuse, writer } from "../call.ts";
import { askedConversation, refuseBlocked } from "../conversation.ts";
import type { Account } from "../world/accounts.ts";
import { keepFile } from "../world/files.ts";
import { imageSize } from "../world/imageSize.ts";
import { cardTypes } from "../world/messages/cards.ts";
import {
  pin,
  react,
  read,
  type StoredConversation,
  type StoredMessage,
  startTyping,
  unsend,
  whoTypes,
} from "../world/messages/conversations.ts";
import { conversationsOf } from "../world/messages/messages.ts";
import { asConversation, asMessage, asThread, pinsOf, search } from "../world/messages/records.ts";
import { answerIfThere } from "../world/messages/replies.ts";
import { notify, takeBack } from "../world/notify.ts";
import { excerpt } from "../world/topics.ts";
import type { World } from "../world/world.ts";

/**
 * Beside the two named fields a body may carry a card, whose field name tells its kind.
 */
type NewMessage = { content?: string; reply_to_message_id?: string } & Partial<MessageEmbedPayload>;

const place = "/api/messages/conversations/:id";

/**
 * Notifying and unsending share this link, as takeBack is given it to find the notifications of a
 * message.
 */
const linkOf = ({ id }: StoredConversation) => `/conversation/${id}`;

/** Members of a squad choose what they are notified of. A conversation of two has its badge. */
function notifyMembers(world: World, squad: StoredConversation, from: Account, content: string) {
  // Only squads have a title, so its absence marks a conversation of two.
  if (!squad.title) return;
  const message = excerpt(content);
  const link = linkOf(squad);
  for (const [to, { notifications, mentions }] of squad.members) {
    const isMentioned = content.toLowerCase().includes(`@${to.username.toLowerCase()}`);
    // A member gets one notification at most. A mention reaches those who want mentions even with
    // notifications off. Whoever has mentions off but notifications on gets the ordinary one.
    if (isMentioned && mentions) {
      notify(world, to, { from, title: `${from.username} mentioned you`, message, link });
    } else if (notifications) {
      notify(world, to, { from, title: `${from.username} in ${squad.title}`, message, link });
    }
  }
}

/** Conversations between two people and in squads. */
export const endpoints: Endpoints = (app, world) => {
  const known = () => conversationsOf(world());
  const asked = (c: Call) => askedConversation(c, world());

  function askedMessage(c: Call, { messages }: StoredConversation) {
    const found = messages.find(({ id }) => id === c.req.param("message"));
    // An unsent message can still be in the list under its id. Treating it as missing keeps it
    // from being edited, pinned or reacted to.
    return found && found.type !== "unsent" ? found : refuse(404, "This message is gone");
  }

  function askedOwn(c: Call, conversation: StoredConversation) {
    const message = askedMessage(c, conversation);
    return message.sender === caller(c) ? message : refuse(403, "This isn't your message");
  }

  // Blocks are checked before anything is stored or announced. The possible answer isn't awaited,
  // so the sender's response doesn't wait for it.
  function send(c: Call, to: StoredConversation, facts: Partial<StoredMessage>) {
    refuseBlocked(c, world(), to);
    const sender = caller(c);
    const message = known().send(to, sender, facts);
    notifyMembers(world(), to, sender, message.content);
    void answerIfThere(world(), to, sender);
    return asMessage(message, to, sender);
  }

  function sendWritten(c: Call, to: StoredConversation, body: NewMessage) {
    const { content = "", reply_to_message_id, ...card } = body;
    // What remains after the two named fields is the card, and its first key is the kind. A body
    // of { content: "hi" } leaves an empty card, so kind is undefined and a plain message is sent.
    const [kind] = Object.keys(card) as (keyof typeof cardTypes)[];
    // Only written text needs writer, so a card alone goes without that check. With neither text
    // nor card there is nothing to send.
    if (content.trim()) writer(c);
    else if (!kind) return refuse(400, "There is nothing to send");
    // No id, or one that isn't in this conversation, gives undefined, and the message is sent as
    // no reply.
    const answered = to.messages.find(({ id }) => id === reply_to_message_id);
    const facts = { content: content.trim(), answered };
    return send(c, to, kind ? { ...facts, type: cardTypes[kind], card: () => card } : facts);
  }

  app.get("/api/messages/conversations", (c) => {
    const user = caller(c);
    const own = known().of(user);
    return c.json({ conversations: own.map((each) => asConversation(each, user)) });
  });

  app.get(place, (c) => {
    const user = caller(c);
    const conversation = asked(c);
    const { before, limit } = c.req.query();
    // Only opening the newest part marks the conversation as read. Paging back with before
    // doesn't.
    if (!before) read(conversation, user);
    return c.json(asThread(conversation, user, { before, limit: Number(limit ?? 50) }));
  });

  app.post("/api/messages/direct/:user", async (c) => {
    const user = caller(c);
    const partner = world().account(c.req.param("user")) ?? refuse(404, "No such player");
    if (partner === user) return refuse(400, "This is you");
    // There may be no conversation yet, so the check gets an object with just the partner as
    // member. It runs before direct, so a refusal leaves no conversation behind.
    refuseBlocked(c, world(), { members: new Set([partner]) });
    const conversation = known().direct(user, partner);
    const body = await c.req.json<NewMessage>();
    // An empty object merely opens the conversation, and any field in it makes this a message to
    // send.
    if (Object.keys(body).length) sendWritten(c, conversation, body);
    return c.json({ conversation: asConversation(conversation, user) });
  });

  app.put(`${place}/pin`, async (c) => {
    const member = asked(c).members.get(caller(c));
    const { pinned } = await c.req.json<{ pinned: boolean }>();
    // The pin belongs to the caller's membership, so the other members' lists don't change. The
    // theme below belongs to the conversation and changes for all.
    if (member) member.isPinned = pinned;
    return c.json({ ok: true });
  });

  app.put(`${place}/theme`, async (c) => {
    const conversation = asked(c);
    conversation.theme = (await c.req.json<{ theme: string }>()).theme;
    return c.json({ conversation: asConversation(conversation, caller(c)) });
  });

  app.post(`${place}/stomp`, (c) => {
    const conversation = asked(c);
    // Stomps take turns, whatever else was written in between. If the latest is the caller's,
    // someone else has to stomp first. With none so far, last is undefined and anyone may begin.
    const last = conversation.messages.findLast(({ type }) => type === "stomp");
    if (last?.sender === caller(c)) return refuse(409, "They owe you a stomp first.");
    return c.json(send(c, conversation, { type: "stomp", content: "👟 STOMP! Your turn." }));
  });

  app.get(`${place}/typing`, (c) =>
    c.json({ typing: whoTypes(asked(c)).map(({ id, username }) => ({ user_id: id, username })) }),
  );

  app.post(`${place}/typing`, (c) => {
    startTyping(asked(c), caller(c));
    return c.json({ ok: true });
  });

  app.get(`${place}/messages/search`, (c) =>
    c.json({ results: search(asked(c), c.req.query("q") ?? "") }),
  );

  app.post(`${place}/messages`, async (c) =>
    c.json(sendWritten(c, asked(c), await c.req.json<NewMessage>())),
  );

  app.post(`${place}/messages/image`, async (c) => {
    const to = asked(c);
    const form = await c.req.formData();
    const photo = form.get("image");
    if (!(photo instanceof Blob) || !photo.type.startsWith("image/")) {
      return refuse(400, "Only photos can be sent");
    }
    // Without the field, form.get returns null, which equals no id, so the photo is sent as no
    // reply.
    const answered = to.messages.find(({ id }) => id === form.get("reply_to_message_id"));
    const size = imageSize(new Uint8Array(await photo.arrayBuffer()));
    const image = { url: keepFile(world(), photo), ...size };
    return c.json(send(c, to, { type: "image", image, answered }));
  });

  app.put(`${place}/messages/:message`, async (c) => {
    const user = writer(c);
    const conversation = asked(c);
    const message = askedOwn(c, conversation);
    const { content = "" } = await c.req.json<{ content?: string }>();
    if (!content.trim()) return refuse(400, "There is nothing to send");
    refuseBlocked(c, world(), conversation);
    // Changes the stored message in place and doesn't go through send, so an edit notifies nobody
    // and sets off no answer.
    Object.assign(message, { content: content.trim(), editedAt: Date.now() });
    return c.json(asMessage(message, conversation, user));
  });

  app.delete(`${place}/messages/:message`, (c) => {
    const conversation = asked(c);
    const message = askedOwn(c, conversation);
    // Sender and text are taken before unsend touches the message, because takeBack needs the same
    // sender, link and excerpt that the notification was made with.
    const { sender: from, content } = message;
    takeBack(world(), { from, link: linkOf(conversation), message: excerpt(content) });
    unsend(conversation, message);
    return c.json({ ok: true });
  });

  app.post(`${place}/messages/:message/reactions`, async (c) => {
    const conversation = asked(c);
    // Uses askedMessage, not askedOwn: reacting to and pinning other people's messages is allowed.
    const message = askedMessage(c, conversation);
    const { reaction } = await c.req.json<{ reaction: string }>();
    react(message, caller(c), reaction);
    return c.json(asMessage(message, conversation, caller(c)));
  });

  app.put(`${place}/messages/:message/pin`, async (c) => {
    const conversation = asked(c);
    const { pinned } = await c.req.json<{ pinned: boolean }>();
    pin(conversation, askedMessage(c, conversation), pinned);
    return c.json({ pinned_messages: pinsOf(conversation) });
  });
};
