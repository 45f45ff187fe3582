/*
 * Takes the Instagram part of the service through its inbox, comments, publishing and login. The
 * requests go through the app in memory, mostly as the administrator, and a test usually changes
 * something with one request and looks for the effect with another. The state is reset before each
 * test, so the fixed numbers below describe the initial demo data.
 */
import type {
  InstagramComment,
  InstagramMedia,
  InstagramMediaInsight,
  InstagramMessage,
  InstagramStatus,
  InstagramSyncResult,
  InstagramThreadDetail,
  InstagramThreadList,
} from "@/api/records/instagram";
import { createAsk } from "./ask.ts";
import { createService } from "./service.ts";
import { pace, pass } from "./world/pace.ts";

// Set once for the whole file. It isn't put back, because Jest loads modules afresh for each test
// file.
pace.factor = 0;
const service = createService();
const askAs = createAsk(service);
/**
 * Fixes the prefix and the administrator. Tests that need another account call askAs with the full
 * path.
 */
const ask = <T>(path: string, method?: string, body?: object) =>
  askAs<T>(`/api/instagram/${path}`, "admin", method, body);
// The service and the ask functions are made once, so a reset has to renew the world inside the
// same service object.
beforeEach(() => service.reset());

const inbox = async () => (await ask<InstagramThreadList>("threads")).answer;

/**
 * Reads the inbox anew on each call, so it also shows later changes. It throws for an unknown
 * name, which fails the test with that name and not with an undefined id.
 */
async function threadOf(name: string) {
  const found = (await inbox()).threads?.find(({ username }) => username === name);
  if (!found) throw new Error(`No conversation with ${name}`);
  return found;
}

const posts = async () => (await ask<{ media: InstagramMedia[] }>("media")).answer.media;

const idOf = (name: string) => service.world.byName(name)?.id;

/** Goes through the login page, and returns what it tells the app. */
async function logIn(account: string) {
  const { answer } = await ask<{ auth_url: string }>("connect/start", "POST", {
    next_path: "tavoro://instagram-callback",
  });
  // The state from the login address is sent back with the form, as it ties the form to the login
  // that was started. The outcome is a parameter of the redirect, which app.request doesn't
  // follow. Without a location header new URL throws and the test fails.
  const form = new FormData();
  form.set("state", new URL(answer.auth_url).searchParams.get("state") ?? "");
  form.set("account", account);
  const { headers } = await service.app.request("/instagram-login", { method: "POST", body: form });
  return new URL(headers.get("location") ?? "").searchParams.get("instagram");
}

// Reading and changing requests are both in the table. The ids needn't belong to anything: 403 is
// expected, and not 404, so the access check has to come before any lookup.
test.each([
  ["GET", "status"],
  ["GET", "threads"],
  ["GET", "threads/1"],
  ["GET", "operators"],
  ["GET", "saved-replies"],
  ["GET", "messaging-profile"],
  ["GET", "media"],
  ["GET", "insights/overview"],
  ["POST", "connect/start"],
  ["DELETE", "comments/1"],
])("whoever runs the venue only has no access: %s %s", async (method, path) => {
  expect((await askAs(`/api/instagram/${path}`, "bellhop", method)).status).toBe(403);
});

test("an answer is in the conversation, leads the inbox and is read later", async () => {
  const { id } = await threadOf("weekend.wanda");
  const sent = await ask<{ message: InstagramMessage }>(`threads/${id}/messages`, "POST", {
    type: "text",
    content: " Come on over! ",
  });
  // The text comes back trimmed, and nobody has read it at this moment.
  expect(sent.answer.message).toMatchObject({ text: "Come on over!", read_at: "" });

  // Lets the service go on before the conversation is read again, where read_at must now be
  // filled.
  await pass(0);
  const { answer } = await ask<InstagramThreadDetail>(`threads/${id}?limit=60`);
  // The pattern asks only for a digit, so it tells a time from the empty value without fixing the
  // moment.
  expect(answer.messages?.at(-1)).toMatchObject({
    id: sent.answer.message.id,
    sent_by_admin: { username: "admin" },
    read_at: expect.stringMatching(/\d/),
  });
  expect((await inbox()).threads?.[0]).toMatchObject({
    id,
    last_message_direction: "outbound",
    last_message_preview: "Come on over!",
  });
});

test("reading a conversation marks it as read for everybody", async () => {
  // Taken before the conversation is opened, since opening it is what clears its 12 unread
  // messages. The total is compared with this value because other conversations have unread
  // messages of their own.
  const before = await inbox();
  const { id, unread_count } = await threadOf("mum_of_two_dancers");
  expect(unread_count).toBe(12);
  await ask(`threads/${id}`);
  expect((await inbox()).total_unread).toBe(Number(before.total_unread) - 12);
});

test("customers can't be answered once their window has closed, until they write again", async () => {
  const { id } = await threadOf("last.minute.lena");
  // The same message is sent both times, so only the state of the window can explain the different
  // answers: 409 when closed, 200 once the customer has written.
  const send = () => ask(`threads/${id}/messages`, "POST", { type: "text", content: "Hi" });
  await service.app.request("/api/preview/instagram/closed");
  expect((await send()).status).toBe(409);
  expect(await threadOf("last.minute.lena")).toMatchObject({ can_reply: false });
  await service.app.request("/api/preview/instagram/written");
  expect((await send()).status).toBe(200);
});

test("what one administrator decides about a conversation, the others see", async () => {
  // Kept to compare with at the end, where each of three counts moves by exactly one.
  const before = (await inbox()).counts;
  const { id } = await threadOf("harbour.steps");
  const change = (body: object) => ask(`threads/${id}`, "PATCH", body);
  // Assigning takes the conversation out of the unassigned ones. The next change resolves it,
  // which moves one from active to resolved.
  await change({ assigned_admin_user_id: idOf("frontdesk"), tags: ["a", "b"] });
  await change({ linked_user_id: idOf("mina"), workflow_status: "resolved" });
  // A minute ahead is enough for the conversation to be still snoozed when it is read below.
  await change({ snoozed_until: new Date(Date.now() + 60_000).toISOString() });
  await ask(`threads/${id}/notes`, "POST", { content: "Calls back" });

  // Read as another administrator, to show that the decisions belong to the conversation and not
  // to the one who made them.
  const { answer } = await askAs<InstagramThreadDetail>(
    `/api/instagram/threads/${id}`,
    "frontdesk",
  );
  expect(answer).toMatchObject({
    thread: {
      assigned_admin: { username: "frontdesk" },
      linked_user: { username: "mina" },
      is_snoozed: true,
      tags: ["a", "b"],
    },
    notes: [{ content: "Calls back", admin: { username: "admin" } }],
  });
  expect((await inbox()).counts).toEqual({
    active: Number(before?.active) - 1,
    unassigned: Number(before?.unassigned) - 1,
    resolved: Number(before?.resolved) + 1,
  });

  // Spreading the string gives nine tags of one character each, the space included.
  expect((await change({ tags: [..."nine tags"] })).status).toBe(400);
  // The same account was accepted above as the linked user, so being linked and being assigned
  // have different conditions.
  expect((await change({ assigned_admin_user_id: idOf("mina") })).status).toBe(400);
});

test("a sync brings what is new once", async () => {
  const sync = async () => (await ask<InstagramSyncResult>("sync", "POST", {})).answer;
  // The first sync takes in everything that is waiting, so a second one straight after it must
  // find nothing.
  expect(await sync()).toMatchObject({ threads_synced: 2, messages_added: 5 });
  expect(await sync()).toEqual({ threads_synced: 0, messages_added: 0, profiles_refreshed: 0 });
});

test("another account has conversations of its own, and nothing is left of the former one", async () => {
  const { id } = await threadOf("harbour.steps");
  expect(await logIn("")).toBe("error");
  expect(await logIn("corvane")).toBe("connected");
  expect((await inbox()).threads).toHaveLength(45);

  // Without a connection the status and the inbox still answer, the latter empty. A known
  // conversation gives 404, and the media give 409.
  await ask("connection", "DELETE");
  expect((await ask<InstagramStatus>("status")).answer).toMatchObject({ connected: false });
  expect(await inbox()).toMatchObject({ threads: [], total_unread: 0 });
  expect((await ask(`threads/${id}`)).status).toBe(404);
  expect((await ask("media")).status).toBe(409);

  expect(await logIn("corvane.juniors")).toBe("connected");
  // A fresh connection to this account starts with an empty inbox, and its five conversations
  // arrive only with the sync.
  expect((await inbox()).threads).toEqual([]);
  await ask("sync", "POST", {});
  expect((await inbox()).threads).toHaveLength(5);
});

test("comments are answered, hidden and deleted", async () => {
  const [reel] = await posts();
  const path = `media/${reel?.id}/comments`;
  const comments = async () => (await ask<{ comments: InstagramComment[] }>(path)).answer.comments;
  // Both ids are taken before anything changes, as the second comment is gone afterwards.
  const [first, second] = await comments();
  await ask(`comments/${first?.id}/replies`, "POST", { message: "Thanks!" });
  await ask(`comments/${first?.id}`, "PATCH", { hidden: true });
  await ask(`comments/${second?.id}`, "DELETE");
  await ask(path, "PATCH", { enabled: false });
  // The deleted comment's place is taken by the reply, which follows the comment that it answers.
  // Hiding keeps a comment in this list and only marks it.
  expect((await comments()).slice(0, 2)).toMatchObject([
    { id: first?.id, hidden: true },
    { username: "corvane", text: "Thanks!" },
  ]);
  // Read again, because the posts fetched at the start don't show the later changes.
  expect((await posts())[0]).toMatchObject({ comments_count: 50, comment_enabled: false });

  // A comment can be answered privately once. The second try gives 409 even though the text is the
  // same.
  const whisper = () =>
    ask(`comments/${first?.id}/private-reply`, "POST", { message: "Between us" });
  expect((await whisper()).status).toBe(200);
  expect((await whisper()).status).toBe(409);
});

test("an uploaded picture is published, and has figures", async () => {
  const form = new FormData();
  // The content isn't a real picture. The declared type is what counts, and it must come back when
  // the file is fetched at the end.
  form.set("media", new File(["pixels"], "pads.png", { type: "image/png" }));
  const { url } = (await ask<{ url: string }>("content/assets", "POST", form)).answer;
  const publish = (media_url: string) =>
    ask<{ media_id: string }>("content/publish", "POST", {
      media_type: "IMAGE",
      media_url,
      caption: "New pads",
    });
  // Only an address that the upload gave is accepted here; one from elsewhere gives 400.
  expect((await publish("http://elsewhere.example/a.png")).status).toBe(400);
  const { media_id: id } = (await publish(url)).answer;
  // The new post must lead both the list of media and that of the figures.
  expect((await posts())[0]).toMatchObject({ id, media_url: url, caption: "New pads" });
  const { answer } = await ask<{ media: InstagramMediaInsight[] }>("insights/media");
  expect(answer.media[0]?.media?.id).toBe(id);
  expect((await service.app.request(url)).headers.get("content-type")).toBe("image/png");
});
