import { latinDigits } from "../figures";
import { daysSince, parseDayKey, readDate } from "./days";
import { minuteMs, readTime } from "./instants";
import { ukTodayKey } from "./venueClock";

/** Letters that run from right to left, and the mark that Arabic puts into numeric dates. */
const rightToLeft = /[\u0590-\u08FF\u200F]/;

/** Set apart, or the English words around it would change places. */
const apart = (text: string) => (rightToLeft.test(text) ? `\u2068${text}\u2069` : text);

/**
 * The format is made when it is first needed and then kept, as that is slow on Android. It may outlive the phone's stay in
 * a time zone, so it is given the phone's clock as if that were UTC.
 */
function createFormat(options: Intl.DateTimeFormatOptions) {
  let format: Intl.DateTimeFormat | undefined;
  return (instant: number) => {
    const ahead = -new Date(instant).getTimezoneOffset() * minuteMs;
    if (Number.isNaN(ahead)) return "";
    format ??= new Intl.DateTimeFormat(undefined, { ...latinDigits, ...options, timeZone: "UTC" });
    return format.format(instant + ahead);
  };
}

/** Writes instants as the phone's calendar and clock show them, in its language. */
export function dateFormat(options: Intl.DateTimeFormatOptions = {}) {
  const write = createFormat(options);
  return (instant: number) => apart(write(instant));
}

/** By weekday from 0 for Sunday. */
export const weekdayNames = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"] as const;

export const monthNames = "Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec".split(" ");

/** "4 Mar", by the calendar of UTC, for texts that are English on every phone. Empty for an invalid instant. */
export function englishDay(instant: number) {
  const date = new Date(instant);
  const month = monthNames[date.getUTCMonth()];
  return month ? `${date.getUTCDate()} ${month}` : "";
}

/** "4 Mar 2026" for the calendar day with which a text begins, as it is written there. Nothing for any other text. */
export function writtenDay(text: string | null | undefined, withYear = true) {
  const [year, month = 0, day] = String(text ?? "")
    .slice(0, 10)
    .split("-")
    .map(Number);
  const name = monthNames[month - 1];
  if (!(year && name && day)) return undefined;
  return withYear ? `${day} ${name} ${year}` : `${day} ${name}`;
}

/** "Mar 2026" for "2026-03". What is no month stays as it is. */
export function writtenMonth(monthKey: string) {
  const [year, month] = String(monthKey).split("-");
  const name = monthNames[Number(month) - 1];
  return name ? `${name} ${year}` : monthKey;
}

/** The instant in an answer's header: "Wed, 04 Mar 2026 09:05:00 GMT". */
export function readHttpDate(text: string | null) {
  const [, day, name = "", year, clock] = String(text).split(" ");
  const month = String(monthNames.indexOf(name) + 1).padStart(2, "0");
  return readTime(`${year}-${month}-${day} ${clock}`);
}

/** "3/4/2026" */
export const numericDate = dateFormat();

/** "Mar 4" */
export const dayAndMonth = dateFormat({ month: "short", day: "numeric" });

/** "9:05 PM" */
export const timeOfDay = dateFormat({ hour: "numeric", minute: "2-digit" });

/** The time of day in a time of the service; empty where it tells only the day. */
export const formatTime = (value: string | null | undefined) =>
  timeOfDay(String(value).includes(":") ? readTime(value) : Number.NaN);

const fullDate = dateFormat({ month: "short", day: "numeric", year: "numeric" });

/** "Mar 4, 2026", for a date of the service. What isn't one is shown unchanged, unless there is a better text. */
export function formatDate(value: string | null | undefined, unreadable = value ?? "") {
  const time = readDate(value);
  return Number.isNaN(time) ? unreadable : fullDate(time);
}

const weekdayName = createFormat({ weekday: "short" });
const ownMonthName = createFormat({ month: "short" });

let calendar: string | undefined;

/** Phones in Persian, and those of Saudi Arabia, have months of their own: beside one of our days, they would be wrong. */
export function hasOurMonths() {
  calendar ??= new Intl.DateTimeFormat().resolvedOptions().calendar;
  return !/persian|islamic/.test(calendar);
}

/** "Mar", in the phone's language where it can be, unlike `monthNames`. */
export const monthName = (instant: number) =>
  hasOurMonths() ? ownMonthName(instant) : (monthNames[new Date(instant).getMonth()] ?? "");

/** "Today", "Yesterday", "Tue 4 Mar", or "4 Mar 2024" in another year. */
export function dayLabel(dayKey: string | null | undefined, now = Date.now()) {
  const day = parseDayKey(dayKey);
  if (day === undefined) return dayKey ?? "";
  const ago = daysSince(day, now);
  if (ago === 0) return "Today";
  if (ago === 1) return "Yesterday";
  const date = new Date(day);
  const named = `${date.getDate()} ${monthName(day)}`;
  const year = date.getFullYear();
  const isThisYear = year === new Date(now).getFullYear();
  return apart(isThisYear ? `${weekdayName(day)} ${named}` : `${named} ${year}`);
}

/** The same by the venue's today: a booking there tomorrow may be today's where the phone is, and the other way round. */
export const venueDayLabel = (day: string, today = ukTodayKey()) =>
  dayLabel(day, parseDayKey(today));
