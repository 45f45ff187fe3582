/*
 * Checks the floor's pure functions at their limits: times around a minute, an hour and a day, the
 * order of cabinets, and the codes on them.
 */
import type { Venue } from "@/api/records/venue";
import { numericDate } from "@/lib/time/dates";
import { cabinetFromLink, floorOrder, fmtDuration, fmtTimeAgo } from "./floor";

/**
 * Months count from 0, so this is 17 December 2026, 18:30 UTC.
 */
const now = Date.UTC(2026, 11, 17, 18, 30);

// The second row lies half an hour ahead, as when two clocks disagree, and must not give a
// negative time. At exactly 24 hours the first text turns into a date while the duration keeps
// counting in hours.
test.each([
  ["2026-12-17 18:29:30", "just now", "0m"],
  ["2026-12-17 19:00:00", "just now", "0m"],
  ["2026-12-17 17:31:00", "59m ago", "59m"],
  ["2026-12-17 17:30:00", "1h 0m ago", "1h 0m"],
  ["2026-12-16 18:31:00", "23h 59m ago", "23h 59m"],
  ["2026-12-16 18:30:00", numericDate(Date.UTC(2026, 11, 16, 18, 30)), "24h 0m"],
  ["soon", "", "—"],
  [null, "", "—"],
])("a visit since %p began %p and has lasted %p", (since, ago, lasted) => {
  expect(fmtTimeAgo(since, now)).toBe(ago);
  expect(fmtDuration(since, now)).toBe(lasted);
});

/**
 * "Door" has no `sort_order` and counts as 0, so it comes first. The two with 1 are ordered by
 * name.
 */
const machines = [
  { id: 1, name: "Right", sort_order: 2 },
  { id: 2, name: "Middle 7", position: "1", sort_order: 1 },
  { id: 3, name: "Left 1", sort_order: 1 },
  { id: 4, name: "Door" },
];

test("cabinets stand in their order, then by name", () => {
  expect(floorOrder(machines).map(({ id }) => id)).toEqual([4, 3, 2, 1]);
});

// "1" finds cabinet 2 by its position, although "Left 1" contains it too: cabinet 2 stands earlier
// in the list.
test.each([
  ["dojo", "1", 2],
  ["dojo", "LEFT", 3],
  ["dojo", "9", undefined],
  ["elsewhere", "1", undefined],
])("the code of %s, %s names cabinet %p", (venue, machine, id) => {
  const venues: Venue[] = [{ id: 1, slug: "dojo", name: "Dojo", machines }];
  expect(cabinetFromLink(venues, venue, machine)?.id).toBe(id);
});
