import { dayMs, readTime, toServerTime } from "./instants";
import { VENUE_TIMEZONE } from "./venueClock";

/*
 * A day is a text, YYYY-MM-DD: it compares as text, and doesn't become another one in another time zone.
 */

const twoDigits = (value: number) => String(value).padStart(2, "0");

/** The day on the phone's calendar; empty for an invalid instant. */
export function dayKeyOf(instant: number) {
  const date = new Date(instant);
  if (Number.isNaN(date.getTime())) return "";
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** For one look. What stays on screen takes `useDay`. */
export const todayKey = (now = Date.now()) => dayKeyOf(now);

/** The day in UTC, to which the service counts a play; empty for an invalid instant. */
export const utcDayKey = (instant: number) => toServerTime(instant).slice(0, 10);

const formats = new Map<string, Intl.DateTimeFormat>();

/** Kept, as making one is slow on Android. */
function formatIn(timeZone: string) {
  const format =
    formats.get(timeZone) ??
    new Intl.DateTimeFormat("en-GB", {
      timeZone,
      year: "numeric",
      month: "2-digit",
      day: "2-digit",
    });
  formats.set(timeZone, format);
  return format;
}

/** The day on the calendar of a time zone. Throws for a zone that the phone doesn't know. */
export function dayIn(timeZone: string, instant: number) {
  const parts = formatIn(timeZone).formatToParts(instant);
  return (["year", "month", "day"] as const)
    .map((type) => parts.find((part) => part.type === type)?.value)
    .join("-");
}

export function deviceTimezone() {
  try {
    return Intl.DateTimeFormat().resolvedOptions().timeZone || VENUE_TIMEZONE;
  } catch {
    return VENUE_TIMEZONE;
  }
}

/** The phone's midnight that begins the day. A day too many for the month is one of the next. */
export function parseDayKey(value: string | null | undefined) {
  const match = /^(\d{4})-(\d\d)-(\d\d)$/.exec(String(value ?? "").trim());
  return match
    ? new Date(Number(match[1]), Number(match[2]) - 1, Number(match[3])).getTime()
    : undefined;
}

/** To reckon with days, as these are always 24 hours apart. Nothing for what is no day. */
export function utcMidnight(day: string | null | undefined) {
  const time = /^\d{4}-\d\d-\d\d$/.test(day ?? "") ? readTime(day) : Number.NaN;
  return Number.isNaN(time) ? undefined : time;
}

/** For dates of the service. A bare day is that day wherever the phone is; as UTC it would be the one before in the west. */
export const readDate = (value: string | null | undefined) => parseDayKey(value) ?? readTime(value);

/** What is no day stays as it is. */
export function addDays(day: string, days: number) {
  const time = utcMidnight(day);
  return time === undefined ? day : utcDayKey(time + days * dayMs);
}

/** From 0 for Sunday, also for what is no day. */
export const weekdayOf = (day: string) => new Date(utcMidnight(day) ?? Number.NaN).getUTCDay() || 0;

/** How many days ago a day of the phone's began. Rounded, as one on which the clocks change has 23 or 25 hours. */
export function daysSince(midnight: number, now: number) {
  const today = parseDayKey(dayKeyOf(now)) ?? Number.NaN;
  return Math.round((today - midnight) / dayMs);
}

/** Numbers the weeks. They change on Monday at 00:00 UTC. */
export const weekOf = (instant: number) => Math.floor((instant - 4 * dayMs) / (7 * dayMs));
