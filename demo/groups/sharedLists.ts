/*
 * Lists the song lists shared with a conversation and lets a caller join one. Both answers use the
 * same summary, which is written from the caller's point of view.
 */
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { askedConversation } from "../conversation.ts";
import { type Account, asPerson } from "../world/accounts.ts";
import { conversationsOf } from "../world/messages.ts";
import { type SharedList, sharedListsOf } from "../world/sharedLists.ts";

const asSummary = ({ id, name, owner, charts, members }: SharedList, viewer: Account) => ({
  id,
  name,
  owner: asPerson(owner),
  itemCount: charts.length,
  memberCount: members.size,
  isMember: members.has(viewer),
});

/** Song lists that players share with a conversation. */
export const endpoints: Endpoints = (app, world) => {
  // Searches only the lists of the caller's own conversations, so a list shared elsewhere is
  // answered like one that doesn't exist.
  const asked = (c: Call) =>
    conversationsOf(world())
      .of(caller(c))
      .flatMap((conversation) => sharedListsOf(world()).of(conversation))
      .find(({ id }) => String(id) === c.req.param("list")) ?? refuse(404, "No such list");

  app.get("/api/songs/lists/shared/by-conversation/:id", (c) => {
    const lists = sharedListsOf(world()).of(askedConversation(c, world()));
    return c.json({ sharedLists: lists.map((list) => asSummary(list, caller(c))) });
  });

  app.post("/api/songs/lists/shared/:list/join", (c) => {
    const list = asked(c);
    // Members are a set of accounts, so joining twice changes nothing and the count stays right.
    list.members.add(caller(c));
    return c.json(asSummary(list, caller(c)));
  });
};
