/*
 * Answers with a summary of one user's archived scores and plays: totals, a converted rating, five
 * highlights and the plays counted by day.
 */
import type { Phoenix1ArchiveSummary } from "@/api/records/plays";
import type { Endpoints } from "../call.ts";
import { archivedGrade, archiveOf, convertArchived } from "../world/archive.ts";
import { serverTime } from "../world/time.ts";

export const endpoints: Endpoints = (app, world) => {
  app.get("/api/phoenix-1-archive/users/:user/summary", (c) => {
    // A user without an archive still gets an answer, with zero totals, empty lists and no first
    // or last day.
    const { bests, times = [] } = archiveOf(world(), c.req.param("user")) ?? {};
    const { pumbility, rated } = convertArchived(bests?.values() ?? []);
    // A Map keeps the order in which keys arrive, so the first and last day below are right as
    // long as times runs from oldest to newest.
    const days = Map.groupBy(times, (at) => serverTime(at).slice(0, 10));
    return c.json({
      label: "Phoenix 1 archive",
      description: "Scores and plays from before the reset, kept as they were.",
      total_best_scores: bests?.size ?? 0,
      total_recent_plays: times.length,
      pumbility,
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
