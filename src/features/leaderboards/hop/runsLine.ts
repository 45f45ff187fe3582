/*
 * Makes one line of text from a player's number of runs and average level.
 */
import type { HopBoardRow } from "@/api/records/hopBoard";
import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { readNumber, readWhole } from "@/lib/numbers";

/** "3 runs  ·  Lv 21.5 avg", or whichever of the two is known. */
export function runsLine({ completed_attempts, best_average_level }: HopBoardRow) {
  // A part that isn't above zero is left out together with its separator, and if both are, the
  // result is an empty string.
  const runs = readWhole(completed_attempts);
  const level = readNumber(best_average_level);
  return [runs > 0 && plural(runs, "run"), level > 0 && `Lv ${formatNumber(level, 1)} avg`]
    .filter(Boolean)
    .join("  ·  ");
}
