import { englishDay } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";
import type { InstagramTrendPoint } from "../rules";

/** How a daily series is drawn. Nothing if none of its points can be. */
export function layOutDays(points: readonly InstagramTrendPoint[]) {
  const days = points
    .map(({ timestamp, value }) => ({ at: readTime(timestamp), value }))
    .filter(({ at, value }) => Number.isFinite(at + value))
    .sort((a, b) => a.at - b.at);
  if (!days.length) return undefined;
  const values = days.map(({ value }) => value);
  const low = Math.min(...values);
  const high = Math.max(...values);
  const span = Math.max(1, high - low);
  // Values that lie close together would be a flat line far above 0.
  const lower = low > 0 && low / high > 0.7 ? Math.max(0, low - 0.18 * span) : 0;
  const upper = Math.max(lower + 1, high + 0.08 * span);
  const last = days.length - 1;
  return {
    values,
    low,
    high,
    lower,
    middle: lower + (upper - lower) / 2,
    upper,
    named: [...new Set([0, Math.floor(last / 2), last])].map((at) => ({
      at,
      text: englishDay(days[at]?.at ?? 0),
    })),
  };
}
