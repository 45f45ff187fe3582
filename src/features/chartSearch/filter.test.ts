/*
 * Checks what a change of subject clears, how many conditions the badge counts and how a filter
 * reads as a line of text. The clearing cases start from one filter with all the clearable fields
 * set, so a field that is absent afterwards must have been cleared. Counting and summarising share
 * a table, which shows where they differ: bpm is summarised but not counted, and release the other
 * way round.
 */
import type { ChartSearchFilter } from "@/api/records/chartSearch";
import { changeFilter, countFilters, DEFAULT_FILTER } from "./filter";
import { summarise } from "./summary";

const full: ChartSearchFilter = {
  ...DEFAULT_FILTER,
  subject: "my_scores",
  mode: "Single",
  levels: [18, 20],
  skills: ["runs"],
  bpm: { min: 180 },
  duration: { min: 130 },
  era: "both",
  tier: { state: "none" },
  score: { grade_min: "S" },
  compare: { username: "dax" },
  player: { username: "dax" },
  rebalance: { from_level: 17, to_level: 18 },
  phoenix1: { grade_min: "AA" },
  sort: "fastest",
};

// compare loses era here because the full filter has "both", and comparing takes the scores of one
// version. The first row keeps the subject, so nothing is cleared and the sort stays.
test.each([
  ["my_scores", []],
  ["charts", ["rebalance", "phoenix1", "player", "era"]],
  ["player_scores", ["rebalance", "phoenix1"]],
  ["compare", ["rebalance", "phoenix1", "player", "era"]],
  ["rebalanced", ["player", "tier", "skills", "bpm", "duration", "era"]],
  ["phoenix1_value", ["rebalance", "player", "tier", "skills", "bpm", "duration", "era"]],
])("a change to %s clears %j", (subject, cleared) => {
  const changed = changeFilter(full, { subject });
  expect(Object.keys(full).filter((field) => !(field in changed))).toEqual(
    expect.arrayContaining(cleared),
  );
  // The check above would pass if more fields than the listed ones were gone; the length rules
  // that out. sort is set to null rather than deleted, so its key still counts.
  expect(Object.keys(changed)).toHaveLength(Object.keys(full).length - cleared.length);
  expect(changed.sort).toBe(subject === full.subject ? "fastest" : null);
});

test("the scores of one version stay chosen where both are offered", () => {
  const changed = changeFilter({ ...full, era: "phoenix1" }, { subject: "compare" });
  expect(changed.era).toBe("phoenix1");
});

// In the second row the mode, the list of levels and the release make 3, as two levels are one
// condition. have_score counts even when it is false, and tier names count although the state is
// "any". A duration of 130 seconds reads 2:10.
test.each<[Partial<ChartSearchFilter>, number, string]>([
  [{}, 0, "Catalogue"],
  [
    { mode: "Double", levels: [20, 21], release: "phoenix2", bpm: { min: 180 } },
    3,
    "Catalogue · Double · Lv 20, 21 · 180+ bpm",
  ],
  [{ level_min: 18, level_max: 20, duration: { min: 130 } }, 1, "Catalogue · Lv 18–20 · 2:10+"],
  [
    { level_max: 20, bpm: { max: 160 }, tier: { state: "any", names: ["Hard"] } },
    2,
    "Catalogue · Lv 20 · 160 bpm",
  ],
  [
    { subject: "compare", era: "phoenix1", compare: { subject_username: "ann", username: "dax" } },
    2,
    "Versus · Phoenix 1 · ann · vs dax",
  ],
  [
    {
      subject: "rebalanced",
      rebalance: { from_level: 17, to_level: 18 },
      phoenix1: { grade_min: "S" },
      have_score: false,
    },
    3,
    "Level changes · 17→18 · P1 S+",
  ],
  [{ subject: "something_new", mode: "Single" }, 1, " · Single"],
])("%j counts %d and reads “%s”", (part, count, summary) => {
  // A subject without a label leaves the start of the summary empty, as in " · Single".
  const filter = { ...DEFAULT_FILTER, ...part };
  expect(countFilters(filter)).toBe(count);
  expect(summarise(filter)).toBe(summary);
});
