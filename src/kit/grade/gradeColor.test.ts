/*
 * Pins the colours of grades for both lookups, including their greys for unknown and missing
 * grades.
 */
import { gradeColor, gradeTone } from "./gradeColor";

// Case matters here: "sss" matches no tier and gets the grey of unknown grades.
test.each([
  ["SSS+", "#7dd3fc"],
  ["SS+", "#FFC400"],
  ["S+", "#fbbf24"],
  ["AAA", "#c0c0c0"],
  ["AA+", "#cd7f32"],
  ["A+", "#a1a1aa"],
  ["sss", "#a1a1aa"],
  ["", "#71717a"],
  [null, "#71717a"],
])("the grade %j has the colour %s", (grade, color) => {
  expect(gradeColor(grade)).toBe(color);
});

// Case doesn't matter here, but "F" must be the whole grade, so "Fail" falls to the default.
test("a comparison has a tone for each grade", () => {
  const grades = ["sss+", "SS", "S+", "AAA", "AA+", "A", "F", "Fail", "B", null];
  expect(grades.map(gradeTone)).toEqual([
    "#facc15",
    "#a3e635",
    "#4ade80",
    "#38bdf8",
    "#818cf8",
    "#c084fc",
    "#ef4444",
    ...Array(3).fill("#94a3b8"),
  ]);
});
