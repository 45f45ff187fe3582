import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import { calculatePumbility } from "@/kit/grade/pumbility";
import type { AddGroup } from "../service.ts";
import { serverTime } from "../world/time.ts";

/** How many charts make up a player's rating. */
const ratedCharts = 50;

export const addPhoenixArchive: AddGroup = (app, world) => {
  app.get("/api/phoenix-1-archive/users/:user/summary", (c) => {
    const { bests, times } = world().archives.get(c.req.param("user")) ?? { bests: [], times: [] };
    const rated = [...bests.values()]
      .map((best) => ({
        ...best,
        rating: calculatePumbility({
          ...best.chart,
          level: best.chart.earlierLevel,
          ...best.result,
        }),
      }))
      .sort((a, b) => b.rating - a.rating);
    const days = Map.groupBy(times, (at) => serverTime(at).slice(0, 10));
    return c.json({
      label: "Phoenix 1 archive",
      description: "Scores and plays from before the reset, kept as they were.",
      total_best_scores: rated.length,
      total_recent_plays: times.length,
      pumbility: Math.round(
        rated.slice(0, ratedCharts).reduce((sum, { rating }) => sum + rating, 0),
      ),
      highlights: rated.slice(0, 5).map(({ chart, result }) => ({
        song_title: chart.song.title,
        mode: chart.mode,
        level: chart.earlierLevel,
        grade: result.grade,
        score: result.score,
      })),
      play_days: [...days].map(([day, { length }]) => ({ day, count: length })),
      first_play_day: [...days.keys()].at(0),
      last_play_day: [...days.keys()].at(-1),
    } satisfies Phoenix1ArchiveSummary);
  });
};
