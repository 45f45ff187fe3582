/*
 * Pins down how charts are grouped, ordered, labelled and filtered. The cases lean on awkward
 * input: levels as text, missing modes, scores of the wrong type, accents and stage breaks. The
 * chart helper supplies a valid Single of level 8, so a case names only the fields it is about.
 */
import type { TaggedChart } from "@/api/records/skills";
import {
  formatChartResult,
  groupCharts,
  isRangeInvalid,
  openFilter,
  passedLabel,
  readLevelText,
  type SkillSort,
} from "./skillCharts";

const chart = (title: string, rest: Partial<TaggedChart> = {}): TaggedChart => ({
  chart_id: 1,
  title,
  mode: "Single",
  level: 8,
  ...rest,
});

// Relay has no rank of its own and comes last in spite of its low level 2. Sorting by score leaves
// the groups in ascending level order, as it only acts within them.
test.each<[SkillSort, string]>([
  ["level_asc", "Single|8 Single|12 Double|9 Relay|2"],
  ["level_desc", "Single|12 Single|8 Double|9 Relay|2"],
  ["score_desc", "Single|8 Single|12 Double|9 Relay|2"],
])("groups in the order %p", (sort, keys) => {
  // Seven charts make four groups: "d" and "e" share Single|8, "9" and "12" are read as numbers,
  // and the charts with level "?" or without a mode are left out.
  const charts = [
    chart("a", { mode: "Relay", level: 2 }),
    chart("b", { mode: "Double", level: "9" }),
    chart("c", { level: "12" }),
    chart("d"),
    chart("no level", { level: "?" }),
    chart("no mode", { mode: undefined }),
    chart("e"),
  ];
  expect(
    groupCharts(charts, sort)
      .map(({ key }) => key)
      .join(" "),
  ).toBe(keys);
});

test.each<[SkillSort, string]>([
  ["score_asc", "low Éclair eclipse absent text"],
  ["score_desc", "Éclair eclipse low absent text"],
  ["level_asc", "absent Éclair eclipse low text"],
])("charts within a group in the order %p", (sort, titles) => {
  // "text" has its score as a string, which counts as no score, so it ends up behind "absent" by
  // title. The two scores of 950,000 tie and fall back to the title, where É equals e and "Éclair"
  // precedes "eclipse".
  const charts = [
    chart("text", { best_score: "990000" as never }),
    chart("eclipse", { best_score: 950_000 }),
    chart("low", { best_score: 1 }),
    chart("absent"),
    chart("Éclair", { best_score: 950_000 }),
  ];
  const [group] = groupCharts(charts, sort);
  expect(group?.charts.map(({ title }) => title).join(" ")).toBe(titles);
});

// The first case shows that a missing score outweighs a stage break. The last has an empty grade,
// so the label AA+ comes from the score of 945,000.
test.each<[Partial<TaggedChart>, string, string]>([
  [{ best_score: null, is_stage_break: true }, "No score", "#6b7280"],
  [{ best_score: 5, is_stage_break: true }, "Stage break", "#ef4444"],
  [{ best_score: 1_000_000, best_grade: " SSS+ " }, "SSS+ · 1,000,000", "#7dd3fc"],
  [{ best_score: 945_000, best_grade: "" }, "AA+ · 945,000", "#cd7f32"],
])("the result of %p", (best, text, color) => {
  expect(formatChartResult(chart("a", best))).toEqual({ text, color });
});

test("passes are counted once there is a clean score", () => {
  const broken = chart("a", { best_score: 4, is_stage_break: true });
  const passed = chart("b", { best_score: 900_000, is_pass: true });
  // A score of 4 with a stage break is not clean, so there is no label yet.
  expect(passedLabel([broken, chart("c")])).toBeUndefined();
  // The total counts unplayed and broken charts too: one pass among three.
  expect(passedLabel([broken, passed, chart("c")])).toBe("1/3 passed");
});

test("levels are typed as two digits, the lower one first", () => {
  expect(["1a2", "123", "—"].map(readLevelText)).toEqual(["12", "12", ""]);
  const isInvalid = (minLevel: string, maxLevel: string) =>
    isRangeInvalid({ ...openFilter, minLevel, maxLevel });
  // "09" to "9" is valid because levels are compared as numbers, and an empty end leaves the range
  // open.
  expect([isInvalid("12", "8"), isInvalid("09", "9"), isInvalid("12", "")]).toEqual([
    true,
    false,
    false,
  ]);
});
