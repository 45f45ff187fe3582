/*
 * Plays through the venue page and its editor in the opened app, against a demo service whose
 * world the tests read and change directly. `service.next` plans how a coming request is answered,
 * and `service.hold` keeps an answer back until the test lets it go, so both must be called before
 * the press that sends the request. With `afterwards: true` the failure comes after the change has
 * been stored, which is how a lost answer is played. `sent` then shows which requests really went
 * out.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { links } from "@/shell/links";
import { pace } from "../../../../demo/world/pace";
import { mapVenuesOf } from "../../../../demo/world/worldMax/venues";
import { account, openApp, press, sent, service, type } from "../../../../test/openApp";

jest.mock("expo-image-picker");
beforeEach(() => {
  pace.factor = 0;
});

/**
 * Finds the record in the service's own world, so that a test can compare it with the page or
 * change it behind the app's back. An unknown name fails here, with a message that tells which.
 */
const venueCalled = (name: string) => {
  const found = mapVenuesOf(service.world).all.find(({ place }) => place.name === name);
  if (!found) throw new Error(`No venue is called ${name}`);
  return found;
};

// The report's 502 is a plain refusal, so the player presses again. The photo and the comment are
// stored in spite of theirs, so the app has to find them in the venue instead of sending them a
// second time.
test("a venue is confirmed, photographed and discussed, each once", async () => {
  const venue = venueCalled("Empty Hall");
  const path = `/api/world-max/venues/${venue.id}`;
  await openApp(links.venue(venue.id), "mina");
  expect(await screen.findByText("Waiting for a local confirmation")).toBeOnTheScreen();
  expect(screen.getByText("The venue story is still empty")).toBeOnTheScreen();
  expect(screen.queryByRole("link", { name: "Edit place" })).toBeNull();

  service.next(`POST ${path}/verify`, { status: 502 });
  await press("I can confirm this");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  await press("I can confirm this");
  expect(await screen.findByText("Confirmed just now")).toBeOnTheScreen();
  // The same player confirmed the venue just before, yet the closure is what shows, since closures
  // come first.
  await press("Venue closed");
  expect(await screen.findByText("1 closure report")).toBeOnTheScreen();

  await press("Photos ·\u00a00", "tab");
  await type("Optional caption", " The door ");
  const asset = {
    uri: "file:///door.png",
    file: new File(["x"], "door.png", { type: "image/png" }),
  };
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [asset] } as never);
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  // Holding the answer lets the player leave the Photos tab during the upload. The photo and the
  // emptied caption are then found without a press on that tab, so the page has gone back to it by
  // itself.
  const answer = service.hold(`POST ${path}/photos`, { status: 502, afterwards: true });
  await press("Add photo");
  await press("Discussion ·\u00a00", "tab");
  await act(async () => answer());
  expect(await screen.findByText("The door", {}, { timeout: 5_000 })).toBeOnTheScreen();
  expect(screen.getByPlaceholderText("Optional caption")).toHaveDisplayValue("");
  // One photo in the world shows that the upload wasn't repeated after the 502.
  expect(venue.photos).toHaveLength(1);

  await press("Discussion ·\u00a00", "tab");
  await type("Add a useful update…", " Lift is out of order ");
  service.next(`POST ${path}/comments`, { status: 502, afterwards: true });
  await press("Post venue update");
  expect(await screen.findByRole("tab", { name: "Discussion ·\u00a01" })).toBeOnTheScreen();
  // A single request, with the spaces around the text trimmed off: the lost answer was made up for
  // by reading, not by posting again.
  expect(sent(/^POST .*comments/)).toEqual([
    [`POST ${path}/comments`, { content: "Lift is out of order", parent_id: null }],
  ]);
});

test("a report that can't be read back is read again, not sent again", async () => {
  const { id } = venueCalled("Empty Hall");
  await openApp(links.venue(id), "mina");
  await screen.findByText("Waiting for a local confirmation");
  // Planned only after the page has loaded, so that these failures hit the reads that follow the
  // report and not the first one.
  for (let tries = 0; tries < 3; tries++) service.next("GET /api/world-max", { status: 500 });
  await press("I can confirm this");
  await screen.findByText("Planned failure 500", {}, { timeout: 12_000 });
  await press("Try again");
  expect(await screen.findByText("Confirmed just now")).toBeOnTheScreen();
  // "Try again" has only read the venue: the report had arrived the first time, and a second POST
  // would show here.
  expect(sent(/^POST .*verify/)).toHaveLength(1);
}, 20_000);

test("a report that never arrived isn't taken for another player's", async () => {
  const venue = venueCalled("Empty Hall");
  await openApp(links.venue(venue.id), "mina");
  await screen.findByText("Waiting for a local confirmation");
  // Set after the page has loaded, so that the cache doesn't know of it and the next read brings
  // it as news. It is of another kind than the lost confirmation, and `hasReport` compares the
  // sent kind alone, so the failure is still told.
  venue.reports.set(account("theo.pads"), { status: "needs_update", at: Date.now() });
  service.next("POST /api/world-max", { status: 502 });
  await press("I can confirm this");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
});

test("what hidden players have written is hidden, also among the replies", async () => {
  const venue = venueCalled("Neon Pier");
  await openApp(links.venue(venue.id), "mina");
  await press(/^Discussion/, "tab");
  // Waits for a comment that may be seen before it looks for the hidden ones. While the list is
  // loading, their absence would prove nothing.
  expect(await screen.findByText("Confirmed, played two hours today.")).toBeOnTheScreen();
  expect(screen.queryByText(/^Worst place in town|^Fixed since/)).toBeNull();
});

test("a place that is gone says so, and leads back to the map", async () => {
  await openApp(links.venue(9_999), "mina");
  expect(await screen.findByText(/Place unavailable/, {}, { timeout: 12_000 })).toBeOnTheScreen();
  expect(screen.getByText("This place isn’t on the map any more")).toBeOnTheScreen();
  await press("Back to World Max");
  await waitFor(() => expect(screen).toHavePathname("/world-max"));
}, 20_000);

test("an administrator corrects a place, and adds a machine once", async () => {
  const venue = venueCalled("Empty Hall");
  const path = `/api/world-max/venues/${venue.id}`;
  await openApp(links.venue(venue.id), "admin");
  await press("Edit place", "link");
  expect(await screen.findByRole("button", { name: "Save changes" })).toBeDisabled();
  const city = screen.getByLabelText("City");
  // A space at the end isn't an edit, so there is still nothing to save.
  await userEvent.type(city, " ");
  expect(screen.getByRole("button", { name: "Save changes" })).toBeDisabled();
  await userEvent.clear(city);
  await userEvent.type(city, "Brno ");
  // Held so that the phone number can be typed while the first save is under way. After the
  // refusal both edits must still be in the form, and the later request carries both.
  const refuse = service.hold(`PATCH ${path}`, { status: 502 });
  await press("Save changes");
  await userEvent.type(screen.getByLabelText("Phone"), "1");
  await act(async () => refuse());
  expect(
    await screen.findByText("Planned failure 502 Your edits are still here."),
  ).toBeOnTheScreen();
  const country = screen.getByLabelText("Country code");
  await userEvent.clear(country);
  // One letter isn't a country code: the form points to the field instead of saving. The "k" typed
  // further down completes it.
  await userEvent.type(country, "s");
  await press("Save changes");
  expect(screen.getByText("Check the highlighted fields, then save again.")).toBeOnTheScreen();
  await userEvent.type(country, "k");
  // This time the change is stored before the 502, so the page goes on to the venue with the new
  // city.
  service.next(`PATCH ${path}`, { status: 502, afterwards: true });
  await press("Save changes");
  expect(await screen.findByText(/· Brno$/)).toBeOnTheScreen();
  // Only the edited fields are sent, and in their final form: "Brno " has become "Brno", and "sk"
  // has become "SK".
  expect(sent(/^PATCH/).at(-1)).toEqual([
    `PATCH ${path}`,
    { city: "Brno", country_code: "SK", phone: "1" },
  ]);

  await press("Add machine", "link");
  // Pressed with nothing chosen, to see that the missing version is told, and that the message
  // goes once one is picked.
  await press("Add machine");
  expect(await screen.findByText("Choose a game version.")).toBeOnTheScreen();
  await press("Game version (required): Choose an option");
  await press("Phoenix 2");
  expect(screen.queryByText("Choose a game version.")).toBeNull();
  await press("Cabinet (required): Choose an option");
  await press("LX");
  service.next(`POST ${path}/installations`, { status: 502, afterwards: true });
  await press("Add machine");
  expect(await screen.findByText("1 MACHINE · Brno")).toBeOnTheScreen();
  // The machine was stored in spite of the 502. A second one here would mean that it had been
  // added again.
  expect(venue.installations).toHaveLength(1);
});

test("what two administrators change of a place is told, and only the edits are sent", async () => {
  const { id, place } = venueCalled("Neon Pier");
  await openApp(links.venue(id), "admin");
  await press("Edit place", "link");
  await userEvent.type(await screen.findByLabelText("Opening hours"), "!");
  // Another administrator's work, done while the form is open: the opening hours clash with the
  // typed ones, the phone number doesn't.
  Object.assign(place, { opening_hours: "Closed", phone: "1" });
  await press("Save changes");
  expect(await screen.findByText(/^The same has been changed/)).toBeOnTheScreen();
  await press("Try saving again");
  await screen.findByRole("link", { name: "Edit place" });
  // One PATCH in all, so the first save stopped at the clash without sending. The phone number
  // isn't in it, which leaves the other administrator's edit alone.
  expect(sent(/^PATCH/).map(([, body]) => Object.keys(body as object))).toEqual([
    ["opening_hours"],
  ]);
});

test("a change that may have arrived can be taken back", async () => {
  const { id, place } = venueCalled("Neon Pier");
  await openApp(links.editVenue({ id }), "admin");
  const city = await screen.findByLabelText("City");
  await userEvent.type(city, "!");
  // The new city is stored, but its answer is lost, and the read planned below fails too. The form
  // can't know then which city the service has.
  const unread = service.hold("PATCH /api/world-max", { status: 502, afterwards: true });
  await press("Save changes");
  service.next("GET /api/world-max", { status: 500 });
  // The page still shows the old name.
  service.hold("GET /api/world-max");
  await act(async () => unread());
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  expect(place.city).toBe("Busan!");
  // Typing the old city again makes the form look unedited, yet it must be sent, because the world
  // holds "Busan!" by now.
  await userEvent.clear(city);
  await userEvent.type(city, "Busan");
  await press("Save changes");
  await screen.findByRole("link", { name: "Edit place" });
  expect(place.city).toBe("Busan");
});

test("a machine that is gone can't be changed, also to what a new one would have", async () => {
  const { id, installations } = venueCalled("Neon Pier");
  const second = installations.find(({ quantity }) => quantity === 2);
  await openApp(links.editVenue({ id, installation: second?.id }), "admin");
  const quantity = await screen.findByLabelText("Quantity (required)");
  await userEvent.clear(quantity);
  await userEvent.type(quantity, "1");
  // The machine goes while its form is open, so the save has nothing left to change and must say
  // so.
  installations.splice(1, 1);
  await press("Save changes");
  expect(await screen.findByText(/^This has been deleted meanwhile/)).toBeOnTheScreen();
});

test("edits that are left behind are gone, unless they could not be saved", async () => {
  const { id } = venueCalled("Neon Pier");
  await openApp(links.venue(id), "admin");
  await press("Edit place", "link");
  await userEvent.type(await screen.findByLabelText("City"), "!");
  await press("Cancel");
  await press("Edit place", "link");
  expect(await screen.findByLabelText("City")).toHaveDisplayValue("Busan");

  await userEvent.type(screen.getByLabelText("City"), "?");
  // Held so that the player is back on the venue page when the failure comes. These edits are kept
  // for the next visit, unlike those dropped with "Cancel" above.
  const answer = service.hold("PATCH /api/world-max", { status: 500 });
  await press("Save changes");
  await press("Back to place");
  await screen.findByRole("link", { name: "Edit place" });
  answer();
  expect(await screen.findByText("Could not save your changes")).toBeOnTheScreen();
  await press("OK");
  await press("Edit place", "link");
  expect(await screen.findByLabelText("City")).toHaveDisplayValue("Busan?");
});

// The first is turned away for who asks, the second for the id, although an administrator asks.
// The empty list at the end shows that both are decided before any request for the place.
test.each([
  ["mina", "260", "Admin access required"],
  ["admin", "007", "Editor unavailable"],
])("%s can't edit the place %s, and nothing is asked for", async (who, id, reason) => {
  await openApp(links.editVenue({ id }), who);
  expect(await screen.findByText(reason)).toBeOnTheScreen();
  expect(sent(/world-max/)).toEqual([]);
});
