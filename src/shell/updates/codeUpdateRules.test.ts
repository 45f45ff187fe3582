/*
 * Checks when the app looks for new code and when it may apply that code at once.
 */
import { shouldApplyImmediately, shouldCheckForUpdates } from "./codeUpdateRules";

/**
 * A fixed time lets the limit of 15 minutes be tested to the millisecond.
 */
const now = Date.UTC(2031, 4, 6);
const minutes = 60_000;

// A missing or unreadable time applies at once, while a time in the future gives a negative
// absence and waits.
test.each([
  ["never was away", undefined, true],
  ["was away a moment too short", now - 15 * minutes + 1, false],
  ["was away long enough", now - 15 * minutes, true],
  ["left in the future, by a clock that was set back", now + minutes, false],
  ["left at no readable time", Number.NaN, true],
])("new code for an app that %s", (_, backgroundedAt, applies) => {
  expect(shouldApplyImmediately(backgroundedAt, now)).toBe(applies);
});

test("only a release on a phone looks for new code", () => {
  const release = { isEnabled: true, isDev: false, platform: "android" };
  expect(shouldCheckForUpdates(release)).toBe(true);
  // Each change alone has to be enough to stop the check.
  for (const change of [{ isEnabled: false }, { isDev: true }, { platform: "web" }]) {
    expect(shouldCheckForUpdates({ ...release, ...change })).toBe(false);
  }
});
