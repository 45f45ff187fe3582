import type { Play } from "@/api/records/plays";
import { type GradeTier, getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { dateFormat } from "@/lib/time/dates";
import { parseDayKey, utcMidnight } from "@/lib/time/days";

/** From best to worst. */
const tiers = Object.keys(TIER_COLORS) as GradeTier[];

export type LevelTally = {
  level: number;
  total: number;
  /** Only those that were reached, best first. */
  tiers: { tier: GradeTier; count: number }[];
};

/** How many plays there were at each level, and how they went. Plays without a level are left out. */
export function tallyLevels(plays: readonly Play[]): LevelTally[] {
  const byLevel = Map.groupBy(plays, ({ level }) => readNumber(level));
  return [...byLevel]
    .filter(([level]) => level !== 0)
    .sort(([a], [b]) => a - b)
    .map(([level, own]) => {
      const reached = own.map(({ grade, score }) => getGradeTier(grade, readNumber(score)));
      const counts = tiers.map((tier) => ({
        tier,
        count: reached.filter((each) => each === tier).length,
      }));
      return { level, total: own.length, tiers: counts.filter(({ count }) => count > 0) };
    });
}

/** "4 plays · Lv 16–20". */
export function playsLine(plays: readonly Play[], levels: readonly LevelTally[]) {
  const range = levels.length > 0 && `Lv ${levels[0]?.level}–${levels.at(-1)?.level}`;
  return [plural(plays.length, "play"), range].filter(Boolean).join(" · ");
}

const dayInFull = dateFormat({ weekday: "long", year: "numeric", month: "long", day: "numeric" });

/** The day in full, such as "Wednesday, May 1, 2024"; any other text is returned as it is. */
export const formatDayTitle = (dayKey: string) =>
  dayInFull((utcMidnight(dayKey) && parseDayKey(dayKey)) ?? Number.NaN) || dayKey;
