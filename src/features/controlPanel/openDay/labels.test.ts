/*
 * Pins how days and captions of the round-up read, including input that is no date.
 */
import { clearCaption, upscoreCaption, weekdayLabel } from "./labels";

// Month 00 and plain words are no dates and come back unchanged.
test.each([
  ["2026-07-26", "Sunday 26 Jul"],
  ["2026-00-10", "2026-00-10"],
  ["soon", "soon"],
])("the day %s reads %s", (day, label) => {
  expect(weekdayLabel(day)).toBe(label);
});

// A single chart and a gain of 0 add nothing. Grades are appended only when they differ.
test("captions tell only what there is to tell", () => {
  expect(clearCaption({ id: 1, chart_count: 1, pumbility_gain: 0 })).toBe("");
  expect(clearCaption({ id: 1, chart_count: 4, pumbility_gain: 12.34 })).toBe(
    "4 charts in this batch · +12.3 pumbility",
  );
  const upscore = { old_score: 949_000, new_score: 951_500, gained: 2_500, old_grade: "AA" };
  expect(upscoreCaption({ ...upscore, new_grade: "AA" })).toBe("949,000 → 951,500  (+2,500)");
  expect(upscoreCaption({ ...upscore, new_grade: "AAA" })).toMatch(/\s\sAA\s→\sAAA$/);
});
