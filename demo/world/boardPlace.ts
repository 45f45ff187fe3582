import { createRandom } from "./random.ts";
import { isPass, playChart, type Result } from "./scoring.ts";
import type { StepChart } from "./songs.ts";

/** How many places a chart's public board shows. */
const boardSize = 100;

const ladders = new WeakMap<StepChart, readonly number[]>();

/** The scores that hold the places of a chart's board, best first. Made up, from players of falling skill. */
export function ladderOf(chart: StepChart) {
  const known = ladders.get(chart);
  if (known) return known;
  const random = createRandom(`board ${chart.id}`);
  const places = Math.min(boardSize, chart.boardPlayers);
  const ladder = Array.from({ length: places }, (_, place) => {
    return playChart(random, chart, 28 - (10 * place) / places, false).score;
  }).sort((a, b) => b - a);
  ladders.set(chart, ladder);
  return ladder;
}

/** A play's place on the public board of its chart; 0 for none. */
export const boardPlace = ({ chart, result }: { chart: StepChart; result: Result }) =>
  isPass(result) ? 1 + ladderOf(chart).findIndex((score) => score <= result.score) : 0;
