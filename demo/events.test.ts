/*
 * Takes events through their life over the API: creation, RSVP, signature, edit, cancellation and
 * deletion. `save` creates or edits an event, and the tests then ask the routes what different
 * players see of it. Bookings and notifications are read straight from the world of the same
 * service, which is why `ask` is built on it and not on one of its own. The service is reset
 * before each test, so one test's events don't fill the days of another.
 */
import { buildEventFormData, type EventInput } from "@/api/groups/events";
import type { CommunityEvent, CommunityEventSummary } from "@/api/records/events";
import { ukTodayKey } from "@/lib/time/venueClock";
import { createAsk } from "./ask";
import { createService } from "./service";
import { eventsOf } from "./world/events";
import { notificationsOf } from "./world/notify";
import { bookingsOf } from "./world/venue/bookings";

const service = createService();
const ask = createAsk(service);
beforeEach(service.reset);

const waiver = {
  kind: "waiver",
  title: "Waiver",
  body: "I dance at my own risk.",
  video_url: "",
  poster_url: "",
  needs_signature: true,
  signature_kind: "waiver",
  sort_order: 1,
} as const;
const signature = {
  agree: true,
  signed_name: "Theo",
  date_of_birth: "1990-01-01",
  address: "1 Pad Street",
  email: "theo@players.example",
  emergency_name: "Dax",
  emergency_relationship: "friend",
  emergency_phone: "1",
};

/**
 * With an id this edits that event by PUT, and without one it creates an event by POST.
 */
const save = (event: EventInput, by: string, id?: unknown) =>
  ask<CommunityEvent>(
    id ? `/api/events/${id}` : "/api/events",
    by,
    id ? "PUT" : "POST",
    buildEventFormData(event),
  );

const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

test("a guest who has signed stays confirmed through an edit, and hears of the cancellation", async () => {
  // Room for one makes theo.pads fill the event, so that dax is refused with 409 below.
  const event: EventInput = {
    title: "Open pads",
    starts_at: inDays(40),
    ends_at: inDays(41),
    capacity: "1",
    requirements: [waiver],
  };
  expect((await save(event, "juno")).status).toBe(403);
  const { id, requirements } = (await save(event, "mina")).answer;
  const place = `/api/events/${id}`;
  const see = async (as?: string) => (await ask<CommunityEvent>(place, as)).answer;

  const rsvp = (as: string) =>
    ask<CommunityEvent>(`${place}/rsvp`, as, "POST", { status: "going" });
  // The place is taken from the RSVP on, but the guest is confirmed only once the waiver is
  // signed.
  expect((await rsvp("theo.pads")).answer.viewer).toMatchObject({
    status: "going",
    confirmed: false,
  });
  expect((await rsvp("dax")).status).toBe(409);
  const sign = (body: object) =>
    ask(`${place}/requirements/${requirements?.[0]?.id}/sign`, "theo.pads", "POST", body);
  // An address of spaces counts as missing. The whole signature goes in only after this refusal.
  expect((await sign({ ...signature, address: " " })).status).toBe(400);
  await sign(signature);
  // The event runs from 40 to 41 days ahead and so touches more than one day. Leaving out the
  // first makes the guest's choice differ from the full list, so an edit that reset it would show.
  const days = (await see()).day_keys?.slice(1);
  await ask(`${place}/rsvp/days`, "theo.pads", "PUT", { days });

  expect((await save({ title: "Mine" }, "dax", id)).status).toBe(403);
  // The waiver is sent again without an id. The signature must still count for it afterwards, and
  // the chosen days must stay.
  await save({ title: "Opened pads", requirements: [waiver] }, "mina", id);
  expect(await see("theo.pads")).toMatchObject({
    title: "Opened pads",
    can_manage: false,
    confirmed_count: 1,
    viewer: { confirmed: true, days },
  });

  const day = ukTodayKey(Date.parse(inDays(40)));
  const blocks = () => bookingsOf(service.world).blocksOn(day);
  expect(blocks()).toMatchObject([{ id: `event:${id}`, reason: "Opened pads" }]);
  // Cancelling frees the venue's day and closes the event to new guests, while those already
  // coming are notified.
  await save({ is_cancelled: true }, "mina", id);
  expect(blocks()).toEqual([]);
  expect((await rsvp("dax")).status).toBe(409);
  expect(notificationsOf(service.world).all).toContainEqual(
    expect.objectContaining({
      to: service.world.byName("theo.pads"),
      title: "“Opened pads” is cancelled",
    }),
  );
});

test("who may not play at the venue blocks no cabinet with an event", async () => {
  // Multipart form data carries a line break in a text field as CRLF, yet the answer must have the
  // plain one written here.
  const description = "By the lake\nat noon";
  // The picnic lasts from day 39 to day 339, so a block would surely show on day 40, which is
  // looked up below.
  const picnic = { title: "Picnic", description, starts_at: inDays(39), ends_at: inDays(339) };
  const { answer } = await save({ ...picnic, blocks_bookings: true }, "newcomer");
  // The wish to block bookings is dropped without an error, and the event is still created.
  expect(answer).toMatchObject({ description, blocks_bookings: false });
  expect(bookingsOf(service.world).blocksOn(ukTodayKey(Date.parse(inDays(40))))).toEqual([]);
});

test("a range has all that overlaps it, and comments are counted and go with their event", async () => {
  const camp = eventsOf(service.world).find(({ title }) => title === "Two-day training camp");
  if (!camp) throw new Error();
  // The range is the camp's last hour. A search that looked only for events starting within it
  // would miss the camp.
  const from = new Date(camp.ends - 3_600_000).toISOString();
  const to = new Date(camp.ends).toISOString();
  const { answer } = await ask<CommunityEventSummary[]>(`/api/events?from=${from}&to=${to}`);
  expect(answer.map(({ id }) => id)).toContain(camp.id);

  const place = `/api/events/${camp.id}`;
  const count = async () => (await ask<CommunityEvent>(place)).answer.comment_count ?? 0;
  // The camp may have comments already, so the test compares with the count before and not with
  // zero.
  const before = await count();
  await ask(`${place}/comments`, "dax", "POST", { content: "Is there soup?" });
  expect(await count()).toBe(before + 1);
  await ask(place, "mina", "DELETE");
  expect((await ask(`${place}/comments`, "dax")).status).toBe(404);
});
