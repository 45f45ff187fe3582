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
  world.plays.add(mina, { chart, score: 996_000 });

  const boards = "/api/piugame/leaderboards";
  const key = encodeURIComponent("Paper Lantern Double 20");
  const board = await ask<Over20Board>(`${boards}/over20/chart?chart_key=${key}`, "mina");
  const own = board.answer.scores?.find(({ player_name }) => player_name === "MINA");
  expect(own).toMatchObject({ rank: 2, score: 996_000 });
  expect(board.answer.scores).toHaveLength(100);

  const list = await ask<MyTop100Page>(`${boards}/my-top100-scores?page=1&limit=50`, "mina");
  expect(list.answer.total_pages).toBe(3);
  expect(list.answer.rows?.[0]).toMatchObject({ over_top100_rank: 2, over_top100_rank_delta: 40 });

  const bests = await ask<BestScores>(`/api/piugame/best-scores/${mina.id}`, "mina");
  const best = bests.answer.scores?.find(({ chart_id }) => chart_id === chart.id);
  expect(best?.over_top100_rank).toBe(2);
});
