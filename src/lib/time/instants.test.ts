/*
 * Checks reading and writing of the service's times. Good texts are compared as UTC instants, bad
 * ones must give NaN, and the last tests cover the zone rule and the way back to text.
 */
import { parseServerTime, readTime, toServerTime } from "./instants";

test.each([
  ["2026-07-01 18:30:00", "2026-07-01T18:30:00.000Z"],
  [" 2026-07-01T18:30:00.5+09:00 ", "2026-07-01T09:30:00.500Z"],
  ["2026-07-01T18:30-0330", "2026-07-01T22:00:00.000Z"],
  ["2026-07-01", "2026-07-01T00:00:00.000Z"],
])("%s is %s", (text, expected) => {
  expect(new Date(readTime(text)).toISOString()).toBe(expected);
});

// Dates that roll over must fail: 30 February would become 2 March, and the year 1 would become
// 1901.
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

test("the two readers differ only where a time has a T and no zone", () => {
  const own = new Date(2026, 6, 1, 18, 30).getTime();
  const utc = Date.UTC(2026, 6, 1, 18, 30);
  expect([
    parseServerTime("2026-07-01T18:30:00"),
    parseServerTime("2026-07-01T18:30:00Z"),
    parseServerTime("2026-07-01 18:30:00"),
    parseServerTime("2026-07-01"),
    readTime("2026-07-01T18:30:00"),
  ]).toEqual([own, utc, utc, Date.UTC(2026, 6, 1), utc]);
});

test("times are written to the second, and bad ones as nothing", () => {
  // The milliseconds are cut off and not rounded, so 59.999 seconds stay 59.
  expect(toServerTime(Date.UTC(2025, 0, 1, 18, 30, 59, 999))).toBe("2025-01-01 18:30:59");
  expect(toServerTime(Number.NaN)).toBe("");
});
