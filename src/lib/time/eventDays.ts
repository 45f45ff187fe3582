import { addDays, dayKeyOf } from "./days";
import { parseServerTime } from "./instants";

/** What a calendar needs to know of an event. */
export type CalendarEvent = {
  id: string;
  title: string;
  starts_at: string;
  ends_at?: string | null;
  cover_thumb?: string | null;
};

/** Longer events would fill the calendar. */
const maxDays = 14;

function daysOf(event: CalendarEvent) {
  const start = parseServerTime(event.starts_at);
  const end = parseServerTime(event.ends_at);
  const first = dayKeyOf(start);
  if (!first) return [];
  const last = end > start ? dayKeyOf(end) : first;
  return Array.from({ length: maxDays }, (_, day) => addDays(first, day)).filter(
    (day) => day <= last,
  );
}

/** The events on each day of the phone's calendar, in the order in which they start. */
export function groupEventsByDay<E extends CalendarEvent>(events: readonly E[]) {
  const byDay = new Map<string, E[]>();
  for (const event of events) {
    for (const day of daysOf(event)) byDay.set(day, [...(byDay.get(day) ?? []), event]);
  }
  for (const list of byDay.values()) {
    list.sort((a, b) => Number(a.starts_at > b.starts_at) - Number(a.starts_at < b.starts_at));
  }
  return byDay;
}

const tints = ["#3FFF82", "#19D5FF", "#B06BFF", "#FFB84D", "#FF6B8F"];

/** Stands in for an event's picture: always the same colour for the same event. */
export function eventTint(eventId: string) {
  let hash = 0;
  for (let unit = 0; unit < eventId.length; unit++) {
    hash = (Math.imul(hash, 31) + eventId.charCodeAt(unit)) | 0;
  }
  return tints[Math.abs(hash) % tints.length];
}
