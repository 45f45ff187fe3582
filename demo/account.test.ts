/*
 * Checks that registering invents no personal details and that deleting an account removes what it
 * wrote for others to see. Requests go through `ask`, while the world behind the service is read
 * directly for things that no single answer shows. Each test begins with a reset, which replaces
 * the world, so accounts and posts have to be looked up inside the test.
 */
import type { User } from "@/api/records/account";
import type { FeedItem } from "@/api/records/social";
import { createAsk } from "./ask";
import { createService } from "./service";
import { chartTalkOf } from "./world/charts/talk";
import { commentsOf } from "./world/comments";
import { feedOf } from "./world/feed/feed";

const service = createService();
const ask = createAsk(service);
beforeEach(service.reset);

test("a new account knows nothing of its owner", async () => {
  const told = { username: "brand.new", password: "tavoro", email: "" };
  const { answer } = await ask<{ user: User }>("/api/auth/register", undefined, "POST", told);
  const { gender, nationality, height_cm, avatar } = answer.user;
  expect([gender, nationality, height_cm, avatar]).toEqual([null, null, null, null]);
});

// Much of the seeded world is made for these two, or from them.
test.each(["mina", "admin"])("nothing is left of %s once the account is deleted", async (name) => {
  const { world } = service;
  const account = world.byName(name);
  // The post has to be someone else's: the thread must outlive the account, or there would be
  // nothing left to search for its comment.
  const post = feedOf(world)
    .recent()
    .find(({ type, owner }) => type === "post" && owner && owner !== account);
  const comments = `/api/social/posts/${post?.id}/comments`;
  await ask(comments, name, "POST", { content: "Bye" });

  const remove = (password: string) => ask("/api/auth/me", name, "DELETE", { password });
  expect((await remove("wrong")).status).toBe(400);
  expect((await remove("tavoro")).status).toBe(200);

  // `ask` finds accounts by name and would now send no token at all, so the old one is put
  // together from the id kept from before.
  const headers = { authorization: `Bearer demo-${account?.id}` };
  expect((await service.app.request("/api/auth/me", { headers })).status).toBe(401);
  const credentials = { username: name, password: "tavoro" };
  expect((await ask("/api/auth/login", undefined, "POST", credentials)).status).toBe(400);

  const feed = await ask<FeedItem[]>("/api/social/feed?scope=global", "theo.pads");
  const thread = await ask(comments, "theo.pads");
  const { votes, notes } = chartTalkOf(world);
  // JSON.stringify writes a Map or a Set as {}, so an id left among the votes would go unnoticed
  // unless they are spread into arrays.
  const written = [feed.answer, thread.answer, notes, [...votes.values()].map((of) => [...of])];
  // An empty feed would pass the next check without proving anything.
  expect(feed.answer).toHaveLength(20);
  expect(JSON.stringify(written)).not.toContain(account?.id);
  expect(
    commentsOf(world)
      .all()
      .some(({ author }) => author === account),
  ).toBe(false);
});
