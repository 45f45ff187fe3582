/*
 * Checks the sentence that `refusalText` builds from a reason and its facts, one table row for
 * each case.
 */
import { refusalText } from "./refusals";

// The rows hold the edges: one no-show against two, a time cut to its date, hour 0 as a real hour
// beside null, and an unknown reason that gives an empty text.
test.each([
  [
    "paused",
    { noShows: 1, pausedUntil: "2025-07-04 00:00:00" },
    "Booking is paused after 1 no-show until 2025-07-04. Ask the dojo if you were there.",
  ],
  ["paused", { noShows: 2 }, "Booking is paused after 2 no-shows. Ask the dojo if you were there."],
  [
    "paused",
    undefined,
    "Booking is paused after missed check-ins. Ask the dojo if you were there.",
  ],
  ["outside_window", { openHour: 0 }, "Bookings open at 00:00 for the day a week ahead."],
  ["outside_window", { openHour: null }, "Bookings open each morning for the day a week ahead."],
  [
    "allowance_used",
    { isAnotherDay: true },
    "You already have a block on that day. Cancel it to book a different time.",
  ],
  ["closed_for_rain", {}, ""],
])("refused as %s with %j", (reason, facts, text) => {
  expect(refusalText(reason, facts)).toBe(text);
});
