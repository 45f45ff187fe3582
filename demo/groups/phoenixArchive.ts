import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import type { Endpoints } from "../call.ts";
import { archivedGrade, archiveOf, ratingOfArchived } from "../world/archive.ts";
import { totalRating } from "../world/rating.ts";
import { serverTime } from "../world/time.ts";

export const endpoints: Endpoints = (app, world) => {
  app.get("/api/phoenix-1-archive/users/:user/summary", (c) => {
    const { bests, times } = archiveOf(world(), c.req.param("user")) ?? { bests: [], times: [] };
    const rated = [...bests.values()]
      .map((best) => ({ ...best, rating: ratingOfArchived(best) }))
      .sort((a, b) => b.rating - a.rating);
    const days = Map.groupBy(times, (at) => serverTime(at).slice(0, 10));
    return c.json({
      label: "Phoenix 1 archive",
      description: "Scores and plays from before the reset, kept as they were.",
      total_best_scores: rated.length,
      total_recent_plays: times.length,
      pumbility: totalRating(rated.map(({ rating }) => rating)),
      highlights: rated.slice(0, 5).map(({ chart, result }) => ({
        song_title: chart.song.title,
        mode: chart.mode,
        level: chart.earlierLevel,
        grade: archivedGrade(result),
        score: result.score,
      })),
      play_days: [...days].map(([day, { length }]) => ({ day, count: length })),
      first_play_day: [...days.keys()].at(0),
      last_play_day: [...days.keys()].at(-1),
    } satisfies Phoenix1ArchiveSummary);
  });
};
