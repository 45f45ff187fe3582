import type { EventInput } from "@/api/groups/events";
import type { CommunityEvent } from "@/api/records/events";
import { isSame } from "@/lib/isSame";
import { dayKeyOf } from "@/lib/time/days";
import { parseServerTime } from "@/lib/time/instants";
import type { PickedImage } from "@/platform/images";
import {
  type RequirementCards,
  requirementCards,
  requirementInputs,
  signaturesLost,
} from "./requirementCards";

export type EventForm = RequirementCards & {
  title: string;
  description: string;
  location_name: string;
  location_address: string;
  location_url: string;
  startDate: string;
  startTime: string;
  endDate: string;
  endTime: string;
  capacity: string;
  /** A new one. */
  cover?: PickedImage;
  rsvp_enabled: boolean;
  blocks_bookings: boolean;
  is_cancelled: boolean;
};

/** An instant as it is typed, by the phone's clock. */
export function toDateInput(value: string | null | undefined) {
  const instant = parseServerTime(value);
  if (Number.isNaN(instant)) return { date: "", time: "" };
  const date = new Date(instant);
  const time = [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, "0"));
  return { date: dayKeyOf(instant), time: time.join(":") };
}

/** The typed instant as the service takes it; undefined for what is none. Without a time it is noon. */
export function composeIso(date: string, time: string) {
  const clock = time.trim() || "12:00";
  if (!/^\d{1,2}:\d\d$/.test(clock)) return undefined;
  const instant = parseServerTime(`${date.trim()}T${clock.padStart(5, "0")}`);
  return Number.isNaN(instant) ? undefined : new Date(instant).toISOString();
}

/** What a new event begins with, or what is stored of an old one. */
export function formFromEvent(event?: CommunityEvent): EventForm {
  const start = toDateInput(event?.starts_at);
  const end = toDateInput(event?.ends_at);
  return {
    title: event?.title ?? "",
    description: event?.description ?? "",
    location_name: event?.location_name ?? "",
    location_address: event?.location_address ?? "",
    location_url: event?.location_url ?? "",
    startDate: start.date,
    startTime: start.time,
    endDate: end.date,
    endTime: end.time,
    capacity: event?.capacity ? String(event.capacity) : "",
    rsvp_enabled: event?.rsvp_enabled !== false,
    blocks_bookings: event?.blocks_bookings !== false,
    is_cancelled: !!event?.is_cancelled,
    ...requirementCards(event?.requirements),
  };
}

/** Untouched, it stays what it is: a stored time may have seconds, or lie in the hour that the clock change repeats. */
function instantOf(date: string, time: string, stored?: string | null) {
  const typed = composeIso(date, time);
  const shown = toDateInput(stored);
  const isUntouched = typed && typed === composeIso(shown.date, shown.time);
  return isUntouched ? new Date(parseServerTime(stored)).toISOString() : typed;
}

const startOf = ({ startDate, startTime }: EventForm, event?: CommunityEvent) =>
  instantOf(startDate, startTime, event?.starts_at);

/** Empty without an end. */
const endOf = ({ endDate, endTime, startTime }: EventForm, event?: CommunityEvent) =>
  endDate.trim() && instantOf(endDate, endTime || startTime, event?.ends_at);

/** What keeps the form from being saved. */
export function problemIn(form: EventForm) {
  if (!form.title.trim()) return "Give the event a title";
  if (startOf(form) === undefined) return "Start date must be YYYY-MM-DD (time HH:MM)";
  if (endOf(form) === undefined) return "End date must be YYYY-MM-DD (time HH:MM)";
  return undefined;
}

/** What a save would take from guests who have signed. */
export function lossIn(form: EventForm, event?: CommunityEvent) {
  const { requirements, going_count: going = 0, confirmed_count: confirmed = 0 } = event ?? {};
  const lost = signaturesLost(form, requirements);
  if (!lost.length || !going) return undefined;
  const documents = lost.map((title) => `“${title}”`).join(" and ");
  return `This removes ${documents}, with all signatures. Guests who have signed everything: ${confirmed} of ${going}. It cannot be undone.`;
}

export const eventInput = (form: EventForm, event?: CommunityEvent): EventInput => ({
  title: form.title.trim(),
  description: form.description.trim(),
  location_name: form.location_name.trim(),
  location_address: form.location_address.trim(),
  location_url: form.location_url.trim(),
  starts_at: startOf(form, event),
  ends_at: endOf(form, event),
  capacity: form.capacity.trim() || 0,
  requirements: requirementInputs(form, event?.requirements),
  cover: form.cover?.upload,
  rsvp_enabled: form.rsvp_enabled,
  blocks_bookings: form.blocks_bookings,
  is_cancelled: event && form.is_cancelled,
});

/** Whether a stored event is the new one that was sent. Its switches and its limit are for the service to decide. */
export function isMade(form: EventForm, now: CommunityEvent) {
  const wordsOf = (input: EventInput) => [
    input.title,
    input.description,
    input.location_name,
    input.location_address,
    input.location_url,
    input.starts_at,
    input.ends_at,
  ];
  return isSame(wordsOf(eventInput(form)), wordsOf(eventInput(formFromEvent(now), now)));
}

/**
 * Whether a stored event has become what the form says. A new cover shows by its new address. Whether it blocks bookings
 * is for the service to decide, and tells only where nothing else was changed.
 */
export function isSaved(form: EventForm, before: CommunityEvent, now: CommunityEvent) {
  const textOf = (values: EventForm, event: CommunityEvent) =>
    JSON.stringify({ ...eventInput(values, event), cover: undefined, blocks_bookings: undefined });
  const stored = formFromEvent(now);
  const sent = textOf(form, before);
  if (sent !== textOf(stored, now)) return false;
  if (form.cover) return now.cover_image !== before.cover_image;
  return (
    sent !== textOf(formFromEvent(before), before) ||
    form.blocks_bookings === stored.blocks_bookings
  );
}
