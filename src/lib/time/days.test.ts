/*
 * Checks reckoning with days as texts, in UTC and on the phone's calendar, and where weeks change.
 */
import { addDays, parseDayKey, utcMidnight, weekdayOf, weekOf } from "./days";
import { dayMs } from "./instants";

test.each([
  ["2024-02-28", 1, "2024-02-29"],
  ["2025-01-01", -1, "2024-12-31"],
  // No clock change skips or repeats a day.
  ["2025-03-30", 1, "2025-03-31"],
])("%s moved by %i days is %s", (day, days, moved) => {
  expect(addDays(day, days)).toBe(moved);
});

test("what is no day stays as it is", () => {
  for (const odd of ["2025-02-30", "2025-13-01", "2025-3-5", "2025-03-05T00:00", "soon", ""]) {
    expect([utcMidnight(odd), addDays(odd, 1), weekdayOf(odd)]).toEqual([undefined, odd, 0]);
  }
  expect(weekdayOf("2025-03-05")).toBe(3);
});

test("on the phone's calendar a day too many is the next month's", () => {
  // February 2025 has 28 days, so its 30th runs on to 2 March, though utcMidnight refuses the same
  // text.
  expect(parseDayKey("2025-02-30")).toBe(parseDayKey(" 2025-03-02 "));
});

test("a week begins on Monday at 00:00 UTC", () => {
  const monday = Date.UTC(2026, 11, 21);
  // Day 0 of 1970 was a Thursday, so weekOf shifts by 4 days to make its weeks change on Mondays.
  expect(weekOf(monday)).toBe(weekOf(monday - 1) + 1);
  expect(weekOf(monday + 7 * dayMs - 1)).toBe(weekOf(monday));
});
