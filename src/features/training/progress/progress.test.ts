/*
 * Checks how a progress answer is read and worded: headline, week labels, band legend, defaults
 * and the note on calories. Where a case needs weeks it sends them through readProgress first, so
 * reading and wording are tested together.
 */
import type { ProgressWeek, TrainingPlanProgress } from "@/api/records/trainingPlans";
import { bandLegend, caloriesNote, headline, readProgress, weekTexts } from "./progress";

/**
 * The cast lets a case give only the fields it is about; readProgress fills in the others.
 */
const answer = (weeks: Partial<ProgressWeek>[], more: Partial<TrainingPlanProgress> = {}) =>
  readProgress({ weeks, ...more } as TrainingPlanProgress);

const plan = { name: "Base", weeks: 8 };
const before = { start: "2026-03-02", pre: true, index: -1 };
const first = { start: "2026-03-09", index: 0 };
const second = { start: "2026-03-16", index: 1, is_deload: true };

test("the page names the week of the plan", () => {
  // The week before the plan isn't counted, so three weeks make week 2. With that week alone the
  // count is 0 and is raised to 1.
  expect(headline(answer([before, first, second], { plan }))).toBe("Base · week 2 of 8");
  expect(headline(answer([before], { plan }))).toBe("Base · week 1 of 8");
  expect([headline(answer([first])), headline(undefined)]).toEqual([
    "Recent weeks",
    "Recent weeks",
  ]);
});

test("weeks have the plan's number, or their first day", () => {
  const { weeks } = answer([before, first, second]);
  expect(weeks.map((week) => weekTexts(week, true))).toEqual([
    { label: "2 Mar", sub: "before" },
    { label: "W1", sub: undefined },
    { label: "W2", sub: "deload" },
  ]);
  // Without a plan, even weeks that have an index go by their first day.
  expect(weeks.map((week) => weekTexts(week, false).label)).toEqual(["2 Mar", "9 Mar", "16 Mar"]);
});

test("the bands stay on the scale of levels", () => {
  const labels = (level: number) => bandLegend(level).map(({ label }) => label);
  expect(labels(15)).toEqual(["Easy ≤ S12", "Steady S13–14", "Threshold S15–16", "VO2max S17+"]);
  // Three below level 2 would be -1, which is held at 1.
  expect(labels(2)[0]).toBe("Easy ≤ S1");
});

test("what the service leaves out counts as 0", () => {
  const { weeks, levels, competitive } = answer([{ start: "2026-03-02", adherence_pct: null }]);
  expect(weeks[0]).toMatchObject({ adherence_pct: 0, plays_by_mode: { single: 0 }, load: 0 });
  expect([levels, competitive]).toEqual([
    { single: {}, double: {} },
    { single: 0, double: 0 },
  ]);
  // An answer with no fields at all gives an empty list and doesn't throw.
  expect(readProgress({} as TrainingPlanProgress).weeks).toEqual([]);
});

// Both sources together get the mixed note, and an unknown one such as "?" changes nothing. Weight
// matters only where neither source is present.
test.each([
  [["watch", "estimate"], false, /^Solid bars/],
  [["watch", "?"], false, /^From Apple Watch/],
  [["estimate"], true, /^Estimated from/],
  [[null], true, /^Estimates appear/],
  [[], false, /^Add your weight/],
])("calories from %j", (sources, has_weight, note) => {
  const weeks = sources.map((calories_source) => ({ calories_source }));
  expect(caloriesNote(answer(weeks, { has_weight }))).toMatch(note);
});
