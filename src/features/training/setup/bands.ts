import type { BandOffsets, ChartModeKey, PlanBand } from "@/api/records/trainingPlans";
import { clamp } from "@/lib/numbers";
import type { PlanSetupForm } from "./setupForm";

/** All but the highest band, which has no top. */
type BandWithTop = Exclude<PlanBand, "vo2max">;

/** Moves the neighbours out of the way, each by as little as needed. */
function moveTop(now: BandOffsets, band: BandWithTop, value: number): Partial<BandOffsets> {
  const above = (top: number) => Math.max(value + 1, top);
  const below = (top: number) => Math.min(value - 1, top);
  switch (band) {
    case "easy":
      return { easy_max: value, steady_max: above(now.steady_max) };
    case "steady":
      return {
        easy_max: below(now.easy_max),
        steady_max: value,
        threshold_max: above(now.threshold_max),
      };
    case "threshold":
      return { steady_max: below(now.steady_max), threshold_max: value };
  }
}

export function setBandTop(
  form: PlanSetupForm,
  mode: ChartModeKey,
  band: BandWithTop,
  value: number,
): PlanSetupForm {
  const now = form.bands[mode];
  return { ...form, bands: { ...form.bands, [mode]: { ...now, ...moveTop(now, band, value) } } };
}

/** The levels of each band, "15–16" and "19+", around a competitive level. */
export function bandRanges(bands: BandOffsets, competitive = 20): Record<PlanBand, string> {
  const { easy_max, steady_max, threshold_max } = bands;
  const level = (offset: number) => clamp(competitive + offset, 1, 28);
  return {
    easy: `1–${level(easy_max)}`,
    steady: `${level(easy_max + 1)}–${level(steady_max)}`,
    threshold: `${level(steady_max + 1)}–${level(threshold_max)}`,
    vo2max: `${level(threshold_max + 1)}+`,
  };
}
