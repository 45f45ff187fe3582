/*
 * Estimates from a player's clears and tries which levels suit them, what scores to expect there
 * and which level to aim for next. Nearly everything is measured from the comfortable level:
 * predictions reach down from it or step up past it, and the target lies one to four levels above.
 * Where that level is 0, the grades, the target and the likely pass are null.
 */
import type { LikelyPass } from "@/api/records/training";
import { getScoreRank } from "@/kit/grade/grades";
import { plural } from "@/lib/labels";
import type { Account } from "./accounts.ts";
import { isPass } from "./scoring.ts";
import { averageScore, clearsOf, competitiveLevel } from "./standings.ts";
import type { World } from "./world.ts";

type Modes = readonly string[];

/** The levels of charts for several players count them, and say nothing of how hard they are. */
const solo = (modes: Modes) => modes.filter((mode) => mode !== "CoOp");

/** 0 if there is none. */
export const comfortableLevel = (world: World, player: Account, modes: Modes) =>
  Math.max(...solo(modes).map((mode) => competitiveLevel(world, player, mode)));

const clearsAt = (world: World, player: Account, modes: Modes, level: number) =>
  solo(modes).flatMap((mode) => clearsOf(world.plays).get(`${mode} ${level}`)?.get(player) ?? []);

/**
 * Counts failed plays too, unlike the clears above.
 */
const triesAt = (world: World, { id }: Account, modes: Modes, level: number) =>
  world.plays
    .of(id)
    .filter(({ chart }) => chart.level === level && solo(modes).includes(chart.mode));

/** The score to expect at a level. Where there are few clears, it falls by this much from one level to the next. */
const fall = 14_000;

/**
 * Climbs down one level at a time until it finds three clears or reaches the comfortable level,
 * then takes off the fall for each step. If 17 is comfortable with an average of 960,000 and
 * neither 18 nor 19 has three clears, 19 is expected to give 932,000.
 */
function predictScore(world: World, player: Account, modes: Modes, level: number): number {
  const clears = clearsAt(world, player, modes, level);
  const comfortable = comfortableLevel(world, player, modes);
  if (clears.length >= 3 || level <= comfortable) return averageScore(clears);
  return predictScore(world, player, modes, level - 1) - fall;
}

const predictGrade = (...of: Parameters<typeof predictScore>) =>
  getScoreRank(predictScore(...of)).label;

export function predictGrades(world: World, player: Account, modes: Modes) {
  const comfortable = comfortableLevel(world, player, modes);
  if (!comfortable) return null;
  const levels = [-2, -1, 0, 1, 2, 3, 4].map((step) => comfortable + step);
  // At or below the comfortable level a prediction is the plain average of the clears, so levels
  // without one are left out. Above it the recursion can fall back on a lower level.
  return Object.fromEntries(
    levels
      .filter((level) => level > comfortable || clearsAt(world, player, modes, level).length)
      .map((level) => [level, predictGrade(world, player, modes, level)]),
  );
}

/** The highest level that somebody has cleared more than by luck. */
export function ceilingLevel(world: World, player: Account, modes: Modes) {
  // Searches downwards for the first level with at least five clears, and stops at the comfortable
  // level even if that has fewer.
  let level = 28;
  const comfortable = comfortableLevel(world, player, modes);
  while (level > comfortable && clearsAt(world, player, modes, level).length < 5) level -= 1;
  return level;
}

/** Above the comfortable level, where the player tries most; what broke off counts more. */
export function targetLevel(world: World, player: Account, modes: Modes) {
  const comfortable = comfortableLevel(world, player, modes);
  if (!comfortable) return null;
  // A failed try weighs as much as four passes: 3 passes and 2 fails make 11.
  const effort = (level: number) =>
    triesAt(world, player, modes, level).reduce(
      (sum, { result }) => sum + (isPass(result) ? 1 : 4),
      0,
    );
  // Only a greater effort replaces the best so far, so a tie goes to the lower level. Without any
  // tries it is the level right above the comfortable one.
  return [1, 2, 3, 4]
    .map((step) => comfortable + step)
    .reduce((best, level) => (effort(level) > effort(best) ? level : best));
}

/**
 * The ratio is in percent, with 100 as the baseline, and changes nothing but the second reason.
 */
export function likelyPass(
  world: World,
  player: Account,
  modes: Modes,
  ratio: number,
): LikelyPass | null {
  const level = targetLevel(world, player, modes);
  if (!level) return null;
  const tries = triesAt(world, player, modes, level);
  const passes = tries.filter(({ result }) => isPass(result));
  // A new list, so sorting it in place further down leaves the stored clears in their order. It
  // sets the confidence, while the counts in the reasons come from the tries.
  const clears = clearsAt(world, player, modes, level);
  const grade = predictGrade(world, player, modes, level);
  return {
    level,
    confidence: clears.length >= 12 ? "High" : clears.length >= 3 ? "Medium" : "Low",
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
