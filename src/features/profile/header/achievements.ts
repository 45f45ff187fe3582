import type { EarnedAchievement } from "@/api/records/profile";
import { readNumber } from "@/lib/numbers";

const seriesOf = ({ series_id, series_key, name }: EarnedAchievement) =>
  String(series_id ?? (series_key || name || ""));

/** The highest tier of each series: numbered series first, in order, then the others as they came. */
export function badgesOf(achievements: readonly EarnedAchievement[]) {
  // An object would do the same by itself, but also know "constructor".
  const highest = new Map<string, EarnedAchievement>();
  for (const achievement of achievements) {
    const series = seriesOf(achievement);
    const known = highest.get(series);
    if (!series) continue;
    if (!known || readNumber(achievement.threshold) > readNumber(known.threshold)) {
      highest.set(series, achievement);
    }
  }
  const isNumbered = (series: string) => /^(0|[1-9]\d*)$/.test(series);
  const keys = [...highest.keys()];
  return [
    ...keys.filter(isNumbered).sort((a, b) => Number(a) - Number(b)),
    ...keys.filter((series) => !isNumbered(series)),
  ].map((series) => highest.get(series) as EarnedAchievement);
}

/** The tiers of its series that the player has earned, highest first. */
export const earnedInSeries = (
  { series_id }: EarnedAchievement,
  achievements: readonly EarnedAchievement[],
) =>
  series_id == null
    ? []
    : achievements
        .filter((other) => String(other.series_id) === String(series_id))
        .sort((a, b) => readNumber(b.threshold) - readNumber(a.threshold));

/** How far the player is towards the next tier, from 0 to 1. */
export function progressOf({ current_value, next_tier }: EarnedAchievement) {
  const goal = readNumber(next_tier?.threshold);
  return goal > 0 ? Math.min(1, readNumber(current_value) / goal) : 1;
}
