import { readNumber } from "@/lib/numbers";
import { minutesAndSeconds } from "@/lib/time/ages";
import { hrZonesFor } from "./heartRate";

type Range = { low: number; high: number };

/** About the length of a song, for a series that comes without one. */
const usualSpan = 115;

/** The beats per minute that the chart covers: the samples with a margin, and at least 30. */
export function bpmRange(series: readonly number[]): Range {
  if (!series.length) return { low: 90, high: 190 };
  const low = Math.min(...series) - 8;
  const high = Math.max(...series) + 8;
  if (high - low >= 30) return { low, high };
  const middle = (low + high) / 2;
  return { low: middle - 15, high: middle + 15 };
}

/** The seconds on the time axis; 0 for no axis. */
export function chartSpan(times: {
  songDurationS: unknown;
  durationS: unknown;
  series: readonly number[];
}) {
  const known = [times.songDurationS, times.durationS].map(readNumber).find((span) => span > 0);
  return known ?? (times.series.length > 1 ? usualSpan : 0);
}

/** A time of the song, such as "1:07". */
export const songMoment = (time: number) => minutesAndSeconds(Math.round(time));

/** The zones as far as the chart covers them. */
export const zoneBands = ({ low, high }: Range, maxHr: number) =>
  hrZonesFor(maxHr)
    .map(({ key, color, min, max }) => ({
      key,
      color,
      from: Math.max(min, low),
      to: Math.min(max, high),
    }))
    .filter(({ from, to }) => to > from);
