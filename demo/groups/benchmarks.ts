/*
 * Shows a player's benchmark charts with the days on which they were played, and chooses a new set
 * on request. Both routes take the player and their levels from viewPlan and keep one set for each
 * player and mode in benchmarksOf. The set's since ties them together: only plays from that moment
 * on count towards a run, so a new choice starts the list of runs afresh.
 */
import type {
  BenchmarkRun,
  ChartModeKey,
  TrainingPlanBenchmark,
} from "@/api/records/trainingPlans";
import { sum } from "@/lib/numbers";
import { caller, type Endpoints, refuse } from "../call.ts";
import { findBests } from "../world/plays.ts";
import { averageScore } from "../world/scoring.ts";
import { benchmarksOf, withBest } from "../world/training/benchmarkSets.ts";
import { chooseBenchmark } from "../world/training/benchmarks.ts";
import { accuracyOf } from "../world/training/plan/played.ts";
import { type PlanView, viewPlan } from "../world/training/plan/view.ts";

const readMode = (mode: unknown): ChartModeKey =>
  mode === "single" || mode === "double" ? mode : refuse(400, "Choose singles or doubles");

/** The days with at least three of the charts, latest first. */
function runsOf({ world, player, played }: PlanView, mode: ChartModeKey) {
  const set = benchmarksOf(world).of(player, mode);
  if (!set) return [];
  const runs: BenchmarkRun[] = [];
  for (const [day, plays] of played) {
    // Failed readings with a score of 0, plays from before the set and plays of other charts drop
    // out first. The bests are keyed by chart id, so repeating one chart doesn't bring a day
    // closer to the three it needs.
    const bests = findBests(
      plays.filter(
        ({ chart, at, result }) =>
          result.score > 0 && at >= set.since && set.charts.includes(chart),
      ),
    );
    if (bests.size < 3) continue;
    const own = [...bests.values()];
    // Runs are added at the front, so runs[0] is the run added just before. The differences are
    // right only while played goes from the earliest day to the latest.
    const before = runs[0];
    const average = averageScore(own);
    const accuracy = accuracyOf(own) ?? 0;
    // A missing or zero heart rate becomes an empty list, which flatMap drops, so it doesn't pull
    // the average down.
    const rates = own.flatMap(({ heart }) => Number(heart?.hr_avg) || []);
    // Differences are null on the first run. Accuracy is rounded to one decimal place: 96.4 after
    // 95.1 gives 1.3, without the stray digits of the subtraction.
    runs.unshift({
      day,
      complete: own.length === set.charts.length,
      charts_played: own.length,
      average_score: average,
      delta_average: before ? average - before.average_score : null,
      accuracy,
      delta_accuracy: before ? Math.round(10 * (accuracy - Number(before.accuracy))) / 10 : null,
      misses: sum(own.map(({ result }) => result.miss)),
      hr_avg: rates.length ? Math.round(sum(rates) / rates.length) : null,
      results: set.charts.map(({ id, song }) => {
        const result = bests.get(id)?.result;
        return {
          chart_id: id,
          title: song.title,
          score: result?.score ?? null,
          grade: result?.grade ?? "",
        };
      }),
    });
  }
  return runs;
}

/** The charts on which players measure their progress. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/training-plans/benchmark", (c) => {
    const view = viewPlan(world(), caller(c));
    const mode = readMode(c.req.query("mode"));
    const set = benchmarksOf(world()).of(view.player, mode);
    return c.json({
      mode,
      competitive_level: view.levels[mode].level,
      benchmark: set
        ? {
            level: set.level,
            charts: set.charts.map((chart) => withBest(world(), view.player, chart)),
          }
        : null,
      runs: runsOf(view, mode),
    } satisfies TrainingPlanBenchmark);
  });

  app.post("/api/training-plans/benchmark", async (c) => {
    const { player, levels } = viewPlan(world(), caller(c));
    const mode = readMode((await c.req.json<{ mode: unknown }>()).mode);
    const { level } = levels[mode];
    // The former charts have to be read before set replaces them, as the choice takes them into
    // account.
    const former = benchmarksOf(world()).of(player, mode)?.charts;
    const { plays, songs } = world();
    const charts = chooseBenchmark(plays, songs, player, { mode, level, former });
    benchmarksOf(world()).set(player, mode, { level, charts, since: Date.now() });
    return c.json({ ok: true });
  });
};
