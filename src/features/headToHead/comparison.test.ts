/*
 * Covers the two halves of reading a comparison: who counts as the clear winner, and what becomes
 * of an answer with gaps and wrong types. The winner cases place ties and split leads in different
 * figures, so a tie is seen to help neither side.
 */
import type { HeadToHeadResult } from "@/api/records/headToHead";
import { clearWinner, readComparison } from "./comparison";

const two = (a: number, b: number) => ({ a, b });

test.each([
  ["a", "two leads to one", two(5, 3), two(42, 40), two(900, 950)],
  ["b", "two leads, one tie", two(4, 4), two(40, 42), two(900, 950)],
  [undefined, "one lead each", two(5, 3), two(40, 42), two(900, 900)],
  [undefined, "one lead to none", two(5, 3), two(42, 42), two(900, 900)],
])("the clear winner is %s: %s", (winner, _, wins, passed, rating) => {
  expect(clearWinner({ wins, passed, rating })).toBe(winner);
});

test("whatever is missing or odd counts as nothing", () => {
  // Null stands where records belong, figures come as text, a title is a number and one series is
  // a bare 7. The double cast is needed because this shape doesn't fit the declared type.
  const odd = {
    users: { b: "theo" },
    comparison: { wins: null, rating: { a: "812.4", b: {} } },
    highlighted_stats: { singles_competitive_level: { a: null, b: { level: "17" } } },
    level_series: { both: { a: [null, { level: "18", average_score: "950000.5" }], b: 7 } },
    top_song_diffs: [null, { title: 1949, mode: {}, level: 18 }],
  } as unknown as HeadToHeadResult;
  const nobody = { level: 0, grade: "" };
  expect(readComparison(odd)).toMatchObject({
    rival: undefined,
    shared: 0,
    wins: { a: 0, b: 0 },
    rating: { a: 812.4, b: 0 },
    singlesLevel: { a: nobody, b: { level: 17, grade: "" } },
    doublesLevel: { a: nobody, b: nobody },
    series: { both: [{ level: 18, a_avg: 950_000.5, b_avg: 0 }], single: [] },
    gaps: [{ title: "1949", level: 18 }],
  });
  // A list in place of the whole answer is refused, unlike odd fields inside a record, which are
  // read as nothing.
  expect(() => readComparison([] as HeadToHeadResult)).toThrow();
});
