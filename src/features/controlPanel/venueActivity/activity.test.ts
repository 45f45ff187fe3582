/*
 * Pins down the pure functions of activity.ts, together with durationLabel, which the views use
 * for lengths of time. The cases are mostly edges: the change of the clocks, midnight in London
 * against UTC, ranges with no activity, and ties in a ranking. Where today or the present moment
 * matters it is passed in, so the results don't depend on when the tests run.
 */
import type { VenueActivityDay, VenueActivityMember } from "@/api/records/venueActivity";
import { durationLabel } from "@/lib/time/ages";
import {
  dateLabel,
  eventsOn,
  findMembers,
  rangeFor,
  settleDay,
  sortMembers,
  trendOf,
  visitsOn,
} from "./activity";

// 59.5 minutes must round up before hours are split off, or they would read as sixty minutes. Both
// ends of a range count: seven days up to 29 March start on the 23rd, and 365 up to 17 December
// start on the 18th of the year before.
test.each([
  [durationLabel(59.5), "1h 0m"],
  [durationLabel(-5), "0m"],
  [durationLabel(null), "0m"],
  [durationLabel("125"), "2h 5m"],
  [dateLabel("2026-06-14", "2026-12-24"), "14 Jun"],
  [dateLabel("2025-06-14", "2026-12-24"), "14 Jun 2025"],
  // The clocks change on that day.
  [rangeFor("7d", "2026-03-29").from, "2026-03-23"],
  [rangeFor("year", "2026-12-17").from, "2025-12-18"],
])("%p", (text, expected) => expect(text).toBe(expected));

/**
 * A day on which nothing happened, except for the figures a test names.
 */
const dayOf = (day: string, figures: Partial<VenueActivityDay> = {}): VenueActivityDay => ({
  day,
  visitors: 0,
  sessions: 0,
  total_minutes: 0,
  inferred_plays: 0,
  bookings: 0,
  ...figures,
});

test("the day is the latest with a visit or a booking, until the range has the chosen one", () => {
  const days = [
    dayOf("2026-06-01", { sessions: 1 }),
    dayOf("2026-06-02", { bookings: 1 }),
    dayOf("2026-06-03"),
  ];
  // The chosen day is outside the range. The 3rd is later but empty, and a booking alone is enough
  // for the 2nd.
  expect(settleDay(days, "2026-05-01")).toBe("2026-06-02");
  expect(settleDay(days, "2026-06-01")).toBe("2026-06-01");
  // With no busy day at all, the last day of the range has to do.
  expect(settleDay([dayOf("2026-06-02"), dayOf("2026-06-03")])).toBe("2026-06-03");
  // No days means nothing to choose from, so the choice is kept.
  expect(settleDay([], "2026-06-01")).toBe("2026-06-01");
});

test("visits and events belong to the days of the venue's clock", () => {
  // The stored times are UTC and London is an hour ahead in June: this visit runs from 23:00 on
  // the 14th to 01:00 on the 15th.
  const overnight = {
    id: "overnight",
    checked_in_at: "2026-06-14 22:00:00",
    checked_out_at: "2026-06-15 00:00:00",
  };
  // Starts at 00:30 London time on the 15th, so it doesn't count for the 14th, whatever its stored
  // date says.
  const open = { id: "open", checked_in_at: "2026-06-14 23:30:00", checked_out_at: null };
  // Months count from 0, so this is noon UTC on 16 June. The open visit lasts until then and
  // doesn't reach the 17th.
  const now = Date.UTC(2026, 5, 16, 12);
  const on = (day: string) => visitsOn(day, [overnight, open], now).map(({ id }) => id);
  expect(["13", "14", "15", "16", "17"].map((day) => on(`2026-06-${day}`))).toEqual([
    [],
    ["overnight"],
    ["overnight", "open"],
    ["open"],
    [],
  ]);
  expect(on("")).toEqual([]);

  // In London the first is a second before midnight and the second is midnight itself, where the
  // 15th begins. The last is no time at all and must drop out.
  const times = ["2026-06-14 22:59:59", "2026-06-14 23:00:00", "2026-06-15 08:00:00", "soon"];
  const events = times.map((occurred_at) => ({ occurred_at }));
  expect(eventsOn("2026-06-15", events)).toEqual([events[2], events[1]]);
});

test("the line of a quiet range still has a scale, and that of a single day one name", () => {
  // The scale is at least 1, so that nothing is divided by zero. First, middle and last are all
  // place 0 here, and are named once.
  const quiet = trendOf([dayOf("2026-06-01")], "plays");
  expect(quiet).toMatchObject({ top: 1, activeDays: 0, named: [0] });
  // Minutes become hours: 90 and 45 give 1.5 and 0.75.
  const days = [90, 45].map((total_minutes, at) => dayOf(`2026-06-0${at + 1}`, { total_minutes }));
  expect(trendOf(days, "time")).toEqual({
    values: [1.5, 0.75],
    top: 1.5,
    total: 2.25,
    activeDays: 2,
    named: [0, 1],
  });
});

test("members are ranked by the chosen figure, then by another, and found by a part of the name", () => {
  const member = (username: string, visits: number, total_minutes: number) =>
    ({ username, visits, total_minutes, inferred_plays: 12 }) as VenueActivityMember;
  const members = [member("Abel", 1, 60), member("cab", 3, 60), member("dora", 2, 90)];
  const names = (list: readonly VenueActivityMember[]) => list.map(({ username }) => username);
  // Abel and cab both have 60 minutes, and cab's three visits go before Abel's one.
  expect(names(sortMembers(members, "time"))).toEqual(["dora", "cab", "Abel"]);
  // All have 12 plays, so minutes decide. Abel and cab are equal there too and keep the order they
  // came in.
  expect(names(sortMembers(members, "plays"))).toEqual(["dora", "Abel", "cab"]);
  expect(names(findMembers(members, " @Ab"))).toEqual(["Abel", "cab"]);
});
