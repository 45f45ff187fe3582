/*
 * Checks that status words ignore case and fall back to "Active", and how odd dates are shown.
 */
import { formatTournamentDate, tournamentStatusLabel } from "./status";

test("status and date", () => {
  expect(["completed", "SETUP", "POOLS", null].map(tournamentStatusLabel)).toEqual([
    "Completed",
    "Setup",
    "Active",
    "Active",
  ]);
  // A day past the month's end rolls over: February 30 is two days after February 28, 2025, so
  // March 2.
  expect([" 2025-03-05 ", "2025-02-30", "soon ", "  "].map(formatTournamentDate)).toEqual([
    "Mar 5, 2025",
    "Mar 2, 2025",
    "soon",
    "",
  ]);
});
