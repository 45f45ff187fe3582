/*
 * Checks how grades are read, which grade a score earns, and how the two combine into a label and
 * a colour tier.
 */
import { getGradeDisplayLabel, getGradeTier, getScoreRank, parseGrade } from "./grades";

// An "x" marks a broken play only before "_" or "-" or on its own, so "xtra" stays a plain grade.
// A broken grade loses its plus and turns lower case.
test.each([
  ["SSS+", "SSS+", false],
  [" aa+ ", "AA+", false],
  ["A P", "A+", false],
  ["ss_p", "SS+", false],
  ["AAA-P", "AAA+", false],
  ["Stage Break", "F", false],
  ["stage-break", "F", false],
  ["xtra", "XTRA", false],
  ["x_SSS+", "sss", true],
  ["X-AAP", "aa", true],
  ["x_ s", "s", true],
  ["x", "x", true],
  ["  ", "", false],
  [null, "", false],
])("the grade %j shows as %j", (grade, display, isBroken) => {
  expect(parseGrade(grade)).toMatchObject({
    display,
    normalized: display.toUpperCase(),
    isBroken,
  });
});

// Each minimum belongs to its grade, and 994999.9 must not round up to SSS+.
test.each([
  [1_000_000, "SSS+"],
  [995_000, "SSS+"],
  ["994999.9", "SSS"],
  [940_000, "AA+"],
  [939_999, "AA"],
  [450_000, "D"],
  [449_999, "F"],
  [-5, "F"],
  [undefined, "F"],
])("a score of %j earns %s", (score, label) => {
  expect(getScoreRank(score).label).toBe(label);
});

// "B" and "F" keep their label but take the tier of the score: F with 985,000 is coloured as ss.
test.each([
  [null, 985_000, "SS+", "ss"],
  ["", 985_000, "SS+", "ss"],
  [undefined, undefined, "F", "f"],
  ["x_SSS+", 0, "sss", "sss"],
  ["a_p", 0, "A+", "a"],
  ["B", 0, "B", "f"],
  ["F", 985_000, "F", "ss"],
])("grade %j with score %j is drawn as %s in the colour of %s", (grade, score, label, tier) => {
  expect(getGradeDisplayLabel(grade, score)).toBe(label);
  expect(getGradeTier(grade, score)).toBe(tier);
});
