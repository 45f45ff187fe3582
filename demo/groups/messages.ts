import type { MessageEmbedPayload } from "@/api/records/embeds";
import { type Call, caller, type Endpoints, refuse, writer } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { asPerson, hiddenFrom } from "../world/accounts.ts";
import { conversationsOf, type StoredConversation, type StoredMessage } from "../world/messages.ts";
import { serverTime } from "../world/time.ts";

function asConversation(conversation: StoredConversation, viewer: Account) {
  const { id, title, avatar, createdAt, members, messages, seen } = conversation;
  const partner = members.find((member) => member !== viewer);
  const last = messages.at(-1);
  const record = {
    id,
    unread_count: messages.length - (seen.get(viewer) ?? 0),
    created_at: serverTime(createdAt),
    last_message_at: last && serverTime(last.at),
    last_message: last && {
      sender_user_id: last.sender.id,
      content: last.content,
      message_type: last.type,
    },
  };
  if (title) return { ...record, kind: "squad", title, avatar, member_count: members.length };
  if (!partner) return record;
  const { id: user_id, ...person } = asPerson(partner);
  return { ...record, kind: "direct", title: partner.username, partner: { user_id, ...person } };
}

const asMessage = (message: StoredMessage, conversationId: string, viewer: Account) => ({
  id: message.id,
  conversation_id: conversationId,
  message_type: message.type,
  content: message.content,
  created_at: serverTime(message.at),
  is_unsent: false,
  is_own: message.sender === viewer,
  sender: asPerson(message.sender),
  reply_to: null,
  reactions: [],
  viewer_reaction: "",
  ...message.card?.(),
});

/** Conversations between two people and in squads. */
export const endpoints: Endpoints = (app, world) => {
  const known = () => conversationsOf(world());
  const find = (c: Call) =>
    known()
      .of(caller(c))
      .find(({ id }) => id === c.req.param("id")) ?? refuse(404, "No such conversation");

  const send = (c: Call, to: StoredConversation, body: Record<string, unknown>) => {
    const { content, ...card } = body;
    const [type] = Object.keys(card);
    if (typeof content === "string") known().send(to, writer(c), { content });
    else if (type) {
      known().send(to, writer(c), { type, card: () => card as MessageEmbedPayload });
    } else refuse(400, "There is nothing to send");
    return asMessage(to.messages.at(-1) as StoredMessage, to.id, caller(c));
  };

  app.get("/api/messages/conversations", (c) => {
    const user = caller(c);
    const own = known().of(user);
    return c.json({ conversations: own.map((each) => asConversation(each, user)) });
  });

  app.get("/api/messages/conversations/:id", (c) => {
    const user = caller(c);
    const conversation = find(c);
    const { id, messages, seen } = conversation;
    const limit = Number(c.req.query("limit") ?? 50);
    seen.set(user, messages.length);
    return c.json({
      conversation: asConversation(conversation, user),
      messages: messages.slice(-limit).map((message) => asMessage(message, id, user)),
    });
  });

  app.post("/api/messages/conversations/:id/messages", async (c) =>
    c.json(send(c, find(c), await c.req.json<Record<string, unknown>>())),
  );

  app.post("/api/messages/direct/:userId", async (c) => {
    const user = caller(c);
    const partner = world().account(c.req.param("userId")) ?? refuse(404, "No such player");
    if (hiddenFrom(user, world().accounts).includes(partner.id)) {
      return refuse(403, "You can't message this player");
    }
    const body = await c.req.json<Record<string, unknown>>();
    const conversation = known().direct(user, partner);
    if (Object.keys(body).length) send(c, conversation, body);
    return c.json({ conversation: asConversation(conversation, user) });
  });
};
