import { formatNumber } from "../figures";
import { dayAndMonth, numericDate } from "./dates";
import { daysSince, parseDayKey } from "./days";
import { minuteMs, parseServerTime, readTime } from "./instants";

type AgeRule = {
  /** In place of the seconds, below one minute. */
  justNow?: string;
  suffix?: string;
  /** From this many days on, `later` words it. */
  days?: number;
  later?: (time: number) => string;
};

/** How long ago something was, in its largest whole unit: "5m", "3h ago". A time yet to come counts as now. */
export function ageLabel(time: number, now: number, rule: AgeRule = {}) {
  const { justNow, suffix = "", days: limit = Number.POSITIVE_INFINITY, later } = rule;
  const seconds = Math.max(0, Math.floor((now - time) / 1000));
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (days >= limit && later) return later(time);
  if (minutes < 1) return justNow ?? `${seconds}s${suffix}`;
  if (hours < 1) return `${minutes}m${suffix}`;
  return days < 1 ? `${hours}h${suffix}` : `${days}d${suffix}`;
}

/** Formats ages by a rule. A text that isn't a time is shown unchanged. */
export const ageBy = (rule: AgeRule) => (value: string | null | undefined, now: number) => {
  const time = readTime(value);
  return Number.isNaN(time) ? (value ?? "") : ageLabel(time, now, rule);
};

/** "45s", "5m", "3h", "29d", and then the date. */
export const shortAge = ageBy({ days: 30, later: numericDate });

/** "5m ago" */
export const timeAgo = ageBy({ suffix: " ago", days: 30, later: numericDate });

/** "now", "5m", "3h", "6d", and then the day; nothing for what isn't a time. */
export function weekAge(value: string | null | undefined, now: number) {
  const time = readTime(value);
  return Number.isNaN(time)
    ? ""
    : ageLabel(time, now, { justNow: "now", days: 7, later: dayAndMonth });
}

type RoundedAgeRule = {
  /** In place of "0m ago". */
  justNow?: string;
  /** From this many hours on, days are counted. */
  hours?: number;
};

/** How long ago something was, in its nearest unit: 89 minutes are "1h ago", 90 are "2h ago". */
export function roundedAge(time: number, now: number, rule: RoundedAgeRule = {}) {
  const minutes = Math.max(0, Math.round((now - time) / minuteMs));
  if (minutes < 1 && rule.justNow) return rule.justNow;
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  return hours < (rule.hours ?? 24) ? `${hours}h ago` : `${Math.round(hours / 24)}d ago`;
}

/** How long ago a time of the service was. */
export function sinceLabel(value: string | null | undefined, now = Date.now()) {
  const time = parseServerTime(value);
  return Number.isNaN(time) ? "" : roundedAge(time, now, { justNow: "just now" });
}

/** How long ago somebody last played, from the day on which they did. */
export function lastSeenLabel(dayKey: string | null | undefined, now = Date.now()) {
  if (!dayKey) return "Never played here";
  const day = parseDayKey(dayKey);
  if (day === undefined) return "";
  const ago = daysSince(day, now);
  if (ago <= 0) return "Played today";
  if (ago === 1) return "Played yesterday";
  if (ago < 7) return `${ago} days ago`;
  if (ago < 14) return "Last week";
  if (ago < 60) return `${Math.round(ago / 7)} weeks ago`;
  return ago < 365 ? `${Math.round(ago / 30)} months ago` : "Over a year ago";
}

/** A length of time, without what is zero: "42m", "2h", "1h 5m". */
export function hoursAndMinutes(minutes: number) {
  const [hours, rest] = [Math.floor(minutes / 60), Math.floor(minutes % 60)];
  return [hours > 0 && `${hours}h`, rest > 0 && `${rest}m`].filter(Boolean).join(" ");
}

/** The length of a song, or a moment in it: "2:05". */
export const minutesAndSeconds = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, "0")}`;

/** A length of time with its minutes, also when there are none: "1h 0m", "0m". */
export function durationLabel(length: unknown) {
  const minutes = Math.max(0, Math.round(Number(length) || 0));
  const hours = Math.floor(minutes / 60);
  return hours ? `${formatNumber(hours)}h ${minutes % 60}m` : `${minutes}m`;
}
