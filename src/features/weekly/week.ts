import type {
  WeeklyChallengeAward,
  WeeklyChallengeBoard,
  WeeklyChallengeChart,
  WeeklyChallengeWeek,
} from "@/api/records/weeklyChallenges";
import { dayAndMonth } from "@/lib/time/dates";
import { hourMs, readTime } from "@/lib/time/instants";

export type Division = "main" | "coop";
export type ChartMode = "both" | "single" | "double";
export type SkillFamily = "all" | "intermediate" | "advanced";

/** Which part of the weekly challenge is shown. */
export type WeekView = {
  /** "current" for the running week. */
  weekKey: string;
  division: Division;
  mode: ChartMode;
  family: SkillFamily;
};

/** Whatever is neither a single nor a double counts as co-op. */
export const modeOf = (mode: unknown) => (mode === "Single" || mode === "Double" ? mode : "CoOp");

export const isFiltered = ({ mode, family }: WeekView) => mode !== "both" || family !== "all";

/** What a link asks for. Each opening begins without filters. */
export function viewOf(params: { weekKey?: unknown; division?: unknown } = {}): WeekView {
  const weekKey = String(params.weekKey ?? "").trim();
  const division = String(params.division ?? "").trim();
  return {
    weekKey: /^\d{4}-W\d{1,2}$/i.test(weekKey) ? weekKey : "current",
    division: division.toLowerCase() === "coop" ? "coop" : "main",
    mode: "both",
    family: "all",
  };
}

/** "W09" */
export const weekLabel = (weekKey: string) => weekKey.replace(/^\d{4}-/, "");

/** "Mar 3 – Mar 9" */
export function dateRange(start: unknown, end: unknown) {
  const days = [start, end].map((day) => readTime(day));
  return days.some(Number.isNaN) ? "" : days.map(dayAndMonth).join(" – ");
}

/** As the service has told it, but a running week ends with its time: the next answer may be far away. */
export const statusAt = ({ status, ends_at_utc }: Partial<WeeklyChallengeWeek>, now: number) =>
  status === "active" && readTime(ends_at_utc) <= now ? "ended" : (status ?? "");

/** "ends in 5h", "ends in 3d"; nothing once it is over. */
export function countdown(end: unknown, now: number) {
  const left = readTime(end) - now;
  if (!(left > 0)) return "";
  const hours = Math.floor(left / hourMs);
  return hours < 24 ? `ends in ${hours}h` : `ends in ${Math.floor(hours / 24)}d`;
}

const categories: Record<Division, readonly (readonly [key: string, label: string])[]> = {
  main: [
    ["overall", "Overall"],
    ["singles", "Singles"],
    ["doubles", "Doubles"],
    ["advanced", "Advanced"],
    ["intermediate", "Intermediate"],
  ],
  coop: [["coop", "Co-Op"]],
};

export type AwardCategory = {
  key: string;
  label: string;
  winner?: WeeklyChallengeAward;
  others: WeeklyChallengeAward[];
};

/** The first three of each category that has any. */
export function awardCategories(awards: WeeklyChallengeBoard["awards"], division: Division) {
  return categories[division].flatMap(([key, label]): AwardCategory[] => {
    const places = (awards ?? [])
      .filter(({ award_key }) => award_key === key)
      .sort((a, b) => Number(a.rank) - Number(b.rank))
      .slice(0, 3);
    if (!places.length) return [];
    return [
      {
        key,
        label,
        winner: places.find(({ rank }) => rank === 1),
        others: places.filter(({ rank }) => Number(rank) > 1),
      },
    ];
  });
}

export type LevelGroup = { level: string; charts: readonly WeeklyChallengeChart[] };

/** The week's charts, the lowest level first. */
export function levelGroups(
  byLevel: WeeklyChallengeBoard["groupedByLevel"],
  division: Division,
): LevelGroup[] {
  return Object.entries(byLevel ?? {})
    .map(([level, charts]) => ({
      level,
      charts: division === "coop" ? charts.filter(({ mode }) => mode === "CoOp") : charts,
    }))
    .filter(({ charts }) => charts.length)
    .sort((a, b) => Number(a.level) - Number(b.level));
}

const medals = ["", "🥇", "🥈", "🥉"];

/** A medal for the first three places, then "#4". */
export const placeMark = (rank: unknown) => medals[Number(rank)] ?? `#${rank ?? "—"}`;
