/*
 * Sorts scores into the columns of a grade chart. Failed plays are set aside first; a clear is
 * then placed by its points alone, so 970,000 counts as S whatever grade the record names. The
 * grade text serves only to recognise failed plays.
 */
import { readWhole } from "@/lib/numbers";
import { inks } from "@/ui/colors";

/** A best score as far as its grade goes. */
export type ScoredRecord = {
  score?: unknown;
  grade?: unknown;
  is_stage_break?: unknown;
  is_uncleared?: unknown;
};

/**
 * `min` is missing on the two columns outside the table: failed plays, and clears below its lowest
 * grade.
 */
type GradeBand = { label: string; min?: number; color: `#${string}`; count: number };

/** Best first. */
export const gradeBands = [
  { label: "SSS+", min: 995_000, color: inks.sky },
  { label: "SSS", min: 990_000, color: "#38bdf8" },
  { label: "SS+", min: 985_000, color: "#fde047" },
  { label: "SS", min: 980_000, color: "#facc15" },
  { label: "S+", min: 975_000, color: "#f59e0b" },
  { label: "S", min: 970_000, color: "#d97706" },
  { label: "AAA+", min: 960_000, color: "#cbd5e1" },
  { label: "AAA", min: 950_000, color: "#94a3b8" },
  { label: "AA+", min: 940_000, color: "#a78bfa" },
  { label: "AA", min: 920_000, color: "#8b5cf6" },
  { label: "A+", min: 900_000, color: inks.emerald },
  { label: "A", min: 750_000, color: "#10b981" },
] as const;

/** Includes grades that were broken off, such as "X_SS". */
const failed = /^(F|STAGE_?BREAK|X([_-].*)?)$/;

export function isNonClear({ score, grade, is_stage_break, is_uncleared }: ScoredRecord) {
  // A flag or a score without points settles it before the grade is read. A missing grade alone
  // doesn't make a play failed.
  if (is_uncleared || is_stage_break || readWhole(score) <= 0) return true;
  return failed.test(
    String(grade ?? "")
      .replace(/\s/g, "")
      .toUpperCase(),
  );
}

/** From failed plays on the left to the best grade. Grades that nobody reached stay only between two others. */
export function gradeColumns(scores: readonly ScoredRecord[]): GradeBand[] {
  const clears = scores
    .filter((record) => !isNonClear(record))
    .map(({ score }) => readWhole(score));
  // Needs the table in its order, best first: 987,000 misses SSS+ and SSS and stops at SS+.
  const bandOf = (score: number) => gradeBands.find(({ min }) => score >= min);
  // Called with undefined, it counts the clears below 750,000, for which `bandOf` finds nothing.
  const count = (band: (typeof gradeBands)[number] | undefined) =>
    clears.filter((score) => bandOf(score) === band).length;
  // `map` makes a new array, so reversing it leaves `gradeBands` best first.
  const counted = gradeBands.map((band): GradeBand => ({ ...band, count: count(band) })).reverse();
  const isReached = (band: GradeBand) => band.count > 0;
  const nonClears: GradeBand = {
    label: "NC",
    color: "#dc2626",
    count: scores.length - clears.length,
  };
  const low: GradeBand = { label: "B-", color: "#9ca3af", count: count(undefined) };
  // NC and B- appear only if they have scores. If no band is reached, both searches give -1, and
  // the slice from 0 to 0 is empty.
  return [
    ...[nonClears, low].filter(isReached),
    ...counted.slice(
      Math.max(0, counted.findIndex(isReached)),
      counted.findLastIndex(isReached) + 1,
    ),
  ];
}
