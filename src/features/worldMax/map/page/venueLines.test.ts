/*
 * Checks what the map page derives without drawing anything: the area to search and the lines that
 * describe a venue. The tables give input and expected result, with the current time fixed so that
 * the day counts never drift.
 */
import type { WorldMaxVenue } from "@/api/records/worldMax";
import { boundsFromCamera } from "./searchArea";
import { compactAddress, headlineVersion, verificationLabel } from "./venueLines";

// In turn: a view across the 180° meridian, one of 359.9° with a latitude past the pole, one
// without height, and one with a latitude that is no number.
test.each([
  [
    [170, -20, 190, 5],
    [170, -20, -170, 5],
  ],
  [
    [-260, -20, 99.9, 95],
    [-180, -20, 180, 90],
  ],
  [[10, 5, 20, 5], null],
  [[10, Number.NaN, 20, 5], null],
])("a map that shows %j searches %j", ([west = 0, south = 0, east = 0, north = 0], area) => {
  const bounds = {
    southWest: { latitude: south, longitude: west },
    northEast: { latitude: north, longitude: east },
  };
  expect(boundsFromCamera({ bounds })).toEqual(area);
});

const venue = (more: Partial<WorldMaxVenue>): WorldMaxVenue => ({
  id: 1,
  name: "Hall",
  latitude: 0,
  longitude: 0,
  ...more,
});

const now = Date.parse("2026-03-31T12:00:00Z");

// The order of the rules and their edges: a closed report beats an update, a future date counts as
// today, 23 hours are today and 25 are yesterday, 30 days are still counted and 31 give the month.
test.each([
  [{ closed_count: 1, needs_update_count: 2 }, "Reported closed"],
  [{ needs_update_count: 2, last_verified_at: "2026-03-31" }, "Details need an update"],
  [{}, "Not verified yet"],
  [{ last_verified_at: "soon" }, "Community verified"],
  [{ last_verified_at: "2026-04-02 12:00:00" }, "Verified today"],
  [{ last_verified_at: "2026-03-30 13:00:00" }, "Verified today"],
  [{ last_verified_at: "2026-03-30 11:00:00" }, "Verified yesterday"],
  [{ last_verified_at: "2026-03-01 12:00:00" }, "Verified 30 days ago"],
  [{ last_verified_at: "2026-02-28 12:00:00" }, "Verified Feb 2026"],
])("%j is told as %s", (facts, label) => expect(verificationLabel(venue(facts), now)).toBe(label));

test("a venue is placed and described by what is known of it", () => {
  expect(compactAddress(venue({ city: "", country: "Fiji", address: "1 Road" }))).toBe("Fiji");
  expect(compactAddress(venue({ address: "1 Road" }))).toBe("1 Road");
  expect(compactAddress(venue({}))).toBe("Community-added venue");
  // The first installation is removed and the later ones are active, so "Phoenix" wins over "XX",
  // while an active one without a name falls back to "XX".
  const setups = (...names: string[]) =>
    names.map((name, id) => ({
      id,
      game_version_code: "",
      game_version_name: name,
      status: id ? "active" : "removed",
    }));
  expect(headlineVersion(venue({ installations: setups("XX", "Phoenix") }))).toBe("Phoenix");
  expect(headlineVersion(venue({ installations: setups("XX", "") }))).toBe("XX");
  expect(headlineVersion(venue({}))).toBe("Version unconfirmed");
});
