import { dayLabel, englishDay, formatDate, formatTime } from "./dates";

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
  expect(["", null, "2024-05-01", "at 9:07"].map(formatTime)).toEqual(["", "", "", ""]);
});
