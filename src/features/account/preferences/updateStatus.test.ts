import { updateStatus } from "./updateStatus";

const checked = {
  stage: "downloading",
  availability: null,
  error: null,
  lastCheckedAt: 1,
} as const;

test.each([
  [{}, 59_000, "Checked just now."],
  [{}, 90_001, "Checked 2m ago."],
  [{ lastCheckedAt: null }, 0, "Tap to check for new builds."],
  [{ stage: "error", error: "" }, 0, "Checked just now."],
  [{ stage: "error", error: "Update check failed" }, 0, "Update check failed"],
] as const)("%j, %i ms on: %s", (change, now, text) => {
  expect(updateStatus({ ...checked, ...change }, now)).toBe(text);
});
