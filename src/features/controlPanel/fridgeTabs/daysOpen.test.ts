/*
 * Pins daysOpen at noon UTC on 4 March 2026, including offsets, future times and unreadable text.
 */
import { daysOpen } from "./daysOpen";

test.each([
  ["2026-03-03 13:00:00", "today"],
  ["2026-03-03 12:00:00", "1 day"],
  ["2026-03-02T14:00:00+02:00", "2 days"],
  ["2026-03-05 12:00:00", "today"],
  ["lately", ""],
])("a drink taken at %s is %p old", (taken, age) => {
  expect(daysOpen(taken, Date.UTC(2026, 2, 4, 12))).toBe(age);
});
