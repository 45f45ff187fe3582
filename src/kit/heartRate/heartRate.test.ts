/*
 * Checks the pure functions behind the heart-rate displays: zone bounds, reading of series,
 * durations and shares. Many inputs are text, null or nonsense, since the functions accept unknown
 * values.
 */
import {
  formatDuration,
  hasHeartRate,
  hrZoneFor,
  hrZonesFor,
  parseHrSeries,
  zoneShares,
} from "./heartRate";

const bounds = (maxHr: unknown) => hrZonesFor(maxHr).map(({ min }) => min);

test("the zones follow the player's maximum, and the usual one where it is implausible", () => {
  // Each bound is a rounded share of 190, such as 0.68 * 190 = 129.2, which gives 129.
  const usual = [0, 129, 139, 152, 165, 177];
  expect([190, 300, 119, null, "?"].map(bounds)).toEqual(Array(5).fill(usual));
  expect(bounds(120)).toEqual([0, 82, 88, 96, 104, 112]);
  expect(bounds("200")).toEqual([0, 136, 146, 160, 174, 186]);
  // The maximum is rounded before its limits are checked, so 259.6 counts as 260, and 0.68 * 260 =
  // 176.8 gives 177.
  expect(bounds(259.6)).toEqual([0, 177, 190, 208, 226, 242]);
});

// A lower bound belongs to its zone, hence the pair 128 and 129. The last zone ends at 1900, and
// 2500 beats reach it only through the fallback.
test.each([
  [128, "z0"],
  [129, "z1"],
  ["176", "z4"],
  [177, "z5"],
  [2500, "z5"],
  [null, "z0"],
])("%j beats are in %s", (bpm, zone) => {
  expect(hrZoneFor(bpm, 190).key).toBe(zone);
});

// Rounding comes before the filter: 299.4 becomes 299 and stays, while 300 is out.
test.each([
  ['[120, 131.5, 0, -4, 300, 299.4, "140", true, null]', [120, 132, 299, 140]],
  [
    ["151", 90],
    [151, 90],
  ],
  ["", []],
  ["not a list", []],
  ['{"bpm": 120}', []],
  [undefined, []],
])("the series %j holds %j", (value, series) => {
  expect(parseHrSeries(value)).toEqual(series);
});

test("durations name their two largest units", () => {
  expect([3725, 3600, 125, 59.6, 59, -3, "x"].map(formatDuration)).toEqual([
    "1h 2m",
    "1h 0m",
    "2m 5s",
    "1m 0s",
    "59s",
    "0s",
    "0s",
  ]);
});

test("a peak alone is a heart rate", () => {
  expect(hasHeartRate({ hr_avg: 0, hr_peak: "151" })).toBe(true);
  expect([{ hr_avg: "" }, undefined].map(hasHeartRate)).toEqual([false, false]);
});

test("the zone bar shows only zones with time", () => {
  const shares = zoneShares({ z1: 30, z3: 90, z4: 0 });
  expect(shares.map(({ zone, percent }) => [zone.label, percent])).toEqual([
    ["Easy", 25],
    ["Mod. hard", 75],
  ]);
  expect(zoneShares({})).toEqual([]);
});
