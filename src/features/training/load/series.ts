import type { TrainingLoad, TrainingMode } from "@/api/records/training";
import { readNumber } from "@/lib/numbers";

export type LoadDay = {
  /** The day's place in the history. */
  at: number;
  form: number;
  base: number;
};

/** One mode's form and base, oldest day first. A day without a value leaves a gap. */
export const buildEwmaSeries = (
  history: TrainingLoad["ewma_history"],
  mode: TrainingMode,
): LoadDay[] =>
  (Array.isArray(history) ? history : []).flatMap((day, at) => {
    const load = day?.[mode];
    if (!load) return [];
    return { at, form: readNumber(load.current_form), base: readNumber(load.base_skill) };
  });

/** How a figure has moved from the first day to the last. */
export function trendOf(values: readonly number[]) {
  const change = (values.at(-1) ?? 0) - (values[0] ?? 0);
  if (change === 0) return "→";
  return change > 0 ? "↑" : "↓";
}
