/*
 * Checks the wording of the update status at fixed times after a check.
 */
import { updateStatus } from "./updateStatus";

const checkedAt = Date.UTC(2026, 2, 5);
/**
 * "downloading" has no text of its own, so the first cases reach the time of the check.
 */
const checked = {
  stage: "downloading",
  availability: null,
  error: null,
  lastCheckedAt: checkedAt,
} as const;

test.each([
  [{}, 59_000, "Checked just now."],
  [{}, 90_001, "Checked 2m ago."],
  [{ lastCheckedAt: null }, 0, "Tap to check for new builds."],
  [{ stage: "error", error: "" }, 0, "Checked just now."],
  [{ stage: "error", error: "Update check failed" }, 0, "Update check failed"],
] as const)("%j, %i ms on: %s", (change, later, text) => {
  expect(updateStatus({ ...checked, ...change }, checkedAt + later)).toBe(text);
});
