import type { CommunityEventSummary } from "@/api/records/events";
import { addDays, parseDayKey } from "@/lib/time/days";
import { parseServerTime } from "@/lib/time/instants";
import { buildMonthGrid, monthKeyOf } from "@/lib/time/months";

/** The month of an address; undefined for anything else that stands there. */
export const parseMonthKey = (value: unknown) =>
  typeof value === "string" && /^\d{4}-(0[1-9]|1[0-2])$/.test(value) ? value : undefined;

/** The six weeks that a calendar draws for a month, from the phone's midnight to the one after the last day. */
export function monthSpan(monthKey: string) {
  const first = parseDayKey(`${monthKey}-01`) ?? Number.NaN;
  const day = buildMonthGrid(first)[0]?.key ?? "";
  const isoTime = (dayKey: string) => new Date(parseDayKey(dayKey) ?? first).toISOString();
  return { first, day, from: isoTime(day), to: isoTime(addDays(day, 42)) };
}

/** The events that start in a month, in the order in which they do. */
export const agendaOf = <E extends CommunityEventSummary>(events: readonly E[], monthKey: string) =>
  events
    .filter(({ starts_at }) => monthKeyOf(parseServerTime(starts_at)) === monthKey)
    .sort((a, b) => parseServerTime(a.starts_at) - parseServerTime(b.starts_at));
