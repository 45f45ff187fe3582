import { getScoreRank } from "@/kit/grade/grades";
import { PLATE_NAMES } from "@/kit/grade/plates";
import { sum } from "@/lib/numbers";
import type { Random } from "./random.ts";
import type { StepChart } from "./songs/songs.ts";

/** The result of a play, with the service's field names. */
export type Result = {
  score: number;
  grade: string;
  plate: string;
  is_stage_break: boolean;
  perfect: number;
  great: number;
  good: number;
  bad: number;
  miss: number;
  max_combo: number;
};

// Looked up once, as in `random.ts`.
const { exp, floor, max, min, round } = Math;

const plates = Object.keys(PLATE_NAMES);

/** One for every 5,000 points. All grades start at a multiple of that. */
const grades = Array.from({ length: 201 }, (_, step) => getScoreRank(step * 5_000).label);

const gradeFor = (score: number) => grades[floor(score / 5_000)] as string;

function plateFor({ great, good, bad, miss }: Pick<Result, "great" | "good" | "bad" | "miss">) {
  const steps = [great, good, bad, miss, miss > 3, miss > 8, miss > 15];
  return plates[steps.findLastIndex((each) => each) + 1] as string;
}

const broken = { score: 0, grade: "F", plate: "", is_stage_break: true };

/**
 * Simulates a play: the harder the chart is for that skill, the more steps are missed and the likelier the stage
 * breaks. `broke` decides that in advance.
 */
export function playChart(
  random: Random,
  chart: StepChart,
  skill: number,
  broke?: boolean,
): Result {
  const trouble = 0.13 * exp(0.27 * (chart.strain - skill)) * (0.35 + random.next() * 1.3);
  const breaks = broke ?? random.next() < trouble - 0.1;
  const steps = round(chart.steps * (breaks ? 0.15 + random.next() * 0.7 : 1));
  const off = floor(steps * min(trouble, 0.5));
  const share = (part: number) => round(off * part * (0.6 + random.next() * 0.8));
  const miss = share(0.12);
  const bad = share(0.05);
  const good = share(0.14);
  const great = max(0, off - miss - bad - good);
  const perfect = steps - great - good - bad - miss;
  const slips = bad + miss;
  const max_combo = slips
    ? min(steps - slips, round((steps / (slips + 1)) * (1 + random.next() * 1.5)))
    : steps;

  const counts = { perfect, great, good, bad, miss, max_combo };
  if (breaks) return { ...counts, ...broken };

  const score = floor((1_000_000 * (perfect + great * 0.55 + good * 0.25)) / steps);
  // Some play on with an empty life bar: the score counts, but not as a pass.
  const isBroken = trouble > 0.2 && random.chance(0.6);
  const grade = (isBroken ? "x_" : "") + gradeFor(score);
  const plate = isBroken ? "" : plateFor(counts);
  return { ...counts, score, grade, plate, is_stage_break: false };
}

export const isPass = ({ is_stage_break, grade }: Pick<Result, "is_stage_break" | "grade">) =>
  !is_stage_break && !grade.startsWith("x");

/** Whether it is a pass with at least this grade. */
export const reaches = (result: Result, grade: string) =>
  isPass(result) && grades.includes(grade) && result.score >= grades.indexOf(grade) * 5_000;

/** Fills in the missing fields of a result so that they fit its score. */
export function completeResult({ steps }: StepChart, told: Partial<Result>): Result {
  const score = told.score ?? 0;
  const lost = steps * (1 - score / 1_000_000);
  const miss = floor(lost / 2);
  const great = min(steps - miss, round((lost - miss) / 0.45));
  const perfect = steps - great - miss;
  const max_combo = round(steps / (miss + 1));
  const counts = { perfect, great, good: 0, bad: 0, miss, max_combo, ...told };
  if (told.is_stage_break ?? !score) return { ...counts, ...broken };
  const grade = told.grade || gradeFor(score);
  const passed = isPass({ grade, is_stage_break: false });
  const plate = told.plate ?? (passed ? plateFor(counts) : "");
  return { ...counts, score, grade, plate, is_stage_break: false };
}

type Scored = { result: Result };

export const averageScore = (clears: readonly Scored[]) =>
  Math.round(sum(clears.map(({ result }) => result.score)) / (clears.length || 1));

/** Whether these clears are enough of a level's charts, with an S on average. */
export const isAtHome = (clears: readonly Scored[], charts: number, share = 0.5) =>
  clears.length > 0 && clears.length >= charts * share && averageScore(clears) >= 970_000;
