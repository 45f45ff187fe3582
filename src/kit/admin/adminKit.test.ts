/*
 * Checks which values formatAdminDate turns into dates and which it leaves as they are, and where
 * withSnippet adds a line break.
 */
import { numericDate } from "@/lib/time/dates";
import { withSnippet } from "./AdminMarkdownToolbar";
import { formatAdminDate } from "./formatAdminDate";

// A bare day is expected as local midnight, a time without a zone as UTC, and 12:00 at +0200 as
// 10:00 UTC.
test.each([
  ["", "—"],
  [0, "—"],
  ["Sat 12 July", "Sat 12 July"],
  ["soon", "soon"],
  ["2024-07-01", numericDate(new Date(2024, 6, 1).getTime())],
  ["2024-07-01 12:00:00", numericDate(Date.UTC(2024, 6, 1, 12))],
  ["2024-07-01T12:00:00+0200", numericDate(Date.UTC(2024, 6, 1, 10))],
])("%p is shown as %p", (value, shown) => {
  expect(formatAdminDate(value, false)).toBe(shown);
});

test("a time has its whole year", () => {
  expect(formatAdminDate("2024-07-01 12:00:00")).toContain("2024");
});

test.each([
  ["", "> Quote"],
  ["Intro", "Intro\n> Quote"],
  ["Intro\n", "Intro\n> Quote"],
])("a quote after %j begins a line of its own", (before, after) => {
  expect(withSnippet(before, "> Quote")).toBe(after);
});
