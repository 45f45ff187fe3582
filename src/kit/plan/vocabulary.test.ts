/*
 * Pins down how figures, days, levels and colours are written, mostly at the edges: missing
 * values, halves, and names that the tables don't hold.
 */
import {
  fmtDay,
  fmtDelta,
  fmtInt,
  fmtMinutes,
  fmtPct,
  levelTag,
  rangeText,
  scoreColor,
  scoreToPct,
  sessionMeta,
} from "./vocabulary";

// Each row has a function, its inputs, and the expected texts joined by bars. The sign of a change
// is taken before rounding, so 0.3 gives "+0" and -0.5 gives "−0". The two bars that end that row
// stand for two empty texts.
test.each([
  [
    fmtMinutes,
    [0, -4, null, "x", 59.5, 61, 120, 125],
    "0 min|0 min|0 min|0 min|1 h|1 h 01|2 h|2 h 05",
  ],
  [fmtInt, [undefined, null, 999.5, "1000000", -0.4], "—|0|1,000|1,000,000|0"],
  [fmtDelta, [0, 0.3, 0.5, -0.5, -1500, null, "x"], "±0|+0|+1|−0|−1,500||"],
  [fmtPct, [49.5, -2.5, null], "50%|-2%|—"],
  [scoreToPct, [0.756, null], "76%|—"],
])("%p writes figures", (write, values, texts) => {
  expect(
    (values as never[]).map((value) => (write as (value: never) => string)(value)).join("|"),
  ).toBe(texts);
});

// February has no 30th, so that text comes back unchanged, with or without the weekday.
test.each([
  ["2025-03-05", "Wed 5 Mar", "5 Mar"],
  ["2025-02-30", "2025-02-30", "2025-02-30"],
])("the day %s reads %s", (day, text, short) => {
  expect([fmtDay(day), fmtDay(day, false)]).toEqual([text, short]);
});

test("levels, and colours for how well it went", () => {
  expect([
    levelTag("Single", 18),
    levelTag("double", 22),
    levelTag("CoOp", 3),
    levelTag("Single", null),
  ]).toEqual(["S18", "D22", "Lv.3", "S?"]);
  expect([rangeText({ min: 12, max: 12 }, "S"), rangeText({ min: 14, max: 17 }, "S")]).toEqual([
    "S12",
    "S14–17",
  ]);
  // The limits belong to the better colour: 0.3 is still amber, and 0.29 is red.
  expect([0.6, 0.3, 0.29, null].map((score) => scoreColor(score, "text"))).toEqual([
    "#34d399",
    "#fbbf24",
    "#f87171",
    "text",
  ]);
});

// Every object inherits "constructor", so a plain lookup would find a function there instead of
// nothing.
test("a session of a type yet unknown is shown as steady", () => {
  expect([sessionMeta("sprint").label, sessionMeta("constructor").label]).toEqual([
    "Steady",
    "Steady",
  ]);
});
