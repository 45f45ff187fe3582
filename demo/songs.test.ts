/*
 * Checks the song catalogue and what players do with its charts, against one service built when
 * the module loads. The first test mostly reads the world behind the service, while the others
 * send requests through `ask`, whose arguments are the path, the player's name, the method and the
 * body. Votes, notes, suggestions and lists stay in the shared service for the tests that follow.
 * The chart picked at the top serves both the voting test and the suggestion test.
 */
import type { SongList } from "@/api/records/lists";
import type { ChartCommunityData, ChartDetail, SongLibrary } from "@/api/records/songs";
import { songTitlesKo } from "@/i18n/songTitlesKo";
import { createAsk } from "./ask";
import { createService } from "./service";
import { chartTalkOf } from "./world/charts/talk";
import { isPass } from "./world/scoring";
import { isPhoenix2, type StepChart } from "./world/songs/songs";

const service = createService();
const ask = createAsk(service);
const { world } = service;
const mina = world.byName("mina");

/** A chart that mina has passed, which takes skill suggestions and waits for an answer to none. */
const chart = world.songs.charts.find(({ id, song }) => {
  const best = world.plays.bests(mina?.id ?? "").get(id);
  const isDiscussed = chartTalkOf(world).suggestions.some(({ chartId }) => chartId === id);
  // `best` is missing where mina hasn't played the chart, so it has to be tested before its result
  // is read.
  return isPhoenix2(song) && !isDiscussed && best && isPass(best.result);
}) as StepChart;

test("the catalogue and its players have what screens must cope with", () => {
  const { songs, charts } = world.songs;
  // Gives the lowest and the highest level of a mode, so `[1, 26]` fails both when an end is
  // missing and when a chart lies beyond it.
  const levels = (mode: string) => {
    const found = charts.filter((each) => each.mode === mode).map(({ level }) => level);
    return [Math.min(...found), Math.max(...found)];
  };
  expect(songs).toHaveLength(420);
  // Rounding to hundreds accepts 2250 to 2349 charts.
  expect(Math.round(charts.length / 100)).toBe(23);
  expect(["Single", "Double", "CoOp"].map(levels)).toEqual([
    [1, 26],
    [4, 28],
    [2, 5],
  ]);
  // This holds in one direction: each translated title must exist in the catalogue, but songs
  // without a translation are fine.
  expect(songs.map(({ title }) => title)).toEqual(
    expect.arrayContaining(songTitlesKo.map(([title]) => title)),
  );
  expect(songs.filter(isPhoenix2)).toHaveLength(70);
  for (const gap of ["artist", "jacket", "release"] as const) {
    expect(songs.filter((song) => !song[gap]).length).toBeGreaterThan(5);
  }

  const bests = [...world.plays.bests(mina?.id ?? "").values()];
  expect(bests.filter(({ result }) => result.score > 0)).toHaveLength(641);
  expect(world.plays.start.of(mina?.id ?? "")).toHaveLength(1_400);
  // One entry per chart, with mina's own plays on it. Charts she never played stay in as empty
  // rows, which is where the 0 below comes from.
  const rows = charts.map(({ id }) => world.plays.on(id).filter(({ player }) => player === mina));
  const friends = charts.map(
    ({ id }) => [...(mina?.follows ?? [])].filter((each) => world.plays.bests(each).has(id)).length,
  );
  // `arrayContaining` wants at least one chart with each of these counts and ignores other counts.
  expect(rows.map(({ length }) => length)).toEqual(expect.arrayContaining([0, 1, 5, 6]));
  expect(Math.max(...rows.map(({ length }) => length))).toBeGreaterThan(30);
  expect(friends).toEqual(expect.arrayContaining([0, 1, 7]));
});

test("the library tells each viewer their own bests", async () => {
  const path = "/api/songs/library";
  const [own, none] = await Promise.all([
    ask<SongLibrary>(`${path}?user_id=${mina?.id}`),
    ask<SongLibrary>(path),
  ]);
  // Songs may come without `charts`, and `is_pass` has to be exactly true, so a chart without a
  // result isn't counted as passed.
  const passed = ({ answer }: typeof own) =>
    answer.songs.flatMap(({ charts = [] }) => charts).filter((each) => each.is_pass === true);
  expect(passed(own).length).toBeGreaterThan(550);
  expect(passed(own)[0]).toMatchObject({ best_score: expect.any(Number), best_grade: /./ });
  expect(passed(none)).toEqual([]);
});

test("a vote, a note and an official tier are seen by others", async () => {
  const path = `/api/song-admin/charts/${chart.id}`;
  await ask(`${path}/community/tier-vote`, "mina", "PUT", { tier_name: "Hard" });
  await ask(`${path}/community/notes`, "mina", "POST", { body: "Mind the gap" });
  await ask(`${path}/tier`, "admin", "PUT", { tier_name: "VeryHard" });

  // Read without a name, so mina's vote shows among the voters while `viewer_vote` is null.
  const { answer } = await ask<ChartCommunityData>(`${path}/community`);
  const hard = answer.tier_votes?.tiers.find(({ tier_name }) => tier_name === "Hard");
  expect(hard?.voters[0]?.username).toBe("mina");
  expect(answer.tier_votes?.viewer_vote).toBeNull();
  expect(answer.notes?.at(-1)).toMatchObject({ username: "mina", body: "Mind the gap" });
  const page = await ask<ChartDetail>(`/api/songs/chart/${chart.id}`);
  expect(page.answer.chart?.tier_name).toBe("VeryHard");

  // The answers keep the order of the requests, so `refusals[1]` is juno's note. The third request
  // aims at mina's note, which the check above found to be the last one.
  const refusals = await Promise.all([
    ask(`${path}/community/tier-vote`, "newcomer", "PUT", { tier_name: "Hard" }),
    ask(`${path}/community/notes`, "juno", "POST", { body: "Hi" }),
    ask(`${path}/community/notes/${answer.notes?.at(-1)?.id}`, "juno", "DELETE"),
    ask(`${path}/tier`, "mina", "PUT", { tier_name: "Easy" }),
  ]);
  expect(refusals.map(({ status }) => status)).toEqual([403, 403, 403, 403]);
  expect(refusals[1]?.answer).toMatchObject({ code: "guidelines_required" });
});

test("a player has one suggestion under review at a time", async () => {
  const path = `/api/song-admin/charts/${chart.id}/skill-suggestions`;
  const suggest = () => ask(path, "mina", "POST", { skills: ["runs", "foot-switch"] });
  expect((await suggest()).answer).toMatchObject({ suggestion: { status: "pending" } });
  expect((await suggest()).status).toBe(409);
  // The pending suggestion blocks mina alone: theo.pads has none of his own on the same chart and
  // may still submit.
  const eligible = { eligible: true, viewer_can_submit: true };
  expect((await ask(path, "theo.pads")).answer).toMatchObject({
    latest_suggestion: null,
    eligibility: eligible,
  });
});

test("a list takes a chart once, and is its owner's alone", async () => {
  const lists = "/api/songs/lists";
  // The blanks around the name are sent on purpose, as the list has to come back as "Soon".
  const { answer } = await ask<SongList>(lists, "newcomer", "POST", { name: " Soon " });
  const add = () =>
    ask<{ error?: string }>(`${lists}/${answer.id}/items`, "newcomer", "POST", { chartId: 7 });
  await add();
  expect(await add()).toMatchObject({ status: 409, answer: { error: /already/ } });
  expect((await ask(lists, "newcomer")).answer).toMatchObject({
    lists: [{ name: "Soon", items: [{ chartId: 7 }] }],
  });
  // Another player's list is answered with 404, as if it didn't exist, and not with 403.
  expect((await ask(`${lists}/${answer.id}/items`, "mina", "POST", {})).status).toBe(404);
});
