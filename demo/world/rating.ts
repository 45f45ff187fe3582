import { calculatePumbility } from "@/kit/grade/pumbility";
import type { Result } from "./scoring.ts";
import type { StepChart } from "./songs.ts";

/** Thousands of plays are rated at once, and most like one before them. */
const known = new Map<string, number>();

/** What a play is worth to its player's rating. */
export function ratingOf({ chart, result }: { chart: StepChart; result: Result }) {
  const { mode, level } = chart;
  const { score, grade, plate } = result;
  if (!score) return 0;
  const kind = `${mode} ${level} ${grade} ${plate}`;
  const rating = known.get(kind) ?? calculatePumbility({ mode, level, grade, plate, score });
  known.set(kind, rating);
  return rating;
}

/** How many charts make up a player's rating. */
export const ratedCharts = 50;

/** The rating of a player whose best plays are worth that much. */
export const totalRating = (ratings: readonly number[]) =>
  Math.round(
    [...ratings]
      .sort((a, b) => b - a)
      .slice(0, ratedCharts)
      .reduce((sum, each) => sum + each, 0),
  );
