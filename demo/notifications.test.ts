/*
 * Checks which deeds reach whose notification tray, with what title and link, and when they
 * disappear again. Most tests act through requests and read the tray as the player concerned; the
 * last two also reach into the world behind the service, to pick a suitable score and to gather
 * ids. The service is reset before each test, which matters because the trays are already filled
 * at the start and their sizes are compared exactly.
 */
import type { NotificationTrayAnswer } from "@/api/records/account";
import type { FeedItem } from "@/api/records/social";
import { createAsk } from "./ask";
import { createService } from "./service";
import { commentsOf } from "./world/comments";
import { feedOf } from "./world/feed/feed";
import { notificationsOf } from "./world/notify";
import { songListsOf } from "./world/songs/lists";

const service = createService();
const ask = createAsk(service);
const idOf = (username: string) => service.world.byName(username)?.id;
beforeEach(() => service.reset());

async function tray(username: string) {
  const { answer } = await ask<NotificationTrayAnswer>("/api/auth/notifications", username);
  return answer.notifications ?? [];
}

/**
 * Pairs the start of a link with the address that serves the same thing. Swapping one for the
 * other turns "/post/7" into "/api/social/posts/7", and a profile link into a search for the name
 * after the encoded @.
 */
const places = [
  ["/post/", "/api/social/posts/"],
  ["/upscore/", "/api/social/upscores/"],
  ["/clear/", "/api/social/clears/"],
  ["/play/", "/api/social/plays/"],
  ["/profile/%40", "/api/auth/search?q="],
] as const;

test("the tray tells at the start of what is really there", async () => {
  const own = await tray("mina");
  expect(own).toHaveLength(7);
  expect(own.filter(({ read }) => !read)).toHaveLength(4);
  const titles = own.map(({ title }) => title).join();
  for (const deed of ["pumped", "commented", "follows", "beat"]) expect(titles).toContain(deed);
  const links = own.map(({ link = "" }) => link);
  const addresses = places.flatMap(([page, place]) =>
    links.filter((link) => link.startsWith(page)).map((link) => link.replace(page, place)),
  );
  // Guards the loop below, which would pass without checking anything if no link matched.
  expect(addresses).toHaveLength(5);
  for (const address of addresses) {
    // A status of 200 is not enough, since anything() also turns down an answer of null.
    expect(await ask(address, "mina")).toMatchObject({ status: 200, answer: expect.anything() });
  }
  expect(await tray("newcomer")).toHaveLength(1);
  const forAdmin = (await tray("admin")).map(({ title }) => title);
  expect(forAdmin).toContainEqual(expect.stringMatching(/^New report/));
});

test("whom a deed concerns hears of it, but not of their own, nor of a blocked player's", async () => {
  const form = new FormData();
  form.append("content", "Good evening");
  const { answer } = await ask<FeedItem>("/api/social/posts", "dax", "POST", form);
  const place = `/api/social/posts/${answer.id}`;
  const say = async (username: string, content: string, parent_id?: unknown) =>
    (await ask<{ id: number }>(`${place}/comments`, username, "POST", { content, parent_id }))
      .answer;
  // New entries stand at the top, so the first three are looked at and those from the start of the
  // world stay out of it.
  const heard = async (username: string) =>
    (await tray(username)).slice(0, 3).map(({ title, link }) => [title, link]);
  const link = `/post/${answer.id}`;

  // Dax's pump of his own post must add nothing, and mirae's three pumps must add one entry.
  // Otherwise the three places read below would not have room for the comment and the new follower
  // as well.
  await ask(`${place}/pump`, "dax", "POST");
  for (const _ of [1, 2, 3]) await ask(`${place}/pump`, "mirae", "POST");
  const { id } = await say("mirae", "You too");
  await say("dax", "Thanks", id);
  await ask(`/api/social/follow/${idOf("dax")}`, "newcomer", "POST");
  expect((await heard("dax")).sort()).toEqual([
    ["mirae commented on your post", link],
    ["mirae pumped your post", link],
    ["newcomer follows you", "/profile/%40newcomer"],
  ]);
  expect(await heard("mirae")).toContainEqual(["dax replied to your comment", link]);

  // Mirae's entries are already in the tray by now, so the block has to hide old ones too, not
  // just stop new ones.
  await ask(`/api/moderation/blocks/${idOf("mirae")}`, "dax", "PUT");
  expect(String(await heard("dax"))).not.toContain("mirae");
});

test("a deleted comment or post leaves no notification behind", async () => {
  const form = new FormData();
  form.append("content", "Good evening");
  const { answer: post } = await ask<FeedItem>("/api/social/posts", "mina", "POST", form);
  const place = `/api/social/posts/${post.id}`;
  const body = { content: "Typed in anger" };
  const { answer } = await ask<{ id: number }>(`${place}/comments`, "dax", "POST", body);
  await ask(`${place}/pump`, "dax", "POST");
  // Only entries that link to this post count, which keeps those from the start of the world out.
  const heard = async () =>
    (await tray("mina"))
      .filter(({ link }) => link === `/post/${post.id}`)
      .map(({ title }) => title);
  expect(await heard()).toHaveLength(2);
  // The address names no post: the comment's id alone is enough to find it.
  await ask(`/api/social/plays/comments/${answer.id}`, "dax", "DELETE");
  expect(await heard()).toEqual(["dax pumped your post"]);
  await ask(place, "mina", "DELETE");
  expect(await heard()).toEqual([]);
});

test("players hear whose new score is better than theirs", async () => {
  // Taken off the world and called on its own, byName must work without its "this".
  const { byName, plays } = service.world;
  const [theo, mina] = [byName("theo.pads"), byName("mina")];
  // Looks for a good score of mina's on a chart that theo.pads has never played, so that the one
  // added below is his first there and passes hers.
  const best = [...plays.bests(mina?.id ?? "").values()].find(
    ({ chart, result }) => result.score > 900_000 && !plays.bests(theo?.id ?? "").has(chart.id),
  );
  if (!theo || !best) throw new Error("Mina has passed nothing alone");
  // The lead of 1,212 is large enough to show the thousands separator in the message.
  const { plays: added } = plays.add(theo, { chart: best.chart, score: best.result.score + 1_212 });
  expect((await tray("mina"))[0]).toMatchObject({
    title: `theo.pads beat your score on ${best.chart.song.title}`,
    message: "By 1,212 points.",
    link: `/play/${added[0]?.id}`,
  });
});

test("things of different kinds never share an id, now or later", async () => {
  await tray("mina");
  const { world } = service;
  const items = feedOf(world).recent();
  const lists = songListsOf(world).all;
  const all = [
    items,
    items.flatMap((item) => commentsOf(world).on(item)),
    world.plays.all,
    notificationsOf(world).all,
    lists,
    lists.flatMap((list) => list.items),
    world.songs.charts,
  ].flatMap((kind: readonly { id?: unknown }[]) => kind.map(({ id }) => Number(id)));
  expect(new Set(all).size).toBe(all.length);
});
