/*
 * Checks which sections and charts are shown under various settings, in what order, and how passes
 * are counted. Both tests use the same `tiers`.
 */
import type { Chart } from "@/api/records/songs";
import { DEFAULT_TIER_SETTINGS } from "@/kit/chart/tierSettings";
import { passSummary, sectionsOf } from "./sections";

/**
 * Only a score of 700,000 makes a chart no pass. Charts 2 and 3 are therefore passes without a
 * score, chart 4 has a score without a pass, and just 1, 5 and 6 count.
 */
const chart = (chart_id: number, best_score: number | null, plays_like: number | null): Chart => ({
  chart_id,
  best_score,
  plays_like,
  is_pass: best_score !== 700_000,
});

const tiers = [
  { name: "Easy", charts: [chart(1, 900_000, 17.5), chart(2, null, null), chart(3, 0, 18.5)] },
  { name: "Hard", charts: [chart(4, 700_000, 19)] },
  { name: "New", charts: [chart(5, 990_000, null), chart(6, 900_000, 18)] },
  { name: "Medium", charts: [] },
];

// Each expected text lists the sections with their chart ids. Charts 1 and 6 tie at 900,000 and
// keep the order they came in, as sorting is stable.
test.each([
  ["Easy 1 2 3, Hard 4, New 5 6", {}],
  ["Easy 1, New 5 6", { showUnplayed: false }],
  ["Easy 1, Hard, New 5 6, Medium", { showUnplayed: false, showEmptyTiers: true }],
  ["Easy 3 1 2, Hard 4, New 6 5", { chartSort: "hardest" }],
  ["Easy 1 3 2, Hard 4, New 6 5", { chartSort: "easiest", displayMode: "score" }],
  ["All 5 1 6 4 2 3", { displayMode: "none", showEmptyTiers: true }],
  ["All 4 3 6 1 2 5", { displayMode: "none", chartSort: "hardest" }],
] as const)("%s", (expected, settings) => {
  const sections = sectionsOf(tiers, { ...DEFAULT_TIER_SETTINGS, ...settings });
  const words = sections.map(({ name, charts }) =>
    [name, ...charts.map(({ chart_id }) => chart_id)].join(" "),
  );
  expect(words.join(", ")).toBe(expected);
});

test("only passes with a score are counted", () => {
  // A total of 0 is taken as it stands and is not replaced by the 6 charts in the list.
  expect(passSummary({ tiers })).toBe("3/6");
  expect(passSummary({ tiers, total_charts: 40 })).toBe("3/40");
  expect(passSummary({ tiers, total_charts: 0 })).toBeUndefined();
});
