import { onlineManager } from "@tanstack/react-query";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { queryClient } from "@/api/queryClient";
import { liveRoomsOf } from "../demo/world/live/rooms";
import { conversationsOf } from "../demo/world/messages/messages";
import { account, openApp, press, sent, service, type } from "./openApp";

// onlineManager is shared by the tests of this file, so one that fails while offline would take
// the next ones with it.
afterEach(() => onlineManager.setOnline(true));

/**
 * Looked up when called, since the world is reset before each test.
 */
const chart = () => service.world.songs.find("Paper Lantern", "Single", 9)?.id;

/** Pages that load in their own way, and what they show once they can. */
const pages: Record<string, [path: () => string, text: string | RegExp]> = {
  "a chart": [() => `/song/${chart()}`, "YOUR BEST"],
  "the tiers": [() => "/tiers", /^Very Hard|^Hard/],
  "a shared score": [() => `/play/${service.world.plays.all[0]?.id}`, "PERFECT"],
  "a post": [() => "/post/6911591", /comments?/i],
};

test.each(Object.entries(pages))("%s, opened offline, says so", async (_, [path, text]) => {
  // Starts on another page while online, so that the app is running and the session restored
  // before the connection goes.
  await openApp("/blocked-users", "mina");
  await act(async () => onlineManager.setOnline(false));
  await act(async () => router.push(path() as never));
  expect(
    await screen.findByText(/^You’re offline, and this|^You appear to be offline/),
  ).toBeOnTheScreen();
  // A query that starts offline is paused and stays pending, which a page could easily show as an
  // endless spinner.
  expect(screen.queryAllByRole("progressbar")).toEqual([]);
  await act(async () => onlineManager.setOnline(true));
  // getAllByText throws while nothing matches, and that is what makes waitFor try again.
  await waitFor(() => expect(screen.getAllByText(text)).not.toEqual([]));
  expect(screen.queryByText(/^You’re offline, and this/)).toBeNull();
});

/**
 * Opens the room in the world with mina as its host, before the app loads the page.
 */
const openRoom = () =>
  `/live/${liveRoomsOf(service.world).open({ host: account("mina"), title: "Rain" }).id}`;

/**
 * The path, the button that opens the dialog, the placeholder of its field, and the button that
 * confirms.
 */
type Question = [path: () => string, opens: string | RegExp, field: RegExp, confirms: string];

/** Dialogs that can't be called off while they are on their way. */
const dialogs: Record<string, Question> = {
  "a list": [() => "/lists", "New list", /^e\.g\. /, "Create"],
  "the copy of a list": [() => "/lists", "Clone list Warm-up", /./, "Clone"],
  "a squad": [() => "/messages", "New squad", /^Squad name/, "Create squad"],
  "a stream": [openRoom, /^Link your stream/, /^https/, "Attach stream"],
};

test.each(Object.entries(dialogs))(
  "the dialog for %s says that nothing was sent offline, and can be left",
  async (_, [path, opens, field, confirms]) => {
    await openApp(path(), "mina");
    await press(opens);
    await type(field, "a.example");
    // The element is kept, to look at the same field after the failure. Typing adds to what a
    // field already holds, so the patterns compare just the end.
    const typed = screen.getByDisplayValue(/a\.example$/);
    await act(async () => onlineManager.setOnline(false));
    await press(confirms);
    expect(await screen.findByText("You’re offline, so nothing was sent.")).toBeOnTheScreen();
    // Where the message comes with an OK button, it has to be dismissed before the dialog beneath
    // can be checked.
    if (screen.queryByRole("button", { name: "OK" })) await press("OK");
    expect(typed).toHaveDisplayValue(/a\.example$/);
    // A dialog still waiting for its request would keep this button disabled.
    expect(screen.getByRole("button", { name: "Cancel" })).toBeEnabled();
  },
);

test("what other failures are quiet about is told offline, and never sent later", async () => {
  const conversations = conversationsOf(service.world);
  const squad = conversations.start([account("mina"), account("otterly")], { title: "Pads" });
  conversations.send(squad, account("mina"), { content: "Oops" });
  await openApp(`/conversation/${squad.id}`, "mina");
  await press("Conversation options");
  // The members have to be loaded while there is a connection, or there would be nobody to remove.
  await screen.findByRole("button", { name: "Remove @otterly" });
  await act(async () => onlineManager.setOnline(false));
  // Presses its way to an action, then expects both the title and the reason. getByText throws
  // when the reason is missing, so it is a check too. OK clears the message for the next action.
  const expectTold = async (title: string, ...presses: string[]) => {
    for (const name of presses) await press(name);
    await screen.findByText(title);
    screen.getByText("You’re offline, so nothing was sent.");
    await press("OK");
  };
  await expectTold("Could not remove", "Remove @otterly", "Remove");
  await expectTold("Could not leave", "Leave squad", "Leave");
  // The options have to close before the message behind them can be pressed.
  await press("Close");
  await userEvent.longPress(await screen.findByText("Oops"));
  await expectTold("Could not unsend", "Unsend message");
  screen.getByText("Oops");
  await act(async () => onlineManager.setOnline(true));
  // Whatever was paused resumes now. Checking the requests before it has finished could miss a
  // late one.
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  // Going online must not have sent a removal, a departure or an unsent message after the fact.
  expect(sent(/^DELETE/)).toEqual([]);
});
