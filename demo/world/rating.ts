import { calculatePumbility } from "@/kit/grade/pumbility";
import type { WorldPlay } from "./plays.ts";

/** What a play is worth to its player's rating. */
export const ratingOf = ({ chart, result }: WorldPlay) =>
  calculatePumbility({ ...chart, ...result });
