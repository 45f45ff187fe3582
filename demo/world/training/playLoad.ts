import { LEVEL_BASE_POINTS } from "@/features/training/lab/energyModel";
import { clamp } from "@/lib/numbers";
import type { WorldPlay } from "../plays.ts";
import { isPass } from "../scoring.ts";

/** What a chart of a level is worth. */
export const pointsAt = (level: number) => LEVEL_BASE_POINTS[clamp(level, 5, 25)] ?? 0;

/** The training load of a play, in points: more for harder charts and better scores, a little for a failed one. */
export function loadOf({ chart, result }: Pick<WorldPlay, "chart" | "result">) {
  return Math.round(
    pointsAt(chart.level) * (isPass(result) ? (result.score / 1_000_000) ** 2 : 0.15),
  );
}
