/*
 * Covers song lists from the seeded ones to writing, progress and sharing with a squad. Requests
 * write the lists, plays are added to the world directly, and the lists are then read again, since
 * progress depends on both. All tests use one service and leave lists behind; they find their own
 * by its id or as the last one, because new lists go to the end.
 */
import type { NewListItem, SharedList, SharedListDetail, SongList } from "@/api/records/lists";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { conversationsOf } from "./world/messages/messages";
import { chartAsAdded } from "./world/songs/lists";
import type { StepChart } from "./world/songs/songs";

const service = createService();
const ask = createAsk(service);
const { world } = service;
const mina = world.byName("mina") as Account;

const listsOf = async (name: string) =>
  (await ask<{ lists: SongList[] }>("/api/songs/lists", name)).answer.lists;
const write = async (path: string, method: string, body?: object, name = "mina") =>
  await ask<SongList>(`/api/songs/lists${path}`, name, method, body);

/**
 * Finds the first chart that mina has or hasn't a best score on. A higher starting id gives a
 * second chart of the same kind, other than the first.
 */
const findChart = (isPlayed: boolean, after = 0) =>
  world.songs.charts.find(
    ({ id }) => id > after && world.plays.bests(mina.id).has(id) === isPlayed,
  ) as StepChart;
const asItem = (chart: StepChart, target = "PASS") =>
  chartAsAdded(world, mina, chart, target, Date.now());

test("mina has lists of every size, with charts in every state", async () => {
  const lists = await listsOf("mina");
  // The six lists include an empty one and one with a single chart.
  expect(lists.map(({ items }) => items.length)).toEqual([7, 12, 1, 40, 3, 0]);
  // 60 characters is the longest name allowed; a later test sees 61 refused.
  expect(Math.max(...lists.map(({ name }) => name.length))).toBe(60);
  // Turns each item into words such as "grade played false": the kind of target, whether it was
  // attempted, and whether it is reached.
  const states = lists
    .flatMap(({ items }) => items)
    .map(({ target, attempts, isComplete }) =>
      [target === "PASS" ? "pass" : "grade", attempts ? "played" : "open", isComplete].join(" "),
    );
  // Seven of the eight combinations occur. "pass open true" is a chart without attempts in the
  // list whose target is met all the same; the missing one is "grade open true".
  expect([...new Set(states)].sort()).toEqual([
    "grade open false",
    "grade played false",
    "grade played true",
    "pass open false",
    "pass open true",
    "pass played false",
    "pass played true",
  ]);
  expect(await listsOf("newcomer")).toEqual([]);
});

test("a list keeps what is written, for its owner only", async () => {
  const [first, second, third] = [findChart(true), findChart(true, 900), findChart(false)];
  const { answer: list } = await write("", "POST", { name: "  New one " });
  const place = `/${list.id}`;
  const add = (chart: StepChart) => write(`${place}/items`, "POST", asItem(chart));
  await add(first);
  expect(await add(first)).toMatchObject({ status: 409, answer: { error: /already/ } });
  // The first chart is in the list already and the second comes twice, so four items sent leave
  // three in the list.
  const items: NewListItem[] = [first, second, third, second].map((chart) => asItem(chart));
  const { answer: filled } = await write(`${place}/bulk-items`, "POST", { items });
  const ids = filled.items.map(({ id }) => id);
  expect(ids).toHaveLength(3);

  // Only the third and the second chart are named, so the first, left out, goes behind them. Once
  // the second is deleted, the third has place 0 and the first moves up to place 1.
  await write(`${place}/reorder`, "PUT", { itemIds: [ids[2], ids[1]] });
  await write(`${place}/items/${ids[2]}/target`, "PUT", { target: "SS" });
  await write(`${place}/items/${ids[1]}`, "DELETE");
  await write(place, "PUT", { name: "Renamed" });
  const { answer: copy } = await write(`${place}/clone`, "POST", {});
  // The copy was put at the end, right behind its original.
  const [original, cloned] = (await listsOf("mina")).slice(-2);
  expect(original).toMatchObject({
    name: "Renamed",
    items: [
      { chartId: third.id, target: "SS", sortOrder: 0 },
      { chartId: first.id, target: "PASS", sortOrder: 1 },
    ],
  });
  expect(cloned).toEqual(copy);
  expect(copy.name).toBe("Renamed copy");
  expect(copy.items.map(({ chartId }) => chartId)).toEqual([third.id, first.id]);
  // The copy has the same charts but items with ids of their own, so changing one list can't touch
  // the other.
  expect(ids).not.toContain(copy.items[0]?.id);

  // A name of nothing but spaces is as invalid as one that is a character too long.
  for (const name of [" ", "x".repeat(61)]) {
    expect((await write(place, "PUT", { name })).status).toBe(400);
  }
  // A list of somebody else is answered as if it didn't exist.
  expect((await write(place, "DELETE", undefined, "theo.pads")).status).toBe(404);
  await write(place, "DELETE");
  expect((await listsOf("mina")).at(-1)).toEqual(cloned);
});

test("plays since a chart was added decide whether its target is reached", async () => {
  // One chart that mina has a score on and one she hasn't, to set an old result against none.
  const [known, fresh] = [findChart(true), findChart(false, 900)];
  const { answer: list } = await write("", "POST", { name: "Progress" });
  // A phone that runs ahead doesn't hide the next plays.
  const items = [asItem(known), { ...asItem(fresh, "AA"), addedAt: Date.now() + 3_600_000 }];
  await write(`/${list.id}/bulk-items`, "POST", { items });
  const states = async () =>
    (await listsOf("mina")).at(-1)?.items.map(({ attempts, passesSinceAdded, isComplete }) => {
      return [attempts, passesSinceAdded, isComplete];
    });
  // The scores are in the order of the two charts, and both plays are added in one call.
  const play = (...scores: [known: number, fresh: number]) =>
    world.plays.add(
      mina,
      [known, fresh].map((chart, index) => ({ chart, score: scores[index] })),
    );

  // The known chart meets its PASS target by an earlier play, although nothing has been played
  // since it was added.
  expect(await states()).toEqual([
    [0, 0, true],
    [0, 0, false],
  ]);
  // A score of 0 is an attempt but no pass, and it outweighs the earlier pass: the known chart is
  // open again. 919,999 is a pass, yet one point short of the AA that the fresh chart asks for.
  play(0, 919_999);
  expect(await states()).toEqual([
    [1, 0, false],
    [1, 1, false],
  ]);
  // 800,000 is the first pass of the known chart since it was added, and 920,000 is exactly enough
  // for AA.
  play(800_000, 920_000);
  expect(await states()).toEqual([
    [2, 1, true],
    [2, 2, true],
  ]);
});

test("a list shared with a squad is joined, followed and left", async () => {
  // The squad decides who may join: Saffron can, while the newcomer gets a 404 further down.
  const squad = conversationsOf(world)
    .of(mina)
    .find(({ title }) => title === "Thursday doubles");
  const saffron = world.byName("Saffron") as Account;
  const chart = findChart(false, 1_200);
  const { answer: list } = await write("", "POST", { name: "For all" });
  await write(`/${list.id}/items`, "POST", asItem(chart));
  const share = async (name = "mina") =>
    await ask<{ sharedList: { id: number } }>(`/api/songs/lists/${list.id}/share`, name, "POST", {
      conversationId: squad?.id,
    });
  const { id } = (await share()).answer.sharedList;
  // Being in the squad isn't enough to share a list; only its owner can.
  expect((await share("Saffron")).status).toBe(404);

  const place = `/api/songs/lists/shared/${id}`;
  const joined = async (name: string) =>
    (await ask<{ sharedLists: SharedList[] }>("/api/songs/lists/shared", name)).answer.sharedLists;
  const detail = async () => (await ask<SharedListDetail>(place, "mina")).answer;
  expect((await ask(`${place}/join`, "newcomer", "POST")).status).toBe(404);
  await ask(`${place}/join`, "Saffron", "POST");
  // Played after joining, so it counts as her attempt and reaches the PASS target.
  world.plays.add(saffron, { chart, score: 900_000 });
  expect((await joined("Saffron")).map((each) => each.id)).toContain(id);
  // The owner's own list isn't among those she has joined, although she is counted as a member.
  expect((await joined("mina")).map((each) => each.id)).not.toContain(id);
  // Each member is measured by their own plays: the same chart is done for Saffron and still open
  // for mina.
  expect(await detail()).toMatchObject({
    isMember: true,
    members: [
      { userId: mina.id, completed: 0, total: 1 },
      { userId: saffron.id, completed: 1, total: 1, items: [{ attempts: 1, isComplete: true }] },
    ],
  });

  // Others see the charts as they were shared, until that is done again.
  await write(`/${list.id}/items`, "POST", asItem(findChart(false)));
  expect((await detail()).items).toHaveLength(1);
  // Sharing again brings the shared list up to date under the same id, so those who joined keep
  // their place.
  expect((await share()).answer.sharedList.id).toBe(id);
  expect((await detail()).items).toHaveLength(2);

  await ask(`${place}/leave`, "Saffron", "DELETE");
  // Only the owner remains.
  expect((await detail()).members).toHaveLength(1);
  expect((await joined("Saffron")).map((each) => each.id)).not.toContain(id);
});
