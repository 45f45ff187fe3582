import { calculatePumbility } from "@/kit/grade/pumbility";
import type { Result } from "./scoring.ts";
import type { StepChart } from "./songs/songs.ts";

/** A cache: thousands of plays are rated at once, and most share a rating. */
const known = new Map<string, number>();

/** The play's contribution to its player's rating. */
export function ratingOf({ chart, result }: { chart: StepChart; result: Result }) {
  const { mode, level } = chart;
  const { score, grade, plate } = result;
  if (!score) return 0;
  const kind = `${mode} ${level} ${grade} ${plate}`;
  const rating = known.get(kind) ?? calculatePumbility({ mode, level, grade, plate, score });
  known.set(kind, rating);
  return rating;
}

/** How many charts count towards a player's rating. */
export const ratedCharts = 50;

/** A player's rating, from the ratings of their best plays. */
export const totalRating = (ratings: readonly number[]) =>
  Math.round(
    [...ratings]
      .sort((a, b) => b - a)
      .slice(0, ratedCharts)
      .reduce((sum, each) => sum + each, 0),
  );
