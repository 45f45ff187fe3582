/*
 * Reads the buckets as numbers, drops levels without charts and sorts the others upwards, so
 * callers can divide by `total_charts` and take a later entry as a higher level.
 */
import type { LevelClearBucket } from "@/api/records/progress";
import { readNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";

/** A player's clears on the levels that have charts, lowest level first. */
export const levelsWithCharts = (buckets: LevelClearBucket[] | null | undefined) =>
  recordsIn(buckets)
    .map(({ level, cleared_charts, total_charts }) => ({
      level: readNumber(level),
      cleared_charts: readNumber(cleared_charts),
      total_charts: readNumber(total_charts),
    }))
    .filter(({ total_charts }) => total_charts > 0)
    .sort((a, b) => a.level - b.level);

export type LevelClears = ReturnType<typeof levelsWithCharts>[number];
