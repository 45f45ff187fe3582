/*
 * Finds the level a player competes at in singles and doubles, and lays four bands of chart levels
 * around each. planLevels builds both modes from the player's band offsets, and bandOf later reads
 * those ranges to place a chart in a band.
 */
import type {
  BandOffsets,
  ChartModeKey,
  CompetitiveLevel,
  LevelRange,
  PlanBand,
} from "@/api/records/trainingPlans";
import { BAND_ORDER } from "@/kit/plan/vocabulary";
import { clamp } from "@/lib/numbers";
import type { Account } from "../../accounts.ts";
import { isPass } from "../../scoring.ts";
import type { StepChart } from "../../songs/songs.ts";
import { clearsAt, competitiveLevel } from "../../standings.ts";
import type { World } from "../../world.ts";
import { chartMode, modeKeyOf } from "../modes.ts";

type Ranges = Record<PlanBand, LevelRange>;
type ModeLevel = CompetitiveLevel & { ranges: Ranges };
export type PlanLevels = Record<ChartModeKey, ModeLevel>;

/** For somebody who has never passed anything. */
const firstLevel = 5;

/** The level of the easiest charts: doubles begin higher. */
const easiest = { single: 1, double: 4 } as const;

function rangesAround(level: number, bands: BandOffsets, mode: ChartModeKey): Ranges {
  const { easy_max, steady_max, threshold_max } = bands;
  const range = (from: number, to: number) => ({
    min: clamp(from, easiest[mode], 28),
    max: clamp(to, easiest[mode], 28),
  });
  // Each band starts one above the end of the band before. For level 17 in singles with offsets
  // -3, -1 and 1: easy 1 to 14, steady 15 to 16, threshold 17 to 18, vo2max 19 to 28. Near either
  // end the limits squeeze bands together, so they can overlap.
  return {
    easy: range(1, level + easy_max),
    steady: range(level + easy_max + 1, level + steady_max),
    threshold: range(level + steady_max + 1, level + threshold_max),
    vo2max: range(level + threshold_max + 1, 28),
  };
}

/** The level that a player competes at, and the bands around it. */
function levelIn(world: World, player: Account, mode: ChartModeKey, bands: BandOffsets): ModeLevel {
  const found = competitiveLevel(world, player, chartMode[mode]);
  const passed = [...world.plays.bests(player.id).values()]
    .filter(({ chart, result }) => chart.mode === chartMode[mode] && isPass(result))
    .map(({ chart }) => chart.level);
  // A competitive level of 0 falls back to the hardest chart passed in this mode, but never below
  // firstLevel.
  const level = found || Math.max(firstLevel, ...passed);
  return {
    level,
    source: found ? "competitive" : "default",
    cleared_charts: clearsAt(world, player, chartMode[mode], level).length,
    ranges: rangesAround(level, bands, mode),
  };
}

export const planLevels = (
  world: World,
  player: Account,
  bands: Record<ChartModeKey, BandOffsets>,
): PlanLevels => ({
  single: levelIn(world, player, "single", bands.single),
  double: levelIn(world, player, "double", bands.double),
});

/** Charts for several players count as easy: their levels say how many play. */
export function bandOf(levels: PlanLevels, chart: Pick<StepChart, "mode" | "level">): PlanBand {
  const mode = modeKeyOf(chart);
  if (!mode) return "easy";
  const { ranges } = levels[mode];
  // Only upper ends are compared, so BAND_ORDER has to run from the easiest band up. With the
  // ranges for 17, a 16 is past easy's 14 and lands in steady.
  return BAND_ORDER.find((band) => chart.level <= ranges[band].max) ?? "vo2max";
}
