/*
 * Pins the wording of the two labels on a live card, above all at the limits where it changes.
 */
import { formatSessionAge, requestsLabel } from "./liveNow";

// Times without a zone count as UTC. 11:59:01 is 59 seconds before noon, so it is still under a
// minute.
test.each([
  [undefined, "Just started"],
  ["soon", "Live now"],
  ["2026-03-04 12:00:30", "Just started"],
  ["2026-03-04 11:59:01", "Just started"],
  ["2026-03-04 11:01:00", "59m live"],
  ["2026-03-04 11:00:00", "1h live"],
  ["2026-03-04 10:59:00", "1h 1m"],
  ["2026-03-04 09:55:00", "2h 5m"],
])("at noon a session from %s reads %s", (startedAt, label) => {
  expect(formatSessionAge(startedAt, Date.UTC(2026, 2, 4, 12))).toBe(label);
});

test.each([
  [{ open: 1, queued: 0 }, "1 request"],
  [{ open: "2", queued: 3 }, "2 requests (3 queued)"],
  [{ open: 0, queued: 3 }, ""],
  [null, ""],
])("requests %j read %j", (counts, label) => {
  expect(requestsLabel(counts)).toBe(label);
});
