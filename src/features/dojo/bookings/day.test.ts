/*
 * Checks the pure functions that turn a day's answer into grid cells, a cut selection, rail items
 * and rows for the notice. Small builders make the records, with plain clock times on a fixed
 * winter day, so no test depends on when or where it runs. The current time is part of the input
 * as well: the cells take it from the day, the rail gets it as an argument.
 */
import type { BookingBlock, BookingDay, CabinetBooking } from "@/api/records/bookings";
import { readTime } from "@/lib/time/instants";
import {
  bookingCells,
  dayRows,
  gridCabinetLabel,
  gridOf,
  railItems,
  selectionMinutes,
} from "./day";

/** Times are hours and minutes of one winter day, when London's clocks show UTC. */
const at = (clock: string) => `2026-01-14 ${clock}:00`;
const span = (from: string, to: string) => ({ starts_at: at(from), ends_at: at(to) });

/**
 * `more` is spread last, so it can replace any default, the status above all. `minutes` stays 0,
 * as the times come from the span.
 */
const booking = (
  id: number,
  machine_id: number,
  from: string,
  to: string,
  more: Partial<CabinetBooking> = {},
): CabinetBooking => ({
  id,
  machine_id,
  day: "2026-01-14",
  minutes: 0,
  status: "booked",
  user: { username: `player ${id}` },
  ...span(from, to),
  ...more,
});

/**
 * The hour defaults to 08:10, ten minutes into a half hour. Tests that depend on another one
 * override `now` or pass their own.
 */
const day = (bookings: CabinetBooking[], blocks: BookingBlock[] = []): BookingDay => ({
  day: "2026-01-14",
  starts_at: at("00:00"),
  ends_at: "2026-01-15 00:00:00",
  now: at("08:10"),
  machines: [
    { id: 1, name: "Corvane LX 1" },
    { id: 2, name: "Corvane LX 2" },
  ],
  bookings,
  blocks,
});

// Cells are keyed by machine and row, and row 14 is 07:00. On machine 1 the half hour from 09:30
// is claimed by both the booking and the block, and the booking gets it. The block's first cell is
// thereby covered, so 10:00 is blocked without a "from". The block with a null machine reaches
// both lanes.
test("a half hour is booked before it is blocked, and blocked before it is past", () => {
  const cells = bookingCells(
    day(
      [booking(7, 1, "09:00", "10:00")],
      [
        { id: "all", machine_id: null, ...span("07:00", "07:30") },
        { id: "one", machine_id: 1, ...span("09:30", "11:00") },
      ],
    ),
  );
  const lane = (machine: number) =>
    Array.from({ length: 9 }, (_, row) => {
      const { kind, first, last } = cells.get(`${machine}:${row + 14}`) ?? {};
      return `${kind}${first ? " from" : ""}${last ? " to" : ""}`;
    });
  expect(lane(1)).toEqual([
    "blocked from to",
    "past",
    // Under way.
    "free",
    "free",
    "booked from",
    "booked to",
    // Its beginning lies below the booking.
    "blocked",
    "blocked to",
    "free",
  ]);
  expect(lane(2).slice(0, 5)).toEqual(["blocked from to", "past", "free", "free", "free"]);
});

// A selection ends at the next taken cell or at the end of the day. From 08:00, 90 minutes run
// into the booking at 09:00 and leave 60; from 23:30 only 30 are left; a start within the booking
// gives 0.
test.each([
  ["08:00", 90, 60],
  ["08:30", 90, 30],
  ["09:00", 90, 0],
  ["10:00", 60, 60],
  ["23:30", 90, 30],
])("from %s, %i minutes are cut to %i", (from, length, minutes) => {
  const cells = bookingCells(day([booking(7, 1, "09:00", "10:00")]));
  // Rows count half hours from the start of the day, so 08:00 is 16.
  const index = (readTime(at(from)) - readTime(at("00:00"))) / 1_800_000;
  expect(selectionMinutes(cells, { machineId: 1, index }, length)).toBe(minutes);
});

// A half hour that has begun stays free until the time to check in has run out, but no longer than
// its own end. With 15 minutes that is 08:15; with 60 it is 08:30 and not 09:00.
test.each([
  ["08:14", 15, "free"],
  ["08:15", 15, "past"],
  ["08:29", 60, "free"],
  ["08:30", 60, "past"],
])("at %s, with %i minutes to check in, the half hour from 08:00 is %s", (clock, grace, kind) => {
  const settings = { no_show_grace_minutes: grace };
  expect(bookingCells({ ...day([]), now: at(clock), settings }).get("1:16")?.kind).toBe(kind);
});

// The row count comes from the span between the day's two instants. The spring day has 23 hours
// and so 46 rows, and a day that ends where it starts has none.
test("a day on which the clocks change has other rows", () => {
  const times = { starts_at: "2026-03-29 00:00:00", ends_at: "2026-03-29 23:00:00" };
  expect(gridOf({ ...day([]), ...times }).rows).toBe(46);
  expect(gridOf({ ...day([]), ends_at: at("00:00") }).rows).toBe(0);
});

// Being checked in counts as on now, even at 10:00 for a booking from 11:00. The block at 13:00
// doesn't take the place of the next booking, which is the one at 14:00. Completed and elapsed
// bookings move to the end, and the no-show is dropped.
test("the rail shows who is on, who is next, and at its end what is over", () => {
  const items = railItems(
    day(
      [
        booking(1, 1, "14:00", "15:00"),
        booking(2, 1, "11:00", "12:00", { status: "checked_in" }),
        booking(3, 2, "08:00", "09:00"),
        booking(4, 2, "12:00", "13:00", { status: "completed" }),
        booking(5, 2, "16:00", "17:00"),
        booking(6, 1, "10:30", "12:00", { status: "no_show" }),
      ],
      [{ id: "b", ...span("13:00", "13:30") }],
    ),
    readTime(at("10:00")),
  );
  expect(items.map(({ key, state, cabinet }) => `${key} ${state} ${cabinet}`)).toEqual([
    "2 now LX 1",
    "b later Both cabinets",
    "1 next LX 1",
    "5 later LX 2",
    "3 done LX 2",
    "4 done LX 2",
  ]);
});

// An empty machine id counts as all cabinets, just as a missing one does. Machine 3 isn't in the
// day's list: the booking brings its own name, whose prefix is cut whatever its case, while the
// block has none and becomes "Cabinet". The completed booking is left out.
test("the notice lists what is held, bookings before the blocks of the same time", () => {
  const rows = dayRows(
    day(
      [
        booking(1, 3, "12:00", "13:00", { machine_name: "CORVANE Left", mine: true }),
        booking(2, 1, "10:00", "11:00", { status: "checked_in" }),
        booking(3, 1, "08:00", "09:00", { status: "completed" }),
      ],
      [
        { id: "b", machine_id: 3, ...span("12:00", "13:00") },
        { id: "c", machine_id: "", reason: "Cleaning", ...span("09:00", "10:00") },
      ],
    ),
  );
  expect(rows.map(({ cabinet, who }) => `${cabinet}: ${who}`)).toEqual([
    "Both cabinets: Cleaning",
    "LX 1: player 2",
    "Left: You",
    "Cabinet: Blocked",
  ]);
});

// The number is kept whole and the trailing space is ignored. A name without a number is left as
// it is.
test.each([
  ["Corvane LX 12 ", "Dojo 12"],
  ["Corvane Left", "Corvane Left"],
])("%s heads its column as %s", (name, label) => {
  expect(gridCabinetLabel(name)).toBe(label);
});
