import { dayKeyOf } from "./monthGrid";
import { readTime } from "./time";
import { parseServerTime } from "./venueTime";

/** As the service sends counts: a number, or one as text. What is missing or no number counts as 0. */
type Count = number | string | null | undefined;

const read = (value: Count) => Number(value) || 0;

/** The phone's midnight that begins the day. */
export function parseDayKey(value: string | null | undefined) {
  const match = /^(\d{4})-(\d\d)-(\d\d)$/.exec(String(value ?? "").trim());
  return match
    ? new Date(Number(match[1]), Number(match[2]) - 1, Number(match[3])).getTime()
    : undefined;
}

export const todayKey = (now = Date.now()) => dayKeyOf(now);

/** Rounded, as a day on which the clocks change has 23 or 25 hours. */
function daysAgo(day: number, now: number) {
  const today = parseDayKey(todayKey(now)) ?? Number.NaN;
  return Math.round((today - day) / 86_400_000);
}

const names = (options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(undefined, { ...options, timeZone: "UTC" });
const weekdayNames = names({ weekday: "short" });
const monthNames = names({ month: "short" });

/** "Today", "Yesterday", "Tue 4 Mar", or "4 Mar 2024" in another year. */
export function dayLabel(dayKey: string | null | undefined, now = Date.now()) {
  const day = parseDayKey(dayKey);
  if (day === undefined) return dayKey ?? "";
  const ago = daysAgo(day, now);
  if (ago === 0) return "Today";
  if (ago === 1) return "Yesterday";
  const date = new Date(day);
  const year = date.getFullYear();
  // The formatters live longer than the phone may stay in one zone, so they are given the same day in UTC.
  const named = Date.UTC(year, date.getMonth(), date.getDate());
  const dayAndMonth = `${date.getDate()} ${monthNames.format(named)}`;
  return year === new Date(now).getFullYear()
    ? `${weekdayNames.format(named)} ${dayAndMonth}`
    : `${dayAndMonth} ${year}`;
}

/**
 * "Mar 4, 2026", in the phone's language. A bare day is that day in every time zone. What isn't a date is shown
 * unchanged.
 */
export function formatDate(value: string | null | undefined) {
  const time = parseDayKey(value) ?? readTime(value);
  if (Number.isNaN(time)) return value ?? "";
  return new Date(time).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
  });
}

/** How long ago somebody last played, from the day on which they did. */
export function lastSeenLabel(dayKey: string | null | undefined, now = Date.now()) {
  if (!dayKey) return "Never played here";
  const day = parseDayKey(dayKey);
  if (day === undefined) return "";
  const ago = daysAgo(day, now);
  if (ago <= 0) return "Played today";
  if (ago === 1) return "Played yesterday";
  if (ago < 7) return `${ago} days ago`;
  if (ago < 14) return "Last week";
  if (ago < 60) return `${Math.round(ago / 7)} weeks ago`;
  return ago < 365 ? `${Math.round(ago / 30)} months ago` : "Over a year ago";
}

/** How long ago a time of the service was. */
export function sinceLabel(value: string | null | undefined, now = Date.now()) {
  const minutes = Math.round((now - parseServerTime(value)) / 60_000);
  if (Number.isNaN(minutes)) return "";
  if (minutes < 1) return "just now";
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  return hours < 24 ? `${hours}h ago` : `${Math.round(hours / 24)}d ago`;
}

/** Steps, calories and the like in little room: 999, 1.2k, 123k, 2m. */
export function compactNumber(value: Count) {
  const number = read(value);
  if (Math.abs(number) < 1000) return String(Math.round(number));
  if (Math.abs(number) >= 1_000_000) return `${Math.round(number / 100_000) / 10}m`;
  return number >= 100_000 ? `${Math.round(number / 1000)}k` : `${Math.round(number / 100) / 10}k`;
}

/** A score in little room: "988k". */
export const inThousands = (score: number) => `${Math.round(score / 1_000)}k`;

/** A change of PUMBILITY, with its sign. */
export function pumbilityLabel(value: Count) {
  const number = read(value);
  const rounded = Math.abs(number) < 10 ? Math.round(number * 10) / 10 : Math.round(number);
  return rounded > 0 ? `+${rounded.toLocaleString()}` : String(rounded);
}

/** "1 play", "2 plays". */
export function plural(count: Count, one: string, many = `${one}s`) {
  const number = read(count);
  return `${number} ${Math.abs(number) === 1 ? one : many}`;
}
