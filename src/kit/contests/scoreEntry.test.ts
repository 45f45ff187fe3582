/*
 * Checks that numericScore takes nothing but digits up to 1,000,000, and that sanitizeScore strips
 * other characters without shortening an overlong number.
 */
import { numericScore, sanitizeScore } from "./scoreEntry";

test.each([
  ["1000000", 1_000_000],
  ["1000001", undefined],
  ["0", 0],
  ["007", 7],
  ["", undefined],
  ["1e5", undefined],
])("the text %j is the score %s", (text, score) => {
  expect(numericScore(text)).toBe(score);
});

test("a pasted score loses its commas and keeps its digits", () => {
  expect(sanitizeScore(" 1,000,000 pts")).toBe("1000000");
  // Cut short, it would be a score.
  expect(sanitizeScore("10000007")).toBe("10000007");
});
