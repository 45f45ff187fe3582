/*
 * Pins the wording of run times, schedules and the login, above all where units change or fields
 * are absent.
 */
import { formatSchedule, loginText, runTime } from "./formats";

// 59,999 ms is still below the limit for minutes, so it stays in seconds although it rounds to
// 60.0.
test.each([
  [undefined, "0ms"],
  [999, "999ms"],
  [1_000, "1.0s"],
  [59_999, "60.0s"],
  [60_000, "1m 0s"],
  [119_999, "2m 0s"],
  ["125400", "2m 5s"],
])("a run of %p ms took %s", (duration, shown) => {
  expect(runTime(duration)).toBe(shown);
});

test("what the service leaves out has its usual value", () => {
  expect(formatSchedule({})).toBe("00:00 UTC");
  expect(formatSchedule({ hour: 5, minute: 0, timezone: "Europe/London" })).toBe(
    "05:00 Europe/London",
  );
  expect(loginText()).toBe("not configured");
  expect(loginText({ configured: true, app_username: "tavoro_bot" })).toBe(
    "configured (tavoro_bot)",
  );
});
