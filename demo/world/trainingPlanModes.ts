/*
 * Translates between the mode names of charts and the mode keys of plans; other chart modes give
 * undefined.
 */
import type { ChartModeKey } from "@/api/records/trainingPlans";
import type { StepChart } from "./songs.ts";

export const chartMode = { single: "Single", double: "Double" } as const;

export const modeKeyOf = ({ mode }: Pick<StepChart, "mode">): ChartModeKey | undefined =>
  mode === chartMode.single ? "single" : mode === chartMode.double ? "double" : undefined;
