import type { LevelClearBucket } from "@/api/records/progress";
import { areaPath, linePath, type Point, type Range, scaleOf } from "@/kit/plot/scales";
import { levelsWithCharts } from "../levels";

export type ClearPoint = { level: number; cleared: number; total: number; percentage: number };

export type ClearsMode = "single" | "double" | "both";

/** Levels without charts are left out: 0 % would say that the player fails them. */
export const bucketsToSeries = (buckets: LevelClearBucket[] | null | undefined): ClearPoint[] =>
  levelsWithCharts(buckets).map(({ level, cleared_charts: cleared, total_charts: total }) => ({
    level,
    cleared,
    total,
    percentage: (cleared / total) * 100,
  }));

/** "Both" only where there are two lines to compare. */
export function firstMode(
  asked: ClearsMode,
  { single, double }: Record<"single" | "double", readonly ClearPoint[]>,
): ClearsMode {
  if (asked !== "both" || (single.length && double.length)) return asked;
  return single.length ? "single" : "double";
}

/** The levels from the lowest to the highest point. */
export function levelEnds(points: readonly ClearPoint[]): Range {
  if (!points.length) return [1, 28];
  const levels = points.map(({ level }) => level);
  return [Math.min(...levels), Math.max(...levels)];
}

/** A series as paths on a canvas of its own, with room for the axes' texts; empty on a single level. */
export function buildPaths(
  points: readonly ClearPoint[],
  color: string,
  width: number,
  height: number,
  minLevel: number,
  maxLevel: number,
) {
  const bottom = height - 22;
  const x = scaleOf([minLevel, maxLevel], [28, width - 8]);
  const y = scaleOf([0, 100], [bottom, 12]);
  const places =
    minLevel === maxLevel
      ? []
      : points.map(({ level, percentage }): Point => [x(level), y(percentage)]);
  return { color, points, linePath: linePath(places), areaPath: areaPath(places, bottom) };
}
