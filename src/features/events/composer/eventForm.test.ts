/*
 * Checks how a stored event becomes form values and how these go back as the input of a save. Most
 * tests take that round trip: formFromEvent fills the form, a spread changes a field or two, and
 * eventInput gets the form together with the stored event. The stored event matters there, since
 * untouched times and requirements are taken from it. Expected instants are built from local date
 * parts, so the tests hold in whatever time zone they run.
 */
import type { EventRequirement } from "@/api/records/events";
import {
  composeIso,
  eventInput,
  formFromEvent,
  isSaved,
  problemIn,
  toDateInput,
} from "./eventForm";

/**
 * Months count from 0, so 7 is August.
 */
const noon = new Date(2026, 7, 8, 12).toISOString();

test("typed times are the phone's own", () => {
  expect(toDateInput(noon)).toEqual({ date: "2026-08-08", time: "12:00" });
  expect(toDateInput("soon")).toEqual({ date: "", time: "" });
  // Blanks around the date are trimmed, and an empty time counts as 12:00.
  expect(composeIso(" 2026-08-08 ", "")).toBe(noon);
  // A one-digit hour is padded before parsing: "9:05" becomes "09:05".
  expect(composeIso("2026-08-08", "9:05")).toBe(new Date(2026, 7, 8, 9, 5).toISOString());
  // "9:5" and "12:00Z" fail the pattern for the clock. The others pass it, "24:00" too, and are
  // turned down only when the whole instant is parsed.
  for (const [date, time] of [
    ["2026-8-8", ""],
    ["2026-02-30", ""],
    ["2026-08-08", "9:5"],
    ["2026-08-08", "24:00"],
    ["2026-08-08", "12:00Z"],
  ] as const) {
    expect(composeIso(date, time)).toBeUndefined();
  }
});

const empty = formFromEvent();
const form = { ...empty, title: " Open day ", startDate: "2026-08-08", startTime: "12:00" };

test("a stored time that nobody changes stays as it is, with its seconds", () => {
  const event = { id: 5, starts_at: "2026-08-08T09:00:30Z", ends_at: "2026-08-08T22:59:59Z" };
  const filled = { ...formFromEvent(event), title: "Open day" };
  const end = "2026-08-08T22:59:59.000Z";
  // The form shows minutes only, so 30 and 59 seconds are lost on the way in. They come back
  // because the typed text still equals what the stored time would show.
  expect(eventInput(filled, event)).toMatchObject({
    starts_at: "2026-08-08T09:00:30.000Z",
    ends_at: end,
  });
  // Only the start is changed. Each time is compared with its own stored value, so the end keeps
  // its 59 seconds.
  const moved = { ...filled, startDate: "2026-08-07", startTime: "12:00" };
  const noonBefore = new Date(2026, 7, 7, 12).toISOString();
  expect(eventInput(moved, event)).toMatchObject({ starts_at: noonBefore, ends_at: end });
});

test("names the first thing that is missing", () => {
  // The start date is empty here as well, but the title is looked at first.
  expect(problemIn({ ...empty, title: "  " })).toBe("Give the event a title");
  expect(problemIn({ ...form, startTime: "9:5" })).toMatch(/^Start date/);
  expect(problemIn({ ...form, endDate: "2026-8-9" })).toMatch(/^End date/);
  // An end time without an end date counts as no end, so its bad format doesn't matter.
  expect(problemIn({ ...form, endTime: "9:5" })).toBeUndefined();
});

test("a new event is sent with everything but what only an old one has", () => {
  // toEqual passes over undefined keys: cover and is_cancelled are both undefined for a new event.
  // The end has a date but no time, so it takes the start's 12:00.
  expect(eventInput({ ...form, endDate: "2026-08-08", capacity: " 12 " })).toEqual({
    title: "Open day",
    description: "",
    location_name: "",
    location_address: "",
    location_url: "",
    starts_at: noon,
    ends_at: noon,
    capacity: "12",
    requirements: [],
    rsvp_enabled: true,
    blocks_bookings: true,
  });
  expect(eventInput({ ...form, endTime: "18:00" })).toMatchObject({ ends_at: "", capacity: 0 });
  expect(eventInput(form, { id: 5 })).toMatchObject({ is_cancelled: false });
});

test("an event that the service doesn't let block bookings is saved all the same", () => {
  const before = { id: 5, title: "Open day", starts_at: noon, blocks_bookings: false };
  const blocking = { ...formFromEvent(before), blocks_bookings: true };
  expect(isSaved({ ...blocking, title: "Open" }, before, { ...before, title: "Open" })).toBe(true);
  // The new title hasn't arrived, so this isn't the saved event.
  expect(isSaved({ ...blocking, title: "Open" }, before, before)).toBe(false);
  // Only the switch was changed, so nothing else can tell, and the switch itself has to match.
  expect(isSaved(blocking, before, before)).toBe(false);
});

const on = { on: true, title: " ", body: " Read me ", video_url: "", poster_url: "" };
/**
 * The order counts: the values below are compared by position.
 */
const keys = "kind title body video_url poster_url needs_signature signature_kind sort_order";

test("requirements are built from the cards that are switched on and filled", () => {
  const video = { ...on, body: "", video_url: " https://video.example " };
  // Passed as rules, waiver, video, they still come out as video, waiver, rules, by the sort_order
  // of new cards: 0, 1, 2.
  const { requirements = [] } = eventInput({ ...form, rules: on, waiver: on, video });
  expect(requirements.map((each) => Object.keys(each).join(" "))).toEqual([keys, keys, keys]);
  expect(requirements.map((each) => Object.values(each))).toEqual([
    ["video", "How to find the venue", "", "https://video.example", "", false, "ack", 0],
    ["waiver", "Participant waiver", "Read me", "", "", true, "waiver", 1],
    ["rules", "House rules", "Read me", "", "", true, "ack", 2],
  ]);
  // A video needs its address and the others need a body, so a card that is on but lacks its
  // subject is left out.
  const blank = { ...on, body: " " };
  expect(eventInput({ ...form, video: on, waiver: blank, rules: blank }).requirements).toEqual([]);
});

test("requirements that the form doesn't show survive a save in their places", () => {
  const stored: EventRequirement[] = [
    { id: 1, kind: "video", title: "The door", video_url: "one" },
    { id: 2, kind: "video", title: "How to find the venue", video_url: "two" },
    { id: 3, kind: "document", title: "What to bring", body: "A towel", signature_kind: "ack" },
    { id: 4, kind: "rules", title: "Rules", body: "Be kind", needs_signature: true },
  ].map((each, sort_order) => ({ ...each, sort_order }));
  const event = { id: 5, requirements: stored };
  const filled = formFromEvent(event);
  // Of two stored videos the card shows the last; the first can't be edited here and must be
  // passed through.
  expect(filled.video.video_url).toBe("two");
  const sent = (changes = {}) =>
    eventInput({ ...filled, ...changes }, event).requirements?.map(
      ({ title, video_url, body, sort_order }) => [title, video_url || body, sort_order],
    );
  const [door, , towel, rules] = [
    ["The door", "one", 0],
    [],
    ["What to bring", "A towel", 2],
    ["Rules", "Be kind", 3],
  ];
  expect(sent()).toEqual([door, ["How to find the venue", "two", 1], towel, rules]);
  // Switching the card off drops only the video it shows. The rest keep 0, 2 and 3 and aren't
  // renumbered.
  expect(sent({ video: { ...filled.video, on: false } })).toEqual([door, towel, rules]);
});

test("a requirement in the form keeps what the form doesn't tell of it", () => {
  // The second is shown on the rules card because it needs a signature, though its kind is
  // "document". That kind has to survive the save.
  const requirements: EventRequirement[] = [
    { kind: "video", title: "Parking", video_url: "one" },
    { kind: "document", title: "Photo consent", body: "I agree", needs_signature: true },
    { kind: "waiver", title: "Bring the signed paper", body: "", signature_kind: "waiver" },
  ].map((each, place) => ({
    body: "",
    video_url: "",
    poster_url: "",
    needs_signature: false,
    signature_kind: "ack",
    ...each,
    id: place,
    sort_order: place,
  }));
  const event = { id: 5, requirements };
  const filled = formFromEvent(event);
  // Everything but the id goes back, even the waiver without a text: it was stored that way, so
  // its empty body doesn't remove it.
  expect(eventInput(filled, event).requirements).toEqual(
    requirements.map(({ id, ...requirement }) => requirement),
  );
  const emptied = { ...filled, rules: { ...filled.rules, body: " " } };
  expect(eventInput(emptied, event).requirements).toHaveLength(2);
});
