/*
 * Checks messages, stories and live sessions against lost answers, and two further writes against
 * a lost connection. Talks and rooms that an entry needs are made in the demo world first, with
 * mina as writer or host, and she is also the one signed in. Where a write leads to a page whose
 * id can't be known before, the check is on the form of the path.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { liveRoomsOf } from "../../demo/world/live/rooms";
import { conversationsOf } from "../../demo/world/messages/messages";
import { account, press, service, type } from "../openApp";
import { loseAnswers, sendLater, type Write } from "./loseAnswers";

/** With one line, which mina has written. */
function openTalk() {
  const talks = conversationsOf(service.world);
  const talk = talks.direct(account("mina"), account("newcomer"));
  // This is the line that the first entry says again, word for word.
  talks.send(talk, account("mina"), { content: "Hello" });
  return `/conversation/${talk.id}`;
}

/**
 * Opens a new room at each call, with mina as its host, and returns its path.
 */
const openRoom = () =>
  `/live/${liveRoomsOf(service.world).open({ host: account("mina"), title: "Rain" }).id}`;

/**
 * Takes a pattern, since the service gives out the id: /conversation/12 fits as well as any other
 * number.
 */
const isAt = (path: RegExp) => () => expect(screen).toHavePathname(expect.stringMatching(path));

const writes: Record<string, Write> = {
  "a line that was said before": {
    at: openTalk,
    first: () => type("Message…", "Hello"),
    typed: "Hello",
    presses: ["Send"],
    request: "POST /api/messages/conversations/",
    // One "Hello" is there from the start. After the failure there is still one, so this throws.
    // After the repeat there must be two, and a line sent twice would make three.
    shows: () => expect(screen.getAllByText("Hello")).toHaveLength(2),
  },
  "a photo": {
    at: openTalk,
    presses: ["Send a photo"],
    request: "POST /api/messages/conversations/",
    shows: "Open photo",
  },
  "a stomp": {
    at: openTalk,
    presses: ["Conversation options", /^Leave a stomp/],
    request: "POST /api/messages/conversations/",
    shows: /STOMP/,
  },
  "a squad": {
    at: () => "/messages",
    async first() {
      await press("New squad");
      await type("Squad name", "Crew");
    },
    typed: "Crew",
    presses: ["Create squad"],
    request: "POST /api/messages/squads",
    shows: isAt(/^\/conversation\/\d+$/),
  },
  "a photo story": {
    at: () => "/messages",
    async first() {
      await press("Add a photo or status");
      await press("Choose");
      await type("Caption", "Look at this");
    },
    typed: "Look at this",
    presses: ["Add to story"],
    request: "POST /api/messages/highlights/story",
    // The sheet must stay open after the failure, when this throws, and close with the success.
    shows: () => expect(screen.queryByText("Photo story")).toBeNull(),
  },
  "a status note": {
    at: () => "/messages",
    async first() {
      await press("Set status");
      await type("What are you up to?", "At the arcade");
    },
    typed: "At the arcade",
    presses: ["Save note"],
    request: "POST /api/messages/highlights/note",
    shows: /At the arcade/,
  },
  "a comment on a story": {
    at: () => "/messages",
    async first() {
      await press(/^holly_golightfoot, new story/);
      await press(/^Comment,/);
      await userEvent.type(screen.getByLabelText("Comment on holly_golightfoot"), "Well done");
    },
    typed: "Well done",
    presses: ["Send"],
    request: "POST /api/messages/highlights",
    shows: "Well done",
  },
  "a live session": {
    at: () => "/live",
    // The page's button and that of its form have the same name. The press here opens the form,
    // and pressLast later takes the last one, which sends it.
    async first() {
      await press("GO LIVE");
      await userEvent.type(screen.getByLabelText("Title (optional)"), "Rain");
      await userEvent.press(screen.getByRole("switch", { name: "Unlisted" }));
    },
    typed: "Rain",
    presses: ["GO LIVE"],
    request: "POST /api/live/sessions",
    shows: isAt(/^\/live\/\d+$/),
  },
  "a line in a live session": {
    at: openRoom,
    first: () => type("Drop into chat…", "Hi all"),
    typed: "Hi all",
    presses: ["Send"],
    request: "POST /api/live/sessions/",
    shows: "Hi all",
  },
};

loseAnswers(writes);
// These entries need no shows, as nothing is looked for after sending. Neither has waits, so each
// must give the offline notice once and stay unsent when the connection returns.
sendLater({
  "a shared card": {
    at: () => `/play/${service.world.plays.all[0]?.id}`,
    // "Send" only opens the choice of a talk. The request belongs to the press on the talk itself.
    first: () => press("Send"),
    presses: [/Thursday doubles/],
    request: "POST /api/messages",
  },
  "an archived story": {
    at: () => "/messages",
    async first() {
      await press(/^Your story/);
      await press("Story options");
    },
    presses: ["Archive story"],
    request: "POST /api/messages/highlights",
  },
});
