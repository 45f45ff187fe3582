/*
 * Pins down the pure helpers: how a list is cut into pages, what the page label says at its edges
 * and what a refresh reports.
 */
import { chunk, pageLabel, refreshNote } from "./figures";

test("pages hold ten charts, and the last one the rest", () => {
  const charts = Array.from({ length: 23 }, (_, index) => index);
  expect(chunk(charts, 10).map(({ length }) => length)).toEqual([10, 10, 3]);
  expect(chunk([], 10)).toEqual([]);
});

// In the last case page 1 would start at 11, but only 7 charts count, so both ends are clamped to
// 7.
test.each([
  [1, 3, 25, "Page 2 of 3 · charts 11–20"],
  [2, 3, 23, "Page 3 of 3 · charts 21–23"],
  // Fewer counted than listed.
  [1, 2, 7, "Page 2 of 2 · charts 7–7"],
])("page %i of %i with %i charts", (page, pages, counted, label) => {
  expect(pageLabel(page, pages, counted)).toBe(label);
});

// Missing fields and a null answer have to read as 0.
test.each([
  [{ added: 1 }, "Pulled 1 new chart and 0 improved scores."],
  [{ added: 2, improved: 1, live: 90 }, "Pulled 2 new charts and 1 improved score."],
  [{ live: 412 }, /^Your Phoenix 1 archive holds 412 charts and all are already counted\. If /],
  [null, /holds 0 charts/],
])("a refresh answered with %j", (answer, text) => {
  expect(refreshNote(answer)).toEqual({ tone: "ok", text: expect.stringMatching(text) });
});
