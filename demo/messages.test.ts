/*
 * Plays messaging out between named players against one service in this process. Requests go
 * through ask with the acting player's name, and their effect is then read back, often as the
 * other player, from the inbox or the thread. A conversation is mostly looked up by title first,
 * because its id is needed for the addresses that follow. The service is shared by the tests and
 * reset before each one, so none may rely on what another has written.
 */
import type { ConversationInbox, ConversationThread, SquadDetail } from "@/api/records/messages";
import { embedOf } from "@/kit/embeds/embedOf";
import { wait } from "@/lib/wait";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { feedOf } from "./world/feed/feed";
import { pace } from "./world/pace";

const service = createService();
const ask = createAsk(service);
const root = "/api/messages/conversations";
/**
 * An unknown name gives the first account rather than undefined, so a misspelt name acts as the
 * wrong player instead of failing here.
 */
const account = (name: string) => service.world.byName(name) ?? service.world.accounts[0];
const idOf = (name: string) => account(name)?.id;

// Exact figures such as 14 conversations hold only in a world that no earlier test has written to.
// The pace is an imported object that createService is not given, so its factor is set separately.
beforeEach(() => {
  service.reset();
  pace.factor = 0;
});

async function inbox(username: string) {
  const { answer } = await ask<ConversationInbox>(root, username);
  return answer.conversations ?? [];
}

/**
 * Titles depend on who is looking: mina's conversation with the newcomer is called "newcomer" for
 * her and "mina" for the other. Throwing here names the missing pair, where an undefined id would
 * only fail later in some request.
 */
async function find(title: string, username = "mina") {
  const found = (await inbox(username)).find((each) => each.title === title);
  if (!found) throw new Error(`${username} has no conversation with ${title}`);
  return found;
}

const thread = async (id: string, username = "mina", limit = 30) =>
  (await ask<ConversationThread>(`${root}/${id}?limit=${limit}`, username)).answer;

const squad = async (id: string, username = "mina") =>
  (await ask<SquadDetail>(`${root}/${id}/squad`, username)).answer;

test("the first player starts with conversations of every kind", async () => {
  const all = await inbox("mina");
  expect(all).toHaveLength(14);
  expect(all[0]?.is_pinned).toBe(true);
  // The set drops repeats, so this checks which unread counts occur, not how many conversations
  // have them.
  expect(new Set(all.map(({ unread_count }) => unread_count))).toEqual(new Set([0, 3, 5, 12]));
  expect(await find("Singles above 20", "anders")).toMatchObject({ unread_count: 130 });
  const squads = all.filter(({ kind }) => kind === "squad");
  // The role is read from each squad's own details, hence one request per squad. The roles are
  // sorted afterwards so that the order of the inbox does not matter.
  const roles = await Promise.all(
    squads.map(async ({ id }) => (await squad(id)).viewer_membership),
  );
  expect(roles.map((own) => own?.role).sort()).toEqual([
    "creator",
    "member",
    "member",
    "moderator",
  ]);

  const { id } = await find("theo.pads");
  expect((await thread(id, "mina", 200)).messages).toHaveLength(120);
  // The default limit of 30 applies here, so all nine kinds expected below have to occur within
  // that one page, while the request before it needed 200 to get all 120 messages.
  const { messages, pinned_messages } = await thread(id);
  expect(pinned_messages).toHaveLength(3);
  // The kind of an embed wins over the message type, which is used only where embedOf finds
  // nothing. Comparing sets makes an unexpected kind fail as well as a missing one.
  const kinds = messages.map((each) => embedOf(each)?.kind ?? each.message_type);
  expect(new Set(kinds)).toEqual(
    new Set(
      "text image unsent stomp share challenge_card list_share link_share note_thread".split(" "),
    ),
  );
});

/**
 * The status is handed back unchecked, so the same helper serves for messages that are meant to be
 * refused.
 */
const say = (id: string, username: string, body: object) =>
  ask<{ id: string; code?: string }>(`${root}/${id}/messages`, username, "POST", body);

test("what one writes, the other one reads, with a receipt", async () => {
  // The card sent along becomes the first message. Together with "Hello!" it makes the 2 unread
  // ones that the newcomer sees below.
  const { answer } = await ask<{ conversation: { id: string } }>(
    `/api/messages/direct/${idOf("newcomer")}`,
    "mina",
    "POST",
    { challenge_card: { title: "Beat this" } },
  );
  const { id } = answer.conversation;
  expect(await find("newcomer")).toMatchObject({
    id,
    last_message: { message_type: "challenge_card" },
  });
  // The spaces around the text are there to be trimmed: the thread later shows "Hello!".
  const first = await say(id, "mina", { content: " Hello! " });
  expect(await find("mina", "newcomer")).toMatchObject({ unread_count: 2, title: "mina" });

  await say(id, "newcomer", { content: "Hi", reply_to_message_id: first.answer.id });
  const seen = await thread(id, "newcomer");
  // The card has no text of its own, hence the empty content. Ownership is told from the reader's
  // side, so only the newcomer's "Hi" is true.
  expect(seen.messages.map(({ content, is_own }) => [content, is_own])).toEqual([
    ["", false],
    ["Hello!", false],
    ["Hi", true],
  ]);
  expect(seen.messages[2]?.reply_to).toMatchObject({ previewText: "Hello!" });
  expect(await find("mina", "newcomer")).toMatchObject({ unread_count: 0 });
  // Mina has asked for nothing since the newcomer's "Hi", so her receipt can stand on that third
  // message only if this very request moves it before the answer is made.
  const read = (await thread(id)).read_receipts?.map((each) => each.last_read_message_id);
  expect(read).toEqual([seen.messages[2]?.id, seen.messages[2]?.id]);
  // Index 0 belongs to the pinned conversation, so the one written to last comes second.
  expect((await inbox("mina"))[1]?.id).toBe(id);
});

test("a message can be changed by its writer, and answered with one reaction by each", async () => {
  const { id } = await find("newcomer");
  const { answer: message } = await say(id, "mina", { content: "One" });
  const place = `${root}/${id}/messages/${message.id}`;
  const tap = (username: string, reaction: string) =>
    ask(`${place}/reactions`, username, "POST", { reaction });
  const last = async () => (await thread(id)).messages.at(-1);

  // The newcomer belongs to the conversation and may react and pin, but changing or deleting is
  // left to the writer.
  expect((await ask(place, "newcomer", "PUT", { content: "Mine" })).status).toBe(403);
  expect((await ask(place, "newcomer", "DELETE")).status).toBe(403);
  await ask(place, "mina", "PUT", { content: "Two" });
  await tap("mina", "wow");
  await tap("newcomer", "fire");
  await tap("newcomer", "wow");
  // The newcomer's "wow" replaces their "fire" instead of joining it: three taps by two players
  // end as a single entry with a count of 2.
  expect(await last()).toMatchObject({
    content: "Two",
    updated_at: expect.any(String),
    reactions: [{ key: "wow", count: 2 }],
    viewer_reaction: "wow",
  });
  // Tapping the reaction one already has takes it back, so the count falls from 2 to 1 and mina's
  // own becomes empty.
  await tap("mina", "wow");
  expect(await last()).toMatchObject({
    reactions: [{ key: "wow", count: 1 }],
    viewer_reaction: "",
  });

  const pinned = await ask<ConversationThread>(`${place}/pin`, "newcomer", "PUT", { pinned: true });
  expect(pinned.answer.pinned_messages).toMatchObject([{ message_id: message.id }]);
  // Deleting keeps the message in its place as an unsent one, but empties its text, reactions and
  // pin. From then on a reaction to it finds nothing and gets 404.
  await ask(place, "mina", "DELETE");
  expect(await last()).toMatchObject({ is_unsent: true, content: "", reactions: [] });
  expect((await thread(id)).pinned_messages).toEqual([]);
  expect((await tap("newcomer", "wow")).status).toBe(404);
});

test("a photo is kept with its size", async () => {
  const { id } = await find("newcomer");
  const png = new Uint8Array(33);
  // Only the start of a PNG is built, without any pixels, so the size has to come from the header.
  // Width and height stand at offset 16 as four bytes each, highest first: 0, 0, 3, 0 is 3 * 256 =
  // 768, and 0, 0, 4, 0 is 4 * 256 = 1,024.
  new DataView(png.buffer).setUint32(0, 0x89504e47);
  png.set([0, 0, 3, 0, 0, 0, 4, 0], 16);
  const form = new FormData();
  form.append("image", new Blob([png], { type: "image/png" }), "photo.png");
  await ask(`${root}/${id}/messages/image`, "mina", "POST", form);
  const sent = (await thread(id)).messages.at(-1);
  expect(sent).toMatchObject({ message_type: "image", image: { width: 768, height: 1_024 } });
  expect((await service.app.request(sent?.image?.url ?? "")).status).toBe(200);
});

test("writing is refused without the guidelines, to blocked players, and for a second stomp", async () => {
  const { id } = await find("newcomer");
  const stomp = (username: string) => ask(`${root}/${id}/stomp`, username, "POST");
  // The entries are awaited one after the other, and the stomps need that order: mina's second
  // gets 409 until the newcomer has stomped back, after which hers is accepted again. The two
  // attempts with grumble show that neither side can write, and dax is refused in a conversation
  // between two others.
  const answers = [
    await say((await find("juno")).id, "juno", { content: "Hi" }),
    await say((await find("grumble")).id, "mina", { content: "Hi" }),
    await say((await find("grumble")).id, "grumble", { content: "Hi" }),
    await stomp("mina"),
    await stomp("mina"),
    await stomp("newcomer"),
    await stomp("mina"),
    await say(id, "dax", { content: "Hi" }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([403, 403, 403, 200, 409, 200, 200, 403]);
  expect(answers[0]?.answer).toMatchObject({ code: "guidelines_required" });
});

test("a squad lives from its creation until the last one leaves", async () => {
  const { answer } = await ask<SquadDetail>("/api/messages/squads", "mina", "POST", {
    title: " Crew ",
  });
  const place = `${root}/${answer.conversation?.id}/squad`;
  const invite = (by: string, name: string) =>
    ask(`${place}/members`, by, "POST", { user_id: idOf(name) });
  // Leaving is the same request as removing, with one's own name in both places.
  const remove = (by: string, name: string) => ask(`${place}/members/${idOf(name)}`, by, "DELETE");
  const promote = (by: string, name: string) =>
    ask(`${place}/members/${idOf(name)}/role`, by, "PUT", { role: "moderator" });
  const rename = (by: string) => ask(place, by, "PUT", { title: "Team" });
  // The order is the test. As a plain member dax may not invite, as a moderator he may invite and
  // remove cobalt, but not promote, rename or remove mina. Once mina has left, her rename is
  // refused and dax's succeeds, so the creator's rights have passed to him.
  const steps = [
    await invite("mina", "dax"),
    await invite("dax", "cobalt"),
    await promote("mina", "dax"),
    await invite("dax", "cobalt"),
    await invite("dax", "newcomer"),
    await promote("dax", "cobalt"),
    await rename("dax"),
    await rename("mina"),
    await remove("dax", "mina"),
    await remove("dax", "cobalt"),
    await remove("mina", "mina"),
    await rename("mina"),
    await rename("dax"),
  ];
  expect(steps.map(({ status }) => status)).toEqual([
    200, 403, 200, 200, 200, 403, 403, 200, 403, 200, 200, 403, 200,
  ]);
  // Of the four who were in, cobalt was removed and mina left, which leaves dax and the newcomer.
  expect(await find("Team", "dax")).toMatchObject({ member_count: 2 });
  await remove("dax", "dax");
  await remove("newcomer", "newcomer");
  expect((await rename("newcomer")).status).toBe(404);
});

test("new plays and posts leave the cards of sent messages as they are", async () => {
  const { id } = await find("theo.pads");
  const cards = async () => (await thread(id)).messages.map(embedOf);
  const before = await cards();
  const { plays, songs } = service.world;
  // A top score on every chart would change any card that looked up its scores anew when read. The
  // plays go straight into the world, without a request.
  const perfect = songs.charts.map((chart) => ({ chart, score: 1_000_000 }));
  for (const name of ["mina", "theo.pads"]) {
    plays.add(account(name) as Account, perfect);
    feedOf(service.world).post(account(name) as Account, { content: "New!" });
  }
  expect(await cards()).toEqual(before);
});

test("one player is there to answer", async () => {
  const { id } = await find("Saffron");
  const before = (await thread(id)).messages.length;
  await say(id, "mina", { content: "Anybody there?" });
  // Skips the earlier messages and mina's own new one. Counting from the start works only while
  // the whole thread fits into the page of 30.
  const answers = async () => (await thread(id)).messages.slice(before + 1);
  // The answer arrives some time after mina's request is done, so the thread is read again until
  // it is there. Without one, the test ends by its timeout.
  while (!(await answers()).length) await wait(5);
  expect(await answers()).toMatchObject([{ sender: { username: "Saffron" } }]);
});

test("a list shared with a conversation can be joined by those in it", async () => {
  const { id } = await find("Thursday doubles");
  type Lists = { sharedLists: { id: number; isMember: boolean; memberCount: number }[] };
  const lists = async () =>
    (await ask<Lists>(`/api/songs/lists/shared/by-conversation/${id}`, "mina")).answer.sharedLists;
  const open = (await lists()).find(({ isMember }) => !isMember);
  const join = (username: string) =>
    ask(`/api/songs/lists/shared/${open?.id}/join`, username, "POST");
  // The newcomer is not in this conversation, and gets 404 as if the list did not exist. The count
  // below therefore grows by mina alone.
  expect((await join("newcomer")).status).toBe(404);
  await join("mina");
  const joined = (await lists()).find((each) => each.id === open?.id);
  expect(joined).toMatchObject({ isMember: true, memberCount: (open?.memberCount ?? 0) + 1 });
});
