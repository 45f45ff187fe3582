import { ageLabel, lastSeenLabel, sinceLabel } from "./ages";
import { shortDate } from "./dates";
import { addDays, todayKey } from "./days";
import { minuteMs, toServerTime } from "./instants";

test("ages name their largest whole unit", () => {
  const rule = { suffix: " ago", days: 30, later: shortDate };
  const label = (seconds: number) => ageLabel(0, seconds * 1000, rule);
  expect([-5, 59, 60, 3599, 3600, 86_400, 29 * 86_400].map(label)).toEqual(
    ["0s", "59s", "1m", "59m", "1h", "1d", "29d"].map((age) => `${age} ago`),
  );
  expect(label(30 * 86_400)).toBe(shortDate(0));
});

test("how long ago, to the nearest unit", () => {
  const now = Date.UTC(2025, 5, 1);
  const label = (minutes: number) => sinceLabel(toServerTime(now - minutes * minuteMs), now);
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
