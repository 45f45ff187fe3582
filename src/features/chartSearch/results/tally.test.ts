/*
 * Checks how the tally of two players' shared charts is counted, worded and cut to eight, and how
 * a gap is signed.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { signedGap, summaryOf, tallyOf } from "./tally";

const rowsWith = (...gaps: unknown[]) =>
  gaps.map((gap) => ({ rival_score: 980_000, gap }) as ChartSearchRow);
/**
 * Has no rival_score, so it must not be counted, even though it has a gap.
 */
const alone: ChartSearchRow = { score: 990_000, gap: -5_000 };

// First case: 100 + 200 + 300 + 326 + 0 is 926, over 5 charts 185.2, shown as 185. In the last, 3
// over 2 charts is 1.5 and rounds to 2. Gaps that can't be read count as 0.
test.each([
  ["5 charts · Them leads 3–1 · avg gap 185", rowsWith(100, 200, 300, -326, 0)],
  ["1 chart · You leads 1–0 · avg gap 2,300", [...rowsWith(-2_300), alone]],
  ["3 charts · Level at 0–0", rowsWith(0, null, "none")],
  ["2 charts · Level at 1–1 · avg gap 2", rowsWith("-1", "2")],
])("%s", (summary, rows) => {
  expect(summaryOf(tallyOf(rows), "You", "Them")).toBe(summary);
});

test("the first eight charts that both have played are shown", () => {
  const rows = [alone, ...rowsWith(1, 2, 3, 4, 5, 6, 7, 8, 9)];
  expect(tallyOf(rows)).toMatchObject({ compared: 9, shown: rows.slice(1, 9), remaining: 1 });
  expect(tallyOf(rows.slice(0, 9)).remaining).toBe(0);
  expect(tallyOf([alone]).compared).toBe(0);
});

test("gaps have a sign", () => {
  expect([1_500, -2_300, 0].map(signedGap)).toEqual(["+1,500", "−2,300", "0"]);
});
