export const minuteMs = 60_000;
export const hourMs = 60 * minuteMs;
export const dayMs = 24 * hourMs;

const iso =
  /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d)(?:\.(\d{1,9}))?)?\s*(Z|[+-]\d\d(?::?\d\d)?)?)?$/i;

/** Built from numbers: JavaScript engines disagree on all forms but one. */
function parse(value: unknown, zoneless: "utc" | "device") {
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
  return utc - (zone.startsWith("-") ? -offset : offset) * minuteMs;
}

/*
 * Two readers for the times of the service, in ms since 1970; NaN for what can't be read. They differ only where a time
 * has a "T" and no zone, by which the service doesn't always mean the same. `parseServerTime` takes it for the phone's
 * own: for bookings, events, who is at the venue, an account's last login, the talk about replays and `sinceLabel`.
 * `readTime` takes it for UTC: for all else, also for the history of one's visits. Neither can stand in for the other.
 */

export const readTime = (value: unknown) => parse(value, "utc");

export const parseServerTime = (value: string | null | undefined) =>
  parse(value, /t/i.test(value ?? "") ? "device" : "utc");

/** A time as the service takes it; empty for an invalid instant, as one bad time must not take a screen down. */
export function toServerTime(instant: number) {
  const date = new Date(instant);
  return Number.isNaN(date.getTime()) ? "" : date.toISOString().slice(0, 19).replace("T", " ");
}
