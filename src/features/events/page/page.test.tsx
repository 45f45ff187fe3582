/*
 * Drives the event page through the whole app, as a player would, against a demo service whose
 * world the tests can also read and change. A test finds an event by its title, opens its link
 * under an account, presses labels, and then looks at the screen, the requests sent or the world
 * itself. Replies can be planned or held back beforehand, which is how failures and slow reads are
 * brought about. The order matters there: a reply has to be planned before the press that asks for
 * it.
 */
import { act, screen } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { links } from "@/shell/links";
import { eventsOf } from "../../../../demo/world/events";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

/**
 * Only an event that is still to come will do, even if a past one has the same title. Throwing
 * here names the missing title, where an undefined event would fail later and less clearly.
 */
const eventCalled = (title: string) => {
  const found = eventsOf(service.world).find(
    (event) => event.title === title && event.starts > Date.now(),
  );
  if (!found) throw new Error(`No event is called ${title}`);
  return found;
};

/**
 * Matches the start of the button's name only, so whatever follows those words makes no
 * difference.
 */
const rsvp = /^Change RSVP/;

/**
 * Takes two presses: the first opens the choice of answers, the second picks one by its label.
 */
async function answer(label: string) {
  await press(rsvp);
  await press(label);
}

test("what one player answers, the other sees", async () => {
  const event = eventCalled("Open pads");
  const link = links.event(event.id);
  // Dax has to start without an answer, so that what mina sees later can only come from this test.
  event.rsvps.delete(account("dax"));
  await openApp(link, "dax");
  await answer("Going");
  expect(await screen.findByText("✓ Going")).toBeOnTheScreen();
  // The one document is a video: nothing is left to sign.
  expect(screen.queryByText(/left to sign/)).toBeNull();
  expect(screen.getByRole("button", { name: "Directions" })).toBeOnTheScreen();
  await screen.unmount();
  // Both players share one query client. Without clearing it, mina could be shown what was cached
  // for dax instead of what the service holds.
  queryClient.clear();

  await openApp(link, "mina");
  await press(/^Participants/, "tab");
  expect(await screen.findByText("@dax")).toBeOnTheScreen();
  await answer("Remove RSVP");
  expect(await screen.findByText("RSVP")).toBeOnTheScreen();
  // Taking an answer back removes the entry from the world, rather than leaving one with an empty
  // status.
  expect(event.rsvps.has(account("mina"))).toBe(false);
});

test("a refusal is told, and the present answer isn't sent again", async () => {
  const event = eventCalled("Coffee and step charts");
  await openApp(links.event(event.id), "mina");
  expect(await screen.findByText("12/12 going")).toBeOnTheScreen();
  await answer("Going");
  expect(await screen.findByText("All places are taken")).toBeOnTheScreen();
  await answer("Interested");
  expect(await screen.findByText("★ Interested")).toBeOnTheScreen();
  expect(screen.queryByText("All places are taken")).toBeNull();
  await answer("Interested");
  // Three answers were pressed but two were sent: the refused "going" and the first "interested".
  // The second "Interested" equals the present answer and causes no request.
  expect(sent(/rsvp$/).map(([, body]) => body.status)).toEqual(["going", "interested"]);
});

test("an answer that arrived without a reply counts", async () => {
  const event = eventCalled("Picnic by the harbour");
  await openApp(links.event(event.id), "mina");
  // The service takes the answer in and fails only afterwards. The page must then read the event,
  // find the status it asked for, and show no failure.
  service.next(`POST /api/events/${event.id}/rsvp`, { status: 502, afterwards: true });
  await answer("Can't go");
  expect(await screen.findByText("✗ Can't go")).toBeOnTheScreen();
  expect(screen.queryByText("Planned failure 502")).toBeNull();

  // This reply carries a viewer and nothing else, so the title has to survive from the cached
  // event when the two are merged.
  const body = { viewer: { status: "interested" } };
  service.next(`POST /api/events/${event.id}/rsvp`, { status: 200, body, afterwards: true });
  // While the read is held, the title on the screen can't have come from a fresh copy of the
  // event.
  const release = service.hold(`GET /api/events/${event.id}`);
  await answer("Interested");
  expect(await screen.findByText("★ Interested")).toBeOnTheScreen();
  expect(screen.getByText(event.title)).toBeOnTheScreen();
  // Letting the read finish inside act has its state updates handled before the test ends.
  await act(async () => release());
});

test("a confirmed guest picks one day after the other, also while the event can't be read", async () => {
  const event = eventCalled("Two-day training camp");
  // Signs every requirement for mina, which makes her the confirmed guest that this test is about.
  for (const { signed } of event.requirements) signed.add(account("mina"));
  // Picked before the host moved the event.
  event.rsvps.set(account("mina"), { status: "going", days: ["2025-03-14"] });
  await openApp(links.event(event.id), "mina");
  expect(await screen.findByText(/^Tap every day/)).toBeOnTheScreen();
  // From here on no fresh event arrives, so each press has to build on the days that the press
  // before it left in the cache.
  service.hold(`GET /api/events/${event.id}`);
  const chips = screen.getAllByRole("button", { name: /^(Sun|Mon|Tue|Wed|Thu|Fri|Sat) \d+$/ });
  const names = chips.map((chip) => String(chip.props.accessibilityLabel));
  for (const name of names) {
    await press(name);
    // Waits until the chip is selected and enabled again before pressing the next one, since each
    // request sends the whole list of days.
    expect(
      await screen.findByRole("button", { name, selected: true, disabled: false }),
    ).toBeOnTheScreen();
  }
  const bodies = sent(/rsvp\/days$/).map(([, body]) => body.days.length);
  // The first request holds one day, not two: the day picked before the move is dropped instead of
  // being sent along. The second adds the other chip's day.
  expect(bodies).toEqual([1, 2]);
  expect(event.rsvps.get(account("mina"))?.days).toHaveLength(2);
});

test("scouting cards are asked for once, and a failure isn't an empty card", async () => {
  const event = eventCalled("Two-day training camp");
  await openApp(links.event(event.id), "mina");
  await press(/^Participants/, "tab");
  service.next("/api/songs/analytics/scouting-cards", { status: 500 });
  await press("SCOUTING REPORT", "tab");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(screen.queryByText("No scouting data")).toBeNull();
  await press("Try again");
  expect(await screen.findByRole("button", { name: /^mina, / })).toBeOnTheScreen();
  await press(/^Interested/, "tab");
  await press(/^Going/, "tab");
  // The failed request and the one after "Try again" make two. Going to the other tab and back
  // adds none.
  expect(sent(/scouting-cards/)).toHaveLength(2);
  // Another list of guests is another request, during which the known ones stay.
  const other = [...event.rsvps.keys()].find((guest) => guest !== account("mina"));
  // With the new request held, a card that is still on the screen can only be one kept from the
  // previous list.
  service.hold("/api/songs/analytics/scouting-cards");
  await answer("Remove RSVP");
  expect(await screen.findByText("RSVP")).toBeOnTheScreen();
  // Read after the removal, so the expected number no longer includes mina.
  const going = `Going · ${event.rsvps.size}`;
  expect(await screen.findByRole("tab", { name: going })).toBeOnTheScreen();
  expect(
    screen.getByRole("button", { name: new RegExp(`^${other?.username}, `) }),
  ).toBeOnTheScreen();
});

test("why an event isn't the latest stands above all else", async () => {
  // A retry would get a good reply after the one planned failure, and the error would never be
  // seen.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  const { id } = eventCalled("Open pads");
  await openApp(links.event(id), "mina");
  await screen.findByText("Open pads");
  service.next(`GET /api/events/${id}`, { status: 500 });
  // The event is already cached, so this failed refetch leaves both the old event and an error to
  // show. The id is a string here because the query's key holds one.
  await act(() => queryClient.refetchQueries({ queryKey: ["event", String(id)] }));
  const failure = await screen.findByText("Planned failure 500");
  // Matches come in the order of the tree, so the first of them is the one that stands highest.
  expect(screen.getAllByText(/^(Open pads|Planned failure 500)$/)[0]).toBe(failure);
});

// The last column is the number of tabs that remain on such a page.
test.each([
  ["Team battle finals", "Line-up sealed until the first draw", 2],
  ["Cabinet maintenance", "EVENT CANCELLED", 3],
])("%s takes no answers", async (title, text, tabs) => {
  await openApp(links.event(eventCalled(title).id), "mina");
  expect(await screen.findByText(text)).toBeOnTheScreen();
  // The text is awaited first, because the button would also be absent from a page that is still
  // loading.
  expect(screen.queryByRole("button", { name: rsvp })).toBeNull();
  expect(screen.getAllByRole("tab")).toHaveLength(tabs);
});
