/*
 * Checks the text that a field shows while a day or time is typed, corrected, deleted or pasted.
 * `type` feeds a rule its own last result plus one letter, so the steps between count too.
 */
import { typedDay, typedTime } from "./typedTime";

/** Each letter typed at the end, as a field does it. */
const type = (rule: (text: string) => string, letters: string) =>
  [...letters].reduce((text, letter) => rule(text + letter), "");

// "1230" passes through "1:23" before it becomes "12:30", so the colon has to move.
test.each([
  [typedDay, "2026", "2026"],
  [typedDay, "20260", "2026-0"],
  [typedDay, "20260808", "2026-08-08"],
  [typedDay, "2026-08-081", "2026-08-08"],
  [typedTime, "12", "12"],
  [typedTime, "1230", "12:30"],
  [typedTime, "930", "9:30"],
  [typedTime, "9:05", "9:05"],
  [typedTime, "12:305", "12:30"],
])("a day and a time need no signs (%#)", (rule, typed, shown) => {
  expect(type(rule, typed)).toBe(shown);
});

// A correction keeps its gaps, but eight digits are a whole day and are laid out anew, as in the
// last row.
test.each([
  ["1999-04-30", "1999-4-30", "1999-4-30"],
  ["1999-4-30", "1999-05-30", "1999-05-30"],
  ["1999-04-30", "199-04-30", "199-04-30"],
  ["1999-04-30", "1999-30", "1999-30"],
  ["1999-04-30", "1999-04-3", "1999-04-3"],
  ["199-04-30", "199-04-3", "199-04-3"],
  ["1999-04-30", "20010203", "2001-02-03"],
])("a digit corrected in %s leaves the others alone: %s", (before, text, shown) => {
  expect(typedDay(text, before)).toBe(shown);
});

test("signs can be deleted, and pasted texts are laid out anew", () => {
  // A hyphen is only put before a digit that follows it, so a trailing one goes.
  expect(typedDay("2026-")).toBe("2026");
  expect(typedDay("2026/08/08")).toBe("2026-08-08");
  expect(typedTime("12:")).toBe("12:");
  expect(typedTime("12.30")).toBe("12:30");
});
