import { oneDecimal } from "@/lib/figures";

/** The lowest and the highest value that an axis shows. */
export type Range = readonly [low: number, high: number];

export type Point = readonly [x: number, y: number];

/** Maps values of a range to positions between two ends. If the range is a single value, it lies in the middle. */
export const scaleOf =
  ([low, high]: Range, [start, end]: Range) =>
  (value: number) =>
    high === low ? (start + end) / 2 : start + ((value - low) / (high - low)) * (end - start);

/** Evenly spaced values from one end to the other, both included. */
export const evenTicks = ([low, high]: Range, steps = 4) =>
  Array.from({ length: steps + 1 }, (_, step) => low + ((high - low) * step) / steps);

/** Whole numbers in steps of one size, always with both ends: levels 1 to 28 give 1, 6, 11, 16, 21, 26, 28. */
export function wholeTicks([low, high]: Range, most = 6) {
  const step = Math.max(1, Math.ceil((high - low) / most));
  const ticks = [];
  for (let at = low; at < high; at += step) ticks.push(at);
  return [...ticks, high];
}

const place = ([x, y]: Point) => `${x.toFixed(1)},${y.toFixed(1)}`;

/** The path of a line through these points; empty without any. */
export const linePath = (points: readonly Point[]) =>
  points.length ? `M${points.map(place).join(" L")}` : "";

/** The path of the area between that line and the bottom. */
export function areaPath(points: readonly Point[], bottom: number) {
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return "";
  return `${linePath([...points, [last[0], bottom], [first[0], bottom]])} Z`;
}

/** A figure of a drawing in little room, perhaps a part of one: 0.5, 12, 1.2k, 3m. */
export function plotFigure(value: number): string {
  if (value < 0) return `-${plotFigure(-value)}`;
  if (value >= 1_000_000) return `${Math.round(value / 100_000) / 10}m`;
  if (value >= 1_000) return `${Math.round(value / 100) / 10}k`;
  return Number.isInteger(value) ? String(value) : oneDecimal(value);
}

/** What a screen reader says of a line: "Heart rate: from 120 to 164, lowest 118, highest 171". */
export function spokenSeries(
  name: string,
  values: readonly number[],
  write: (value: number) => string = String,
) {
  const [first, last] = [values[0], values.at(-1)];
  if (first === undefined || last === undefined) return name;
  const [lowest, highest] = [Math.min(...values), Math.max(...values)];
  return `${name}: from ${write(first)} to ${write(last)}, lowest ${write(lowest)}, highest ${write(highest)}`;
}
