import { LEVEL_BASE_POINTS } from "@/features/training/lab/energyModel";
import { clamp } from "@/lib/numbers";
import type { WorldPlay } from "./plays.ts";
import { isPass } from "./scoring.ts";

/** The training load of a play, in points: more for harder charts and better scores, a little for a failed one. */
export function loadOf({ chart, result }: Pick<WorldPlay, "chart" | "result">) {
  const base = LEVEL_BASE_POINTS[clamp(chart.level, 5, 25)] ?? 0;
  return Math.round(base * (isPass(result) ? (result.score / 1_000_000) ** 2 : 0.15));
}
