import { dayKeyOf } from "./monthGrid";
import { readTime } from "./time";

const minuteMs = 60_000;
const hourMs = 60 * minuteMs;
const dayMs = 24 * hourMs;

export const VENUE_TIMEZONE = "Europe/London";

/** Reads a time of the service, which is UTC; an ISO time ("T") without a zone is the phone's own. */
export function parseServerTime(value: string | null | undefined) {
  return readTime(value, /t/i.test(value ?? "") ? "device" : "utc");
}

/** Empty for an invalid instant: one bad time from the service must not take a screen down. */
function isoText(instant: number) {
  const date = new Date(instant);
  return Number.isNaN(date.getTime()) ? "" : date.toISOString();
}

export const toServerTime = (instant: number) => isoText(instant).slice(0, 19).replace("T", " ");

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

/** What calendar and clock show at the venue, in ISO form. */
const venueText = (instant: number) => isoText(instant + venueOffset(instant));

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

export const monthKeyOf = (instant: number) => dayKeyOf(instant).slice(0, 7);

/** The first of the month `months` later, in UTC. */
function firstDay(monthKey: string, months = 0) {
  const [year = Number.NaN, month = Number.NaN] = monthKey.split("-").map(Number);
  return Date.UTC(year, month - 1 + months);
}

const monthAndYear = new Intl.DateTimeFormat(undefined, {
  month: "long",
  year: "numeric",
  timeZone: "UTC",
});

export function monthTitle(monthKey: string) {
  const first = firstDay(monthKey);
  return Number.isNaN(first) ? "" : monthAndYear.format(first);
}

export const shiftMonth = (monthKey: string, months: number) =>
  isoText(firstDay(monthKey, months)).slice(0, 7);

export const shiftDay = (dayKey: string, days: number) =>
  isoText(readTime(dayKey) + days * dayMs).slice(0, 10);

export type RefusalFacts = {
  noShows?: number | null;
  pausedUntil?: string | null;
  /** The hour at which the bookings of a day open. */
  openHour?: number | null;
};

/** Why a member can't book; empty for a reason that this version doesn't know. */
export function refusalText(reason: string | null | undefined, facts: RefusalFacts = {}) {
  const { noShows, pausedUntil, openHour } = facts;
  switch (reason) {
    case "signed_out":
      return "Sign in to book a cabinet.";
    case "not_member":
      return "Bookings are for active members. Visitors and day passes walk in.";
    case "paused": {
      const missed =
        noShows && noShows > 0
          ? `${noShows} no-show${noShows === 1 ? "" : "s"}`
          : "missed check-ins";
      const until = pausedUntil ? ` until ${pausedUntil.slice(0, 10)}` : "";
      return `Booking is paused after ${missed}${until}. Ask the dojo if you were there.`;
    }
    case "past":
      return "This day has passed.";
    case "outside_window": {
      const opening =
        openHour == null ? "each morning" : `at ${String(openHour).padStart(2, "0")}:00`;
      return `Bookings open ${opening} for the day a week ahead.`;
    }
    case "allowance_used":
      return "You already have a block today. Cancel it to book a different time.";
    default:
      return "";
  }
}
