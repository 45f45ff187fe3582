/*
 * Checks the number of weeks for good, reversed and unreadable spans, then the caption and the
 * empty check.
 */
import { archiveSpan, archiveWeeks, isEmptyArchive } from "./archive";

// A hundred days are 14.3 weeks, rounded up to 15 and one more makes 16. A single day gives 1,
// raised to 8; two years give 106, cut to 78.
test.each([
  ["a single day", "2024-01-05", "2024-01-05", 8],
  ["a hundred days", "2024-01-01", "2024-04-10", 16],
  ["two years", "2022-01-01", "2024-01-01", 78],
  ["the wrong way round", "2024-02-01", "2024-01-01", 26],
  ["a day that is none", "soon", "2024-01-01", 26],
  ["only a last day", null, "2024-01-01", 26],
])("weeks of an archive with %s", (_, first_play_day, last_play_day, weeks) => {
  expect(archiveWeeks({ first_play_day, last_play_day })).toBe(weeks);
});

test("what an archive says of itself", () => {
  const days = { first_play_day: "2024-01-05", last_play_day: "2024-03-05" };
  expect(archiveSpan(days)).toBe("Phoenix 1 archive · 5 Jan 2024 – 5 Mar 2024");
  expect(archiveSpan({ last_play_day: "2024-03-05" })).toBe("Phoenix 1 archive");
  expect(isEmptyArchive({ total_best_scores: 0, total_recent_plays: 1 })).toBe(false);
  expect(isEmptyArchive({ total_best_scores: 12 })).toBe(true);
});
