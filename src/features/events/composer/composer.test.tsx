/*
 * Drives the composer through the opened app and compares what the user sees with what the test
 * service has stored. Many cases plan an answer that fails, is lost after the work was done, or is
 * held back until the test releases it. They check that nothing is made twice, that signatures and
 * other hosts' changes aren't lost silently, and that a deletion ends at the calendar. The
 * requests that were sent are counted where the screen alone wouldn't prove it.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { openPath } from "@/shell/openPath";
import { eventsOf } from "../../../../demo/world/events";
import { account, openApp, press, sent, service } from "../../../../test/openApp";
import { toDateInput } from "./eventForm";

/**
 * Read anew at each call, so that events made or deleted in the meantime count.
 */
const all = () => eventsOf(service.world);
const byTitle = (title: string) => all().find((event) => event.title === title);
const field = (label: string) => screen.findByLabelText(label);
const isThere = async (text: string | RegExp) =>
  expect(await screen.findByText(text)).toBeOnTheScreen();

// Goes through the checks one by one: no title, no date, a refusal by the service and then an
// answer that is lost. The typed values must survive all of them.
test("a new event keeps what is typed, and is made once although its answer is lost", async () => {
  await openApp("/events/create", "mina");
  await press("Create event");
  await isThere("Give the event a title");
  await userEvent.type(await field("Title *"), "Night of the long steps");
  await press("Create event");
  await isThere("Start date must be YYYY-MM-DD (time HH:MM)");
  await userEvent.type(await field("Start date *"), "2030-08-08");
  service.next("POST /api/events", { status: 409, body: { error: "Not today" } });
  await press("Create event");
  await isThere("Not today");
  // The service does the work and then answers with an error, so the event exists although the app
  // is told of a failure.
  service.next("POST /api/events", { status: 502, afterwards: true });
  await press("Create event");
  const made = all().filter(({ title }) => title === "Night of the long steps");
  expect(made).toHaveLength(1);
  expect(screen).toHavePathname(`/events/${made[0]?.id}`);
  // Of the four presses, the first two were stopped by the form. The refused and the lost request
  // are the two that went out, so the lost one wasn't repeated.
  expect(sent(/^POST .*events$/)).toHaveLength(2);
});

test("a press after an answer of which nothing is known makes no second event", async () => {
  await openApp("/events/create", "mina");
  await userEvent.type(await field("Title *"), "Night of the lost steps");
  await userEvent.type(await field("Start date *"), "2030-08-09");
  service.next("POST /api/events", { status: 502, afterwards: true });
  // The app looks for the event after a lost answer. With this failing as well, it can't know
  // whether the event was made.
  service.next("GET /api/events", { status: 500 });
  await press("Create event");
  await isThere(/No answer came/);
  // A change between the two presses shows that the second one updates the event already made,
  // instead of merely finding it.
  await userEvent.type(await field("Location name"), "Hall 2");
  await press("Create event");
  const made = all().filter(({ title }) => title === "Night of the lost steps");
  // The list has to match in length too, so a second event of that name would fail here.
  expect(made).toMatchObject([{ place: "Hall 2" }]);
  expect(screen).toHavePathname(`/events/${made[0]?.id}`);
});

test("nor does one on a form that was left and opened again before the answer was lost", async () => {
  await openApp("/events", "mina");
  const openForm = () => act(async () => openPath("/events/create"));
  await openForm();
  await userEvent.type(await field("Title *"), "Night of the left steps");
  await userEvent.type(await field("Start date *"), "2030-08-10");
  // Held back so that the form can be left and opened again while the request is still on its way.
  const answer = service.hold("POST /api/events", { status: 502, afterwards: true });
  await press("Create event");
  await act(async () => router.back());
  await openForm();
  service.next("GET /api/events", { status: 500 });
  await act(async () => answer());
  await isThere(/No answer came/);
  // Typed into the reopened form, which must know of the event that the first one may have made.
  await userEvent.type(await field("Location name"), "Hall 2");
  await press("Create event");
  const made = all().filter(({ title }) => title === "Night of the left steps");
  expect(made).toMatchObject([{ place: "Hall 2" }]);
});

// Title, date and time are all those of an existing event, which makes the two as easy to confuse
// as possible.
test("an event that never arrived isn't taken for somebody else's of the same name", async () => {
  const other = byTitle("Pad cleaning");
  const { date, time } = toDateInput(new Date(other?.starts ?? 0).toISOString());
  await openApp("/events/create", "mina");
  await userEvent.type(await field("Title *"), "Pad cleaning");
  await userEvent.type(await field("Start date *"), date);
  await userEvent.type(await field("Start time"), time);
  // Fails without doing the work, unlike the lost answers above, so there is no new event to be
  // found.
  service.next("POST /api/events", { status: 502 });
  await press("Create event");
  await isThere("Planned failure 502");
  expect(screen).toHavePathname("/events/create");
});

test("a save that would delete signatures asks first", async () => {
  const camp = byTitle("Two-day training camp");
  const titles = () => camp?.requirements.map(({ title }) => title);
  await openApp(`/events/create?id=${camp?.id}`, "mina");
  // A waiver without text is no longer asked for, so saving would remove it along with its
  // signatures.
  await userEvent.clear(await field("Waiver text"));
  const rsvp = camp?.rsvps.get(account("mina"));
  // Gives a second account an answer to the event, so that the host's isn't the only one that the
  // loss can concern.
  if (rsvp) camp?.rsvps.set(account("newcomer"), rsvp);
  await press("Save changes");
  await isThere(/^This removes “Participant waiver”, with all signatures.*: [1-9]\d* of 15\./);
  await press("Cancel");
  // Cancelling must leave the service untouched, and the next press has to ask again.
  expect(sent(/^PUT/)).toEqual([]);
  await press("Save changes");
  await press("Delete and save");
  expect(screen).toHavePathname(`/events/${camp?.id}`);
  expect(titles()).toEqual(["How to find the venue", "What to bring", "House rules"]);
});

// An edit of the title alone must leave the number of signatures on each of the four documents as
// it was.
test("an edited event keeps all documents and their signatures", async () => {
  const camp = byTitle("Two-day training camp");
  const signatures = () => camp?.requirements.map(({ title, signed }) => [title, signed.size]);
  const before = signatures();
  expect(before).toHaveLength(4);
  await openApp(`/events/create?id=${camp?.id}`, "mina");
  await userEvent.type(await field("Title *"), "!");
  await press("Save changes");
  expect(screen).toHavePathname(`/events/${camp?.id}`);
  expect(camp?.title).toBe("Two-day training camp!");
  expect(signatures()).toEqual(before);
});

// The form still holds the old place and doesn't know the added document. A save has to carry over
// the title alone and keep the rest as it now is.
test("a save leaves alone what another host has changed since the form was opened", async () => {
  const camp = byTitle("Two-day training camp");
  await openApp(`/events/create?id=${camp?.id}`, "mina");
  await userEvent.type(await field("Title *"), "!");
  const [paper] = camp?.requirements.filter(({ kind }) => kind === "document") ?? [];
  const added = { ...paper, id: 999, title: "Parking permit", signed: new Set() };
  Object.assign(camp ?? {}, {
    place: "Hall 2",
    requirements: [...(camp?.requirements ?? []), added],
  });
  // Above an empty record, all but the title would be saved as blanks.
  service.next(`GET /api/events/${camp?.id}`, { status: 200, body: {} });
  await press("Save changes");
  await isThere(/^Nothing was done, as/);
  // The press was stopped before writing. The next one reads the real event and can go ahead.
  expect(sent(/^PUT/)).toEqual([]);
  await press("Save changes");
  expect(camp).toMatchObject({ title: "Two-day training camp!", place: "Hall 2" });
  expect(camp?.requirements.map(({ title }) => title)).toContain("Parking permit");
});

// Here both hosts have changed the same value, so one of them must give way. The first press only
// tells of it; the second, made knowingly, replaces the other's title.
test("a title that another host has changed, too, isn't replaced before that was told", async () => {
  const camp = byTitle("Two-day training camp");
  await openApp(`/events/create?id=${camp?.id}`, "mina");
  await userEvent.type(await field("Title *"), "!");
  Object.assign(camp ?? {}, { title: "Three-day training camp" });
  await press("Save changes");
  await isThere(/^The same has been changed/);
  expect(sent(/^PUT/)).toEqual([]);
  await press("Save changes");
  expect(screen).toHavePathname(`/events/${camp?.id}`);
  expect(camp?.title).toBe("Two-day training camp!");
});

// The app starts at the home page, so that going back at the end shows what is left of the
// history: neither the form nor the event's page.
test("a deletion is asked for, and ends at the calendar, from where nothing leads back to the event", async () => {
  const event = byTitle("Open day");
  await openApp("/", "mina");
  await act(async () => openPath(`/events/${event?.id}`));
  await press("Edit", "link");
  await userEvent.type(await field("Title *"), "!");
  await press("Delete event");
  const answer = service.hold("DELETE /api/events");
  await press("Delete");
  // Nothing moves before the answer is there, as the deletion may still fail.
  expect(screen).toHavePathname("/events/create");
  await act(async () => answer());
  expect(byTitle("Open day")).toBeUndefined();
  expect(screen).toHavePathname("/events");
  await act(async () => router.back());
  expect(screen).toHavePathname("/");
});

// The form is gone from the screen when the answer comes, yet the deletion must still lead away
// from the page of an event that no longer exists.
test("so does one whose host has gone back to the event's page", async () => {
  const event = byTitle("Open day");
  await openApp(`/events/${event?.id}`, "mina");
  await press("Edit", "link");
  await press("Delete event");
  const answer = service.hold("DELETE /api/events");
  await press("Delete");
  await act(async () => router.back());
  expect(screen).toHavePathname(`/events/${event?.id}`);
  await act(async () => answer());
  expect(screen).toHavePathname("/events");
});

test("one that has gone through unseen is found at the next press, not told as a failure", async () => {
  await openApp(`/events/create?id=${byTitle("Open day")?.id}`, "mina");
  await press("Delete event");
  // The event is deleted, but the answer is lost and the look at what became of it fails as well.
  service.next("DELETE /api/events", { status: 502, afterwards: true });
  service.next("GET /api/events", { status: 500 });
  await press("Delete");
  await isThere(/No answer came/);
  await press("Delete event");
  await press("Delete");
  await waitFor(() => expect(screen).toHavePathname("/events"));
  // The second press found the event gone and sent no further request to delete it.
  expect(sent(/^DELETE/)).toHaveLength(1);
});

test("only the host gets the form", async () => {
  // An event of another host, opened by its address as no button would lead there.
  const event = all().find(({ host }) => host !== account("mina"));
  await openApp(`/events/create?id=${event?.id}`, "mina");
  await isThere("Only the event host can edit this event.");
  expect(screen.queryByLabelText("Title *")).toBeNull();
});
