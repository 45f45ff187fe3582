import type { B1gOnePlay } from "@/api/records/practice";
import type { Point, Range } from "@/kit/plot/scales";
import { inThousands, plural } from "@/lib/labels";
import { clamp } from "@/lib/numbers";

const step = 10_000;
const highest = 1_000_000;

/** "975k", "1M". */
export const scoreTick = (score: number) => (score >= highest ? "1M" : inThousands(score));

/** The scores to show, with some room around them and in round numbers. */
function rangeOf(scores: readonly number[]): Range {
  const low = Math.floor((Math.min(...scores) - 5_000) / step) * step;
  const high = Math.ceil((Math.max(...scores) + 5_000) / step) * step;
  return [Math.max(0, low), Math.min(highest, high)];
}

/** Where the plays of a chart lie: cleared ones by their score, all of them in even steps by their order. */
export function scoreChart(history: readonly B1gOnePlay[], target: number) {
  const isClear = ({ is_pass, score }: B1gOnePlay) => is_pass && score > 0;
  const scores = history.filter(isClear).map(({ score }) => score);
  const y = scores.length
    ? rangeOf(target ? [...scores, target] : scores)
    : ([900_000, highest] as const);
  return {
    x: [0, history.length - 1] as Range,
    y,
    scores,
    best: Math.max(...scores),
    clears: history.flatMap((play, at): Point[] => (isClear(play) ? [[at, play.score]] : [])),
    breaks: history.flatMap((play, at) => (isClear(play) ? [] : [at])),
    /** A target beyond the range lies on its edge. */
    targetAt: clamp(target, ...y),
  };
}

const dayOf = (play: B1gOnePlay | undefined) => String(play?.played_at ?? "").slice(0, 10);

/** "2 clears of 3 plays · 2024-03-02 to 2024-04-13". */
export const captionOf = (history: readonly B1gOnePlay[], clears: number) =>
  `${plural(clears, "clear")} of ${plural(history.length, "play")} · ${dayOf(history[0])} to ${dayOf(history.at(-1))}`;
