/*
 * Reports how hard a chart really is, from three sides: its strain among charts of the same mode
 * and level, the viewer's score against their usual one, and how often the app's players pass it.
 * The three parts are worked out independently, and chartDifficulty joins them and adds a reason
 * if the board has too little to go by. Where there is too little data for a comparison, its
 * figure is null and not 0.
 */
import type { ChartDifficultyReport } from "@/api/records/songs";
import type { Account } from "../accounts.ts";
import { isPass } from "../scoring.ts";
import { isJudged, playsLike, type StepChart } from "../songs/songs.ts";
import { hour, serverTime } from "../time.ts";
import type { World } from "../world.ts";

const lowestBoardLevel = 20;

/**
 * Gives NaN for an empty list, so callers have to check the length first.
 */
const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** The chart's rank among measured charts of the same mode and level. */
function population({ songs }: World, chart: StepChart): ChartDifficultyReport["population"] {
  const { mode, level, strain, boardPlayers } = chart;
  if (boardPlayers < 5) return null;
  const judged = songs.charts.filter(
    (other) => other.mode === mode && other.level === level && isJudged(other),
  );
  // The chart is never easier than itself, so it is taken off the total as well: 7 easier ones
  // among 11 judged charts give 7 / 10, a percentile of 70.
  const easier = judged.filter((other) => other.strain < strain).length;
  // With a single judged chart the percentile would divide by 0.
  const isRanked = isJudged(chart) && judged.length > 1;
  // The residual is positive if the chart is easier than its level: strain 20.5 at level 21 gives
  // 4,200. A board of exactly 300 players doesn't count as capped yet.
  return {
    percentile: isRanked ? Math.round((easier / (judged.length - 1)) * 100) : null,
    shrunk_residual: isRanked ? Math.round((level - strain) * 8_400) : null,
    level_equivalent: playsLike(chart),
    modelled_charts: judged.length,
    players: Math.min(300, boardPlayers),
    board_capped: boardPlayers > 300,
    boards_synced_at: serverTime(Date.now() - 9 * hour),
  };
}

/** The viewer's result, compared with their usual scores around its level. */
function standing({ plays }: World, chart: StepChart, viewer: Account) {
  const bests = plays.bests(viewer.id);
  // A score of 0 is treated like no score.
  const score = bests.get(chart.id)?.result.score || null;
  // The chart itself is left out, or its score would be compared partly with itself.
  const similar = [...bests.values()].filter(
    (best) =>
      best.chart !== chart &&
      best.chart.mode === chart.mode &&
      Math.abs(best.chart.level - chart.level) <= 1 &&
      best.result.score > 0,
  );
  // Fewer than three similar charts say too little. With 950,000, 960,000 and 970,000 the expected
  // score is 960,000, and a score of 965,000 leaves a residual of 5,000.
  const isKnown = similar.length >= 3;
  const expected = isKnown ? Math.round(mean(similar.map(({ result }) => result.score))) : null;
  const attempts = plays.on(chart.id).filter(({ player }) => player === viewer);
  return {
    score,
    expected,
    residual: score && expected ? score - expected : null,
    attempts: attempts.length,
    passes: attempts.filter(({ result }) => isPass(result)).length,
  };
}

/** How often the app's players pass it, compared with similar charts. */
function community({ plays }: World, chart: StepChart) {
  const attempts = plays.on(chart.id);
  // Sets of ids, so that somebody with many attempts counts once.
  const tried = new Set(attempts.map(({ player }) => player.id));
  const passed = new Set(
    attempts.filter(({ result }) => isPass(result)).map(({ player }) => player.id),
  );
  // Other charts of this mode and level, played by those who tried this one. The rate below is per
  // play and not per player: 3 passes in 4 plays give 0.75.
  const elsewhere = [...tried]
    .flatMap(plays.of)
    .filter(
      (play) =>
        play.chart !== chart && play.chart.mode === chart.mode && play.chart.level === chart.level,
    );
  return {
    players_tried: tried.size,
    players_passed: passed.size,
    expected_pass_rate: elsewhere.length
      ? mean(elsewhere.map(({ result }) => Number(isPass(result))))
      : null,
  };
}

export function chartDifficulty(
  world: World,
  chart: StepChart,
  viewer?: Account,
): ChartDifficultyReport {
  const { level, boardPlayers } = chart;
  // An empty board gets no reason of its own. Below the lowest board level this value isn't used.
  const tooFew = boardPlayers > 0 && !isJudged(chart) ? "too_few" : null;
  return {
    reason: level < lowestBoardLevel ? "below_boards" : tooFew,
    board_players: boardPlayers,
    population: population(world, chart),
    you: viewer ? standing(world, chart, viewer) : null,
    tavoro: community(world, chart),
  };
}
