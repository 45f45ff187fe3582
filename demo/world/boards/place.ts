import { isPass, type Result } from "../scoring.ts";
import type { StepChart } from "../songs/songs.ts";
import { type Stranger, strangerResult, strangers } from "./strangers.ts";

/** How many places a chart's public board shows. */
const boardSize = 100;

type Rung = { stranger: Stranger; result: Result };

const ladders = new WeakMap<StepChart, readonly Rung[]>();

function createLadder(chart: StepChart) {
  const places = Math.min(boardSize, chart.boardPlayers);
  if (!places) return [];
  return strangers
    .flatMap((stranger): Rung[] => {
      const result = strangerResult(stranger, chart);
      return result ? [{ stranger, result }] : [];
    })
    .sort((a, b) => b.result.score - a.result.score)
    .slice(0, places);
}

/** The strangers on a chart's board, best first. */
export function ladderOf(chart: StepChart) {
  const ladder = ladders.get(chart) ?? createLadder(chart);
  ladders.set(chart, ladder);
  return ladder;
}

/** A play's place on the public board of its chart; 0 for none. */
export const boardPlace = ({ chart, result }: { chart: StepChart; result: Result }) =>
  isPass(result) ? 1 + ladderOf(chart).findIndex((rung) => rung.result.score <= result.score) : 0;
