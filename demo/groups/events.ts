/*
 * Runs community events: listing, editing, answers from guests, signatures and comments. Stored
 * events are changed in place, and asListed and asWhole turn them into what a given viewer may
 * see. Forms pass through changesFrom, which checks them and fills gaps from the known event, so
 * creating starts from a blank one. Guest routes narrow step by step: answered wants an open
 * event, and going also wants a guest who has said that they go. Changes of plan reach guests
 * through tellGuests.
 */
import type { RequirementInput, RsvpStatus } from "@/api/groups/events";
import type { CommunityEvent, CommunityEventSummary } from "@/api/records/events";
import { addDays } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { isAdmin } from "@/shell/access";
import { type Call, caller, type Endpoints, refuse, writer } from "../call.ts";
import { addComments, deleteComment } from "../talk.ts";
import { type Account, bylineOf } from "../world/accounts.ts";
import { commentsOf } from "../world/comments.ts";
import {
  endOf,
  eventsOf,
  eventTopic,
  guestsOf,
  isConfirmed,
  removeEvent,
} from "../world/events.ts";
import { eventIdsOf, type StoredRequirement, type WorldEvent } from "../world/eventsRecord.ts";
import { keepFile } from "../world/files.ts";
import { notify, takeBack } from "../world/notify.ts";
import { signaturesOf } from "../world/signatures.ts";
import { accessOf } from "../world/venue/access.ts";
import type { World } from "../world/world.ts";

/**
 * NaN stands for a time that isn't set. It has to be caught here because toISOString throws on an
 * invalid date.
 */
const isoTime = (instant: number) =>
  Number.isNaN(instant) ? null : new Date(instant).toISOString();

/** Covers and videos have full addresses, so the service's own paths need its origin. */
const fullAddress = (path: string, service: string) =>
  path.startsWith("/") ? new URL(path, service).href : path;

/**
 * The host is compared as an object, not by id, so viewer has to be the very account that the
 * event holds.
 */
const mayManage = (event: WorldEvent, viewer?: Account) =>
  !!viewer && (event.host === viewer || isAdmin(viewer));

/** The days of the venue's calendar on which it runs. The midnight that ends a day isn't on the next one. */
function daysOf(event: WorldEvent) {
  const days = [ukTodayKey(event.starts)];
  // An event from 20:00 to midnight ends one millisecond earlier for this purpose and so stays on
  // one day. The larger value keeps the start day even if the end lies before it.
  const last = ukTodayKey(Math.max(event.starts, endOf(event) - 1));
  // Day keys are compared with <, so they have to sort in calendar order.
  while ((days.at(-1) ?? last) < last) days.push(addDays(days.at(-1) ?? last, 1));
  return days;
}

const asListed = (
  event: WorldEvent,
  viewer: Account | undefined,
  service: string,
): CommunityEventSummary => ({
  id: event.id,
  title: event.title,
  starts_at: isoTime(event.starts),
  ends_at: isoTime(event.ends),
  location_name: event.place,
  cover_thumb: fullAddress(event.cover, service) || null,
  rsvp_enabled: event.takesRsvps,
  is_cancelled: event.cancelled,
  viewer_status: (viewer && event.rsvps.get(viewer)?.status) ?? null,
  viewer_confirmed: !!viewer && isConfirmed(event, viewer),
  going_count: guestsOf(event, "going").length,
});

function asWhole(
  world: World,
  event: WorldEvent,
  viewer: Account | undefined,
  service: string,
): CommunityEvent {
  const { id, title, starts_at, ends_at, location_name } = asListed(event, viewer, service);
  // The host is looked up again by id, so the creator fields turn null when the world no longer
  // finds that account.
  const host = world.account(event.host.id);
  const going = guestsOf(event, "going");
  // Only these documents count towards the viewer's signatures. The others are still listed among
  // the requirements.
  const toSign = event.requirements.filter(({ needs_signature }) => needs_signature);
  const own = viewer && event.rsvps.get(viewer);
  // The set of signers is taken out of each requirement, because it holds accounts. Viewers learn
  // only which documents they have signed themselves.
  return {
    id,
    title,
    starts_at,
    ends_at,
    location_name,
    description: event.description,
    location_address: event.address,
    location_url: event.map,
    capacity: event.capacity,
    cover_image: fullAddress(event.cover, service) || null,
    rsvp_enabled: event.takesRsvps,
    blocks_bookings: event.blocksBookings,
    is_cancelled: event.cancelled,
    is_featured: event.featured,
    can_manage: mayManage(event, viewer),
    created_by: host?.id ?? null,
    creator_username: host?.username ?? null,
    creator_avatar: host?.avatar ?? null,
    tournament_id: event.tournament ?? null,
    comment_count: commentsOf(world).count(eventTopic(event), viewer),
    going_count: going.length,
    interested_count: guestsOf(event, "interested").length,
    confirmed_count: going.filter((guest) => isConfirmed(event, guest)).length,
    day_keys: daysOf(event),
    requirements: event.requirements.map(({ signed, ...requirement }) => ({
      ...requirement,
      video_url: fullAddress(requirement.video_url ?? "", service),
      poster_url: fullAddress(requirement.poster_url ?? "", service),
    })),
    // A sealed line-up is nobody's to read.
    attendees: event.takesRsvps
      ? [...event.rsvps].map(([guest, { status, days }]) => ({
          ...bylineOf(guest),
          skill_title: guest.skill_title,
          status,
          confirmed: isConfirmed(event, guest),
          days,
        }))
      : [],
    viewer: {
      status: own?.status ?? null,
      confirmed: !!viewer && isConfirmed(event, viewer),
      days: own?.days ?? [],
      signed_requirement_ids: toSign
        .filter(({ signed }) => viewer && signed.has(viewer))
        .map((requirement) => requirement.id),
      required_requirement_ids: toSign.map((requirement) => requirement.id),
    },
  };
}

/** A saved list comes without ids: the first waiver is still the first waiver, and stays signed. */
function requirementsFrom(world: World, event: WorldEvent, list: readonly RequirementInput[]) {
  // A copy, because each match is removed from it so that no stored document is used twice. With a
  // waiver 1, a waiver 2 and a video 3 stored, a saved list of video and waiver gets the ids 3 and
  // 1, and waiver 2 is dropped with its signatures.
  const stored = [...event.requirements];
  return list.map((input): StoredRequirement => {
    const place = stored.findIndex(({ kind }) => kind === input.kind);
    const [known] = place < 0 ? [] : stored.splice(place, 1);
    // The input is spread first so that the id and signers set below win over anything it brings.
    // A video never asks for a signature.
    return {
      ...input,
      needs_signature: input.needs_signature && input.kind !== "video",
      id: known?.id ?? eventIdsOf(world).nextRequirement(),
      signed: known?.signed ?? new Set(),
    };
  });
}

/** What a form changes. Fields that it lacks keep their values. */
function changesFrom(world: World, event: WorldEvent, form: FormData): Partial<WorldEvent> {
  // Only a missing field keeps the known value. One sent empty clears it, which is how a
  // description or address is removed.
  const text = (name: string, known: string) => String(form.get(name) ?? known).trim();
  // Only "1" switches a flag on. Any other text that is sent, "true" included, switches it off.
  const flag = (name: string, known: boolean) => text(name, known ? "1" : "0") === "1";
  const time = (name: string, known: number) => (form.has(name) ? readTime(form.get(name)) : known);

  const title = text("title", event.title);
  const starts = time("starts_at", event.starts);
  // An empty field becomes 0, which means no limit on places.
  const capacity = Number(text("capacity", String(event.capacity)));
  if (!title) return refuse(400, "An event needs a title");
  if (Number.isNaN(starts)) return refuse(400, "An event needs a start");
  if (!Number.isInteger(capacity) || capacity < 0) {
    return refuse(400, "The capacity has to be a whole number");
  }
  // All checks up to here and on the picture come before keepFile, so a form that fails them
  // stores no file.
  const file = form.get("cover");
  const cover = file instanceof Blob && file.type.startsWith("image/") ? file : undefined;
  if (file && !cover) return refuse(400, "That is not a picture");
  const requirements = form.get("requirements");
  // Anybody can write an event, but nobody closes the venue who may not even play there.
  const mayBlock = event.blocksBookings || !!accessOf(world).rightOf(event.host);
  // A new picture wins over remove_cover, and without either the old cover stays. The requirements
  // key is left out when the form has none, since an undefined value would overwrite the stored
  // list.
  return {
    title,
    description: text("description", event.description),
    place: text("location_name", event.place),
    address: text("location_address", event.address),
    map: text("location_url", event.map),
    starts,
    ends: time("ends_at", event.ends),
    capacity,
    cancelled: flag("is_cancelled", event.cancelled),
    featured: flag("is_featured", event.featured),
    takesRsvps: flag("rsvp_enabled", event.takesRsvps),
    blocksBookings: mayBlock && flag("blocks_bookings", event.blocksBookings),
    cover: cover ? keepFile(world, cover) : flag("remove_cover", false) ? "" : event.cover,
    ...(requirements && {
      requirements: requirementsFrom(world, event, JSON.parse(String(requirements))),
    }),
  };
}

/** Tells whoever meant to come. What is over concerns nobody any more. */
function tellGuests(world: World, event: WorldEvent, from: Account, news: string, link?: string) {
  if (endOf(event) < Date.now()) return;
  // Guests who declined hear nothing.
  for (const guest of [...guestsOf(event, "going"), ...guestsOf(event, "interested")]) {
    notify(world, guest, { from, title: `“${event.title}” ${news}`, link });
  }
}

/** Community events, from the calendar to the last signature. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) =>
    eventsOf(world()).find(({ id }) => String(id) === c.req.param("id")) ??
    refuse(404, "This event is gone");
  const managed = (c: Call) => {
    const event = asked(c);
    return mayManage(event, caller(c)) ? event : refuse(403, "Only its host may change this event");
  };
  const answer = (c: Call, event: WorldEvent) =>
    c.json(asWhole(world(), event, c.get("user"), c.req.url));

  app.get("/api/events", (c) => {
    const { from, to, limit = 10 } = c.req.query();
    const now = Date.now();
    const events = eventsOf(world()).toSorted((a, b) => a.starts - b.starts);
    // With from, the answer is every event that overlaps the span, cancelled ones included, and
    // limit has no effect. Without it, only events still to end and not cancelled are listed,
    // soonest first, ten unless limit says otherwise.
    const asked = from
      ? events.filter((each) => endOf(each) >= readTime(from) && each.starts < readTime(to))
      : events.filter((each) => !each.cancelled && endOf(each) > now).slice(0, Number(limit));
    return c.json(asked.map((event) => asListed(event, c.get("user"), c.req.url)));
  });
  app.get("/api/events/:id", (c) => answer(c, asked(c)));

  app.post("/api/events", async (c) => {
    const host = writer(c);
    // The blank title and the NaN start make changesFrom turn down a form that lacks either. The
    // other values are the defaults for fields that it leaves out.
    const blank: WorldEvent = {
      id: eventIdsOf(world()).next(),
      host,
      title: "",
      description: "",
      place: "",
      address: "",
      map: "",
      starts: Number.NaN,
      ends: Number.NaN,
      capacity: 0,
      cover: "",
      takesRsvps: true,
      blocksBookings: !!accessOf(world()).rightOf(host),
      cancelled: false,
      featured: false,
      requirements: [],
      rsvps: new Map(),
      createdAt: Date.now(),
    };
    // The event joins the list only after its form has passed, so a refused one leaves no
    // half-made event behind.
    const event = { ...blank, ...changesFrom(world(), blank, await c.req.formData()) };
    eventsOf(world()).push(event);
    return answer(c, event);
  });

  app.put("/api/events/:id", async (c) => {
    const event = managed(c);
    // The old values have to be read before Object.assign overwrites them in the same object.
    // Without them no change could be noticed.
    const { starts, cancelled } = event;
    Object.assign(event, changesFrom(world(), event, await c.req.formData()));
    const { link } = eventTopic(event);
    const tell = (news: string) => tellGuests(world(), event, caller(c), news, link);
    // One save sends at most one message, and a cancellation or its reversal goes before a new
    // time. Moving an event that stays cancelled tells nobody.
    if (event.cancelled !== cancelled) tell(event.cancelled ? "is cancelled" : "is on again");
    else if (event.starts !== starts && !cancelled) tell("has a new time");
    return answer(c, event);
  });

  app.delete("/api/events/:id", (c) => {
    const event = managed(c);
    removeEvent(world(), event);
    // Guests of a cancelled event aren't told again.
    if (!event.cancelled) tellGuests(world(), event, caller(c), "won’t take place");
    return c.json({ ok: true });
  });

  // Choosing days, signing and withdrawing pass through here too, so a sealed or cancelled event
  // freezes all of them, not only new answers.
  const answered = (c: Call) => {
    const guest = caller(c);
    const event = asked(c);
    if (event.cancelled) return refuse(409, "This event is cancelled");
    if (!event.takesRsvps) return refuse(409, "The line-up of this event is sealed");
    return { guest, event, rsvp: event.rsvps.get(guest) };
  };
  // Used both to send the message and to take it back, so that the two agree on sender, title and
  // link. Change them only together.
  const isComing = (event: WorldEvent, guest: Account) => ({
    from: guest,
    title: `${guest.username} is coming to your event`,
    link: eventTopic(event).link,
  });

  app.post("/api/events/:id/rsvp", async (c) => {
    const { guest, event, rsvp } = answered(c);
    const { status } = await c.req.json<{ status: RsvpStatus }>();
    if (!["going", "interested", "declined"].includes(status)) return refuse(400, "No such answer");
    // Repeating the same answer changes nothing: the chosen days stay and the host gets no second
    // message. A different answer starts with no days.
    if (rsvp?.status !== status) {
      // A capacity of 0 means no limit. With 20 places and 20 guests going, the next is refused.
      // Whoever already goes never gets here with "going", so they aren't counted against
      // themselves.
      const isFull = event.capacity > 0 && guestsOf(event, "going").length >= event.capacity;
      if (status === "going" && isFull) return refuse(409, "All places are taken");
      event.rsvps.set(guest, { status, days: [] });
      if (status === "going") {
        notify(world(), event.host, { ...isComing(event, guest), message: event.title });
      } else takeBack(world(), isComing(event, guest));
    }
    return answer(c, event);
  });
  app.delete("/api/events/:id/rsvp", (c) => {
    const { guest, event } = answered(c);
    event.rsvps.delete(guest);
    takeBack(world(), isComing(event, guest));
    return c.json({ ok: true });
  });

  const going = (c: Call) => {
    const { guest, event, rsvp } = answered(c);
    return rsvp?.status === "going" ? { guest, event, rsvp } : refuse(409, "Say first that you go");
  };

  app.put("/api/events/:id/rsvp/days", async (c) => {
    const { event, rsvp } = going(c);
    const { days } = await c.req.json<{ days: string[] }>();
    const known = daysOf(event);
    if (!days.every((day) => known.includes(day)))
      return refuse(400, "The event isn’t on that day");
    // Filtering the event's own days puts the choice in calendar order and drops repeats: the
    // second, first and second day again become the first and second.
    rsvp.days = known.filter((day) => days.includes(day));
    return c.json({ ok: true });
  });

  app.post("/api/events/:id/requirements/:requirement/sign", async (c) => {
    const { guest, event } = going(c);
    const requirement =
      event.requirements.find(({ id }) => String(id) === c.req.param("requirement")) ??
      refuse(404, "The host has removed this document");
    const signature = await c.req.json<Record<string, unknown>>();
    // A waiver needs all seven fields, any other document only the name. Spaces alone don't count
    // as filled in.
    const fields =
      requirement.signature_kind === "waiver"
        ? "signed_name date_of_birth address email emergency_name emergency_relationship emergency_phone"
        : "signed_name";
    const isFilled = fields.split(" ").every((name) => String(signature[name] ?? "").trim());
    // Agreement has to be the value true itself. The text "true" or a 1 isn't enough.
    if (signature.agree !== true || !isFilled) return refuse(400, "Something is still missing");
    // The signers' set is what asWhole reads to show a document as signed, while signaturesOf
    // receives the completed form.
    requirement.signed.add(guest);
    signaturesOf(world()).add(requirement, guest, signature);
    return c.json({ ok: true });
  });

  // Comments hang on the event's topic, and asked gives a 404 first if the event is gone.
  addComments(app, world, "/api/events", (c) => eventTopic(asked(c)));
  app.delete("/api/events/:id/comments/:comment", deleteComment(world));
};
