/*
 * Checks the values figuresOf gives for full, partial and empty recaps.
 */
import { figuresOf } from "./figures";

// A rate of 104.6 rounds to 105 and is capped at 100, and a ready-made duration label wins over
// the 59 minutes.
test.each([
  [{ clearRate: 104.6, sessionDurationMinutes: 125 }, "100%", "2h 5m"],
  [
    { clearRate: 66.5, sessionDurationMinutes: 59, sessionDurationLabel: "an hour" },
    "67%",
    "an hour",
  ],
  [{}, "0%", "—"],
])("a recap of %j", (summary, rate, duration) => {
  const figures = figuresOf({ summary, play_count: 1234, message_count: null });
  expect(figures.map(([, value]) => value)).toEqual(["1,234", rate, duration, "—"]);
});
