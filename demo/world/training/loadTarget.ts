/*
 * Works out from a player's clears where they stand in a mode and what to expect of them next.
 * Everything starts from comfortableLevel: ceilingLevel climbs from there while clears are
 * plentiful, targetLevel is one above that, and predictScore falls back to it where clears are
 * scarce. likelyPass joins these with the actual tries at the target level. Nothing is stored, so
 * each call reads the world afresh.
 */
import type { LikelyPass, TrainingMode } from "@/api/records/training";
import { getScoreRank } from "@/kit/grade/grades";
import { plural } from "@/lib/labels";
import type { Account } from "../accounts.ts";
import { averageScore, isPass } from "../scoring.ts";
import { clearsAt, competitiveLevel } from "../standings.ts";
import type { World } from "../world.ts";
import { chartMode, isIn, modeKeyOf } from "./modes.ts";

/** The levels of charts for several players count them, and say nothing of how hard they are. */
const soloModes = (mode: TrainingMode) =>
  mode === "overall" ? Object.values(chartMode) : [chartMode[mode]];

/** 0 if there is none. */
export const comfortableLevel = (world: World, player: Account, mode: TrainingMode) =>
  Math.max(...soloModes(mode).map((each) => competitiveLevel(world, player, each)));

/**
 * Builds a new array, so a caller may sort it without disturbing what clearsAt returned.
 */
const clearsIn = (world: World, player: Account, mode: TrainingMode, level: number) =>
  soloModes(mode).flatMap((each) => clearsAt(world, player, each, level));

/**
 * In overall mode isIn lets every chart through, so the modeKeyOf check is what keeps out charts
 * for several players.
 */
const triesIn = (world: World, { id }: Account, mode: TrainingMode, level: number) =>
  world.plays
    .of(id)
    .filter(({ chart }) => chart.level === level && modeKeyOf(chart) && isIn(mode, chart));

/** The score to expect at a level. Where there are few clears, it falls by this much from one level to the next. */
const fall = 14_000;

/**
 * Steps down a level at a time until one has three clears or is comfortable, then takes off the
 * fall once per step. With 17 comfortable, an average of 960,000 there, two clears at 18 and one
 * at 19, level 19 gives 932,000.
 */
function predictScore(world: World, player: Account, mode: TrainingMode, level: number): number {
  const clears = clearsIn(world, player, mode, level);
  const comfortable = comfortableLevel(world, player, mode);
  if (clears.length >= 3 || level <= comfortable) return averageScore(clears);
  return predictScore(world, player, mode, level - 1) - fall;
}

const predictGrade = (...of: Parameters<typeof predictScore>) =>
  getScoreRank(predictScore(...of)).label;

/**
 * Null without a comfortable level, as there is nothing to count from.
 */
export function predictGrades(world: World, player: Account, mode: TrainingMode) {
  const comfortable = comfortableLevel(world, player, mode);
  if (!comfortable) return null;
  const levels = [-2, -1, 0, 1, 2, 3, 4].map((step) => comfortable + step);
  // Levels up to the comfortable one need a clear to appear; those above are always there, since
  // predictScore can work them out.
  return Object.fromEntries(
    levels
      .filter((level) => level > comfortable || clearsIn(world, player, mode, level).length)
      .map((level) => [level, predictGrade(world, player, mode, level)]),
  );
}

/** Up to there somebody has cleared each level more than by luck. */
export function ceilingLevel(world: World, player: Account, mode: TrainingMode) {
  let level = comfortableLevel(world, player, mode);
  // Stops at the first level with fewer than five clears, even if a higher one has more. From 17,
  // with six clears at 18 and four at 19, the ceiling is 18 and the target 19.
  while (clearsIn(world, player, mode, level + 1).length >= 5) level += 1;
  return level;
}

/** The next level above all that are done with. */
export const targetLevel = (world: World, player: Account, mode: TrainingMode) =>
  comfortableLevel(world, player, mode)
    ? Math.min(28, ceilingLevel(world, player, mode) + 1)
    : null;

export function likelyPass(
  world: World,
  player: Account,
  mode: TrainingMode,
  ratio: number,
): LikelyPass | null {
  const level = targetLevel(world, player, mode);
  if (!level) return null;
  const tries = triesIn(world, player, mode, level);
  // These are plays, not charts: passing one chart twice adds two to clear_count.
  const passes = tries.filter(({ result }) => isPass(result));
  const clears = clearsIn(world, player, mode, level);
  const grade = predictGrade(world, player, mode, level);
  return {
    level,
    confidence: clears.length >= 3 ? "High" : clears.length ? "Medium" : "Low",
    predicted_grade: grade,
    reasons: [
      `${plural(passes.length, "pass", "passes")} in ${plural(tries.length, "try", "tries")} at level ${level}`,
      ratio >= 100
        ? "Your recent form is above your baseline"
        : "A few more sessions would bring your form back to your baseline",
      `Your scores at the levels around it point to ${grade}`,
    ],
    target: {
      level,
      clear_count: passes.length,
      attempt_count: tries.length,
      clears: clears
        .sort((a, b) => b.result.score - a.result.score)
        .slice(0, 3)
        .map(({ chart: { song }, result: { score, grade } }) => ({
          song_title: song.title,
          jacket_url: song.jacket,
          score,
          grade,
        })),
    },
  };
}
