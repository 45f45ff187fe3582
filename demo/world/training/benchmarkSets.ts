import type { BenchmarkChart, ChartModeKey } from "@/api/records/trainingPlans";
import type { Account } from "../accounts.ts";
import { kept } from "../kept.ts";
import type { StepChart } from "../songs/songs.ts";
import type { World } from "../world.ts";
import { chooseBenchmark, told } from "./benchmarks.ts";

/** The charts on which a player measures their progress in one mode. */
type BenchmarkSet = {
  level: number;
  charts: readonly StepChart[];
  /** Earlier plays belong to the former set. */
  since: number;
};

export const benchmarksOf = kept(({ players, plays, songs }) => {
  const sets = new Map<string, BenchmarkSet>();
  const keyOf = ({ id }: Account, mode: ChartModeKey) => `${id} ${mode}`;
  const [first] = players as [Account];
  const charts = chooseBenchmark(plays.start, songs, first, told);
  sets.set(keyOf(first, told.mode), { level: told.level, charts, since: 0 });
  return {
    of: (player: Account, mode: ChartModeKey) => sets.get(keyOf(player, mode)),
    set: (player: Account, mode: ChartModeKey, set: BenchmarkSet) =>
      void sets.set(keyOf(player, mode), set),
  };
});

/** A chart that a player is to play, with their best result. */
export function withBest({ plays }: World, { id }: Account, chart: StepChart): BenchmarkChart {
  const best = plays.bests(id).get(chart.id)?.result;
  return {
    chart_id: chart.id,
    title: chart.song.title,
    jacket_url: chart.song.jacket,
    mode: chart.mode,
    level: chart.level,
    best_grade: best?.grade ?? null,
    best_score: best?.score ?? 0,
  };
}
