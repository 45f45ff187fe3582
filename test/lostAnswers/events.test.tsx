/*
 * Checks writes to events and arcades against lost answers and lost connections, with mina signed
 * in unless an entry says otherwise. The entries find their event or arcade by name in the demo
 * world, change it there if needed, and give the link to the page. Two tests at the end go another
 * way: they change the world while the page is already open, and expect the next press to cope
 * with what the host did meanwhile.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { links } from "@/shell/links";
import { eventsOf } from "../../demo/world/events";
import { pace } from "../../demo/world/pace";
import { mapVenuesOf } from "../../demo/world/worldMax/venues";
import { account, openApp, press, service, type } from "../openApp";
import { loseAnswers, sendLater, type Write } from "./loseAnswers";

// This also runs before the tests that loseAnswers and sendLater register here, since they belong
// to the same file.
beforeEach(() => {
  pace.factor = 0;
});

const eventCalled = (title: string) =>
  eventsOf(service.world).find((event) => event.title === title);
const openEvent = (title: string) => links.event(eventCalled(title)?.id ?? "");
/**
 * The editor has the same link as a new event, and the id makes the difference. An unknown title
 * gives no id.
 */
const openEditor = (title: string) => links.newEvent({ id: eventCalled(title)?.id });

/** The camp, where the first player has signed all of these documents. */
function openCamp(...kinds: string[]) {
  // The signatures go into the world's own event, before the page loads it. Kinds that aren't
  // named are left as they are: openCamp("waiver") signs nothing else. The account has to be
  // mina's, who is also the one signed in.
  for (const { kind, signed } of eventCalled("Two-day training camp")?.requirements ?? []) {
    if (kinds.includes(kind)) signed.add(account("mina"));
  }
  return openEvent("Two-day training camp");
}

/**
 * Waits for the field, then types after whatever it already holds. It doesn't clear it.
 */
const fill = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);

const emptyHall = () =>
  mapVenuesOf(service.world).all.find(({ place }) => place.name === "Empty Hall")?.id ?? "";
const openHall = () => links.venue(emptyHall());

const writes: Record<string, Write> = {
  "a new event": {
    at: links.newEvent,
    async first() {
      await fill("Title *", "Long steps");
      await fill("Start date *", "2030-08-08");
    },
    typed: "Long steps",
    presses: ["Create event"],
    request: "POST /api/events",
    shows: "Long steps",
  },
  "an edited event": {
    at: () => openEditor("Open day"),
    // The title is already "Open day", so one more character makes it "Open day!", which is both
    // the kept draft and the result.
    first: () => fill("Title *", "!"),
    typed: "Open day!",
    presses: ["Save changes"],
    request: "PUT /api/events",
    shows: "Open day!",
  },
  "a deleted event": {
    at: () => openEditor("Open day"),
    presses: ["Delete event", "Delete"],
    request: "DELETE /api/events",
    // A function serves where no text tells of the result. It has to throw after the failure, so
    // the editor must still be open then, and it passes once the page has moved to the list.
    shows: () => expect(screen).toHavePathname("/events"),
  },
  "a deleted comment": {
    at: () => openEvent("Open day"),
    // The comment is written here first, so that there is one to delete. The planned failure is
    // for a DELETE and is set only after this.
    async first() {
      await press(/^Discussion/, "tab");
      await type("Add a comment…", "Likewise");
      await press("Send");
    },
    presses: ["Delete comment"],
    request: "DELETE /api/events",
    // Throws as long as the comment is there, which is what the test expects after the failed
    // attempt.
    shows: () => expect(screen.queryByText("Likewise")).toBeNull(),
  },
  "an answer to an event": {
    at: () => openEvent("Picnic by the harbour"),
    presses: [/^Change RSVP/, "Going"],
    request: "POST /api/events",
    shows: "✓ Going",
  },
  "an answer that is taken back": {
    // A string is matched as a whole, so "RSVP" isn't satisfied by a button that begins with
    // "Change RSVP".
    at: () => openEvent("Open pads"),
    presses: [/^Change RSVP/, "Remove RSVP"],
    request: "DELETE /api/events",
    shows: "RSVP",
  },
  "a day of an event": {
    // Both documents are signed beforehand, so that the days can be chosen. The pattern fits
    // labels such as "Sat 12", and the last of them is pressed.
    at: () => openCamp("waiver", "rules"),
    presses: [/^(Sun|Mon|Tue|Wed|Thu|Fri|Sat) \d+$/],
    request: "PUT /api/events",
    shows: () => expect(screen.queryByText(/^Tap every day/)).toBeNull(),
  },
  "a signature": {
    at: () => openCamp("waiver"),
    // The name and the tick are given once. After the failure only "Agree & sign" is pressed
    // again, so the form has to keep both.
    async first() {
      await press("Sign off");
      await fill("Type your full name to sign", "Mina");
      await userEvent.press(screen.getByRole("checkbox"));
    },
    presses: ["Agree & sign"],
    request: "POST /api/events",
    shows: "You're confirmed!",
  },
  "a new arcade": {
    at: links.newVenue,
    // Goes through the steps up to the last one, where the place is published. A failure mustn't
    // send the user back, because these steps aren't repeated.
    async first() {
      await type("Arcade name and city", "busan");
      await press("Search");
      await press(/^Starlight Arcade/);
      await press("Continue");
      await press("Continue");
    },
    presses: ["Publish place"],
    request: "POST /api/world-max",
    shows: "1 MACHINE · Busan",
  },
  "a confirmed arcade": {
    at: openHall,
    presses: ["I can confirm this"],
    request: "POST /api/world-max",
    shows: "Confirmed just now",
  },
  "an arcade's photo": {
    at: openHall,
    async first() {
      await press(/^Photos/, "tab");
      await type("Optional caption", "The door");
    },
    typed: "The door",
    presses: ["Add photo"],
    request: "POST /api/world-max",
    shows: "The door",
    waits: true,
  },
  "a remark on an arcade": {
    at: openHall,
    async first() {
      await press(/^Discussion/, "tab");
      await type("Add a useful update…", "Lift is out");
    },
    typed: "Lift is out",
    presses: ["Post venue update"],
    request: "POST /api/world-max",
    shows: "Lift is out",
    waits: true,
  },
  "a corrected arcade": {
    as: "admin",
    // The pattern in presses covers both names of the button, as it may be called "Try saving
    // again" after a failure. One list of presses then does for both attempts.
    at: () => links.editVenue({ id: emptyHall() }),
    first: () => fill("Description", "Quiet"),
    typed: "Quiet",
    presses: [/^Save changes|^Try saving again/],
    request: "PATCH /api/world-max",
    shows: "Quiet",
    // In a sentence of its own.
    isQuiet: true,
  },
  "an added machine": {
    as: "admin",
    at: () => links.editVenue({ id: emptyHall(), installation: "new" }),
    // Each choice opens by its label and is then picked by name. Both have to survive the failure,
    // since only the last button is pressed again.
    async first() {
      await press("Game version (required): Choose an option");
      await press("Phoenix 2");
      await press("Cabinet (required): Choose an option");
      await press("LX");
    },
    presses: [/^Add machine|^Try saving again/],
    request: "POST /api/world-max",
    shows: /^1 MACHINE/,
    isQuiet: true,
  },
};

loseAnswers(writes);
sendLater(writes);

// The order matters: the answers are opened while the event still stands, and the host cancels it
// before one is pressed. Object.assign changes the world's own event, so the page learns of it
// only from the service.
test("an answer that comes too late shows what the host has changed", async () => {
  await openApp(openEvent("Open pads"), "mina");
  await press(/^Change RSVP/);
  Object.assign(eventCalled("Open pads") ?? {}, { cancelled: true });
  await press("Going");
  expect(await screen.findByText("EVENT CANCELLED")).toBeOnTheScreen();
});

// Only the waiver is signed, so another document is open for signing when pop takes the last
// requirement out of the world. The signature then arrives for something that is no longer asked
// for, and mina must still end up confirmed.
test("a document that the host removes meanwhile is in nobody's way", async () => {
  await openApp(openCamp("waiver"), "mina");
  await press("Sign off");
  await fill("Type your full name to sign", "Mina");
  await userEvent.press(screen.getByRole("checkbox"));
  eventCalled("Two-day training camp")?.requirements.pop();
  await press("Agree & sign");
  expect(await screen.findByText("You're confirmed!")).toBeOnTheScreen();
});
