import { getScoreRank } from "@/kit/grade/grades";
import { PLATE_NAMES } from "@/kit/grade/plates";
import type { Random } from "./random.ts";
import type { StepChart } from "./songs.ts";

/** How one go at a chart ended, in the service's own words. */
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

const plates = Object.keys(PLATE_NAMES);

function plateFor({ great, good, bad, miss }: Pick<Result, "great" | "good" | "bad" | "miss">) {
  const steps = [great, good, bad, miss, miss > 3, miss > 8, miss > 15];
  return plates[steps.findLastIndex(Boolean) + 1] as string;
}

/**
 * A player of that skill has a go: the further the chart is above them, the more steps go wrong, and the sooner the
 * stage breaks. `broke` settles that beforehand.
 */
export function playChart(
  random: Random,
  chart: StepChart,
  skill: number,
  broke?: boolean,
): Result {
  const trouble = 0.13 * Math.exp(0.27 * (chart.strain - skill)) * (0.35 + random.next() * 1.3);
  const breaks = broke ?? random.next() < trouble - 0.1;
  const steps = Math.round(chart.steps * (breaks ? 0.15 + random.next() * 0.7 : 1));
  const off = Math.floor(steps * Math.min(trouble, 0.5));
  const share = (part: number) => Math.round(off * part * (0.6 + random.next() * 0.8));
  const miss = share(0.12);
  const bad = share(0.05);
  const good = share(0.14);
  const great = Math.max(0, off - miss - bad - good);
  const perfect = steps - great - good - bad - miss;
  const slips = bad + miss;
  const max_combo = slips
    ? Math.min(steps - slips, Math.round((steps / (slips + 1)) * (1 + random.next() * 1.5)))
    : steps;

  const counts = { perfect, great, good, bad, miss, max_combo };
  if (breaks) return { ...counts, score: 0, grade: "F", plate: "", is_stage_break: true };

  const score = Math.floor((1_000_000 * (perfect + great * 0.55 + good * 0.25)) / steps);
  // Some play on after their life bar has run out: the score stands, but it is no pass.
  const isBroken = trouble > 0.2 && random.chance(0.6);
  const grade = (isBroken ? "x_" : "") + getScoreRank(score).label;
  const plate = isBroken ? "" : plateFor(counts);
  return { ...counts, score, grade, plate, is_stage_break: false };
}

export const isPass = ({ is_stage_break, grade }: Result) =>
  !is_stage_break && !grade.startsWith("x");
