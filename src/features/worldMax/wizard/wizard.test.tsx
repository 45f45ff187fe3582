/*
 * Runs the wizard for a new venue through the opened app, against the demo service. The tests
 * press and type as a player would, then compare the screen with the venues in the service's
 * world. Failures are planned with `service.next` for the route concerned, so it has to be called
 * before the press that sends the request.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { act } from "react";
import { type Position, phoneLocation } from "@/platform/location";
import { links } from "@/shell/links";
import { createAsk } from "../../../../demo/ask";
import { pace } from "../../../../demo/world/pace";
import { searchOpenMap } from "../../../../demo/world/worldMax/openMap";
import { mapVenuesOf } from "../../../../demo/world/worldMax/venues";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const publish = "POST /api/world-max/venues";

beforeEach(() => {
  pace.factor = 0;
});

/**
 * A function and not a value, as the newest venue is a different one after publishing.
 */
const lastVenue = () => mapVenuesOf(service.world).all.at(-1);
/**
 * The id is looked up again at each attempt, so the wait also covers the time until the service
 * has added the venue.
 */
const reachVenue = () =>
  waitFor(() => expect(screen).toHavePathname(links.venue(lastVenue()?.id ?? "")));
const isShown = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

/** Chooses the first place of a search, and goes on. */
async function findArcade() {
  await openApp(links.newVenue(), "mina");
  await type("Arcade name and city", "busan");
  await press("Search");
  await press(/^Starlight Arcade/);
  await press("Continue");
}

// The first setup is saved with one machine. Raising the quantity to two makes the second setup,
// which Continue takes along: 1 + 2 = 3 machines in 2 setups.
test("a venue with two setups is published, and leads to its page", async () => {
  await findArcade();
  await press("Save setup, then add another");
  // The button stays disabled until the setup differs from the saved one, so a second press can't
  // save it twice.
  expect(await screen.findByRole("button", { name: /^Setup saved/ })).toBeDisabled();
  await press("Increase machine quantity");
  await press("Continue");
  isShown("3 machines · 2 setups");
  await type(/^Example: Mon/, "Daily 10–22");

  // The phone's own key leads through the steps as well.
  await act(async () => router.back());
  isShown("SAVED SETUPS");
  await press("Previous step");
  expect(screen.getByDisplayValue("Starlight Arcade")).toBeOnTheScreen();
  await press("Continue");
  await press("Continue");
  await press("Publish place");
  await reachVenue();
  const venue = lastVenue();
  expect(venue?.place.opening_hours).toBe("Daily 10–22");
  // Going back and forth through the steps has neither lost a setup nor added one again.
  expect(venue?.installations.map(({ quantity }) => quantity)).toEqual([1, 2]);
  // The finished draft must not come back when the wizard is opened for another venue.
  await act(async () => router.navigate("/world-max/new"));
  isShown("No pin selected");
});

test("a failure keeps what was typed, and a lost answer makes no second venue", async () => {
  await findArcade();
  await press("Continue");
  await type(/^Example: Mon/, "Daily 10–22");
  // A 400 is a definite refusal: the message appears, belongs to that attempt and is gone after a
  // change of step, while the typed hours stay.
  service.next(publish, { status: 400 });
  await press("Publish place");
  expect(await screen.findByText("Planned failure 400")).toBeOnTheScreen();
  await press("Previous step");
  expect(screen.queryByText("Planned failure 400")).toBeNull();
  await press("Continue");
  expect(screen.getByDisplayValue("Daily 10–22")).toBeOnTheScreen();

  // The service is slower than the look for its work.
  const before = mapVenuesOf(service.world).all.length;
  // The venue is added although the answer is a 504. The empty list planned next hides it from the
  // first look, so the wizard can only say that no answer came.
  service.next(publish, { status: 504, afterwards: true });
  service.next("GET /api/world-max/venues", { status: 200, body: { venues: [] } });
  await press("Publish place");
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  // This press finds the venue of the lost attempt and opens it.
  await press("Publish place");
  await reachVenue();
  expect(mapVenuesOf(service.world).all).toHaveLength(before + 1);
  // One request for the 400 and one for the 504. The last press sent none, which is why there is
  // just one venue more.
  expect(sent(/^POST .*venues$/)).toHaveLength(2);
});

test("the wizard goes on only with a name and a pin, and asks before it is left", async () => {
  await openApp(links.newVenue(), "mina");
  // The name is asked for before the pin: the first message is about the name, and the one about
  // the pin follows once a name is there.
  await press("Continue");
  isShown("Choose a search result or enter the venue name.");
  await press("Enter it manually");
  await type("The arcade or venue", "Token House");
  expect(screen.queryByText(/^Choose a search result/)).toBeNull();
  await press("Continue");
  isShown("Place the pin on the exact venue location.");
  await press("Back to World Max");
  isShown("Discard changes?");
  // Cancel closes the question and must leave the draft as it was.
  await press("Cancel");
  expect(screen.getByDisplayValue("Token House")).toBeOnTheScreen();
});

test("an odd catalogue costs no more than its odd entries", async () => {
  // Each list mixes one entry that can't be used, a cabinet without a code or a null, with one
  // that can. The usable ones, LX and v9, must still be offered.
  service.next("GET /api/world-max/meta", {
    status: 200,
    body: {
      cabinets: [{ code: "LX" }, { name: "No code" }],
      game_versions: [null, { code: "v9", release_year: 2030, release_date: 20300101 }],
    },
  });
  await findArcade();
  await press("LX");
  await press(/v9/);
  await press("Continue");
  isShown("v9");
});

test("a search that failed isn't one without results", async () => {
  await openApp(links.newVenue(), "mina");
  const field = await screen.findByPlaceholderText("Arcade name and city");
  // Submitting from the keyboard starts the search just as the button does.
  await userEvent.type(field, "offline", { submitEditing: true });
  expect(await screen.findByText("The open map doesn’t answer right now")).toBeOnTheScreen();
  expect(screen.queryByText("No open-map result")).toBeNull();
  // Typing appends to what the field holds, so the first term has to go.
  await userEvent.clear(field);
  await userEvent.type(field, "nowhere at all", { submitEditing: true });
  expect(await screen.findByText("No open-map result")).toBeOnTheScreen();
});

// Permission is refused first and granted later, and the position is held back until the test
// hands it out.
test("the pin follows the phone only as long as nobody has gone on", async () => {
  const allowed = jest.spyOn(phoneLocation, "askPermission").mockResolvedValue(false);
  let answer = (_: Position) => {};
  jest.spyOn(phoneLocation, "current").mockImplementation(
    () =>
      new Promise((resolve) => {
        // Keeps the promise open, so that `arrive` decides whether the position comes before or
        // after the step is left.
        answer = resolve;
      }),
  );
  const arrive = (latitude: number) =>
    act(async () => answer({ timestamp: 0, coords: { latitude, longitude: 0 } }));
  await openApp(links.newVenue(), "otterly");
  await press("Use my location");
  isShown(/^Location permission is needed/);
  await press("Enter it manually");
  // The advice belongs to the place as it was at the press, so changing the place takes it away.
  await type("Street and number", "5 Example Street");
  expect(screen.queryByText(/^Location permission is needed/)).toBeNull();
  allowed.mockResolvedValue(true);
  await press("Use my location");
  await arrive(51);
  isShown("51.00000, 0.00000");

  // Without a name, Continue would not leave the step, and the late position would rightly move
  // the pin.
  await type("The arcade or venue", "Token House");
  await press("Use my location");
  await press("Continue");
  // The step is gone by now, so 52 is dropped and the pin stays at 51.
  await arrive(52);
  await press("Previous step");
  isShown("51.00000, 0.00000");
});

// After a 502 the wizard can't know whether its venue was added. Another player's venue with the
// same name and city is there already, and opening that one would pass it off as the own.
test("a place that never arrived isn't taken for the one that somebody else has added", async () => {
  await findArcade();
  await press("Continue");
  const [place] = searchOpenMap("Starlight Arcade, Busan");
  const installations = [{ game_version_code: "phoenix-2", cabinet_code: "LX" }];
  const theirs = { ...place, installations };
  await createAsk(service)("/api/world-max/venues", "theo.pads", "POST", theirs);
  expect(lastVenue()?.place).toMatchObject({ name: "Starlight Arcade", city: "Busan" });
  service.next(publish, { status: 502 });
  await press("Publish place");
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  expect(screen).toHavePathname(links.newVenue());
});
