/*
 * Lets players keep lists of charts: create, rename, copy, reorder and delete them, change their
 * items and share them in a conversation. Routes for one list find it through askedList, which
 * looks only among the caller's own lists. They then change the stored list and mostly answer with
 * all of it, with progress worked out for its owner. The order of a list is simply the order of
 * its items array.
 */
import type { NewListItem, SongList } from "@/api/records/lists";
import { type Call, caller, type Endpoints, refuse, writer } from "../../call.ts";
import { refuseBlocked } from "../../conversation.ts";
import { conversationsOf } from "../../world/messages/messages.ts";
import { progressOn, songListsOf, type WorldList } from "../../world/songs/lists.ts";
import { sharedListsOf } from "../../world/songs/sharedLists.ts";
import type { World } from "../../world/world.ts";

const longestName = 60;

/**
 * The sortOrder sent out is the place in the array, written last so that it wins over a stored
 * value. The owner is left out of the reply and serves only to work out the progress.
 */
const asSongList = (world: World, { owner, items, ...list }: WorldList): SongList => ({
  ...list,
  items: items.map((item, sortOrder) => ({
    ...item,
    ...progressOn(world, owner, item),
    sortOrder,
  })),
});

/**
 * A missing name becomes an empty one and is refused the same way. Length is measured after
 * trimming, so 60 letters with spaces around them pass.
 */
function checkName(name = "") {
  const trimmed = name.trim();
  if (trimmed && trimmed.length <= longestName) return trimmed;
  return refuse(400, `A list needs a name of at most ${longestName} letters`);
}

/** A player's own lists of charts. */
export const endpoints: Endpoints = (app, world) => {
  const ownLists = (c: Call) => {
    const owner = caller(c);
    return songListsOf(world()).all.filter((list) => list.owner === owner);
  };
  // Another player's list gives the same 404 as one that doesn't exist, because the search never
  // leaves the caller's own lists.
  const askedList = (c: Call) =>
    ownLists(c).find(({ id }) => String(id) === c.req.param("id")) ?? refuse(404, "No such list");
  const askedItem = (c: Call, { items }: WorldList) =>
    items.find(({ id }) => String(id) === c.req.param("item")) ??
    refuse(404, "This chart isn't in the list");
  const bodyOf = <Body>(c: Call) => c.req.json<Partial<Body>>();
  const answer = (c: Call, list: WorldList) => c.json(asSongList(world(), list));

  app.get("/api/songs/lists", (c) =>
    c.json({ lists: ownLists(c).map((list) => asSongList(world(), list)) }),
  );

  app.post("/api/songs/lists", async (c) => {
    const { name } = await bodyOf<WorldList>(c);
    return answer(c, songListsOf(world()).create(caller(c), checkName(name)));
  });

  app.put("/api/songs/lists/:id", async (c) => {
    const list = askedList(c);
    // The name is checked before it is assigned, so a refused one leaves the list as it was.
    list.name = checkName((await bodyOf<WorldList>(c)).name);
    return answer(c, list);
  });

  app.post("/api/songs/lists/:id/clone", async (c) => {
    const { owner, name, items } = askedList(c);
    // Cutting the old name to 55 letters leaves room for the five of " copy", so the default name
    // fits the limit of 60.
    const copy = (await bodyOf<WorldList>(c)).name ?? `${name.slice(0, longestName - 5)} copy`;
    const addedAt = Date.now();
    // Spreads each item into a new object, so the new addedAt doesn't reach the items of the
    // original list.
    const charts = items.map((item) => ({ ...item, addedAt }));
    return answer(c, songListsOf(world()).create(owner, checkName(copy), charts));
  });

  app.delete("/api/songs/lists/:id", (c) => {
    const { all } = songListsOf(world());
    // An unknown id must be refused before splice runs: indexOf would give -1, and splice would
    // then take out the last list of all players.
    all.splice(all.indexOf(askedList(c)), 1);
    return c.json({ success: true });
  });

  app.post("/api/songs/lists/:id/items", async (c) => {
    const list = askedList(c);
    // The length from before the call tells whether the chart was added; if it hasn't grown, the
    // request is refused. The bulk route below makes no such check and answers with the list
    // either way.
    const { length } = list.items;
    songListsOf(world()).add(list, [await c.req.json<NewListItem>()]);
    if (list.items.length === length) return refuse(409, "This chart is already in the list");
    return answer(c, list);
  });

  app.post("/api/songs/lists/:id/bulk-items", async (c) => {
    const list = askedList(c);
    const { items = [] } = await bodyOf<{ items: NewListItem[] }>(c);
    songListsOf(world()).add(list, items);
    return answer(c, list);
  });

  app.delete("/api/songs/lists/:id/items/:item", (c) => {
    const list = askedList(c);
    const item = askedItem(c, list);
    list.items = list.items.filter((each) => each !== item);
    return answer(c, list);
  });

  app.put("/api/songs/lists/:id/items/:item/target", async (c) => {
    const list = askedList(c);
    const item = askedItem(c, list);
    const { target = "PASS" } = await bodyOf<NewListItem>(c);
    // The changed item is a new object at the same place, so the order stays. A body without a
    // target sets "PASS".
    list.items = list.items.map((each) => (each === item ? { ...item, target } : each));
    return answer(c, list);
  });

  // Charts that the new order doesn't name come last.
  app.put("/api/songs/lists/:id/reorder", async (c) => {
    const list = askedList(c);
    const { itemIds = [] } = await bodyOf<{ itemIds: unknown[] }>(c);
    // Ids are compared as text, so 3 and "3" both work. For items 1, 2, 3 and an order of [3] the
    // places are 1, 1 and 0; the stable sort gives 3, 1, 2, so unnamed charts keep their order
    // among themselves.
    const order = itemIds.map(String);
    const placeOf = ({ id }: { id: number }) => {
      const place = order.indexOf(String(id));
      return place < 0 ? order.length : place;
    };
    list.items = [...list.items].sort((a, b) => placeOf(a) - placeOf(b));
    return answer(c, list);
  });

  app.post("/api/songs/lists/:id/share", async (c) => {
    const user = writer(c);
    const list = askedList(c);
    const { conversationId } = await bodyOf<{ conversationId: unknown }>(c);
    const conversation = conversationsOf(world()).find(String(conversationId));
    // An unknown conversation and one without this player get the same answer, so the reply
    // doesn't tell which it was. This must come before refuseBlocked, which needs a conversation.
    if (!conversation?.members.has(user)) return refuse(404, "No such conversation");
    refuseBlocked(c, world(), conversation);
    const { id } = sharedListsOf(world()).share(list, conversation);
    return c.json({ sharedList: { id } });
  });
};
