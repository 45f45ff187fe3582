/*
 * Describes how the report on a goal is fetched, cached and read. The key holds everything that
 * the request depends on, so each choice of player, mode, level and target has its own entry.
 */
import { queryOptions } from "@tanstack/react-query";
import type { GradeGoalChart } from "@/api/records/progress";
import { songsApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "grade-goals": [userId: string, mode: string, level: number | undefined, target: string];
  }
}

const readChart = recordReader<GradeGoalChart>({
  title: text,
  mode: text,
  jacket_url: text,
  current_grade: text,
  target_grade: text,
  closeness: text,
});

type Goal = { mode: "Single" | "Double"; level: number | undefined; target: string };

/** Every chart of a mode and level, and how far the player is from the target grade on it. */
export const gradeGoalsQuery = (userId: string, { mode, level, target }: Goal) =>
  queryOptions({
    queryKey: ["grade-goals", userId, mode, level, target],
    queryFn: async () => {
      // `Number` satisfies the type. The query is disabled while the level is undefined, so it
      // doesn't run by itself with NaN.
      const goal = { mode, level: Number(level), target_grade: target };
      const report = recordFrom(await songsApi.gradeGoals(userId, goal));
      // The other fields of the report pass through as they came; whoever shows them has to read
      // them as numbers.
      return { ...report, charts: listFrom(report.charts).map(readChart) };
    },
    enabled: !!userId && level !== undefined,
    staleTime: 60_000,
    meta: { follows: "scores" },
  });
