/*
 * Turns a run into short strings for display, in a fixed order, leaving out the last one when
 * there is no value for it.
 */
import type { BenchmarkRun } from "@/api/records/trainingPlans";
import { fmtInt } from "@/kit/plan/vocabulary";
import { plural } from "@/lib/labels";

/** The figures of a run, each a few words. */
export function runFigures(run: BenchmarkRun) {
  const { average_score, accuracy, delta_accuracy, misses, hr_avg } = run;
  // Only the plus is added by hand, as a negative number prints its own sign: 2 gives "(+2)", -1.5
  // gives "(-1.5)".
  const change =
    delta_accuracy == null ? "" : ` (${delta_accuracy >= 0 ? "+" : ""}${delta_accuracy})`;
  // An `hr_avg` of 0 is dropped like a missing one.
  return [
    `avg ${fmtInt(average_score)}`,
    `acc ${accuracy == null ? "—" : `${accuracy}%`}${change}`,
    plural(misses, "miss", "misses"),
    ...(hr_avg ? [`${hr_avg} bpm`] : []),
  ];
}
