/*
 * Checks the training figures that the service gives for a player: loads worked out by hand, the
 * next target, the history of days and the place among other players. Each test calls open for a
 * service of its own, so plays added in one are not seen in the next. The readers it returns ask
 * the API as the named player, while the tests look into the world behind it to work out what the
 * answers must be.
 */
import type { TrainingGap, TrainingLoad, TrainingPopulation } from "@/api/records/training";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import type { StepChart } from "./world/songs/songs";
import { clearsAt } from "./world/standings";
import { day } from "./world/time";

function open() {
  const service = createService();
  const ask = createAsk(service);
  const player = (name: string) => service.world.byName(name) as Account;
  // Asks as the same player whose id goes into the path. The name must exist in the world, or
  // reading its id throws.
  const read = async <T>(path: string, name: string) =>
    (await ask<T>(path.replace(":id", player(name).id), name)).answer;
  return {
    service,
    player,
    load: (name: string) => read<TrainingLoad>("/api/piugame/training-load/:id", name),
    population: (name: string) =>
      read<TrainingPopulation>("/api/piugame/training-population/:id", name),
    gap: (name: string, mode: string) =>
      read<TrainingGap>(`/api/songs/analytics/training-gap/:id?mode=${mode}`, name),
  };
}

test("the load of a player follows from the plays", async () => {
  const { service, player, load } = open();
  const { world } = service;
  expect(await load("newcomer")).toMatchObject({
    single: { training_status: "Calibrating", training_ratio: null, play_days: 0 },
    sync_stale: true,
    last_synced_at: null,
  });
  const chart = world.songs.charts.find(
    ({ mode, level }) => mode === "Single" && level === 20,
  ) as StepChart;
  const play = (ago: number) => ({ chart, score: 1_000_000, at: Date.now() - ago * day });
  world.plays.add(player("newcomer"), [play(1), play(0), play(0)]);
  // A perfect play of level 20 is worth 650 points.
  const form = 650 * 0.25 * 0.75 + 1_300 * 0.25;
  // Both figures are running averages that start at zero, with a share of 1/4 for form and 2/29
  // for base. Yesterday's 650 has therefore shrunk once, and today's two plays enter as 1,300.
  // Form is 121.875 + 325 = 446.875, shown as 446.9; base is about 131.39, and their ratio, taken
  // before rounding, is 340.1.
  const base = (650 * (2 / 29) * 27) / 29 + 1_300 * (2 / 29);
  const expected = {
    calibrating: true,
    current_form: Math.round(form * 10) / 10,
    base_skill: Math.round(base * 10) / 10,
    training_ratio: Math.round((form / base) * 1_000) / 10,
    play_days: 2,
    avg_play_load: 650,
  };
  expect(await load("newcomer")).toMatchObject({
    single: expected,
    overall: expected,
    double: { play_days: 0 },
  });
});

test("the next target lies above every level that has been cleared more than by luck", async () => {
  const { load, player, service } = open();
  const target = (await load("mina")).single?.likely_pass;
  const clears = (level: number) => clearsAt(service.world, player("mina"), "Single", level).length;
  // A level counts from its fifth clear on, so one to four lucky clears don't raise the bar for
  // the target.
  const done = Array.from({ length: 28 }, (_, level) => level).filter((level) => clears(level) > 4);
  expect(target?.level).toBeGreaterThan(Math.max(...done));
});

test("the history has a day of each of the last sixty, and two gaps", async () => {
  const { ewma_history: days = [], last_synced_at, sync_stale } = await open().load("mina");
  expect(days).toHaveLength(60);
  // Days with doubles become an x and the others a space, so two runs of spaces split the text
  // into three pieces: "xx  xxx x" gives xx, xxx and x.
  const known = days.map((each) => (each?.double ? "x" : " ")).join("");
  expect(known.split(/ +/)).toHaveLength(3);
  expect([sync_stale, !!last_synced_at]).toEqual([false, true]);
});

test("a player stands among all others of a mode", async () => {
  const { load, population, gap } = open();
  const { single, double } = await population("mina");
  const players = single?.scatter ?? [];
  expect(players).toHaveLength(300);
  expect(new Set(players.map(({ username }) => username)).size).toBe(300);
  const own = players.find((each) => each.is_current_user);
  const better = players.filter(
    (each) => each.avg_load_per_clear > Number(own?.avg_load_per_clear),
  );
  expect(own?.avg_load_per_clear).toBe((await load("mina")).single?.avg_play_load);
  // Only players strictly above push the rank down, so those who tie share it.
  expect(single?.percentile).toMatchObject({ rank: better.length + 1, total_users: 300 });
  // Fewer spots than players means that at least two players lie on the very same point of the
  // scatter.
  const spots = players.map((each) => `${each.avg_load_per_clear} ${each.comfortable_level}`);
  expect(new Set(spots).size).toBeLessThan(300);
  expect(players.some(({ avatar_url }) => avatar_url === "system")).toBe(true);
  expect(double?.scatter).toHaveLength(2);
  expect(await population("newcomer")).toEqual({});
  expect(await gap("mina", "single")).not.toEqual(await gap("mina", "double"));
});
