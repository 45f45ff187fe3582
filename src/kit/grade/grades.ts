import { readWhole } from "@/lib/numbers";
import { inks } from "@/ui/colors";

/** From best to worst. */
export type GradeTier = "sss" | "ss" | "s" | "aaa" | "aa" | "a" | "b" | "c" | "d" | "f";
type ScoreRank = { label: string; tier: GradeTier };
type ParsedGrade = {
  raw: string;
  /** The text to show. */
  display: string;
  /** The same in capitals, for comparisons and tables. */
  normalized: string;
  /** The play broke off: its letters stay, but they count for nothing. */
  isBroken: boolean;
};

/** The text colour of a grade. */
export const TIER_COLORS: Readonly<Record<GradeTier, `#${string}`>> = {
  sss: inks.sky,
  ss: "#FFC400",
  s: inks.amber,
  aaa: "#c0c0c0",
  aa: "#cd7f32",
  a: "#b45309",
  b: "#737373",
  c: "#737373",
  d: "#525252",
  f: "#525252",
};

const ranks: readonly (readonly [minimum: number, rank: ScoreRank])[] = [
  [995_000, { label: "SSS+", tier: "sss" }],
  [990_000, { label: "SSS", tier: "sss" }],
  [985_000, { label: "SS+", tier: "ss" }],
  [980_000, { label: "SS", tier: "ss" }],
  [975_000, { label: "S+", tier: "s" }],
  [970_000, { label: "S", tier: "s" }],
  [960_000, { label: "AAA+", tier: "aaa" }],
  [950_000, { label: "AAA", tier: "aaa" }],
  [940_000, { label: "AA+", tier: "aa" }],
  [920_000, { label: "AA", tier: "aa" }],
  [900_000, { label: "A+", tier: "a" }],
  [750_000, { label: "A", tier: "a" }],
  [650_000, { label: "B", tier: "b" }],
  [550_000, { label: "C", tier: "c" }],
  [450_000, { label: "D", tier: "d" }],
];
const lowestRank: ScoreRank = { label: "F", tier: "f" };

/** Found by their letters anywhere in a grade, in this order. */
export const letterTiers = ["sss", "ss", "s", "aaa", "aa"] as const;

/** The grade that a score alone earns. */
export function getScoreRank(score: unknown): ScoreRank {
  const points = readWhole(score);
  return ranks.find(([minimum]) => points >= minimum)?.[1] ?? lowestRank;
}

/** Reads any of the service's spellings. `fallback` stands in for a missing grade, not for an empty one. */
export function parseGrade(grade: unknown, fallback: unknown = ""): ParsedGrade {
  const raw = String(grade ?? fallback ?? "").trim();
  const isBroken = /^x([_-]|$)/i.test(raw);
  const letters = isBroken ? raw.slice(2).trim() : raw;
  const plain = letters
    .replace(/\s/g, "")
    .replaceAll("-", "_")
    .toUpperCase()
    .replace(/^(A{1,3}|S{1,3})_?P$/, "$1+")
    .replace(/^STAGE_?BREAK$/, "F");
  const value = plain || raw;
  const display = isBroken ? value.replaceAll("+", "").toLowerCase() : value;
  return { raw, display, normalized: display.toUpperCase(), isBroken };
}

/** The colour tier. Grades from B down take the tier of the score that comes with them. */
export function getGradeTier(grade: unknown, score: unknown = 0): GradeTier {
  const rank = getScoreRank(score);
  const { normalized } = parseGrade(grade, rank.label);
  const named = letterTiers.find((tier) => normalized.includes(tier.toUpperCase()));
  return named ?? (/^A\+?$/.test(normalized) ? "a" : rank.tier);
}

/** Never empty: without a grade it is the one that the score earns. */
export function getGradeDisplayLabel(grade: unknown, score: unknown = 0) {
  return parseGrade(grade).display || getScoreRank(score).label;
}
