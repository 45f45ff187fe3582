/*
 * Holds the rules of a goal that need no screen: the grades to aim at, the names and colours of
 * each closeness, the filters, and the mode and level to begin with. The labels of the filters and
 * of the charts come from one table, so they can't drift apart.
 */
import type { GradeGoalChart, SongAnalytics } from "@/api/records/progress";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { inks } from "@/ui/colors";
import type { LevelClears } from "../levels";

type GoalMode = "single" | "double";

export const targetGrades = "SSS+ SSS SS+ SS S+ S AAA+ AAA AA+ AA A+ A".split(" ");

type Closeness = { label: string; color: `#${string}` };

/** How far a chart is from its target, as the service judges it. */
const closenesses: ReadonlyMap<string | undefined, Closeness> = new Map([
  ["achieved", { label: "Achieved", color: inks.emerald }],
  ["within_reach", { label: "Within reach", color: inks.sky }],
  ["close", { label: "Close", color: inks.amber }],
  ["needs_work", { label: "Needs work", color: inks.red }],
  ["unplayed", { label: "Unplayed", color: "#737373" }],
]);

/**
 * An unknown closeness keeps its own text as the label, in the grey of unplayed charts; a missing
 * one gets an empty label.
 */
export const closenessOf = ({ closeness }: GradeGoalChart): Closeness =>
  closenesses.get(closeness) ?? { label: closeness ?? "", color: "#737373" };

/**
 * Unplayed charts have no filter of their own and are seen only under "all".
 */
export const goalFilters = ["all", "within_reach", "close", "needs_work", "achieved"] as const;

export type GoalFilter = (typeof goalFilters)[number];

export const filterLabel = (filter: GoalFilter) =>
  filter === "all" ? "All" : (closenesses.get(filter)?.label ?? filter);

export const filterCharts = (charts: readonly GradeGoalChart[], filter: GoalFilter) =>
  filter === "all" ? charts : charts.filter(({ closeness }) => closeness === filter);

/** "Achieved", or the points that are missing. */
export function goalStatus(chart: GradeGoalChart) {
  // With no points to show, the label is used even if the chart isn't achieved: "close" with null
  // points reads "Close".
  const points = readNumber(chart.points_needed);
  return chart.closeness === "achieved" || points <= 0
    ? closenessOf(chart).label
    : `+${formatNumber(points)} pts to go`;
}

/** The mode in which the player is further. */
export function strongerMode(analytics: SongAnalytics | null | undefined): GoalMode {
  // A tie goes to Singles, and so does having no levels at all.
  const { single, double } = analytics?.competitive_levels ?? {};
  return readNumber(single?.level) >= readNumber(double?.level) ? "single" : "double";
}

/** Where the player has cleared most, else their competitive level, else one in the middle. */
export function pickDefaultLevel(levels: readonly LevelClears[], competitiveLevel?: number | null) {
  // The 0 keeps the result from being -Infinity for an empty list.
  const most = Math.max(0, ...levels.map(({ cleared_charts }) => cleared_charts));
  // The levels must be sorted upwards: then the last match is the higher level on a tie, so 12
  // clears on both 16 and 18 give 18.
  if (most > 0) return levels.findLast(({ cleared_charts }) => cleared_charts === most)?.level;
  const competitive = levels.find(({ level }) => level === competitiveLevel);
  // An even number of levels takes the upper of the two in the middle: four levels give index 2.
  // An empty list gives undefined.
  return (competitive ?? levels[Math.floor(levels.length / 2)])?.level;
}
