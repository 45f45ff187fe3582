/*
 * Checks the pure helpers behind the map: where the camera starts, how longitudes are wrapped, and
 * how machine counts are written and spoken.
 */
import {
  formatInstallationCount,
  getVenueMarkerAccessibilityLabel,
  getWorldMapInitialTarget,
  normalizeLongitude,
  worldView,
} from "./config";

const at = (latitude: number, longitude: number) => ({ latitude, longitude });
/**
 * Just past the latitude limit of 85, so it can't be placed.
 */
const beyond = at(85.1, 0);

// Columns are venues, given point, draft and target. A zoom of 0 must survive, as only a missing
// one becomes 12. Two venues at latitude 85 are widened to 84.991 and 85.009, and the latter is
// cut back to 85.
test.each([
  ["nothing", [], undefined, undefined, worldView],
  ["what can't be placed", [beyond], beyond, beyond, worldView],
  [
    "the only venue with a place",
    [at(5, 6), beyond],
    undefined,
    at(1, 1),
    { center: [6, 5], zoom: 12 },
  ],
  ["a new pin", [], undefined, at(-85, 180), { center: [180, -85], zoom: 12 }],
  ["a given point", [at(5, 6)], { ...at(1, 2), zoom: 0 }, undefined, { center: [2, 1], zoom: 0 }],
  ["venues far apart", [at(1, 7), at(-2, 3)], undefined, undefined, { bounds: [3, -2, 7, 1] }],
  [
    "venues across the 180° meridian",
    [at(-18, 178), at(-21, -175), at(-17, 180)],
    undefined,
    undefined,
    { bounds: [-175, -21, 180, -17] },
  ],
  [
    "venues at the edge",
    [at(85, 0), at(85, 1)],
    undefined,
    undefined,
    { bounds: [0, 84.991, 1, 85] },
  ],
] as const)("the camera looks at %s", (_, venues, given, draft, target) => {
  expect(getWorldMapInitialTarget(venues, given, draft)).toEqual(target);
});

// 180 itself becomes -180, as the upper end is excluded. For -190 the remainder is -10, which the
// added turn lifts to 350, giving 170.
test("longitudes stay within one turn of the world", () => {
  expect([180, 190, -190, 540, 213.5, 12].map(normalizeLongitude)).toEqual([
    -180, -170, 170, -180, -146.5, 12,
  ]);
});

// What is no number, or is negative, counts as 0, and fractions are cut off. The spoken label has
// no limit of 99, so it says 120 where the pin shows "99+".
test("machines are counted up to 99 in a pin, and all of them in words", () => {
  expect([undefined, "many", -3, 2.9, 99, 100].map(formatInstallationCount)).toEqual([
    "0",
    "0",
    "0",
    "2",
    "99",
    "99+",
  ]);
  const venue = { ...at(0, 0), id: 1, name: "Arcade Hall" };
  expect(
    getVenueMarkerAccessibilityLabel(
      { ...venue, installationCount: 1, currentVersion: "XX" },
      true,
    ),
  ).toBe("Arcade Hall. 1 installation. Current version: XX. Selected.");
  expect(getVenueMarkerAccessibilityLabel({ ...venue, installationCount: 120 }, false)).toBe(
    "Arcade Hall. 120 installations. Current version not listed.",
  );
});
