/*
 * Checks the texts about imports against answers with missing, zero or unreadable values.
 */
import { heartRateNote, importProgress, pumbilityLine, recentPlaysLine } from "./imports";

// "many" is read as 0, and a total of 0 is shown as "?", so the last row gives "0/?".
test.each([
  [{ sync_progress: "3", sync_total: 24 }, "3/24"],
  [{ sync_progress: 2, sync_total: 0 }, "2/?"],
  [{ sync_total: "many" }, "0/?"],
])("progress of %j", (status, shown) => {
  expect(importProgress(status).label).toBe(`Importing best scores… ${shown}`);
});

test("missing counts are 0, a missing rating is a dash", () => {
  expect(recentPlaysLine({ plays_count: 8 })).toBe("Synced 8 recent plays · 0 best scores updated");
  expect(pumbilityLine({ pumbility_value: 12345, scores_count: 50 })).toBe(
    "Pumbility synced: 12,345 (50 top scores)",
  );
  expect(pumbilityLine({ pumbility_value: "soon" })).toBe("Pumbility synced: — (0 top scores)");
});

// An upload of 0 plays adds nothing, just like a state without a text of its own.
test.each([
  [{ state: "uploaded", uploaded: 7 }, " · ❤️ heart rate on 7 plays"],
  [{ state: "uploaded", uploaded: 0 }, ""],
  [{ state: "unavailable" }, ""],
  [{ state: "error", message: "No network" }, " · ❤️ HR error: No network"],
] as const)("heart rate %j", (result, note) => {
  expect(heartRateNote(result)).toBe(note);
});
