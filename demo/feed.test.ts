/*
 * Reads and changes the social side of the service as several players: feed, posts, pumps, photos,
 * blocks, the activity ledger and talk on replays. Small helpers wrap the routes, and most tests
 * act as one player and then look as another. The service is shared and never reset, so what a
 * test writes or blocks stays for those after it. The exact counts in the first test therefore
 * need it to run before the others.
 */
import type {
  ActivityEntry,
  ActivityPage,
  FeedItem,
  LiveSessionSummary,
  PumperEntry,
  SocialCounts,
} from "@/api/records/social";
import { readPostBody } from "@/kit/posts/postBody";
import { parseList } from "@/lib/jsonList";
import { createAsk } from "./ask";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);
const idOf = (username: string) => service.world.byName(username)?.id;

/**
 * Pages are read until an empty one comes. At 20 a page, 130 items fill six pages and half of the
 * seventh, and the eighth ends the loop.
 */
async function feed(scope: string, username = "mina") {
  const items: FeedItem[] = [];
  for (let page = 1; ; page++) {
    const { answer } = await ask<FeedItem[]>(
      `/api/social/feed?page=${page}&scope=${scope}`,
      username,
    );
    if (!answer.length) return items;
    expect(answer.length).toBeLessThanOrEqual(20);
    items.push(...answer);
  }
}

const ownPosts = async (username: string, viewer = "mina") =>
  (await ask<FeedItem[]>(`/api/social/posts/user/${idOf(username)}`, viewer)).answer;

/**
 * Each photo is appended under the same key, which keeps them all and in order. The photo test
 * relies on that when it reads the second one.
 */
async function write(username: string, content: string, photos: Blob[] = []) {
  const form = new FormData();
  form.append("content", content);
  for (const photo of photos) form.append("images", photo);
  return (await ask<FeedItem>("/api/social/posts", username, "POST", form)).answer;
}

const activity = async (query = "") =>
  (await ask<ActivityPage>(`/api/social/activity?${query}`, "mina")).answer;

/**
 * Gives the different lengths that a list has among the items, with each length once however many
 * items share it.
 */
const sizes = (items: FeedItem[], field: "upscores_json" | "clears_json" | "plays_json") =>
  new Set(items.map((item) => parseList<object>(item[field]).length));

test("the feed has what screens must cope with", async () => {
  const items = await feed("global");
  expect([items, await feed("following"), await feed("me")].map(({ length }) => length)).toEqual([
    130, 65, 12,
  ]);
  for (const field of ["upscores_json", "clears_json", "plays_json"] as const) {
    // `arrayContaining` asks that each of these lengths occurs somewhere and lets others occur
    // too.
    expect([...sizes(items, field)]).toEqual(expect.arrayContaining([1, 5, 6, 12]));
    // At least one item must carry the list as text, which is the form that `parseList` has to
    // decode.
    expect(new Set(items.map((item) => typeof item[field]))).toContain("string");
  }
  expect(items.filter(({ username }) => !username).length).toBeGreaterThan(2);
  expect(items.map((item) => item.pump_count)).toEqual(expect.arrayContaining([0, 1, 40]));
  // One of forty is by somebody whom she has blocked.
  expect(items.map((item) => item.comment_count)).toEqual(expect.arrayContaining([0, 1, 39]));

  const own = await ownPosts("mina");
  expect(own).toHaveLength(24);
  expect(await ownPosts("newcomer")).toEqual([]);
  for (const posts of [own, items.filter(({ type }) => type === "post")]) {
    const bodies = posts.map(readPostBody);
    // Text, images and badge are set aside, so what remains in each body are its records. A post
    // must have none, one or six of them filled, and all three cases must occur.
    const cards = bodies.map(({ text, images, badge, ...records }) =>
      Object.values(records).filter(Boolean),
    );
    expect(new Set(cards.map(({ length }) => length))).toEqual(new Set([0, 1, 6]));
    expect(bodies.map(({ images }) => images.length)).toEqual(expect.arrayContaining([0, 1, 2, 9]));
    expect(bodies.filter(({ badge }) => badge)).toHaveLength(1);
    expect(bodies.map(({ text }) => text).join()).not.toContain("[[");
  }
});

test("a live session knows the heart rate that its post lacks", async () => {
  const live = (await ownPosts("mina"))
    .map((post) => readPostBody(post).live)
    .find((record) => record && !record.hr);
  // The session is asked for by another player than its owner. It must repeat every field of the
  // record in the post and add the heart rate.
  const { answer } = await ask<{ summary: LiveSessionSummary }>(
    `/api/live/sessions/${live?.sessionId}`,
    "theo.pads",
  );
  expect(answer.summary).toMatchObject({ ...live, hr: { play_count: expect.any(Number) } });
});

test("a pump is seen by others, in every scope, until it is taken back", async () => {
  const item = (await feed("me")).find(({ type }) => type === "clear");
  const received = async () =>
    (await ask<SocialCounts>(`/api/social/counts/${item?.user_id}`, "mina")).answer.total_pumps;
  // She may have pumps already, so the checks below compare with this total and not with zero.
  const total = Number(await received());
  const place = `/api/social/clears/${item?.id}`;
  const before = item?.pump_count ?? 0;
  await ask(`${place}/pump`, "newcomer", "POST");

  // Type is compared along with id, because the feed mixes clears, posts and other kinds in one
  // list.
  const seen = (items: FeedItem[]) =>
    items.find(({ id, type }) => id === item?.id && type === item?.type);
  expect(seen(await feed("global", "newcomer"))).toMatchObject({
    user_pumped: 1,
    pump_count: before + 1,
  });
  // `pump_count` is the same for everybody, while `user_pumped` depends on who asks: 1 for
  // newcomer and 0 for mina.
  expect(seen(await feed("me"))).toMatchObject({ user_pumped: 0, pump_count: before + 1 });
  expect(await received()).toBe(total + 1);
  const { answer } = await ask<PumperEntry[]>(`${place}/pumps`, "mina");
  expect(answer[0]).toMatchObject({ username: "newcomer", created_at: expect.any(String) });
  // The route is a toggle: the same request that gave the pump takes it back, and the count
  // returns to where it began.
  expect(await ask(`${place}/pump`, "newcomer", "POST")).toMatchObject({
    answer: { pumped: false, pump_count: before },
  });
});

test("a post with photos reaches followers, takes comments, and is nowhere after its deletion", async () => {
  const photos = ["one", "two"].map((text) => new Blob([text], { type: "image/png" }));
  // The spaces around the text are there to be trimmed: the feed is expected to have “Look!”.
  const post = await write("theo.pads", " Look! ", photos);
  const place = `/api/social/posts/${post.id}`;
  await ask(`${place}/comments`, "mina", "POST", { content: "Wow" });

  const [first] = await feed("following");
  expect(first).toMatchObject({ content: "Look!", username: "theo.pads", comment_count: 1 });
  const photo = await service.app.request(String(first?.images?.[1]));
  expect([photo.headers.get("content-type"), await photo.text()]).toEqual(["image/png", "two"]);
  // A function, because the newest link is asked for twice, before and after the deletion.
  const latest = async () => (await activity()).items[0]?.link;
  expect(await latest()).toBe(`/post/${post.id}`);

  // Mina can see the post but isn't its author, so her attempt gets 403 and the post stays for the
  // real deletion.
  expect((await ask(place, "mina", "DELETE")).status).toBe(403);
  await ask(place, "theo.pads", "DELETE");
  expect((await feed("following"))[0]?.content).not.toBe("Look!");
  expect((await ownPosts("theo.pads"))[0]?.content).not.toBe("Look!");
  expect(await latest()).not.toBe(`/post/${post.id}`);
  for (const path of [place, `${place}/comments`, `${place}/pumps`]) {
    expect((await ask(path, "mina")).status).toBe(404);
  }
});

test("a block hides the posts and ends the follow", async () => {
  // There must be posts to hide. Otherwise the empty list after the block would prove nothing.
  expect(await ownPosts("theo.pads")).not.toEqual([]);
  await ask(`/api/moderation/blocks/${idOf("theo.pads")}`, "mina", "PUT");
  expect(await ownPosts("theo.pads")).toEqual([]);
  // The block works both ways: he no longer sees her posts either. Nothing lifts it afterwards, so
  // the tests below run with it in force.
  expect(await ownPosts("mina", "theo.pads")).toEqual([]);
  expect((await feed("following")).map(({ username }) => username)).not.toContain("theo.pads");
});

/**
 * Follows the cursors from the newest entry to the oldest. An empty `before` starts at the top,
 * and a null cursor ends the recursion.
 */
async function ledger(before = ""): Promise<ActivityEntry[]> {
  const { items, next_cursor } = await activity(`before=${before}`);
  return next_cursor ? [...items, ...(await ledger(next_cursor))] : items;
}

test("the ledger goes on where it was left, whatever comes in the meantime", async () => {
  expect(await ledger()).toHaveLength(130);
  for (const group of ["plays", "posts", "players", "competition"]) {
    expect((await activity(`group=${group}`)).items).not.toEqual([]);
  }

  const { next_cursor } = await activity();
  const second = await activity(`before=${next_cursor}`);
  // The new post lands above the cursor. Were pages counted by offset, each entry would move down
  // by one and the second page would change.
  await write("mina", "Hello");
  expect(await activity(`before=${next_cursor}`)).toEqual(second);
});

test("players are told what others say of their replays", async () => {
  const path = "/api/social/replay-comments/latest?limit=25&mine=1";
  // The request asks for 25, but the route gives 12 at most.
  expect((await ask<{ items: object[] }>(path, "mina")).answer.items).toHaveLength(12);
  expect((await ask(path, "newcomer")).answer).toEqual({ items: [] });
});
