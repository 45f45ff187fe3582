/*
 * Holds the fixed lists of game versions and cabinets that the made-up venues draw on. Machines
 * refer to both by `code`, so a code changed here also has to be changed in the venue data and
 * tests that spell it out. Versions of the same year are told apart by `sort_order`: in 2015,
 * Prime has 1 and Prime Encore has 2.
 */
import type { WorldMaxCabinet, WorldMaxGameVersion } from "@/api/records/worldMax";

/**
 * The year is required here even when little else is known: Second Wind has 2001, but neither a
 * date nor a region.
 */
type Version = WorldMaxGameVersion & { release_year: number };

/** All of the game's versions, as they came out. */
export const versions: readonly Version[] = [
  {
    code: "first-steps",
    name: "First Steps",
    release_year: 1999,
    release_date: "1999-09-20",
    region: "Korea",
    sort_order: 1,
  },
  // Little is known about it.
  { code: "second-wind", name: "Second Wind", release_year: 2001, sort_order: 1 },
  {
    code: "night-crossing",
    name: "Night Crossing",
    short_name: "NX",
    release_year: 2007,
    release_date: "2007-03-02",
    region: "Worldwide",
    sort_order: 1,
  },
  {
    code: "lantern-parade",
    name: "Lantern Parade",
    short_name: "Lantern",
    release_year: 2011,
    release_date: "2011-01-14",
    region: "Worldwide",
    sort_order: 1,
  },
  {
    code: "prime",
    name: "Prime",
    release_year: 2015,
    release_date: "2015-01-30",
    region: "Worldwide",
    sort_order: 1,
  },
  {
    code: "prime-encore",
    name: "Prime: Encore Tour of the Southern Hemisphere",
    short_name: "Prime Encore",
    release_year: 2015,
    release_date: "2015-11-06",
    region: "Latin America",
    sort_order: 2,
  },
  {
    code: "xx-20th-anniversary-edition",
    name: "XX 20th Anniversary Edition",
    short_name: "XX",
    release_year: 2019,
    release_date: "2019-01-07",
    region: "Worldwide",
    sort_order: 1,
  },
  {
    code: "phoenix",
    name: "Phoenix",
    release_year: 2023,
    release_date: "2023-07-05",
    region: "Worldwide",
    sort_order: 1,
  },
  {
    code: "phoenix-2",
    name: "Phoenix 2",
    release_year: 2025,
    release_date: "2025-10-30",
    region: "Worldwide",
    sort_order: 1,
  },
];

/**
 * The random machines in `made.ts` repeat these codes in a weighted list of their own. A cabinet
 * added here doesn't turn up there by itself, unlike a new version, which lands among the older
 * ones.
 */
export const cabinets: readonly WorldMaxCabinet[] = [
  { code: "LX", name: "LX" },
  { code: "TX", name: "TX" },
  { code: "CX", name: "CX" },
  { code: "FX", name: "FX" },
  { code: "SX", name: "SX" },
  { code: "GX", name: "GX" },
  { code: "DX", name: "DX" },
  // The app has no picture of this one.
  { code: "HOME", name: "Home-built" },
];
