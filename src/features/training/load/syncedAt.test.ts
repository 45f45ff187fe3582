/*
 * Checks the wording of a sync time, from missing and unreadable ones to one that is days old.
 */
import { fmtSyncedAt } from "./syncedAt";

test.each([
  [undefined, "never"],
  ["", "never"],
  ["last Tuesday", "last Tuesday"],
  ["2026-03-04T12:00:30Z", "just now"],
  ["2026-03-04T11:59:01Z", "just now"],
  ["2026-03-04T11:00:00Z", "1h ago"],
  // The service means UTC when it names no zone.
  ["2026-03-04 11:15:00", "45m ago"],
  ["2026-03-04T19:15:00+09:00", "1h ago"],
  ["2026-03-03T12:01:00Z", "23h ago"],
  ["2026-03-02T12:00:00Z", "2d ago"],
])("plays synced at %s were synced %s", (time, age) => {
  // Now is noon UTC on 4 March 2026: Date.UTC counts months from 0, so 2 is March.
  expect(fmtSyncedAt(time, Date.UTC(2026, 2, 4, 12))).toBe(age);
});
