/*
 * Pins down the calculations behind the titles tab: the progress bar, the choice of title, the
 * order of the rows and the line of totals.
 */
import { currentTitle, hardestFirst, ladderLine, shareOfNext } from "./ladder";

// 12,345 of 13,000 is 94.96 %, shown as 95. More than the threshold stops at 100, and a threshold
// of zero must give 0, not NaN.
test.each([
  [12_345, 13_000, 95],
  [13_100, 13_000, 100],
  [0, 0, 0],
])("with %d of %d the bar stands at %d %%", (pumbility, threshold, share) => {
  expect(shareOfNext({ pumbility, next: { threshold, remaining: 1 } })).toBe(share);
});

// An empty active title counts as none, so the earned one moves up into the heading.
test.each([
  ["Expert", "Riser", { name: "Expert", earned: "Riser" }],
  ["Riser", "Riser", { name: "Riser", earned: undefined }],
  ["", "Riser", { name: "Riser", earned: undefined }],
  ["", undefined, { name: "BEGINNER", earned: undefined }],
])("bearing %p with %p earned", (active_title, name, shown) => {
  expect(currentTitle({ active_title }, { current: name ? { name } : null })).toEqual(shown);
});

test("a ladder starts with its hardest title and keeps the order of equal ones", () => {
  // "b" and "c" tie at 5, so the sort has to leave them as they came.
  const titles = [
    { id: "a", threshold: 1 },
    { id: "b", threshold: 5, unlocked: true },
    { id: "c", threshold: 5 },
  ];
  expect(hardestFirst(titles).map(({ id }) => id)).toEqual(["b", "c", "a"]);
  expect(ladderLine("single", { titles })).toBe("Single Pumbility — · unlocked 1/3");
});
