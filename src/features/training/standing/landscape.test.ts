/*
 * Pins down the geometry of the landscape with small cases worked by hand: the fitted line, round
 * steps, axis labels, room at the edges, touches and the thinning of pictures. The cases call
 * plain functions with made-up players or bare coordinates, so no drawing is needed.
 */
import type { LandscapePoint } from "@/api/records/training";
import {
  computeRegression,
  formatLoad,
  keepApart,
  layOutLandscape,
  niceStep,
  pickDot,
} from "./landscape";

/**
 * The ceiling equals the level unless it is given, which leaves the y axis to the levels.
 */
const player = (load: number, level: number, ceiling = level): LandscapePoint => ({
  username: `${load}/${level}`,
  avg_load_per_clear: load,
  comfortable_level: level,
  ceiling_level: ceiling,
  is_current_user: false,
});

test("the line is the one with the least squares", () => {
  // By hand, for (100, 10), (200, 13), (300, 13): the means are 200 and 12. The slope is (100·2 + 0 + 100·1) / 20,000 =
  // 0.015, so the line gives 10.5, 12 and 13.5. Of the squares 4 + 1 + 1 = 6 there remain 0.25 + 1 + 0.25 = 1.5.
  const { slope, intercept, r2 } = computeRegression([
    player(100, 10),
    player(200, 13),
    player(300, 13),
  ]);
  // Nine digits are compared, since the divisions may leave rounding errors.
  expect([slope, intercept, r2]).toEqual([0.015, 9, 0.75].map((value) => expect.closeTo(value, 9)));
  expect(computeRegression([])).toEqual({ slope: 0, intercept: 0, r2: 0 });
});

// With five parts 744 gives 148.8, which is 1.488 times 100 and rounds down to 100; 160 gives 32,
// whose 3.2 is past the limit of 3 and becomes 50.
test.each([
  [0, 1],
  [100, 20],
  [160, 50],
  [744, 100],
  [1_000, 200],
])("a span of %d has steps of %d", (span, step) => {
  expect(niceStep(span, 5)).toBe(step);
});

test("loads from a thousand on are short", () => {
  expect([949.5, 1_000, 1_150, 1_500].map(formatLoad)).toEqual(["950", "1.0k", "1.2k", "1.5k"]);
});

test("the axes hold every player with some room", () => {
  // Equal loads have no spread, so the least margin of 50 applies, the slope is 0 and the line
  // lies flat at the mean level 17.
  const alike = layOutLandscape([player(400, 17, 19), player(400, 18), player(400, 16)], "single");
  expect([alike.x, alike.y]).toEqual([
    [350, 450],
    [15, 20],
  ]);
  expect(alike.xTicks.map(({ text }) => text)).toEqual(["360", "380", "400", "420", "440"]);
  expect(alike.yTicks.map(({ text }) => text)).toEqual(["S15", "S16", "S17", "S18", "S19", "S20"]);
  expect(alike.fit).toEqual([
    [400, 17],
    [400, 17],
  ]);
  expect(alike.correlation).toBe("0.00");
  // Here 12% of the span, 120, beats the least margin: the axis runs from -20 to 1,220.
  const wide = layOutLandscape([player(100, 3), player(1_100, 24)], "double");
  expect(wide.xTicks.map(({ at }) => at)).toEqual([0, 200, 400, 600, 800, 1_000, 1_200]);
  // A name for each of the 24 levels would not fit.
  expect(wide.yTicks.map(({ text }) => text).slice(0, 3)).toEqual(["D2", "D4", "D6"]);
});

test("a touch means the nearest dot, and one on the same spot with the next touch", () => {
  const dots = [
    { name: "below", x: 50, y: 50 },
    { name: "above", x: 50, y: 50 },
    { name: "beside", x: 58, y: 50 },
  ];
  const touch = (x: number, selected?: string) =>
    pickDot(
      dots,
      { x, y: 52 },
      dots.find(({ name }) => name === selected),
      22,
    )?.name;
  expect(touch(57)).toBe("beside");
  // Both dots are equally near; the later one wins because it is drawn on top.
  expect(touch(51)).toBe("above");
  expect(touch(51, "above")).toBe("below");
  // "below" is the first of its stack, so nothing comes after it.
  expect(touch(51, "below")).toBeUndefined();
  expect(touch(51, "beside")).toBe("above");
  // The nearest dot is 32 away, beyond the reach of 22, so the selection stays.
  expect(touch(90, "beside")).toBe("beside");
});

test("of pictures that would cover each other the later ones are drawn", () => {
  const at = (x: number) => ({ x, y: 50 });
  expect(keepApart([at(0), at(10), at(20), at(40)], 14)).toEqual([at(0), at(20), at(40)]);
});
