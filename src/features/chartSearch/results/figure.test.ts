/*
 * Checks, subject by subject, the figure that a row yields for the end of its card, and how
 * withSign writes a difference. A case gives a subject, a row and the expected parts, or undefined
 * where the row lacks what the subject needs.
 */
import { figureOf } from "./figure";
import { withSign } from "./formats";

// A gain is printed as it came: 1234.5 gets no thousands separator, unlike a gap of 1,500. The
// second "rebalanced" case has no level_delta, which counts as not up.
test.each([
  ["compare", { gap: 1_500 }, { text: "+1,500", label: "behind", color: "danger" }],
  ["compare", { gap: 0 }, { text: "0", label: "ahead", color: "accent" }],
  ["compare", { score: 985_000 }, undefined],
  ["improve", { pumbility_gain: 12.345678 }, { text: "+12.345678", label: "— pts" }],
  ["improve", { score: 985_000, score_needed: 500 }, undefined],
  ["phoenix1_value", { pumbility_gain: 1_234.5 }, { text: "+1234.5", label: "if re-earned" }],
  [
    "rebalanced",
    { phoenix1_level: 20, phoenix2_level: 21, level_delta: 1 },
    { text: "21", label: "harder now", color: "accent", move: { from: "20", isUp: true } },
  ],
  [
    "rebalanced",
    { phoenix1_level: 20, phoenix2_level: 19 },
    { text: "19", label: "easier now", color: "danger", move: { from: "20", isUp: false } },
  ],
  ["rebalanced", { phoenix2_level: 19, level_delta: -1 }, undefined],
  ["charts", { grade: "SS" }, undefined],
  ["charts", { score: 985_000, grade: "" }, { text: "—", label: "985,000" }],
  ["charts", { score: 912_000, grade: "x_A" }, { text: "a", label: "912,000" }],
  ["something new", { score: 0, grade: "F" }, { text: "F", label: "0" }],
])("%s: the figure of %j", (subject, row, figure) => {
  const found = figureOf(row, subject);
  // toMatchObject looks only at the listed keys, so a case may leave out color or move.
  if (figure) expect(found).toMatchObject(figure);
  else expect(found).toBeUndefined();
});

// Number.isFinite rejects strings and infinities, so they get no plus, and fmtNum turns them into
// a dash.
test.each([
  [1_500, "+1,500"],
  [-1_500, "-1,500"],
  [0, "0"],
  [Number.POSITIVE_INFINITY, "—"],
  ["1500", "—"],
])("the difference %j reads %s", (value, text) => {
  expect(withSign(value)).toBe(text);
});
