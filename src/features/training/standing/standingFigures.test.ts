/*
 * Joins value, unit and sub of each figure into one string and compares the list, so wording and
 * order are both held. A gap of 12.6 must round to 13, and a ceiling without a level must give no
 * figure.
 */
import type { ModePopulation } from "@/api/records/training";
import { standingFigures } from "./standingFigures";

test.each<[ModePopulation, string[]]>([
  [
    {
      percentile: { percentile: 1, rank: 1_204, total_users: 1_216 },
      milestone: { target_level: 18, already_met: false, gap_percent: 12.6 },
      ceiling: { ceiling_level: 17, delta: 0 },
    },
    ["1th #1204 of 1216", "L18 13% load to go", "L17 +0 from comfort"],
  ],
  [
    { milestone: { target_level: 18, already_met: true, gap_percent: 4 }, ceiling: null },
    ["L18 cleared the bar"],
  ],
  [{ ceiling: {} as never }, []],
])("%j is told as %j", (population, told) => {
  const figures = standingFigures(population);
  expect(
    figures.map(({ value, sub, ...rest }) => `${value}${"unit" in rest ? rest.unit : ""} ${sub}`),
  ).toEqual(told);
});
