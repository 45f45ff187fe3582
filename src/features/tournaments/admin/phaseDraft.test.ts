/*
 * Checks that changing one draft's rules leaves the format's defaults alone: `levels` makes a new
 * draft per call, which still has three entries after the pop.
 */
import { freshPhaseDraft } from "./phaseDraft";

test("a draft's rules are its own", () => {
  const levels = () => freshPhaseDraft("single_elim").config.round_levels;
  levels()?.pop();
  expect(levels()).toHaveLength(3);
});
