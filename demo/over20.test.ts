/*
 * Compares places where the same score is shown, to make sure that they agree. A score is put
 * straight into the world or read off a chart's board, then looked up through the player's own
 * lists or the player sheet. The tests share one service without a reset.
 */
import type { PlayerSheetData } from "@/api/records/boards";
import type { MyTop100Page, Over20Board } from "@/api/records/over20";
import type { BestScores } from "@/api/records/piugame";
import { createAsk } from "./ask";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);

test("a new score has the same place on the chart's board, in the player's list and on the play", async () => {
  const { world } = service;
  const mina = world.byName("mina");
  const chart = world.songs.find("Paper Lantern", "Double", 20);
  if (!mina || !chart) throw new Error();
  world.plays.add(mina, { chart, score: 990_000 });

  const boards = "/api/piugame/leaderboards";
  const key = encodeURIComponent("Paper Lantern Double 20");
  const board = await ask<Over20Board>(`${boards}/over20/chart?chart_key=${key}`, "mina");
  const own = board.answer.scores?.find(({ player_name }) => player_name === "MINA");
  // A place above 1 shows that others are ranked ahead. It also rules out undefined, without which
  // the comparisons below could agree on a missing rank.
  expect(own?.rank).toBeGreaterThan(1);
  expect(board.answer.scores).toHaveLength(100);

  const list = await ask<MyTop100Page>(`${boards}/my-top100-scores?page=1&limit=50`, "mina");
  // Three pages of 50 mean between 101 and 150 rows.
  expect(list.answer.total_pages).toBe(3);
  // The first page has to hold the row, though its position there does not matter.
  expect(list.answer.rows).toContainEqual(
    expect.objectContaining({ score: 990_000, over_top100_rank: own?.rank }),
  );

  const bests = await ask<BestScores>(`/api/piugame/best-scores/${mina.id}`, "mina");
  const best = bests.answer.scores?.find(({ chart_id }) => chart_id === chart.id);
  expect(best?.over_top100_rank).toBe(own?.rank);
});

test("whoever leads a chart's board is on the board of all ratings, with the same score", async () => {
  const boards = "/api/piugame/leaderboards";
  // The song is called "100%", so its percent sign is written as %25 to survive decoding.
  const board = await ask<Over20Board>(`${boards}/over20/chart?chart_key=100%25 Double 27`, "mina");
  const leader = board.answer.scores?.[0];
  const sheet = `${boards}/pumbility/player-sheet?player_name=${leader?.player_name}`;
  const { answer } = await ask<PlayerSheetData>(sheet, "mina");
  expect(answer.global_rank).toBeGreaterThan(0);
  expect(answer.rows).toContainEqual(
    expect.objectContaining({ title: "100%", level: 27, score: leader?.score }),
  );
});
