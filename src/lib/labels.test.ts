import {
  compactNumber,
  dayLabel,
  formatDate,
  lastSeenLabel,
  parseDayKey,
  plural,
  pumbilityLabel,
  sinceLabel,
  todayKey,
} from "./labels";
import { shiftDay, toServerTime } from "./venueTime";

test("a day that can't be read is shown as it came", () => {
  expect([dayLabel(null), dayLabel("soon")]).toEqual(["", "soon"]);
  expect(parseDayKey("2025-02-30")).toBe(parseDayKey(" 2025-03-02 "));
});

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
  expect(lastSeenLabel(shiftDay(todayKey(), -days))).toBe(label);
});

test("last seen on no day, or on an unreadable one", () => {
  expect([lastSeenLabel(null), lastSeenLabel("2025-7-1")]).toEqual(["Never played here", ""]);
});

test("how long ago, to the nearest unit", () => {
  const now = Date.UTC(2025, 5, 1);
  const label = (minutes: number) => sinceLabel(toServerTime(now - minutes * 60_000), now);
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

test("a bare day stays that day", () => {
  const day = new Date(2026, 2, 4).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
  });
  expect([formatDate("2026-03-04"), formatDate("soon"), formatDate(null)]).toEqual([
    day,
    "soon",
    "",
  ]);
});
