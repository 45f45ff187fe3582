/*
 * Follows live sessions through the service: how they look in the feed, in lists, on profiles and
 * on their own page, and how one runs from its start to its recap. The helpers read the same
 * session by different addresses and as different viewers, so the tests can compare the answers.
 * Time is moved by replacing Date.now, and the plays of a running session appear as that time
 * passes.
 */
import type {
  LiveDirectory,
  LiveEndResult,
  LiveProfile,
  LiveSession,
  LiveSessionDetail,
} from "@/api/records/live";
import type { FeedItem } from "@/api/records/social";
import { getStructuredSongPayload, isPassingPlay } from "@/kit/live/liveSession";
import { readPostBody } from "@/kit/posts/postBody";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { pace } from "./world/pace";
import { minute } from "./world/time";

/**
 * Both are replaced before each test. The helpers read these variables when they are called, so
 * they reach the current service and not the first one.
 */
let service = createService();
let ask = createAsk(service);
const sessions = "/api/live/sessions";
const account = (name: string) => service.world.byName(name) as Account;

const read = async (id: unknown, viewer = "mina") =>
  (await ask<LiveSessionDetail>(`${sessions}/${id}`, viewer)).answer;
const directory = async (viewer?: string) =>
  (await ask<LiveDirectory>(`${sessions}?limit=36`, viewer)).answer.sessions ?? [];
const profile = async (name: string, viewer: string) =>
  (await ask<LiveProfile>(`/api/live/profile/${account(name).id}`, viewer)).answer;
const goLive = async (host: string, wish = {}) =>
  (await ask<{ session: LiveSession }>(sessions, host, "POST", wish)).answer.session;

beforeEach(() => {
  // Each test gets a world of its own, so a session started in one isn't in the lists of the next.
  pace.factor = 0;
  service = createService();
  ask = createAsk(service);
});

// Restores the clock as well. A mocked Date.now left in place would shift the next test's world.
afterEach(() => {
  pace.factor = 1;
  jest.restoreAllMocks();
});

test("a session has the same title and songs in the feed, on its page, in lists and on the profile", async () => {
  const { answer: items } = await ask<FeedItem[]>("/api/social/feed?scope=global", "mina");
  // Posts without a recap give an empty list and drop out. The length is checked next, as the loop
  // below would pass without testing anything if there were none.
  const told = items.flatMap((item) => readPostBody(item).live ?? []);
  expect(told.length).toBeGreaterThan(1);
  for (const recap of told) {
    const { session, summary } = await read(recap.sessionId);
    expect([session?.title, summary?.songCount]).toEqual([recap.sessionTitle, recap.songCount]);
    const { ended_sessions } = await profile(String(recap.hostUsername), "mina");
    // The whole session object is compared, so the profile must agree with the session's page in
    // every field and not just in its title.
    expect(ended_sessions).toContainEqual(
      expect.objectContaining({ session, message_count: recap.messageCount }),
    );
  }
  for (const { session } of await directory("mina")) {
    expect((await read(session?.id)).session).toEqual(session);
  }
});

test("one running session has everything that a room can show", async () => {
  // The session is picked by its state and its video, not by an id or title.
  const [full] = (await directory("mina")).filter(
    ({ session }) => session?.status === "live" && session.youtube_video_id,
  );
  const { session, plays = [], messages = [], summary } = await read(full?.session?.id);
  expect(session?.participants?.map(({ status }) => status)).toEqual([
    "active",
    "active",
    "active",
    "left",
  ]);
  expect(plays?.length).toBeGreaterThan(40);
  expect(plays?.filter((play) => !isPassingPlay(play)).length).toBeGreaterThan(2);
  // System messages are in the list but are left out of the count, so the summary says 60 as well.
  expect(messages?.filter(({ is_system }) => !is_system)).toHaveLength(60);
  expect(summary?.messageCount).toBe(60);
  expect(messages?.map(({ username }) => username)).toContain("grumble");
  // Messages without a song payload are filtered out first. The set then counts the distinct kinds
  // among the rest, and the room must show five.
  const types = messages?.filter(getStructuredSongPayload).map(({ message_type }) => message_type);
  expect(new Set(types).size).toBe(5);
  expect(summary?.hr?.hr_avg).toBeGreaterThan(0);
});

test("a session from going live to its recap", async () => {
  const before = (await directory()).length;
  const { id, title } = await goLive("mina");
  expect(title).toBe("mina live session");
  const path = `${sessions}/${id}`;
  const send = (name: string, way: string, method = "POST", body = {}) =>
    ask<LiveEndResult & { error?: string }>(path + way, name, method, body);

  // Her earlier session is over.
  expect((await directory()).length).toBe(before);
  expect((await profile("mina", "theo.pads")).active_session?.session?.id).toBe(id);

  // These are tried before anything is allowed, while the host is still alone in charge. An
  // administrator can't name a co-host here, yet may end the session further down.
  const refused: [number, string, string, string, object?][] = [
    [403, "theo.pads", "", "PATCH", { stream_url: "https://a.example" }],
    [403, "admin", "/cohosts", "POST", { user_id: account("santi").id }],
    [403, "theo.pads", "/end", "POST"],
    [403, "juno", "/messages", "POST", { message: "Hi" }],
  ];
  for (const [status, name, way, method, body] of refused) {
    expect((await send(name, way, method, body)).status).toBe(status);
  }
  // Now the host names the co-host and sets the stream, whose video id is later read from the
  // address. The other player's message is stored trimmed.
  await send("mina", "/cohosts", "POST", { user_id: account("santi").id });
  await send("mina", "", "PATCH", { stream_url: "https://youtu.be/abcdefghijk" });
  await send("theo.pads", "/messages", "POST", { message: " Hi " });
  await send("theo.pads", "/presence");

  const now = Date.now();
  // Moves the clock 45 seconds on and stops it there. By then the session has two plays, and three
  // more messages follow the one that was sent.
  jest.spyOn(Date, "now").mockReturnValue(now + 0.75 * minute);
  const { session, plays, messages } = await read(id);
  expect(session).toMatchObject({ cohost_count: 1, youtube_video_id: "abcdefghijk" });
  expect(plays).toHaveLength(2);
  expect(messages?.map(({ message }) => message)).toEqual([
    "Hi",
    ...Array(3).fill(expect.anything()),
  ]);
  // The plays of the session must also be found among the world's plays, not only in the room.
  expect(plays?.map(({ play_id }) => !!service.world.plays.play(play_id))).toEqual([true, true]);

  // The next request to end it gets a 504, but the session is ended all the same. That is why the
  // host's own try gives 409 and the recap is already in the feed, with both plays counted.
  service.next(`POST ${path}/end`, { status: 504, afterwards: true });
  expect((await send("admin", "/end")).status).toBe(504);
  expect((await send("mina", "/end")).status).toBe(409);
  const { answer: posts } = await ask<FeedItem[]>("/api/social/feed?scope=global", "mina");
  expect(readPostBody(posts[0] as FeedItem).live).toMatchObject({ sessionId: id, songCount: 2 });
});

test("an unlisted session is only listed for those who play in it", async () => {
  const { id } = await goLive("newcomer", { is_unlisted: true, title: "Secret" });
  // Looks for the session by its id in the list that this viewer gets, so other sessions don't
  // matter.
  const sees = async (viewer: string) =>
    (await directory(viewer)).some(({ session }) => session?.id === id);
  expect([await sees("newcomer"), await sees("mina")]).toEqual([true, false]);
  // Another viewer's look at the host's profile mustn't reveal the session either.
  expect((await profile("newcomer", "mina")).active_session).toBeUndefined();
  const now = Date.now();
  // After 21 seconds the first play is there. The viewer is the one who couldn't see the session
  // in the list, so its id is enough to open it. toMatchObject compares the length of arrays, so
  // there must be exactly one play.
  jest.spyOn(Date, "now").mockReturnValue(now + 21_000);
  expect(await read(id)).toMatchObject({
    session: { title: "Secret" },
    plays: [{ user_id: account("newcomer").id }],
  });
});
