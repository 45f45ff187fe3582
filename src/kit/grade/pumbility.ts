import { readWhole } from "@/lib/numbers";
import { normalizeMode } from "../chart/modes";
import { getScoreRank, parseGrade } from "./grades";
import { normalizePlate, type PlateCode } from "./plates";

type RatedPlay = {
  level?: unknown;
  mode?: unknown;
  grade?: unknown;
  plate?: unknown;
  score?: unknown;
};

export const gradeBases: Readonly<Record<string, number>> = {
  "SSS+": 375,
  SSS: 372.5,
  "SS+": 370,
  SS: 367.5,
  "S+": 365,
  S: 362.5,
  "AAA+": 357.5,
  AAA: 352.5,
  "AA+": 347.5,
  AA: 342.5,
  "A+": 337.5,
  A: 332.5,
  B: 327.5,
  C: 322.5,
  D: 317.5,
  F: 0,
};

const plateBonuses: Readonly<Record<PlateCode, number>> = {
  PG: 5,
  UG: 4,
  EG: 3,
  SG: 2,
  MG: 1.5,
  TG: 1,
  FG: 0.5,
  RG: 0,
};
const singlesUltimateBonus = 4.25;

export const lowestRatedLevel = 10;

/** Cut off after two decimals, not rounded. The tiny addition makes up for floating-point errors, as in 4.35 * 100. */
export const truncate2 = (value: number) =>
  value > 0 ? Math.floor(value * 100 + 0.000001) / 100 : 0;

/** What a grade's points are multiplied by; 0 for charts that don't count. */
export function pumbilityLevelWeight(level: unknown, mode: unknown) {
  const number = readWhole(level);
  const kind = normalizeMode(mode);
  if (number < lowestRatedLevel || !kind) return 0;
  const effective = kind === "single" ? number + 1 : number;
  const weight = effective > 24 ? 1 + 0.04 * (effective - 24) : 0.52 + 0.02 * effective;
  return Math.round(weight * 100) / 100;
}

function ratedGrade(grade: unknown, score: number) {
  const { normalized, isBroken } = parseGrade(grade);
  if (isBroken) return "F";
  if (Object.hasOwn(gradeBases, normalized)) return normalized;
  return score > 0 ? getScoreRank(score).label : "F";
}

export function plateBonus(plate: unknown, mode: unknown) {
  const code = normalizePlate(plate);
  if (code === "UG" && normalizeMode(mode) === "single") return singlesUltimateBonus;
  return code ? plateBonuses[code] : 0;
}

/** What one play adds to the player's rating; 0 for a play without a value. */
export function calculatePumbility(play: RatedPlay | null | undefined) {
  const { level, mode, grade, plate, score } = play ?? {};
  const points = readWhole(score);
  // A play that says nothing of its score is judged by its grade alone.
  if (score !== undefined && points <= 0) return 0;
  const base = gradeBases[ratedGrade(grade, points)];
  if (!base) return 0;
  return truncate2((base + plateBonus(plate, mode)) * pumbilityLevelWeight(level, mode));
}
