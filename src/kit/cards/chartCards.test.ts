/*
 * Checks the pure helpers that turn a chart's mode and a card's state into a label, a colour name
 * and a stamp. Only the first letter of a mode counts, in either case.
 */
import { modeColor, modeLabel, stampOf } from "./chartCards";

test.each([
  ["Single", "S", "danger"],
  ["double", "D", "accent"],
  ["CoOp", "CO", "danger"],
  ["", "?", "danger"],
  [undefined, "?", "danger"],
])("the mode %j is %s in the colour %s", (mode, label, color) => {
  expect([modeLabel(mode), modeColor(mode)]).toEqual([label, color]);
});

// An empty label still replaces the state's own text, as in the "won" row; undefined and null
// leave it standing.
test.each([
  ["face", undefined, "", "neutral"],
  ["face", "TB", "TB", "neutral"],
  ["live", undefined, "NOW", "accent"],
  ["won", "", "", "accent"],
  ["lost", null, "LOST", "neutral"],
  ["vetoed", undefined, "", "danger"],
  ["vetoed", "mina", "mina", "danger"],
] as const)("a %s card with the label %j is stamped %j", (state, label, text, tone) => {
  expect(stampOf(state, label)).toEqual({ text, tone });
});
