/*
 * Holds the rules for a skill's charts, apart from any screen: what a filter is, how charts are
 * grouped and ordered, and how results are put into words. Server fields are read with care, as a
 * level may be text and a score may be missing or of another type. scoreOf is the one test of
 * whether a score counts, and sorting, the passed label and the result text all go through it.
 */
import type { TaggedChart } from "@/api/records/skills";
import { getGradeDisplayLabel, getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { formatNumber } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";

export type SkillMode = "both" | "single" | "double";
export type SkillSort = "level_asc" | "level_desc" | "score_desc" | "score_asc";

/** The levels as they are typed: up to two digits, or empty. */
export type SkillFilter = {
  mode: SkillMode;
  minLevel: string;
  maxLevel: string;
  sort: SkillSort;
};

/**
 * Both the first filter of a page and what Reset returns to. An empty level means no limit.
 */
export const openFilter: SkillFilter = {
  mode: "both",
  minLevel: "",
  maxLevel: "",
  sort: "level_asc",
};

/**
 * Removes non-digits before cutting, so that "1a2" gives "12" and not "1".
 */
export const readLevelText = (typed: string) => typed.replace(/\D/g, "").slice(0, 2);

/**
 * Compares numbers, as the text "12" would sort before "8". With one end empty, or both ends
 * equal, the range is valid.
 */
export const isRangeInvalid = ({ minLevel, maxLevel }: SkillFilter) =>
  minLevel !== "" && maxLevel !== "" && readWhole(minLevel) > readWhole(maxLevel);

/** The charts of one mode and level. */
export type ChartGroup = { key: string; mode: string; level: number; charts: TaggedChart[] };

/**
 * Base sensitivity ignores case and accents, and the undefined locale takes the device's own.
 */
const { compare } = new Intl.Collator(undefined, { sensitivity: "base" });

const compareByTitle = (a: TaggedChart, b: TaggedChart) => compare(a.title ?? "", b.title ?? "");

const scoreOf = ({ best_score }: TaggedChart) =>
  typeof best_score === "number" && Number.isFinite(best_score) ? best_score : undefined;

/** Charts without a score come last in both directions. */
function compareByScore(a: TaggedChart, b: TaggedChart, direction: "asc" | "desc") {
  const [first, second] = [scoreOf(a), scoreOf(b)];
  // Also catches two charts without a score, as undefined equals undefined. After this line at
  // most one of them is missing, so the subtraction below never meets undefined.
  if (first === second) return compareByTitle(a, b);
  if (first === undefined) return 1;
  if (second === undefined) return -1;
  return direction === "asc" ? first - second : second - first;
}

/**
 * The Record type asks for an entry per SkillSort, so a new order does not compile until it is
 * given a comparison here.
 */
const comparisons: Record<SkillSort, typeof compareByTitle> = {
  level_asc: compareByTitle,
  level_desc: compareByTitle,
  score_asc: (a, b) => compareByScore(a, b, "asc"),
  score_desc: (a, b) => compareByScore(a, b, "desc"),
};

const modeOrder = new Map([
  ["Single", 0],
  ["Double", 1],
]);

/**
 * Modes outside the map share rank 99, which puts them after Single and Double.
 */
const modeOrderValue = (mode: string) => modeOrder.get(mode) ?? 99;

/** Charts without a mode or a level belong to no group. */
export function groupCharts(charts: readonly TaggedChart[], sort: SkillSort): ChartGroup[] {
  const groups = new Map<string, ChartGroup>();
  for (const chart of charts) {
    const level = readWhole(chart.level);
    const mode = String(chart.mode ?? "");
    if (!mode || level <= 0) continue;
    const key = `${mode}|${level}`;
    // Setting an existing key again changes nothing, so only the first chart of a group has a
    // lasting effect on the Map.
    const group = groups.get(key) ?? { key, mode, level, charts: [] };
    group.charts.push(chart);
    groups.set(key, group);
  }
  // Sorts in place, which is harmless to the caller because these arrays were made here and only
  // share the chart objects.
  for (const group of groups.values()) group.charts.sort(comparisons[sort]);
  const direction = sort === "level_desc" ? -1 : 1;
  // The level decides only when the ranks are equal and their difference is 0. For level_desc,
  // Single 12 against Single 8 gives 0 || -1 * 4, so 12 comes first.
  return [...groups.values()].sort(
    (a, b) => modeOrderValue(a.mode) - modeOrderValue(b.mode) || direction * (a.level - b.level),
  );
}

/** "3/7 passed"; nothing for a group in which the viewer has no clean score. */
export function passedLabel(charts: readonly TaggedChart[]) {
  // Asks for one score without a stage break, not for a pass, so a group can read "0/7 passed".
  const isPlayed = charts.some((chart) => scoreOf(chart) !== undefined && !chart.is_stage_break);
  return isPlayed
    ? `${charts.filter(({ is_pass }) => is_pass).length}/${charts.length} passed`
    : undefined;
}

type ChartResult = { text: string; color: `#${string}` };

/** The viewer's best in a few words. */
export function formatChartResult(chart: TaggedChart): ChartResult {
  const score = scoreOf(chart);
  // Comes before the stage break on purpose of order: a break without a usable score reads "No
  // score".
  if (score === undefined) return { text: "No score", color: "#6b7280" };
  if (chart.is_stage_break) return { text: "Stage break", color: "#ef4444" };
  // The trimmed grade may be empty. Label and colour get the score as well, so both can still be
  // found from it.
  const grade = String(chart.best_grade ?? "").trim();
  return {
    text: `${getGradeDisplayLabel(grade, score)} · ${formatNumber(score, 0)}`,
    color: TIER_COLORS[getGradeTier(grade, score)],
  };
}
