/*
 * Reads and edits community events, the guests' answers to them and the comments. `create` and
 * `update` both pass their input through `buildEventFormData`, because a cover image has to travel
 * with the text, and allow 30 seconds. RSVPs, signatures and comments go out as plain objects.
 * `rsvp` is typed to answer with the event, while `clearRsvp`, `setRsvpDays` and `signRequirement`
 * declare no answer type, so a screen reads the event again after them.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import { appendFile, appendFlags, appendTexts, type Upload } from "../forms";
import type { CommunityEvent, CommunityEventSummary } from "../records/events";

export type RsvpStatus = "going" | "interested" | "declined";

/** Something guests have to watch or sign before their visit. */
export type RequirementInput = {
  /** "video", "waiver", "rules" or "document". */
  kind: string;
  title: string;
  body: string;
  video_url: string;
  poster_url: string;
  /**
   * Doesn't replace `signature_kind`, which the type requires even if this is false.
   */
  needs_signature: boolean;
  /** "ack" or "waiver". */
  signature_kind: string;
  sort_order: number;
};

/** Fields that aren't sent keep their values. */
export type EventInput = {
  title?: string;
  description?: string;
  location_name?: string;
  location_address?: string;
  location_url?: string;
  starts_at?: string;
  /** Empty if the event has no end. */
  ends_at?: string;
  /** As typed; 0 for no limit. */
  capacity?: string | number;
  is_cancelled?: boolean;
  is_featured?: boolean;
  rsvp_enabled?: boolean;
  blocks_bookings?: boolean;
  requirements?: RequirementInput[];
  remove_cover?: boolean;
  cover?: Upload;
};

/**
 * `agree` can only be true: a refusal isn't sent, the requirement just stays unsigned.
 */
export type Acknowledgement = { agree: true; signed_name: string };

export type WaiverSignature = Acknowledgement & {
  date_of_birth: string;
  address: string;
  email: string;
  emergency_name: string;
  emergency_relationship: string;
  emergency_phone: string;
};

/**
 * Adds only what the input holds, so the server can tell an untouched field from a changed one.
 * Fields are listed by name, so a new one in `EventInput` isn't sent until it is added here too.
 */
export function buildEventFormData(event: EventInput) {
  const form = new FormData();
  // `appendTexts` skips only undefined and null, and clearing a field relies on that: `ends_at:
  // ""` is sent and removes the end, while leaving it out keeps the old one. A capacity of 0 goes
  // out as "0".
  appendTexts(form, event, [
    "title",
    "description",
    "location_name",
    "location_address",
    "location_url",
    "starts_at",
    "ends_at",
    "capacity",
  ]);
  // `false` is sent as "0", so a flag can be switched off; only an undefined one is left out.
  appendFlags(form, event, ["is_cancelled", "is_featured", "rsvp_enabled", "blocks_bookings"]);
  // A form holds text and files, so the list goes as one JSON text. An empty array counts as true
  // here: `[]` is sent as "[]" and isn't the same as no list.
  if (event.requirements) form.append("requirements", JSON.stringify(event.requirements));
  // Only `true` is sent; `false` has the same effect as leaving it out, unlike the flags above.
  if (event.remove_cover) form.append("remove_cover", "1");
  // The default name is for a browser `Blob` without one; `appendFile` doesn't use it for a file
  // reference from the phone.
  if (event.cover) appendFile(form, "cover", event.cover, "cover.jpg");
  return form;
}

/** Community events with their RSVPs and comments. */
export const createEventsApi = (client: ApiClient) => ({
  range: (from: string, to: string) =>
    client.request<CommunityEventSummary[]>(path`/api/events?from=${from}&to=${to}`),
  // `upcoming()` asks for `upcoming=1&limit=10`.
  upcoming: (limit = 10) =>
    client.request<CommunityEventSummary[]>(path`/api/events?upcoming=1&limit=${limit}`),
  get: (eventId: Id) => client.request<CommunityEvent>(path`/api/events/${eventId}`),
  create: (event: EventInput) =>
    client.request<CommunityEvent>("/api/events", {
      method: "POST",
      body: buildEventFormData(event),
      timeoutMs: 30_000,
    }),
  update: (eventId: Id, event: EventInput) =>
    client.request<CommunityEvent>(path`/api/events/${eventId}`, {
      method: "PUT",
      body: buildEventFormData(event),
      timeoutMs: 30_000,
    }),
  delete: (eventId: Id) => client.request(path`/api/events/${eventId}`, { method: "DELETE" }),

  // "declined" is an answer of its own, whereas `clearRsvp` deletes the answer.
  rsvp: (eventId: Id, status: RsvpStatus) =>
    client.request<CommunityEvent>(path`/api/events/${eventId}/rsvp`, {
      method: "POST",
      body: { status },
    }),
  clearRsvp: (eventId: Id) =>
    client.request(path`/api/events/${eventId}/rsvp`, { method: "DELETE" }),
  /** Replaces the days the viewer attends, so pass all of them. */
  setRsvpDays: (eventId: Id, days: string[]) =>
    client.request(path`/api/events/${eventId}/rsvp/days`, { method: "PUT", body: { days } }),
  // The type accepts either shape for any requirement, so the caller has to choose the one that
  // fits its `signature_kind`.
  signRequirement: (eventId: Id, requirementId: Id, signature: Acknowledgement | WaiverSignature) =>
    client.request(path`/api/events/${eventId}/requirements/${requirementId}/sign`, {
      method: "POST",
      body: signature,
    }),

  comments: (eventId: Id) => client.request(path`/api/events/${eventId}/comments`),
  // Without a parent, `parent_id` is sent as null for a comment of its own; pass a comment's id to
  // reply to it.
  addComment: (eventId: Id, content: string, parentId: Id | null = null) =>
    client.request(path`/api/events/${eventId}/comments`, {
      method: "POST",
      body: { content, parent_id: parentId },
    }),
  deleteComment: (eventId: Id, commentId: Id) =>
    client.request(path`/api/events/${eventId}/comments/${commentId}`, { method: "DELETE" }),
});
