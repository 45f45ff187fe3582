/*
 * Checks the profile's formats with missing, odd and borderline values.
 */
import { formatArchiveDay, liveModeShort, resolveDisplayedPumbility, timePlayed } from "./formats";

// Minutes are rounded before they are split: 59.4 stays 59m, while 59.5 becomes 60 and so 1h.
test.each([
  [timePlayed, [0, -5, "x", 59.4, 59.5, 60, 125], ["—", "—", "—", "59m", "1h", "1h", "2h 5m"]],
  [liveModeShort, [" Single", "coop", "ucs", "", null], ["S", "C", "U", "?", "?"]],
  [formatArchiveDay, ["2024-01-05", "soon"], ["5 Jan 2024", "soon"]],
] as [(value: never) => string, unknown[], string[]][])("%p", (format, values, expected) => {
  expect(values.map((value) => format(value as never))).toEqual(expected);
});

// A 0 gives way to a later rating above it; the string "7" is no candidate.
test.each([
  [[0, 1234], 1234],
  [[0, null], 0],
  [[-1, Number.NaN, "7"], null],
])("the rating shown out of %j is %p", (candidates, shown) => {
  expect(resolveDisplayedPumbility(...candidates)).toBe(shown);
});
