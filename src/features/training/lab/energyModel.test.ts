/*
 * Checks the energy model from sliders to crossover levels against fixed figures. Each row changes
 * some of the starting sliders, and reach runs the simulation, builds the cost curve for the
 * resulting economy and looks up where the reserve runs out.
 */
import {
  buildLevelCurve,
  findCrossover,
  type LabSliders,
  round2,
  simulatePrinciple,
} from "./energyModel";
import { startingSliders } from "./seeds";

/** What a chart costs, and the levels up to which the reserve covers the whole cost and the base cost. */
function reach(sliders: Partial<LabSliders>) {
  // The simulation gives economy in percent and the curve wants a share from 0 to 1, hence the
  // division: 40 becomes 0.4.
  const sim = simulatePrinciple({ ...startingSliders, ...sliders });
  const curve = buildLevelCurve(sim.economy / 100);
  return {
    ...sim,
    limit: findCrossover(curve, "totalCost", sim.reserve),
    ceiling: findCrossover(curve, "baseCost", sim.reserve),
  };
}

// Recomputed by hand.
test.each<[Partial<LabSliders>, Partial<ReturnType<typeof reach>>]>([
  [
    {},
    {
      level: 15,
      baseCost: 249.3,
      economyTax: 74.79,
      totalCost: 324.09,
      reserve: 208.13,
      passMargin: -115.97,
      physicalGap: 41.18,
      mentalGap: 74.79,
      blockerState: "mental",
      economy: 40,
      effectiveTime: 60.4,
      limit: 13.06,
      ceiling: 14.2,
    },
  ],
  [
    { pattern: 30, movement: 30, speed: 40, stamina: 40 },
    {
      economyTax: 87.26,
      reserve: 166.5,
      physicalGap: 82.8,
      mentalGap: 87.26,
      blockerState: "mixed",
      limit: 11.81,
      ceiling: 13.22,
    },
  ],
  [
    { pattern: 100, movement: 100 },
    {
      economyTax: 0,
      economy: 100,
      effectiveTime: 100,
      blockerState: "physical",
      limit: 14.2,
      ceiling: 14.2,
    },
  ],
  [
    { speed: 100, stamina: 100 },
    { reserve: 416.25, blockerState: "ready", physicalGap: 0, mentalGap: 0 },
  ],
  [
    { difficulty: 100, pattern: 0, movement: 0, speed: 100, stamina: 100 },
    { level: 25, blockerState: "ready", effectiveTime: 34, limit: null, ceiling: null },
  ],
  [
    { speed: 0, stamina: 0 },
    { reserve: 0, blockerState: "physical", limit: null, ceiling: null },
  ],
  [{ difficulty: 0 }, { level: 5, reserve: 41.63, limit: null, ceiling: null }],
  [{ difficulty: 2.5 }, { level: 6, reserve: 49.95, limit: null, ceiling: 5.34 }],
  [{ difficulty: 72.4 }, { level: 19 }],
  [{ difficulty: 72.5 }, { level: 20 }],
])("%j", (sliders, expected) => {
  // Compares only the fields that a row lists, so a row can stay with what it is about.
  expect(reach(sliders)).toMatchObject(expected);
});

// An equal cost counts as covered because findCrossover looks for the first cost strictly above
// the reserve. Level 5's cost thus gives 5 and not null, while level 25's gives null, as no dearer
// level follows.
test("a reserve that covers a level's cost to the point reaches that level", () => {
  const curve = buildLevelCurve(0.4);
  expect(curve.map(({ level, baseCost }) => [level, round2(baseCost)]).at(-1)).toEqual([
    25, 1380.6,
  ]);
  // Unrounded costs, since the equality under test would be lost with rounded ones.
  const costs = curve.map(({ totalCost }) => totalCost);
  expect(costs.map((cost) => findCrossover(curve, "totalCost", cost))).toEqual([
    ...curve.slice(0, -1).map(({ level }) => level),
    null,
  ]);
});
