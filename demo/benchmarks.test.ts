/*
 * Checks the sets of charts by which players measure their progress, and the runs that are worked
 * out from their plays. `build` makes a new set for a mode and `look` reads the current one.
 * Nothing is reset in between, so the steps of the first test depend on their order, and the
 * second test uses another account.
 */
import type { TrainingPlanBenchmark } from "@/api/records/trainingPlans";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { competitiveLevel } from "./world/standings";

const service = createService();
const ask = createAsk(service);

const path = "/api/training-plans/benchmark";
const look = async (name: string, mode = "single") =>
  (await ask<TrainingPlanBenchmark>(`${path}?mode=${mode}`, name)).answer;
const build = (name: string, mode: string) => ask(path, name, "POST", { mode });

const idsIn = ({ benchmark }: TrainingPlanBenchmark) =>
  benchmark?.charts.map(({ chart_id }) => chart_id) ?? [];

test("runs follow from plays, and a new set begins without any", async () => {
  const mina = service.world.byName("mina") as Account;
  const before = await look("mina");
  const { runs = [] } = before;
  expect([runs.length, runs.filter(({ complete }) => !complete).length]).toEqual([14, 4]);
  expect(before.competitive_level).toBe(competitiveLevel(service.world, mina, "Single"));
  // The best score may come from a play outside the runs, so it can be higher than those in them
  // but not lower.
  for (const { best_score, chart_id } of before.benchmark?.charts ?? []) {
    const scores = runs.flatMap(({ results }) =>
      results.filter((result) => result.chart_id === chart_id).map(({ score }) => Number(score)),
    );
    expect(best_score).toBeGreaterThanOrEqual(Math.max(...scores));
  }

  await build("mina", "single");
  const rebuilt = await look("mina");
  expect(rebuilt.runs).toEqual([]);
  expect(idsIn(rebuilt)).toHaveLength(5);
  // At least one chart has to be new. The sets may still overlap.
  expect(idsIn(before)).not.toEqual(expect.arrayContaining(idsIn(rebuilt)));

  const charts = idsIn(rebuilt).flatMap((id) => service.world.songs.chart(id) ?? []);
  const play = (count: number, score: number) =>
    service.world.plays.add(
      mina,
      charts.slice(0, count).map((chart) => ({ chart, score })),
    );
  // Two of the five charts don't make a run yet, while three do.
  play(2, 960_000);
  expect((await look("mina")).runs).toEqual([]);
  play(3, 970_000);
  // The run counts three charts and averages 970,000, so the earlier plays at 960,000 don't pull
  // it down. There is no run before it to compare with, hence the null.
  expect((await look("mina")).runs).toMatchObject([
    { charts_played: 3, complete: false, average_score: 970_000, delta_average: null },
  ]);
});

test("a newcomer measures the charts that are played most", async () => {
  expect(await look("newcomer", "double")).toMatchObject({ benchmark: null, runs: [] });
  // A set belongs to a single mode, so "both" is refused.
  expect((await build("newcomer", "both")).status).toBe(400);
  await build("newcomer", "double");
  const { benchmark } = await look("newcomer", "double");
  expect(benchmark?.charts).toHaveLength(5);
  expect(benchmark?.charts[0]).toMatchObject({ mode: "Double", best_grade: null, best_score: 0 });
});
