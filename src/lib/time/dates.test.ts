/*
 * Checks how days and times of day are worded, what stands in for unreadable ones, and how the
 * date in an HTTP header is read.
 */
import { dayLabel, englishDay, formatDate, formatTime, readHttpDate } from "./dates";

test("a day that can't be read is shown as it came", () => {
  expect([dayLabel(null), dayLabel("soon")]).toEqual(["", "soon"]);
});

test("a bare day stays that day", () => {
  const day = new Date(2026, 2, 4).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
  });
  expect([
    formatDate("2026-03-04"),
    formatDate("soon"),
    formatDate("soon", ""),
    formatDate(null),
  ]).toEqual([day, "soon", "", ""]);
});

test("an English day is that of UTC", () => {
  expect([englishDay(Date.UTC(2026, 8, 4, 23, 59)), englishDay(Number.NaN)]).toEqual(["4 Sep", ""]);
});

test("only what tells an hour has a time of day", () => {
  expect(formatTime("2024-05-01 23:07:00")).toMatch(/^\d{1,2}:07/);
  // "at 9:07" has a colon, but readTime refuses it; the bare day has none and isn't even read.
  expect(["", null, "2024-05-01", "at 9:07"].map(formatTime)).toEqual(["", "", "", ""]);
});

test("the time in a header is read, and nothing else for one", () => {
  expect(readHttpDate("Fri, 04 Sep 2026 23:05:09 GMT")).toBe(Date.UTC(2026, 8, 4, 23, 5, 9));
  // The date with hyphens splits into fewer parts, so the clock lands where the month's name
  // belongs and no month is found.
  expect([null, "", "0", "Friday, 04-Sep-26 23:05:09 GMT"].map(readHttpDate)).toEqual(
    Array(4).fill(Number.NaN),
  );
});
