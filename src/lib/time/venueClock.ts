import { dayMs, hourMs, minuteMs, readTime, toServerTime } from "./instants";

export const VENUE_TIMEZONE = "Europe/London";

/** 01:00 UTC on the last Sunday of the month. */
function clockChange(year: number, month: number) {
  const lastDay = new Date(Date.UTC(year, month + 1, 0, 1));
  return lastDay.getTime() - lastDay.getUTCDay() * dayMs;
}

/**
 * How far the venue's clocks are ahead of UTC. By rule and not from the phone's zone data: formatting in a zone is slow
 * on Android, and booking grids and visit lists ask for hundreds of times at once.
 */
function venueOffset(instant: number) {
  const year = new Date(instant).getUTCFullYear();
  const summer = instant >= clockChange(year, 2) && instant < clockChange(year, 9);
  return summer ? hourMs : 0;
}

/** What calendar and clock show at the venue, in the form of the service's times; empty for an invalid instant. */
const venueText = (instant: number) => toServerTime(instant + venueOffset(instant));

export const ukClock = (instant: number) => venueText(instant).slice(11, 16);

export function ukRange(start: number, end: number) {
  const from = ukClock(start);
  const to = ukClock(end);
  return from && to && `${from}–${to}`;
}

/** The venue's today, which is not the phone's when that is far away. */
export const ukTodayKey = (instant = Date.now()) => venueText(instant).slice(0, 10);

/** The instant at which the venue's clocks show this; hour 24 is the midnight that ends the day. */
export function ukWallToInstant(dayKey: string, hour: number, minute: number) {
  const wall = readTime(dayKey) + hour * hourMs + minute * minuteMs;
  // Near a clock change the offset of the wall time read as UTC can be the wrong one, so it is taken twice.
  return wall - venueOffset(wall - venueOffset(wall));
}

/** Spans that only touch don't overlap. */
export const overlaps = (startA: number, endA: number, startB: number, endB: number) =>
  startA < endB && endA > startB;

export const rowStart = (gridStart: number, row: number, rowMinutes = 30) =>
  gridStart + row * rowMinutes * minuteMs;

export const rowCount = (start: number, end: number, rowMinutes = 30) =>
  Math.max(0, Math.round((end - start) / (rowMinutes * minuteMs)) || 0);
