/*
 * Drives the lists page through the whole app against a simulated service, and checks both what is
 * on the screen and which requests were sent. Beyond the ordinary path it covers writes that are
 * slow, fail, start offline or meet a list that no longer exists. Answers are held back or
 * replaced before the app opens, so that they are in place for its first requests.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { songListsOf } from "../../../../demo/world/songs/lists";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * Fits the example names of song lists and of watchlists alike, so it finds the create and rename
 * fields on both tabs.
 */
const nameField = /^e\.g\. /;

test("watchlists are made, renamed and deleted on the second tab", async () => {
  await openApp("/lists", "mina");
  await screen.findByRole("link", { name: /^Warm-up/ });
  // The first tab is already filled here, so a request for watchlists would have come from the
  // hidden tab.
  expect(sent(/watchlists/)).toEqual([]);

  await press("Watchlists", "tab");
  await screen.findByRole("link", { name: /^Doubles night/ });
  await press("New list");
  await userEvent.type(screen.getByPlaceholderText(nameField), "  Rivals ");
  await press("Create");
  await press("Rename watchlist Rivals");
  // The text is added to the name already in the field, which makes "Rivals 2026", and is
  // submitted from the keyboard instead of with the button.
  await userEvent.type(screen.getByPlaceholderText(nameField), " 2026", { submitEditing: true });
  await press("Delete watchlist Rivals 2026");
  await press("Delete");

  await waitFor(() => expect(screen.queryByText("Rivals 2026")).toBeNull());
  expect(screen.getByText("Doubles night")).toBeOnTheScreen();
  // The lookahead leaves out the reads, so just the three writes remain in order. The spaces typed
  // around "Rivals" are gone, and the deletion has no body, hence the undefined.
  expect(sent(/^(?!GET).*watchlists/).map(([, body]) => body?.name)).toEqual([
    "Rivals",
    "Rivals 2026",
    undefined,
  ]);
});

test("a slow write closes only its own dialog", async () => {
  const release = service.hold("POST /api/songs/lists");
  await openApp("/lists", "mina");
  await screen.findByText("Warm-up");
  await press("New list");
  await userEvent.type(screen.getByPlaceholderText(nameField), "Slow one");
  await press("Create");
  // Dismisses the dialog while its write is still held, so that a second one can be opened before
  // the first has its answer.
  await fireEvent(screen.getByRole("heading", { name: "New list" }), "requestClose");
  await press("New list");
  await userEvent.type(screen.getByPlaceholderText(nameField), "Next one");
  release();
  expect(await screen.findByText("Slow one")).toBeTruthy();
  // The list has appeared, so the first write is through; the second dialog must still be open
  // with its text untouched.
  expect(screen.getByPlaceholderText(nameField)).toHaveDisplayValue("Next one");
});

test("a failed write leaves the name in its dialog", async () => {
  // The slash at the end aims the failure at a path below the lists, such as that of a clone, and
  // not at the creation of a list.
  service.next("POST /api/songs/lists/", { status: 500 });
  await openApp("/lists", "mina");
  await press("Clone list Friday doubles");
  const field = screen.getByPlaceholderText("New list name");
  await press("Clone");
  await waitFor(() => expect(sent(/clone/)).toHaveLength(1));
  // The button is enabled again only once the failure has arrived, so the checks after this see
  // the settled dialog.
  await waitFor(() => expect(screen.getByRole("button", { name: "Clone" })).toBeEnabled());
  expect(field).toHaveDisplayValue("Friday doubles copy");
  expect(screen.getByText("Planned failure 500")).toBeOnTheScreen();
});

test("a list that could not be deleted offline isn't deleted later", async () => {
  await openApp("/lists", "mina");
  await press("Delete list Warm-up");
  // The connection goes after the question was put and before it is answered. TanStack Query by
  // default pauses a mutation that starts offline and sends it on reconnecting, which for a
  // deletion would come as a surprise.
  await act(async () => onlineManager.setOnline(false));
  await press("Delete");
  await screen.findByText("You’re offline, so nothing was sent.");
  await act(async () => onlineManager.setOnline(true));
  // Time for a paused or repeated request to go out, if there were one.
  await act(async () => jest.advanceTimersByTimeAsync(5_000));
  expect(sent(/^DELETE/)).toEqual([]);
});

test("without own lists, the shared ones stand alone", async () => {
  // A shared list without an owner must still get a card. The null beside it in the answer stands
  // for an unusable entry, which must not keep the good one from being shown.
  const theirs = { id: 4, name: "Thursday warm-up", owner: null, itemCount: 1, memberCount: 2 };
  const answer = { status: 200, body: { sharedLists: [null, theirs] } };
  const release = service.hold("/api/songs/lists/shared", answer);
  await openApp("/lists", "newcomer");
  // The shared lists are still held back here, so the empty state shows first and has to disappear
  // when they come.
  expect(await screen.findByText("No lists yet")).toBeOnTheScreen();
  release();
  expect(await screen.findByText("Thursday warm-up")).toBeOnTheScreen();
  expect(screen.getByText("@anonymous")).toBeOnTheScreen();
  expect(screen.queryByText("No lists yet")).toBeNull();
});

test("a new name for a list that was deleted elsewhere isn't lost without a word", async () => {
  await openApp("/lists", "mina");
  await press("Rename list Warm-up");
  // Removes the list from the service's own data behind the app's back, so the card and its open
  // dialog still refer to a list that is gone.
  const { all } = songListsOf(service.world);
  all.splice(
    all.findIndex(({ name }) => name === "Warm-up"),
    1,
  );
  await userEvent.type(screen.getByPlaceholderText(nameField), " 2");
  await press("Save");
  expect(await screen.findByText("Could not rename the list")).toBeOnTheScreen();
  // Unlike after a failed clone, the dialog closes, because there is no list left to try again
  // with; the message is what tells the player.
  expect(screen.queryByPlaceholderText(nameField)).toBeNull();
});
