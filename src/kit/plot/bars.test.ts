/*
 * Tests the arithmetic behind the stacked bar chart without drawing it: where the scale ends,
 * which bars and texts appear, and what a screen reader says. The helper `bar` turns a list of
 * values into a bar with one part for each. Whether a text fits depends on the letter widths that
 * `widthOf` estimates, so a change to those can shift the results for the slots used here.
 */
import {
  breakLabels,
  type ChartBar,
  joinSubs,
  levelBars,
  spaceOut,
  spokenBars,
  thinOut,
  topOf,
} from "./bars";

const bar = (values: number[], more?: Partial<ChartBar>): ChartBar => ({
  label: "W1",
  parts: values.map((value) => ({ value, color: "#34d399" })),
  ...more,
});

// Negative parts and targets count as 0, and a scale with anything to show ends at 1 or more.
test.each([
  ["the highest bar", [bar([30, 70]), bar([60])], 100],
  ["a target above all bars", [bar([100]), bar([], { target: 120 })], 120],
  ["small values, which stay small", [bar([0.4])], 1],
  ["nothing", [bar([0, -5], { target: -3 }), bar([], { target: null })], 0],
])("the scale ends at %s", (_, bars, top) => {
  expect(topOf(bars)).toBe(top);
});

test("levels without a play have their place between the others", () => {
  const bars = levelBars({ 15: 4, 12: 2, 9: 0, x: 3 }, { color: "#ef4444", prefix: "S" });
  expect(bars.map(({ label, parts }) => [label, parts[0]?.value])).toEqual([
    ["S12", 2],
    ["S13", 0],
    ["S14", 0],
    ["S15", 4],
  ]);
  expect(levelBars({ 15: 0 }, { color: "#ef4444" })).toEqual([]);
});

test("of values that would touch, the higher ones stay", () => {
  const values = ["87.2%", "91.0%", "", "90.4%", "88.0%"];
  const heights = [87.2, 91, 0, 90.4, 88];
  expect(thinOut(values, 40, heights)).toEqual(values);
  // Each text is about 31.8 wide, so neighbours fit in slots of 40 but not of 25. The highest
  // choose first: 91.0% pushes out 87.2%, and 90.4% pushes out 88.0%.
  expect(thinOut(values, 25, heights)).toEqual(["", "91.0%", "", "90.4%", ""]);
  // The second one would reach into the bar beside it.
  expect(thinOut(["", "27,000", ""], 22, [0, 30, 90])).toEqual(["", "", ""]);
});

test("labels take two lines where bars are narrow", () => {
  const days = ["2 Mar", "16 Mar", "W1"];
  expect(breakLabels(days, 40)).toEqual(days);
  // "16 Mar" takes 37.5, so all labels break; "Mar" alone takes 23.3 and fits.
  const broken = breakLabels(days, 25);
  expect(broken).toEqual(["2\nMar", "16\nMar", "W1"]);
  expect(spaceOut(broken, 25)).toEqual(broken);
});

test("where not all labels have room, they stand in even steps up to the last", () => {
  const levels = ["S8", "S9", "S10", "S11", "S12"];
  // "S10" takes 20.1, which makes steps of 2 in slots of 17 and of 3 in slots of 8.
  expect(spaceOut(levels, 17)).toEqual(["S8", "", "S10", "", "S12"]);
  expect(spaceOut(levels, 8)).toEqual(["", "S9", "", "", "S12"]);
});

test("neighbours share the word below them", () => {
  const subs = ["before", "before", undefined, "deload"].map((sub) => bar([1], { sub }));
  expect(joinSubs(subs)).toEqual([
    { sub: "before", count: 2 },
    { sub: "", count: 1 },
    { sub: "deload", count: 1 },
  ]);
});

test("a chart says what its parts come to, and then each bar", () => {
  const week = (label: string, easy: number, hard: number, more?: Partial<ChartBar>) => ({
    ...bar([], more),
    label,
    parts: [
      { name: "Easy", value: easy, color: "#60a5fa" },
      { name: "Hard", value: hard, color: "#fb923c" },
    ],
  });
  const bars = [
    week("3 Mar", 20, 0, { sub: "before", faint: true }),
    week("W1", 25, 15, { target: 50, faint: "estimate" }),
    week("W2", 0, 0),
  ];
  expect(spokenBars("Minutes", bars, (value) => `${value} min`)).toBe(
    "Minutes. In all: Easy 45 min, Hard 15 min. 3 Mar, before: 20 min. W1, estimate: 40 min, target 50 min. W2: none",
  );
});
