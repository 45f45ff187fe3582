/*
 * Checks which texts are read as instants, in which zone, and how an age is worded.
 */
import { ageLabel, readTime, shortDate } from "./time";

// Without a zone a time is UTC. An offset is taken off, so 18:30 at -0330 is 22:00.
test.each([
  ["2026-07-01 18:30:00", "2026-07-01T18:30:00.000Z"],
  [" 2026-07-01T18:30:00.5+09:00 ", "2026-07-01T09:30:00.500Z"],
  ["2026-07-01T18:30-0330", "2026-07-01T22:00:00.000Z"],
  ["2026-07-01", "2026-07-01T00:00:00.000Z"],
])("%s is %s", (text, expected) => {
  expect(new Date(readTime(text)).toISOString()).toBe(expected);
});

test.each([
  "",
  null,
  "yesterday",
  "2026-13-01",
  "2026-02-30",
  "2026-01-01 25:00:00",
  "7/1/2026",
  "0001-01-01",
])("%j is no time", (text) => expect(readTime(text)).toBeNaN());

test("a time without a zone is the phone's own where that is asked for", () => {
  expect(readTime("2026-07-01T18:30:00", "device")).toBe(new Date(2026, 6, 1, 18, 30).getTime());
});

test("ages name their largest whole unit", () => {
  const rule = { suffix: " ago", days: 30, later: shortDate };
  const label = (seconds: number) => ageLabel(0, seconds * 1000, rule);
  expect([-5, 59, 60, 3599, 3600, 86_400, 29 * 86_400].map(label)).toEqual(
    ["0s", "59s", "1m", "59m", "1h", "1d", "29d"].map((age) => `${age} ago`),
  );
  // Thirty days reach the rule's limit, so `later` words the time itself, here 0, and no suffix
  // follows.
  expect(label(30 * 86_400)).toBe(shortDate(0));
});
