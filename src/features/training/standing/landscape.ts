import type { LandscapePoint } from "@/api/records/training";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import { levelTag } from "@/kit/plan/vocabulary";
import type { Point, Range } from "@/kit/plot/scales";
import { formatNumber } from "@/lib/figures";
import { sum } from "@/lib/numbers";

type Sample = Pick<LandscapePoint, "avg_load_per_clear" | "comfortable_level">;

/** The line that fits the comfortable levels best, by least squares, and how well it does so: 1 is perfect. */
export function computeRegression(points: readonly Sample[]) {
  const count = points.length;
  if (!count) return { slope: 0, intercept: 0, r2: 0 };
  const loads = points.map((point) => point.avg_load_per_clear);
  const levels = points.map((point) => point.comfortable_level);
  const [sumX, sumY] = [sum(loads), sum(levels)];
  const spread = count * sum(loads.map((x) => x * x)) - sumX ** 2;
  const shared = count * sum(points.map((p) => p.avg_load_per_clear * p.comfortable_level));
  const slope = spread ? (shared - sumX * sumY) / spread : 0;
  const intercept = (sumY - slope * sumX) / count;
  const total = sum(levels.map((y) => (y - sumY / count) ** 2));
  const left = sum(
    points.map((p) => (p.comfortable_level - (slope * p.avg_load_per_clear + intercept)) ** 2),
  );
  return { slope, intercept, r2: total > 0 ? 1 - left / total : 0 };
}

/** A round step that divides the span into about that many parts. */
export function niceStep(span: number, count: number) {
  if (span <= 0) return 1;
  const raw = span / count;
  const magnitude = 10 ** Math.floor(Math.log10(raw));
  const ratio = raw / magnitude;
  return magnitude * (ratio <= 1.5 ? 1 : ratio <= 3 ? 2 : ratio <= 7 ? 5 : 10);
}

/** For the axis: "950", "1.5k". */
export const formatLoad = (load: number) =>
  load >= 1_000 ? `${(Math.round(load / 100) / 10).toFixed(1)}k` : String(Math.round(load));

function multiples([low, high]: Range, step: number) {
  const first = Math.ceil(low / step);
  const count = Math.floor(high / step) - first + 1;
  return Array.from({ length: Math.max(0, count) }, (_, index) => (first + index) * step);
}

const extent = (values: readonly number[]): Range => [Math.min(...values), Math.max(...values)];

/** More levels than this get a line only every so often, or their names would touch. */
const mostLevels = 16;

export const modeColors = { single: "#ff3366", double: "#22C55E" } as const;

/** Of the whiskers up to the ceilings. */
export const ceilingColor = "#F59E0B";

/** The players to draw, the viewer on top. Players without a name or a figure have no place in the drawing. */
export const plottable = (scatter: readonly LandscapePoint[]) =>
  scatter
    .filter(
      ({ username, avg_load_per_clear, comfortable_level, ceiling_level }) =>
        username && [avg_load_per_clear, comfortable_level, ceiling_level].every(Number.isFinite),
    )
    .sort((a, b) => Number(!!a.is_current_user) - Number(!!b.is_current_user));

/** The axes and the fitted line of at least one player. */
export function layOutLandscape(points: readonly LandscapePoint[], mode: ChartModeKey) {
  const loads = extent(points.map((point) => point.avg_load_per_clear));
  const levels = extent(points.flatMap((point) => [point.comfortable_level, point.ceiling_level]));
  const margin = Math.max(50, 0.12 * (loads[1] - loads[0]));
  const x: Range = [loads[0] - margin, loads[1] + margin];
  const y: Range = [levels[0] - 1, levels[1] + 1];
  const { slope, intercept, r2 } = computeRegression(points);
  return {
    x,
    y,
    xTicks: multiples(x, niceStep(x[1] - x[0], 5)).map((at) => ({ at, text: formatLoad(at) })),
    yTicks: multiples(y, Math.ceil((y[1] - y[0]) / mostLevels)).map((at) => ({
      at,
      text: levelTag(mode, at),
    })),
    fit: loads.map((load): Point => [load, slope * load + intercept]),
    correlation: (Math.round(r2 * 100) / 100).toFixed(2),
  };
}

/** "1,234 load · S17 → S19" */
export function describeLoad(point: LandscapePoint, mode: ChartModeKey) {
  const load = formatNumber(point.avg_load_per_clear, 0);
  return `${load} load · ${levelTag(mode, point.comfortable_level)} → ${levelTag(mode, point.ceiling_level)}`;
}

type Placed = { x: number; y: number };

const distanceOf = (a: Placed, b: Placed) => Math.hypot(a.x - b.x, a.y - b.y);

/** What can be drawn at this size without covering a later one. */
export function keepApart<Spot extends Placed>(spots: readonly Spot[], size: number) {
  const kept: Spot[] = [];
  for (const spot of spots.toReversed()) {
    if (kept.every((other) => distanceOf(spot, other) >= size)) kept.unshift(spot);
  }
  return kept;
}

/**
 * The dot that a touch means: the nearest within reach. Touching it again moves on to another one on the same spot, and
 * after the last of them to none.
 */
export function pickDot<Dot extends Placed>(
  dots: readonly Dot[],
  touch: Placed,
  selected: Dot | undefined,
  reach: number,
) {
  // Of several on one spot the last is drawn on top.
  const nearest = dots.reduceRight<Dot | undefined>(
    (best, dot) => (!best || distanceOf(dot, touch) < distanceOf(best, touch) ? dot : best),
    undefined,
  );
  if (!nearest || distanceOf(nearest, touch) > reach) return selected;
  const stack = dots.filter((dot) => distanceOf(dot, nearest) < 1);
  const place = selected ? stack.indexOf(selected) : -1;
  return place < 0 ? nearest : stack[place - 1];
}
