/*
 * Follows reports from the players who make them to the admin who resolves them, and checks that
 * blocked players vanish from public lists. All tests here share one service that is not reset, so
 * each must cope with, or undo, what has been done before it.
 */
import type { FeedItem } from "@/api/records/social";
import { createAsk } from "./ask";
import { createService } from "./service";

const ask = createAsk(createService());
const path = "/api/moderation/reports";

type Report = { id: number; target_id: unknown; removable: boolean };

test("a reported post is removed once, for everybody who has reported it", async () => {
  const { answer: feed } = await ask<FeedItem[]>("/api/social/feed?scope=global", "mina");
  const [post, other] = feed.filter(({ type }) => type === "post");
  const report = (name: string, target_id: unknown) =>
    ask(path, name, "POST", { target_type: "post", target_id, reason: "spam", details: "" });
  // Two reports concern the same post and a third another one, so that resolving one of them can
  // be seen to close its twin and leave the third open.
  await report("mina", post?.id);
  await report("juno", post?.id);
  await report("juno", other?.id);

  const open = async () => (await ask<{ reports: Report[] }>(path, "admin")).answer.reports;
  const before = await open();
  const [first] = before.filter(({ target_id }) => target_id === post?.id);
  expect(first?.removable).toBe(true);
  const { answer } = await ask<{ removed: boolean }>(`${path}/${first?.id}`, "admin", "PATCH", {
    status: "resolved",
    action: "content_removed",
  });
  expect(answer.removed).toBe(true);
  expect((await ask(`/api/social/posts/${post?.id}`, "mina")).status).toBe(404);
  expect(await open()).toEqual(before.filter(({ target_id }) => target_id !== post?.id));
});

test.each([
  "/api/social/activity?group=plays",
  "/api/social/recent-activity",
  "/api/social/replay-comments/latest?limit=12",
  "/api/explore/people?q=holly",
  "/api/explore/activity?limit=100",
])("%s leaves out players whom the viewer has blocked", async (list) => {
  const name = "holly_golightfoot";
  const isListed = async () =>
    JSON.stringify((await ask(list, "santi")).answer).includes(`"${name}"`);
  const { answer } = await ask<{ id: string }>(`/api/auth/user/username/${name}`, "santi");
  const block = `/api/moderation/blocks/${answer.id}`;
  // Without this check a list that never showed the player would pass the next one for nothing.
  expect(await isListed()).toBe(true);
  await ask(block, "santi", "PUT");
  expect(await isListed()).toBe(false);
  // The next address in the table starts by expecting the player to be listed, so the block has to
  // go again.
  await ask(block, "santi", "DELETE");
});
