import { readNumber } from "@/lib/numbers";
import { hrZonesFor } from "./heartRate";

type Range = { low: number; high: number };

/** About the length of a song, for a series that comes without one. */
const usualSpan = 115;

/** The beats per minute that the chart covers: the samples with some air, and never a sliver. */
export function bpmRange(series: readonly number[]): Range {
  if (!series.length) return { low: 90, high: 190 };
  const low = Math.min(...series) - 8;
  const high = Math.max(...series) + 8;
  if (high - low >= 30) return { low, high };
  const middle = (low + high) / 2;
  return { low: middle - 15, high: middle + 15 };
}

/** The seconds below the chart; 0 for none. */
export function chartSpan(times: {
  songDurationS: unknown;
  durationS: unknown;
  series: readonly number[];
}) {
  const known = [times.songDurationS, times.durationS].map(readNumber).find((span) => span > 0);
  return known ?? (times.series.length > 1 ? usualSpan : 0);
}

/** The time at a part of the span, as the axis names it. */
export function axisLabel(span: number, part: number) {
  const seconds = Math.round(span * part);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}`;
}

/** What is drawn into a chart of this size: the zones as bands, and the series as the points of a line. */
export function chartShapes(
  series: readonly number[],
  maxHr: number,
  size: { width: number; height: number },
) {
  const { low, high } = bpmRange(series);
  const y = (bpm: number) => ((high - bpm) * size.height) / (high - low);
  const step = size.width / Math.max(1, series.length - 1);
  return {
    bands: hrZonesFor(maxHr)
      .filter(({ min, max }) => Math.min(max, high) > Math.max(min, low))
      .map(({ key, color, min, max }) => {
        const top = y(Math.min(max, high));
        return { key, color, top, height: y(Math.max(min, low)) - top };
      }),
    points: series.map((bpm, i) => `${(i * step).toFixed(1)},${y(bpm).toFixed(1)}`).join(" "),
  };
}
