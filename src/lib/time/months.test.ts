/*
 * Month shifts cross years: 13 back from January 2025 is December 2023.
 */
import { shiftMonth } from "./months";

test.each([
  ["2025-12", 1, "2026-01"],
  ["2025-01", -13, "2023-12"],
])("%s moved by %i months is %s", (month, months, moved) => {
  expect(shiftMonth(month, months)).toBe(moved);
});
