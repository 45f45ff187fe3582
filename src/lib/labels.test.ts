/*
 * Checks how counts, gains and texts are shortened, with most cases chosen at the edges where
 * rounding or the unit changes.
 */
import { compactNumber, cutText, plural, pumbilityLabel } from "./labels";

// The unit is chosen before rounding, so 999,500 is still in thousands and becomes "1000k". 99,950
// is 999.5 hundreds, rounded to 1,000 and written "100k".
test.each([
  [undefined, "0"],
  ["many", "0"],
  [-0.4, "0"],
  [999.5, "1000"],
  ["1250", "1.3k"],
  [99_949, "99.9k"],
  [99_950, "100k"],
  [-123_456, "-123.5k"],
  [999_500, "1000k"],
  [1_250_000, "1.3m"],
  [2_000_000, "2m"],
])("%s in little room is %s", (value, label) => {
  expect(compactNumber(value)).toBe(label);
});

test("only a gain has a sign and the phone's own number format", () => {
  // Below 10 one decimal is kept: 9.96 rounds to 10. From 10 on, whole numbers are used, and
  // Math.round takes halves upwards, so -12.5 becomes -12.
  expect([9.96, 12.5, "2.5", 0, -0.04, -3.2, -12.5, -1234].map(pumbilityLabel)).toEqual([
    "+10",
    "+13",
    `+${(2.5).toLocaleString()}`,
    "0",
    "0",
    "-3.2",
    "-12",
    "-1234",
  ]);
  expect(pumbilityLabel(1234)).toBe(`+${(1234).toLocaleString()}`);
});

test("one or many", () => {
  expect(
    [1, 0, -1, 1.5, "3", undefined].map((count) => plural(count, "new clear", "new clears")),
  ).toEqual([
    "1 new clear",
    "0 new clears",
    "-1 new clear",
    "1.5 new clears",
    "3 new clears",
    "0 new clears",
  ]);
  expect(plural(2, "badge")).toBe("2 badges");
});

// Each of these emoji takes two units of the length, so a cut at 6 splits the first one after
// "Push ". In the last row the cut leaves a joiner at the end, which goes too.
test.each([
  ["Push 🎉🎉", 6, "Push "],
  ["Push 🎉🎉", 7, "Push 🎉"],
  ["Duo 👩‍👩‍👧", 7, "Duo 👩"],
])("%s cut to %i ends in no half emoji", (text, length, start) => {
  expect(cutText(text, length)).toBe(start);
});
