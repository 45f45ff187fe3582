/*
 * Checks the venue's clock, which is worked out by rule, against the zone data of Intl, then the
 * way back from wall time to instant, and last the spans and rows of the booking grid.
 */
import { toServerTime } from "./instants";
import {
  overlaps,
  rowCount,
  rowStart,
  ukClock,
  ukRange,
  ukTodayKey,
  ukWallToInstant,
  VENUE_TIMEZONE,
} from "./venueClock";

test("the venue's clock is that of its zone", () => {
  // Swedish dates are written as YYYY-MM-DD, so the text can be compared with day key and clock as
  // they are.
  const clock = new Intl.DateTimeFormat("sv-SE", {
    timeZone: VENUE_TIMEZONE,
    dateStyle: "short",
    timeStyle: "short",
    hourCycle: "h23",
  });
  const wrong = [];
  // Half-hour steps through five years, 2024 to 2028, cross ten clock changes.
  for (let time = Date.UTC(2024, 0); time < Date.UTC(2029, 0); time += 1_800_000) {
    const shown = `${ukTodayKey(time)} ${ukClock(time)}`;
    if (shown !== clock.format(time)) wrong.push(shown);
  }
  expect(wrong).toEqual([]);
});

test.each([
  ["2025-01-10", 10, 0, "2025-01-10 10:00:00"],
  ["2025-07-10", 10, 0, "2025-07-10 09:00:00"],
  ["2025-07-10", 24, 0, "2025-07-10 23:00:00"],
  // An hour that the clocks skip, and one that they show twice.
  ["2025-03-30", 0, 59, "2025-03-30 00:59:00"],
  ["2025-03-30", 1, 30, "2025-03-30 01:30:00"],
  ["2025-03-30", 2, 30, "2025-03-30 01:30:00"],
  ["2025-10-26", 0, 30, "2025-10-25 23:30:00"],
  ["2025-10-26", 1, 30, "2025-10-26 01:30:00"],
])("%s %i:%i at the venue is %s", (day, hour, minute, expected) => {
  // On 30 March, 1:30 does not exist and gives the same instant as 2:30. On 26 October, 1:30 is
  // taken as the second of the two.
  expect(toServerTime(ukWallToInstant(day, hour, minute))).toBe(expected);
});

test("a bad time shows as nothing", () => {
  const bad = Number.NaN;
  expect([ukClock(bad), ukRange(0, bad), ukTodayKey(bad)]).toEqual(["", "", ""]);
  expect(overlaps(bad, 9, 0, 9)).toBe(false);
  expect(rowCount(0, bad)).toBe(0);
});

test("spans are joined by a dash", () => {
  const time = Date.UTC(2025, 0, 1, 18, 30, 59, 999);
  expect(ukRange(time, time + 1)).toBe("18:30–18:31");
});

test("the booking grid", () => {
  expect(overlaps(0, 30, 30, 60)).toBe(false);
  expect(overlaps(0, 31, 30, 60)).toBe(true);
  const at = (minutes: number) => minutes * 60_000;
  // 45 minutes are one and a half rows and round up to 2; a negative span gives 0.
  expect([720, 45, -60].map((minutes) => rowCount(0, at(minutes)))).toEqual([24, 2, 0]);
  expect([rowStart(0, -1), rowStart(0, 3, 15)]).toEqual([at(-30), at(45)]);
});
