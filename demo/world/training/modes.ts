/*
 * Links the training mode keys to the mode names that charts carry, and decides which charts a
 * training mode counts.
 */
import type { TrainingMode } from "@/api/records/training";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import type { StepChart } from "../songs/songs.ts";

type ModeOf = Pick<StepChart, "mode">;

export const trainingModes: readonly TrainingMode[] = ["overall", "single", "double"];

export const chartMode = { single: "Single", double: "Double" } as const;

/**
 * Undefined for any mode besides Single and Double, so callers must settle what such a chart
 * counts as.
 */
export const modeKeyOf = ({ mode }: ModeOf): ChartModeKey | undefined =>
  mode === chartMode.single ? "single" : mode === chartMode.double ? "double" : undefined;

/** Overall, all charts count, even those for several players. */
export const isIn = (mode: TrainingMode, chart: ModeOf) =>
  mode === "overall" || chart.mode === chartMode[mode];
