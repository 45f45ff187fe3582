/*
 * Checks which plays count as failed, and which columns a set of scores leads to.
 */
import { gradeColumns, isNonClear } from "./gradeBands";

// A failed grade or a flag outweighs a good score, and a score of 0 or none outweighs a good
// grade. Spaces and case in the grade don't matter, and a score may be a string.
test.each([
  [{ score: 980_000, grade: "X_SS" }, true],
  [{ score: 980_000, grade: " x " }, true],
  [{ score: 500_000, grade: "F" }, true],
  [{ score: 500_000, grade: "Stage Break" }, true],
  [{ score: 0, grade: "SSS" }, true],
  [{ grade: "SSS" }, true],
  [{ score: 980_000, grade: "SS", is_stage_break: true }, true],
  [{ score: 990_000 }, false],
  [{ score: "985000", grade: "SS+" }, false],
])("%j is no clear: %s", (record, expected) => {
  expect(isNonClear(record)).toBe(expected);
});

test("columns run from failed plays to the best grade, with the gaps between two grades", () => {
  const columns = (scores: Parameters<typeof gradeColumns>[0]) =>
    gradeColumns(scores)
      .map(({ label, count }) => `${label} ${count}`)
      .join(", ");
  // The 0 and the stage break make up NC. S+ to SSS lie between two reached grades and stay with
  // 0, but nothing is filled in between B- and S.
  expect(
    columns([
      { score: 995_000, grade: "SSS+" },
      { score: 970_000, grade: "S" },
      { score: 0 },
      { score: 980_000, is_stage_break: true },
      { score: 650_000 },
    ]),
  ).toBe("NC 2, B- 1, S 1, S+ 0, SS 0, SS+ 0, SSS 0, SSS+ 1");
  // One point apart, on either side of the lowest minimum.
  expect(columns([{ score: 749_999 }, { score: 750_000 }])).toBe("B- 1, A 1");
  expect(columns([{ score: 749_999 }])).toBe("B- 1");
  expect(columns([])).toBe("");
});
