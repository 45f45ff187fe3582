/*
 * Serves song lists that were shared into conversations, and lets players join and leave them.
 * What a caller may open by id follows from the conversations they are in: those are gathered
 * first, then the lists of each, and the wanted list is sought among them. Membership of a list is
 * a separate set, changed in place by joining and leaving. Reading a list works out the progress
 * of its members afresh from the world's plays and lists.
 */
import type { SharedList, SharedListDetail } from "@/api/records/lists";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { askedConversation } from "../../conversation.ts";
import { type Account, asPerson } from "../../world/accounts.ts";
import { conversationsOf } from "../../world/messages/messages.ts";
import { progressOn } from "../../world/songs/lists.ts";
import { type SharedList as StoredList, sharedListsOf } from "../../world/songs/sharedLists.ts";
import type { World } from "../../world/world.ts";

/**
 * isMember depends on who is looking, so the same list gives different summaries to different
 * viewers.
 */
const asSummary = ({ id, name, owner, items, members }: StoredList, viewer: Account) =>
  ({
    id,
    name,
    owner: asPerson(owner),
    itemCount: items.length,
    memberCount: members.size,
    isMember: members.has(viewer),
  }) satisfies SharedList;

function asMember(world: World, { items }: StoredList, member: Account) {
  // Progress is worked out per item for this member, and the totals are drawn from the same array
  // so they agree with it: three items of which two are complete give completed 2 and total 3.
  const progress = items.map((item) => {
    const { attempts, isComplete } = progressOn(world, member, item);
    return { itemId: item.id, attempts, isComplete };
  });
  return {
    userId: member.id,
    username: member.username,
    avatar: member.avatar,
    completed: progress.filter(({ isComplete }) => isComplete).length,
    total: progress.length,
    items: progress,
  };
}

/** Song lists that players share with a conversation. */
export const endpoints: Endpoints = (app, world) => {
  // Being in a conversation is enough to reach its lists; having joined them is not required, or
  // nobody could open a list in order to join it.
  const reachable = (c: Call) =>
    conversationsOf(world())
      .of(caller(c))
      .flatMap((conversation) => sharedListsOf(world()).of(conversation));
  // Ids are compared as strings because the path parameter is text. A list that exists outside the
  // caller's conversations gets the same 404 as one that doesn't exist.
  const asked = (c: Call) =>
    reachable(c).find(({ id }) => String(id) === c.req.param("list")) ??
    refuse(404, "No such list");

  app.get("/api/songs/lists/shared", (c) => {
    const user = caller(c);
    // The owner has the list itself.
    const joined = reachable(c).filter(({ owner, members }) => owner !== user && members.has(user));
    return c.json({ sharedLists: joined.map((list) => asSummary(list, user)) });
  });

  app.get("/api/songs/lists/shared/by-conversation/:id", (c) => {
    // Lists that the caller hasn't joined are included here, with isMember telling them apart.
    const lists = sharedListsOf(world()).of(askedConversation(c, world()));
    return c.json({ sharedLists: lists.map((list) => asSummary(list, caller(c))) });
  });

  app.get("/api/songs/lists/shared/:list", (c) => {
    const list = asked(c);
    return c.json({
      name: list.name,
      owner: asPerson(list.owner),
      isMember: list.members.has(caller(c)),
      members: [...list.members].map((member) => asMember(world(), list, member)),
      items: list.items.map(({ id, chartId, songTitle, mode, level, jacketUrl, target }) => {
        // Copies named fields, so anything else kept on a stored item stays out of the answer.
        return { id, chartId, songTitle, mode, level, jacketUrl, target };
      }),
    } satisfies SharedListDetail);
  });

  app.post("/api/songs/lists/shared/:list/join", (c) => {
    const list = asked(c);
    // members is a set, so joining twice leaves one membership. The summary is built afterwards
    // and therefore counts the newcomer.
    list.members.add(caller(c));
    return c.json(asSummary(list, caller(c)));
  });

  app.delete("/api/songs/lists/shared/:list/leave", (c) => {
    const list = asked(c);
    // Leaving without having joined changes nothing. The list stays reachable through its
    // conversation, so the player can join again.
    list.members.delete(caller(c));
    return c.json(asSummary(list, caller(c)));
  });
};
