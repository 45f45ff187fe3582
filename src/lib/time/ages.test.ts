/*
 * Checks the wording of ages where one unit gives way to the next: shortAge, timeAgo and weekAge
 * round down, sinceLabel rounds to the nearest unit, and lastSeenLabel counts calendar days.
 */
import { lastSeenLabel, shortAge, sinceLabel, timeAgo, weekAge } from "./ages";
import { dayAndMonth, numericDate } from "./dates";
import { addDays, todayKey } from "./days";
import { minuteMs, toServerTime } from "./instants";

const written = "2026-05-01 10:00:00";
const date = numericDate(Date.UTC(2026, 4, 1, 10));
const day = dayAndMonth(Date.UTC(2026, 4, 1, 10));

// weekAge turns to the day at exactly 7 days, the other two to the date at exactly 30, so the last
// two rows sit right on those limits.
test.each([
  ["2026-05-01T09:59:00Z", "0s", "now"],
  ["2026-05-01T10:00:59Z", "59s", "now"],
  ["2026-05-01T10:59:59Z", "59m", "59m"],
  ["2026-05-02T09:59:59Z", "23h", "23h"],
  ["2026-05-02T10:00:00Z", "1d", "1d"],
  ["2026-05-08T10:00:00Z", "7d", day],
  ["2026-05-31T10:00:00Z", date, day],
])("at %s a text is %s old, or %s", (now, age, inWeek) => {
  const ages = [shortAge, timeAgo, weekAge].map((write) => write(written, Date.parse(now)));
  expect(ages).toEqual([age, age === date ? date : `${age} ago`, inWeek]);
});

test("what is no time is shown as it came, or not at all", () => {
  expect([shortAge("yesterday", 0), shortAge(undefined, 0)]).toEqual(["yesterday", ""]);
  expect([weekAge("yesterday", 0), weekAge(undefined, 0)]).toEqual(["", ""]);
});

test("how long ago, to the nearest unit", () => {
  const now = Date.UTC(2025, 5, 1);
  const label = (minutes: number) => sinceLabel(toServerTime(now - minutes * minuteMs), now);
  // 29 seconds round to 0 minutes, 30 to 1. 1409 minutes are 23.48 hours and stay "23h", while
  // 1410 are 23.5, round to 24 and so become a day.
  expect([-5, 29 / 60, 0.5, 59, 89, 90, 1409, 1410, 36 * 60].map(label)).toEqual([
    "just now",
    "just now",
    "1m ago",
    "59m ago",
    "1h ago",
    "2h ago",
    "23h ago",
    "1d ago",
    "2d ago",
  ]);
  expect([sinceLabel(null), sinceLabel("soon")]).toEqual(["", ""]);
});

// Weeks are counted up to 59 days, which are 8.4 of them. From 60 on it is months of 30 days, so
// 75 are 2.5 and round up to 3.
test.each([
  [-3, "Played today"],
  [1, "Played yesterday"],
  [7, "Last week"],
  [13, "Last week"],
  [14, "2 weeks ago"],
  [59, "8 weeks ago"],
  [75, "3 months ago"],
  [364, "12 months ago"],
  [365, "Over a year ago"],
])("last seen %i days ago", (days, label) => {
  expect(lastSeenLabel(addDays(todayKey(), -days))).toBe(label);
});

test("last seen on no day, or on an unreadable one", () => {
  expect([lastSeenLabel(null), lastSeenLabel("2025-7-1")]).toEqual(["Never played here", ""]);
});
