/*
 * Pins down how a session's age is worded around its limits, and how a directory is split and
 * totalled.
 */
import { summarize, timeOnAir } from "./onAir";

// The first row lies 30 seconds ahead of noon, so a negative age is covered too. Times without a
// zone count as UTC.
test.each([
  ["2026-03-04 12:00:30", "just started"],
  ["2026-03-04 11:59:30", "just started"],
  ["2026-03-04 11:01:00", "59m live"],
  ["2026-03-04 11:00:00", "1h live"],
  ["2026-03-04T10:59:00+00:00", "1h 1m live"],
  ["soon", ""],
  [null, ""],
])("at noon a session from %s reads %s", (startedAt, label) => {
  // Months count from 0, so 2 is March.
  expect(timeOnAir(startedAt, Date.UTC(2026, 2, 4, 12))).toBe(label);
});

test("only running sessions count towards the totals", () => {
  const entry = (status: string | undefined, viewer_count?: number, is_following = false) => ({
    session: { status, viewer_count },
    is_following,
  });
  const entries = [entry("live", 3, true), entry("live"), entry("over", 9, true), entry(undefined)];
  expect(summarize(entries)).toEqual({
    live: entries.slice(0, 2),
    ended: entries.slice(2),
    viewers: 3,
    followed: 1,
  });
});
