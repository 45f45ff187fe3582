/*
 * Checks how typed targets are read, and how a chart's history becomes points and a range of
 * scores.
 */
import { captionOf, scoreChart } from "./scoreChart";
import { targetFromText } from "./target";

// 2,000 is the first number taken as it stands; 1000 is still meant in thousands and gives
// 1,000,000.
test.each([
  ["985", 985_000],
  ["985k", 985_000],
  ["985,000", 985_000],
  ["1000", 1_000_000],
  ["2000", 2_000],
  ["", 0],
])("the target %j is %i", (text, target) => {
  expect(targetFromText(text)).toBe(target);
});

const clear = (score: number, played_at = "2024-03-02 18:20:00") => ({
  score,
  played_at,
  is_pass: true,
});
const broken = { ...clear(0), is_pass: false };

test("plays stand in even steps, and only clears have a height", () => {
  const history = [clear(960_000), broken, clear(975_000, "2024-04-13 20:00:00")];
  // The lowest clear less 5,000 is 955,000 and rounds down to 950,000. The target sets the top:
  // 985,000 plus 5,000 is 990,000, which is round already.
  expect(scoreChart(history, 985_000)).toMatchObject({
    x: [0, 2],
    y: [950_000, 990_000],
    clears: [
      [0, 960_000],
      [2, 975_000],
    ],
    breaks: [1],
    best: 975_000,
  });
  expect(captionOf(history, 2)).toBe("2 clears of 3 plays · 2024-03-02 to 2024-04-13");
});

// Without clears the range is fixed whatever the target, so 700,000 lands on its lower edge.
test.each([
  ["only stage breaks", [broken], 700_000, [900_000, 1_000_000], 900_000],
  ["a perfect score", [clear(1_000_000)], 0, [990_000, 1_000_000], 990_000],
  ["a target beyond the scale", [clear(990_000)], 1_500_000, [980_000, 1_000_000], 1_000_000],
  ["a low score", [clear(3_000)], 0, [0, 10_000], 0],
])("the scale fits %s", (_, history, target, y, targetAt) => {
  expect(scoreChart(history, target)).toMatchObject({ y, targetAt });
});
