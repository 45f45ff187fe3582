/*
 * Checks the three age labels at the points where their wording changes, with a fixed `now`
 * instead of the clock.
 */
import { ownPostAge, postAge, talkTime } from "./ages";

const minute = 60_000;
const day = 1440 * minute;

/**
 * Months count from 0, so this is noon on 20 May 2026, UTC.
 */
const now = Date.UTC(2026, 4, 20, 12);

/**
 * Formats with the locale and time zone of the machine, so the expected dates hold wherever the
 * tests run.
 */
const date = (ms: number, options?: Intl.DateTimeFormatOptions) =>
  new Date(now - ms).toLocaleDateString(undefined, options);

test.each([
  [postAge, 90 * minute, "1h ago"],
  [postAge, 21 * day, "21d ago"],
  [postAge, -5 * minute, "0s ago"],
  [ownPostAge, 59 * minute, "59m"],
  [ownPostAge, 23 * 60 * minute, "23h"],
  [ownPostAge, 25 * 60 * minute, date(25 * 60 * minute)],
  [talkTime, -day, "today"],
  [talkTime, 23 * 60 * minute, "today"],
  [talkTime, 30 * 60 * minute, "1d"],
  [talkTime, 7 * day, date(7 * day, { month: "short", day: "numeric" })],
])("%p after %d ms: %s", (label, ms, expected) => {
  // Gives a time without a zone: 90 minutes before `now` is "2026-05-20 10:30:00". The labels have
  // to read it as UTC.
  const time = new Date(now - ms).toISOString().slice(0, 19).replace("T", " ");
  expect(label(time, now)).toBe(expected);
});

test("what can't be read is shown as it came, or not at all", () => {
  expect([postAge("soon", now), postAge(null, now), talkTime("soon", now)]).toEqual([
    "soon",
    "",
    "",
  ]);
});
