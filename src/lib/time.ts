const iso =
  /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d)(?:\.(\d{1,9}))?)?\s*(Z|[+-]\d\d(?::?\d\d)?)?)?$/i;

/**
 * Reads a time of the service, in ms since 1970; NaN when it can't be read. `zoneless` says what a time without a
 * zone means. Built from numbers: JavaScript engines disagree on all forms but one.
 */
export function readTime(value: unknown, zoneless: "utc" | "device" = "utc") {
  const match = iso.exec(String(value ?? "").trim());
  if (!match) return Number.NaN;
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = match
    .slice(1, 7)
    .map((part) => Number(part ?? 0));
  const ms = Math.trunc(Number(`0.${match[7] ?? 0}`) * 1000);
  const zone = match[8];
  const utc = Date.UTC(year, month - 1, day, hour, minute, second, ms);
  const read = new Date(utc);
  if (
    // A year below 100 would be taken for one of the last century.
    read.getUTCFullYear() !== year ||
    read.getUTCMonth() !== month - 1 ||
    read.getUTCDate() !== day ||
    hour > 23 ||
    minute > 59 ||
    second > 59
  ) {
    return Number.NaN;
  }
  if (!zone && match[4] && zoneless === "device") {
    return new Date(year, month - 1, day, hour, minute, second, ms).getTime();
  }
  if (!zone || zone.toUpperCase() === "Z") return utc;
  const offset = Number(zone.slice(1, 3)) * 60 + Number(zone.slice(-2)) * (zone.length > 3 ? 1 : 0);
  return utc - (zone.startsWith("-") ? -offset : offset) * 60_000;
}

export type AgeRule = {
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

/** A date as the phone's own language writes it. */
export const shortDate = (time: number) => new Date(time).toLocaleDateString();

/** "Mar 3", as the phone's own language writes it. */
export const dayAndMonth = (time: number) =>
  new Date(time).toLocaleDateString(undefined, { month: "short", day: "numeric" });
