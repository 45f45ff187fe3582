import { clamp } from "@/lib/numbers";

/** What a chart of each level costs, from level 5 up. */
const points = [
  50, 60, 70, 80, 90, 100, 110, 130, 160, 200, 250, 310, 380, 460, 550, 650, 760, 880, 1010, 1150,
  1300,
];

export const LEVEL_BASE_POINTS: Readonly<Record<number, number>> = Object.fromEntries(
  points.map((cost, place) => [place + 5, cost]),
);

/** All from 0 to 100. */
export type LabSliders = {
  /** The chart's level: 0 is level 5, 100 is level 25. */
  difficulty: number;
  pattern: number;
  movement: number;
  speed: number;
  stamina: number;
};

/** What holds a player back on a chart. */
export type BlockerState = "ready" | "mental" | "physical" | "mixed";

/** Costs, reserve and gaps are in the same points; economy and effective time in percent. */
export type LabSimulation = {
  level: number;
  /** Paid even by those who waste nothing. */
  baseCost: number;
  /** What is wasted on top. */
  economyTax: number;
  totalCost: number;
  reserve: number;
  /** Below 0 if the reserve doesn't cover the cost. */
  passMargin: number;
  physicalGap: number;
  mentalGap: number;
  blockerState: BlockerState;
  economy: number;
  effectiveTime: number;
};

export type LevelCostPoint = { level: number; baseCost: number; totalCost: number };

export const round2 = (value: number) => Math.round(value * 100) / 100;

const pointOf = (level: number) => (LEVEL_BASE_POINTS[level] ?? 250) * 0.9;
const baseCostOf = (level: number) => pointOf(level) * (1 + (0.18 * level) / 25);
const taxOf = (baseCost: number, economy: number) => baseCost * (1 - economy) * 0.5;

function blockerOf(mentalGap: number, physicalGap: number): BlockerState {
  if (mentalGap >= 1.25 * physicalGap) return "mental";
  return physicalGap >= 1.25 * mentalGap ? "physical" : "mixed";
}

export function simulatePrinciple(sliders: LabSliders): LabSimulation {
  const { difficulty, pattern, movement, speed, stamina } = sliders;
  const level = Math.round(5 + difficulty / 5);
  const baseCost = baseCostOf(level);
  // Whole weights: with 0.55 and 0.45 a perfect economy would miss 1 by a hair.
  const economy = (55 * pattern + 45 * movement) / 10_000;
  const economyTax = taxOf(baseCost, economy);
  const totalCost = baseCost + economyTax;
  const reserve = pointOf(level) * 1.85 * ((speed + stamina) / 200);
  const physicalGap = Math.max(0, baseCost - reserve);
  const mentalGap = Math.max(0, totalCost - reserve) - physicalGap;
  return {
    level,
    baseCost: round2(baseCost),
    economyTax: round2(economyTax),
    totalCost: round2(totalCost),
    reserve: round2(reserve),
    passMargin: round2(reserve - totalCost),
    physicalGap: round2(physicalGap),
    mentalGap: round2(mentalGap),
    blockerState: totalCost <= reserve ? "ready" : blockerOf(mentalGap, physicalGap),
    economy: round2(economy * 100),
    effectiveTime: round2(clamp(34 + (0.7 * pattern + 0.3 * movement) * 0.66, 0, 100)),
  };
}

/** What the charts of all levels cost at an economy from 0 to 1. */
export const buildLevelCurve = (economy: number): LevelCostPoint[] =>
  points.map((_, place) => {
    const level = place + 5;
    const baseCost = baseCostOf(level);
    return { level, baseCost, totalCost: baseCost + taxOf(baseCost, economy) };
  });

/** The level, with its fraction, up to which a reserve covers the cost; null if it covers none or all. */
export function findCrossover(
  curve: readonly LevelCostPoint[],
  cost: "baseCost" | "totalCost",
  reserve: number,
) {
  const above = curve.findIndex((point) => point[cost] > reserve);
  const [from, to] = [curve[above - 1], curve[above]];
  if (!from || !to) return null;
  return round2(from.level + (reserve - from[cost]) / (to[cost] - from[cost]));
}
