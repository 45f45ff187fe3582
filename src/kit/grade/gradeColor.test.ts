import { gradeColor } from "./gradeColor";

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
