/*
 * Reports a player's progress: clears per level, competitive levels, how near each chart is to a
 * wanted grade, and moves on the public boards. Each route finds the player first and then
 * measures them against the world's charts, plays or boards. Grade goals pass through three steps,
 * as each chart is measured, given a closeness and sorted by it. Nothing is stored.
 */
import type {
  BoardImprovements,
  CompetitiveLevel,
  GradeGoalChart,
  GradeGoalReport,
  LevelClearBucket,
  SongAnalytics,
} from "@/api/records/progress";
import { gradeBands } from "@/features/profile/progress/grades/gradeBands";
import { getScoreRank } from "@/kit/grade/grades";
import { askedPlayer, type Call, type Endpoints } from "../call.ts";
import type { Account } from "../world/accounts.ts";
import { boardMovesOf, improvementsOf } from "../world/boards/moves.ts";
import type { WorldPlay } from "../world/plays.ts";
import { averageScore, isPass } from "../world/scoring.ts";
import type { StepChart } from "../world/songs/songs.ts";
import { clearsAt, competitiveLevel } from "../world/standings.ts";
import { pumbilityOf } from "../world/users.ts";
import type { World } from "../world/world.ts";

/**
 * Levels without a clear are included with zero. They come in the order in which the charts first
 * mention them, not sorted.
 */
function levelBuckets(world: World, player: Account, mode: string): LevelClearBucket[] {
  const levels = Map.groupBy(
    world.songs.charts.filter((chart) => chart.mode === mode),
    ({ level }) => level,
  );
  return [...levels].map(([level, charts]) => ({
    level,
    cleared_charts: clearsAt(world, player, mode, level).length,
    total_charts: charts.length,
  }));
}

/**
 * Gives null if the player has no competitive level in this mode. Otherwise 30 clears among 40
 * charts of that level make 75 percent, and the average grade is taken over the clears alone.
 */
function competitive(world: World, player: Account, mode: string): CompetitiveLevel | null {
  const level = competitiveLevel(world, player, mode);
  if (!level) return null;
  const clears = clearsAt(world, player, mode, level);
  const charts = world.songs.charts.filter((chart) => chart.mode === mode && chart.level === level);
  return {
    level,
    clear_percentage: (100 * clears.length) / charts.length,
    average_grade: getScoreRank(averageScore(clears)).label,
  };
}

/** The nearest ones first, as they are the next to play. */
const order = ["within_reach", "close", "needs_work", "unplayed", "achieved"];

/**
 * The order of the checks matters. No play, or a score of 0, is unplayed whatever is missing. A
 * score that is high enough but not a pass is still only within reach. After that, 5,000 points
 * short is within reach, 5,001 is close and 20,001 needs work.
 */
function closeness(best: WorldPlay | undefined, missing: number) {
  if (!best?.result.score) return "unplayed";
  if (missing <= 0) return isPass(best.result) ? "achieved" : "within_reach";
  if (missing <= 5_000) return "within_reach";
  return missing <= 20_000 ? "close" : "needs_work";
}

function measure(chart: StepChart, best: WorldPlay | undefined, target: string): GradeGoalChart {
  const score = best?.result.score ?? 0;
  // For a band that starts at 950,000, a best of 940,000 leaves 10,000 missing, which is "close".
  // A target that no band is labelled with counts as 0, so any passed play with a score achieves
  // it.
  const missing = (gradeBands.find(({ label }) => label === target)?.min ?? 0) - score;
  // An unplayed chart tells 0 points needed, not the whole minimum, so its closeness has to be
  // read as well.
  return {
    chart_id: chart.id,
    title: chart.song.title,
    mode: chart.mode,
    level: chart.level,
    jacket_url: chart.song.jacket,
    current_grade: score ? best?.result.grade : "",
    current_score: score,
    target_grade: target,
    closeness: closeness(best, missing),
    points_needed: score ? Math.max(0, missing) : 0,
  };
}

/** What a player has cleared, what they aim at, and how they move on the public boards. */
export const endpoints: Endpoints = (app, world) => {
  const player = (c: Call) => askedPlayer(c, world());

  app.get("/api/songs/analytics/user/:user", (c) => {
    const account = player(c);
    // Runs one measure for both modes, so the two halves of the answer have the same shape.
    const byMode = <T>(of: (world: World, player: Account, mode: string) => T) => ({
      single: of(world(), account, "Single"),
      double: of(world(), account, "Double"),
    });
    // Without plays the level lists are empty, rather than full of levels with zero clears.
    const hasPlays = world().plays.of(account.id).length > 0;
    return c.json({
      levels: hasPlays ? byMode(levelBuckets) : { single: [], double: [] },
      competitive_levels: byMode(competitive),
      pumbility: pumbilityOf(world(), account),
      computed_pumbility: pumbilityOf(world(), account),
    } satisfies SongAnalytics);
  });

  app.get("/api/songs/analytics/grade-goals/:user", (c) => {
    const { mode, level, target_grade = "" } = c.req.query();
    const bests = world().plays.bests(player(c).id);
    // The level arrives as text and is compared as a number. If it is missing it becomes NaN,
    // which equals no level, and the report is empty.
    const charts = world()
      .songs.charts.filter((chart) => chart.mode === mode && chart.level === Number(level))
      .map((chart) => measure(chart, bests.get(chart.id), target_grade))
      .sort(
        (a, b) =>
          order.indexOf(a.closeness ?? "") - order.indexOf(b.closeness ?? "") ||
          Number(a.points_needed) - Number(b.points_needed),
      );
    // Counted from the measured charts, so the total and the list agree.
    const achieved = charts.filter((chart) => chart.closeness === "achieved").length;
    // With no charts the percentage is 0, as the length stops the division by zero.
    return c.json({
      charts,
      achieved_count: achieved,
      total_charts: charts.length,
      progress_percent: charts.length && (100 * achieved) / charts.length,
    } satisfies GradeGoalReport);
  });

  app.get("/api/piugame/pumbility-differentials/:user", (c) => {
    const account = player(c);
    const moves = boardMovesOf(world(), account);
    return c.json({
      items: improvementsOf(moves, account.username.toUpperCase(), c.req.query()),
    } satisfies BoardImprovements);
  });
};
