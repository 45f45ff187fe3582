/*
 * Holds the calculations behind the trend chart, with no state of their own. buildChartData merges
 * two series into sorted points, wholeRange and the range helpers decide which levels are in view,
 * and layOutTrend measures the points that are left. The later steps take the first and last point
 * as the lowest and highest level, so they depend on that sorting.
 */
import type { LevelSeriesPoint } from "@/api/records/headToHead";
import type { Range } from "@/kit/plot/scales";
import { readNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";

/** Both players at one level; 0 for whoever has nothing there. */
export type TrendPoint = {
  level: number;
  a_avg: number;
  b_avg: number;
  a_rating: number;
  b_rating: number;
};

type Series = readonly LevelSeriesPoint[] | null | undefined;

/**
 * Fills in for an absent player, and its keys are also the names of the lines in Visibility.
 */
const nobody = { a_avg: 0, b_avg: 0, a_rating: 0, b_rating: 0 };

/** The players' levels merged, lowest first. */
export function buildChartData(a: Series, b: Series): TrendPoint[] {
  const points = new Map<number, TrendPoint>();
  for (const { level, average_score, rating_total } of recordsIn(a)) {
    // Read as a number before it becomes the key, so "18" from one player meets 18 from the other.
    // If a list repeats a level, the later entry wins.
    const at = readNumber(level);
    const own = { a_avg: readNumber(average_score), a_rating: readNumber(rating_total) };
    points.set(at, { ...nobody, ...own, level: at });
  }
  for (const { level, average_score, rating_total } of recordsIn(b)) {
    const at = readNumber(level);
    const own = { b_avg: readNumber(average_score), b_rating: readNumber(rating_total) };
    // The order of the spreads matters: zeros first, then what the first player left at this
    // level, then the second player's figures. Zeros placed later would wipe out the first
    // player's.
    points.set(at, { ...nobody, level: at, ...points.get(at), ...own });
  }
  return [...points.values()].sort((one, other) => one.level - other.level);
}

/** Which lines are drawn. */
export type Visibility = Record<keyof typeof nobody, boolean>;

export const averagesOnly: Visibility = {
  a_avg: true,
  b_avg: true,
  a_rating: false,
  b_rating: false,
};

export type LevelRange = { min: number; max: number };

/**
 * Undefined when there are no points, which callers take to mean that there is nothing to show.
 */
export function wholeRange(points: readonly TrendPoint[]): LevelRange | undefined {
  const [first, last] = [points[0], points.at(-1)];
  return first && last && { min: first.level, max: last.level };
}

/** The other end gives way. */
export const startingAt = (min: number, { max }: LevelRange) => ({ min, max: Math.max(min, max) });
/**
 * Ending at 12 in a range of 15 to 20 gives 12 to 12, so min never exceeds max.
 */
export const endingAt = (max: number, { min }: LevelRange) => ({ min: Math.min(min, max), max });

/**
 * Both ends are included.
 */
export const pointsWithin = (points: readonly TrendPoint[], { min, max }: LevelRange) =>
  points.filter(({ level }) => level >= min && level <= max);

const labelsShown = 6;

/** Where things lie on the drawing. Scores have a fixed scale, ratings one that ends at the next full hundred. */
export function layOutTrend(points: readonly TrendPoint[]) {
  const levels = points.map(({ level }) => level);
  const steps = labelsShown - 1;
  const labelled =
    levels.length > labelsShown
      ? Array.from({ length: labelsShown }, (_, step) =>
          Math.round((step * (levels.length - 1)) / steps),
        ).flatMap((place) => levels[place] ?? [])
      : levels;
  // The 0 keeps an empty list from giving minus infinity.
  const highest = Math.max(0, ...points.flatMap(({ a_rating, b_rating }) => [a_rating, b_rating]));
  // A highest rating of 1,234 gives a top of 1,300. When it is 0 the top becomes 100, because the
  // chart divides by it.
  return {
    range: [levels[0] ?? 0, levels.at(-1) ?? 0] satisfies Range,
    labelled,
    tops: { avg: 1_000_000, rating: Math.ceil(highest / 100) * 100 || 100 },
  };
}
