import { type Call, caller, refuse } from "./call.ts";
import { type Account, hiddenFrom } from "./world/accounts.ts";
import { conversationsOf } from "./world/messages/messages.ts";
import type { World } from "./world/world.ts";

/** The conversation in the path's `:id`. Refuses whoever isn't in it, or has left. */
export function askedConversation(c: Call, world: World) {
  const conversation =
    conversationsOf(world).find(c.req.param("id") ?? "") ?? refuse(404, "No such conversation");
  if (conversation.members.has(caller(c))) return conversation;
  return refuse(403, "You aren't in this conversation");
}

type Chat = { title?: string; members: { keys: () => Iterable<Account> } };

/** A block stops both sides. */
export function refuseBlocked(c: Call, world: World, { title, members }: Chat) {
  const hidden = hiddenFrom(caller(c), world.accounts);
  if (title || ![...members.keys()].some(({ id }) => hidden.includes(id))) return;
  refuse(403, "You can't message this player");
}
