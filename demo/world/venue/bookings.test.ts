/*
 * Checks the rules of booking a cabinet that depend on time, by moving a fake clock to both sides
 * of each limit. The clock is set before the world is built, so that both share the same now. Each
 * test puts the real timers back at the end.
 */
import { ukTodayKey } from "@/lib/time/venueClock";
import { minute } from "../time";
import { createWorld } from "../world";
import { bookingsOf } from "./bookings";
import { cabinets } from "./venue";
import { visitsOf } from "./visits";

test("who doesn't come in time gives the cabinet back, and the second time has to pause", () => {
  const noon = Date.UTC(2026, 0, 14, 12);
  jest.useFakeTimers({ now: noon });
  const world = createWorld();
  const { book, statusOf, reasonAgainst, isFree } = bookingsOf(world);
  const mina = world.byName("mina");
  if (!mina) throw new Error();
  // She has missed one some days ago.
  expect(reasonAgainst(mina)).toBeUndefined();
  // From 13:00 to 14:00 in London, which is on UTC in January.
  const span = { start: noon + 60 * minute, end: noon + 120 * minute };
  const booking = book(mina, cabinets[1], span);
  expect(reasonAgainst(mina, ukTodayKey(noon))).toBe("allowance_used");
  // Fourteen minutes after the start the booking still stands; one minute later it is missed.
  jest.setSystemTime(span.start + 14 * minute);
  expect([statusOf(booking), reasonAgainst(mina)]).toEqual(["booked", undefined]);
  jest.setSystemTime(span.start + 15 * minute);
  expect([statusOf(booking), reasonAgainst(mina)]).toEqual(["no_show", "paused"]);
  expect(isFree(cabinets[1], span)).toBe(true);
  jest.useRealTimers();
});

test("a check-in begins the booking, and the furthest day opens at nine in London", () => {
  // London is an hour ahead of UTC in July, so this is 08:59 there. One minute later the furthest
  // day moves from the 20th to the 21st, a week ahead.
  const early = Date.UTC(2026, 6, 14, 7, 59);
  jest.useFakeTimers({ now: early });
  const world = createWorld();
  const { book, statusOf, lastDay } = bookingsOf(world);
  expect(lastDay()).toBe("2026-07-20");
  jest.setSystemTime(early + minute);
  expect(lastDay()).toBe("2026-07-21");
  const mina = world.byName("mina");
  if (!mina) throw new Error();
  // The booking starts at 09:10 in London, and the check-in comes ten minutes before that.
  const start = early + 11 * minute;
  const booking = book(mina, cabinets[0], { start, end: start + 30 * minute });
  visitsOf(world).checkIn(mina, cabinets[0]);
  expect(statusOf(booking)).toBe("checked_in");
  // Reaching the end of the span completes the booking, without a check-out.
  jest.setSystemTime(start + 30 * minute);
  expect(statusOf(booking)).toBe("completed");
  jest.useRealTimers();
});
