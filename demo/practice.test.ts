/*
 * Plays one chart that mina has not tried yet and looks at the practice board and the home card
 * before and after. Both are read in one go, so their counts belong to the same state of the
 * world.
 */
import type { B1gOneBoard, B1gOneProgress } from "@/api/records/practice";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import type { StepChart } from "./world/songs/songs";

const service = createService();
const ask = createAsk(service);

test("a synced play counts on the board and on the home card", async () => {
  const look = async () => {
    const { answer } = await ask<B1gOneBoard>("/api/v1a-voz/board?tournament=male", "mina");
    const home = await ask<B1gOneProgress>("/api/v1a-voz/summary", "mina");
    const charts = answer.rounds.flatMap(({ groups }) => groups.flatMap((group) => group.charts));
    return { charts, played: answer.distinct_summary.played, home: home.answer.tournaments?.[0] };
  };
  const before = await look();
  // A chart with attempts would leave the count of distinct charts unchanged. The id is needed
  // too, to find the chart in the world.
  const fresh = before.charts.find(({ attempts, chart_id }) => !attempts && chart_id);
  const chart = service.world.songs.chart(fresh?.chart_id) as StepChart;
  service.world.plays.add(service.world.byName("mina") as Account, { chart, score: 976_543 });

  const after = await look();
  expect(after.played).toBe(before.played + 1);
  // The first tournament of the home card has to agree with the board that was asked for.
  expect(after.home?.summary?.played).toBe(after.played);
  expect(after.charts.find(({ chart_key }) => chart_key === fresh?.chart_key)).toMatchObject({
    attempts: 1,
    best: { score: 976_543, is_pass: true },
    history: [{ score: 976_543 }],
  });
});
