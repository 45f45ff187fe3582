/*
 * Opens the whole app at an address as a given user and works it by what is on screen, against a
 * test service that records requests and can hold or fail its answers. Most cases check both
 * sides: what the rows say and which requests were sent. A held answer shows what the app does
 * before the service has replied; release lets it through. The clock is Jest's, so tests move time
 * forward themselves.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { AppState, type AppStateStatus } from "react-native";
import { queryClient } from "@/api/queryClient";
import { createAsk } from "../../../../demo/ask";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * The name is the start of a pattern, so a test can add what the row has to say after it, such as
 * "mossy .* 3 unread". It waits until such a row is there.
 */
const row = (name: string) => screen.findByRole("button", { name: new RegExp(`^${name}`) });
/**
 * The pin requests so far, each with its body in second place.
 */
const pins = () => sent(/^PUT .*pin$/);

test("an opened conversation is read at once, and a hidden player's is neither shown nor counted", async () => {
  await openApp("/messages", "mina");
  await row("mossy .* 3 unread");
  expect(screen.queryByRole("button", { name: /^grumble/ })).toBeNull();
  // The thread's answer is held, so the page has to open without it.
  const release = service.hold("/api/messages/conversations/");
  await userEvent.press(await row("mossy"));
  await waitFor(() =>
    expect(screen).toHavePathname(expect.stringMatching(/^\/conversation\/\d+$/)),
  );
  await act(async () => release());
  await act(async () => router.back());
  await row("mossy .* Coffee");
  await screen.findByRole("button", { name: "Messages, 17 new" });
});

test("a conversation that was left a moment ago opens with the message its row tells of", async () => {
  // Keeps the address of a thread up to its query and drops all other requests: the list itself
  // has no number after "conversations", so it gives an empty array, which flatMap removes.
  const reads = () =>
    service.requests.flatMap(({ path }) => /^(.*\/conversations\/\d+)\?/.exec(path)?.[1] ?? []);
  await openApp("/messages", "mina");
  await userEvent.press(await row("mossy"));
  await waitFor(() => expect(reads()).toHaveLength(1));
  // Sent to the service as mossy, behind the app's back. The row can tell of "Ping" only after the
  // inbox has been fetched again.
  await createAsk(service)(`${reads()[0]}/messages`, "mossy", "POST", { content: "Ping" });
  await act(async () => router.back());
  await userEvent.press(await row("mossy .* Ping"));
  // A second read is required, because the first was made before "Ping" existed.
  await waitFor(() => expect(reads()).toHaveLength(2));
});

/**
 * One row with unread messages in each of the two inboxes, for the two tests that have to hold in
 * both.
 */
const unread = [
  ["mina", "/messages", "mossy .* 3 unread"],
  ["admin", "/messages?channel=instagram", "@harbour.steps .* 2 unread"],
] as const;
/**
 * Counts the reads of single threads in either inbox; the number and the "?" leave out the lists
 * and the writes.
 */
const threadReads = () => sent(/(conversations|threads)\/\d+\?/).length;

test.each(unread)(
  "%s scrolls through %s: what is touched isn't read",
  async (user, inbox, name) => {
    await openApp(inbox, user);
    // As much of a touch event as the press handling needs. Only the grant is sent, so the finger
    // goes down and never lifts.
    const touch = { persist() {}, currentTarget: { measure() {} }, nativeEvent: {} };
    await fireEvent(await row(name), "responderGrant", touch);
    // Stays below the 280 ms after which a row of the player's inbox takes the touch for a long
    // press.
    await act(() => jest.advanceTimersByTimeAsync(250));
    expect(threadReads()).toBe(0);
  },
);

test.each(unread)(
  "%s locks the phone in %s: an open conversation isn't read until they are back",
  async (user, inbox, name) => {
    // Sets the current state and also tells each listener registered so far, so code that reads
    // the state and code that listens for it agree.
    const turn = (state: AppStateStatus) =>
      act(async () => {
        AppState.currentState = state;
        for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) {
          (tell as (state: AppStateStatus) => void)(state);
        }
      });
    await openApp(inbox, user);
    await userEvent.press(await row(name));
    await waitFor(() => expect(screen).toHavePathname(expect.stringMatching(/\/\d+$/)));
    // Waits for the reads of the opened page to end, or they could be counted as reads in the
    // background.
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    await turn("background");
    const before = threadReads();
    // Coming back online and 20 seconds passing are both occasions for a new read. Neither may
    // cause one while the app is in the background.
    await act(async () => onlineManager.setOnline(false));
    await act(() => jest.advanceTimersByTimeAsync(20_000));
    await act(async () => onlineManager.setOnline(true));
    expect(threadReads()).toBe(before);
    await turn("active");
    // The return itself causes exactly one read, and the next 8.5 seconds bring exactly one more.
    expect(threadReads()).toBe(before + 1);
    await act(() => jest.advanceTimersByTimeAsync(8_500));
    expect(threadReads()).toBe(before + 2);
  },
);

test("a pin shows at once, and a failed one is taken back", async () => {
  await openApp("/messages", "mina");
  // The request waits and then fails, which leaves time to see the pin before it is taken back.
  const release = service.hold("PUT /api/messages", { status: 500 });
  await press("Conversation options, Sunday beginners");
  await press("📌 Pin to top");
  await row("Sunday beginners pinned");
  await act(async () => release());
  // No "p" may stand between the name and the preview, so a row that still says "pinned" doesn't
  // match.
  await row("Sunday beginners [^p]* No messages yet");
  expect(pins().map(([, body]) => body)).toEqual([{ pinned: true }]);
});

test("a squad's name is kept until the squad exists, and one press creates one", async () => {
  await openApp("/messages", "mina");
  await press("New squad");
  const field = () => screen.findByPlaceholderText("Squad name");
  await userEvent.type(await field(), " Crew ");
  await press("Cancel");
  await press("New squad");
  // The draft comes back with its spaces; only the request at the end has the trimmed "Crew".
  expect(await field()).toHaveProp("value", " Crew ");
  const release = service.hold("POST /api/messages/squads");
  // Submitted twice while the first request is held. The list of requests below must still have
  // one entry.
  await userEvent.type(await field(), "", { submitEditing: true });
  await userEvent.type(await field(), "", { submitEditing: true });
  await act(async () => release());
  await waitFor(() =>
    expect(screen).toHavePathname(expect.stringMatching(/^\/conversation\/\d+$/)),
  );
  expect(sent(/squads$/).map(([, body]) => body)).toEqual([{ title: "Crew", member_ids: [] }]);
});

test("for players there is only one inbox", async () => {
  await openApp("/messages?channel=instagram", "mina");
  await row("mossy");
  // The row above has to be there first; otherwise the tab could be missing just because nothing
  // has loaded.
  expect(screen.queryByRole("tab", { name: /Instagram/ })).toBeNull();
});

test("administrators switch to the Instagram inbox and back", async () => {
  await openApp("/messages?channel=instagram", "admin");
  expect(await screen.findByPlaceholderText("Search conversations")).toBeOnTheScreen();
  await screen.findByRole("tab", { name: /^Instagram, \d+ new$/ });
  await press("Tavoro", "tab");
  await press("New message");
  expect(await screen.findByText("Start a conversation")).toBeOnTheScreen();
});

test("a failed first load can be tried again", async () => {
  // Without retries a single failure is final, so the error shows and the next request comes from
  // the button.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  // The top bar's badge reads the same address.
  for (const _ of [1, 2])
    service.next("/api/messages/conversations", { status: 503, body: { error: "Back soon" } });
  // Both prepared failures are used up while the app opens, so "Try again" gets the usual answer.
  await openApp("/messages", "mina");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  await press("Try again");
  await row("mossy");
});
