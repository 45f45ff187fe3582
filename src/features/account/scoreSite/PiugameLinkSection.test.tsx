/*
 * Drives the account page's PIUGame section inside the opened app, against a service whose answers
 * the tests control. `service.next` queues one answer for a path and `service.hold` keeps one back
 * until it is released, so both must come before the press or the page opening that asks for them.
 * The tests then press what a player would press and check the texts on screen, the requests that
 * `sent` lists, and the state of the shared `queryClient`. Timers are moved by hand, which lets a
 * test cross minutes of polling and count what was asked meanwhile.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { syncHeartRateAfterPiugameSync } from "@/kit/heartRate/syncHeartRate";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { pace } from "../../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../../test/openApp";

jest.mock("@/kit/heartRate/syncHeartRate");

const syncHeartRate = jest.mocked(syncHeartRateAfterPiugameSync);
/**
 * Tells whether a refresh has reached a chart. The test must first put an entry for that chart
 * into the cache: without one this gives undefined, which is not `true` either. The flag stays up
 * because no open page reads the entry and fetches it anew.
 */
const isStale = (chartId: number) =>
  queryClient.getQueryState(["chart", chartId, null])?.isInvalidated;

/**
 * The async advance lets promises settle between timers, so an answer can plan the next read
 * within the same wait. `act` applies the resulting React updates before the test goes on.
 */
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

beforeEach(() => {
  pace.factor = 0;
  // Any count above 0 makes `heartRateNote` give a text; with 0 it would be empty.
  syncHeartRate.mockResolvedValue({ state: "uploaded", uploaded: 8 });
});

test("links with the right password only, and nothing keeps it", async () => {
  await openApp("/account", "newcomer");
  const password = await screen.findByPlaceholderText("PIUGame password");
  await userEvent.type(screen.getByPlaceholderText("PIUGame username"), "me");
  // Blanks alone count as no password, so the press must send nothing.
  await userEvent.type(password, "  ");
  await press("Link PIUGame account");
  expect(sent(/POST .*credentials/)).toEqual([]);

  await userEvent.clear(password);
  await userEvent.type(password, "wrong");
  await press("Link PIUGame account");
  expect(await screen.findByText(/doesn’t know this username/)).toBeOnTheScreen();
  expect(password).toHaveDisplayValue("wrong");

  await userEvent.clear(password);
  // Blanks around other characters belong to the password: the request below must carry them
  // exactly as typed.
  await userEvent.type(password, " s3cret ");
  // The read after it fails, and yet the section shows the link.
  service.next("/api/piugame/credentials/status", { status: 500 });
  await press("Link PIUGame account");
  // `showLinked` writes `linked: true` into the cached status before it asks again, so the failed
  // read leaves that value standing.
  expect(await screen.findByText(/^PIUGame login verified/)).toBeOnTheScreen();
  expect(screen.getByText("Sync best scores (full)")).toBeOnTheScreen();
  expect(sent(/POST .*credentials/).at(-1)?.[1]).toEqual({
    piugame_username: "me",
    piugame_password: " s3cret ",
  });
  // The state of a mutation in React Query includes the variables it was called with. A password
  // handed to a write would turn up here for as long as that write is kept with them.
  const kept = queryClient.getMutationCache().getAll();
  expect(JSON.stringify(kept.map(({ state }) => state))).not.toContain("s3cret");
});

test("a page that is left keeps neither the password nor the last result", async () => {
  await openApp("/account", "newcomer");
  await userEvent.type(await screen.findByPlaceholderText("PIUGame username"), "me");
  await userEvent.type(screen.getByPlaceholderText("PIUGame password"), "wrong");
  await press("Link PIUGame account");
  expect(await screen.findByText(/doesn’t know this username/)).toBeOnTheScreen();
  // Another page takes the focus from the section, and the cleanup returned by `showFeedback`
  // empties the feedback store.
  await act(async () => openPath(links.home()));
  await act(async () => openPath(links.account()));
  expect(await screen.findByPlaceholderText("PIUGame password")).toHaveDisplayValue("");
  expect(screen.queryByText(/doesn’t know this username/)).toBeNull();
});

test("a failed first read offers to try again, not a form", async () => {
  const fail = { status: 404, body: { error: "Not now" } };
  // Three, so that the automatic retries fail too. The long timeout below leaves room for the
  // pauses between them.
  for (const _ of [1, 2, 3]) service.next("/api/piugame/credentials/status", fail);
  await openApp("/account", "mina");
  expect(await screen.findByText("Not now", {}, { timeout: 5_000 })).toBeOnTheScreen();
  // A failed read doesn't say that no account is linked, so the form must not appear on its
  // account.
  expect(screen.queryByPlaceholderText("PIUGame password")).toBeNull();
  await press("Try again");
  expect(await screen.findByText("Unlink PIUGame account")).toBeOnTheScreen();
});

test("game IDs that can’t be read hold up nothing else", async () => {
  // A string is walked character by character, so this queues six failures.
  for (const _ of "123456") service.next("/api/piugame/game-ids", { status: 500 });
  await openApp("/account", "mina");
  await screen.findByText("Unlink PIUGame account", {}, { timeout: 10_000 });
});

test("game IDs that come late take no press that was meant for a button", async () => {
  const answer = service.hold("/api/piugame/game-ids");
  await openApp("/account", "mina");
  expect(await screen.findByText("Sync best scores (full)")).toBeOnTheScreen();
  // The rest of the section is already usable here. Only now does the list of game IDs arrive and
  // push its way in.
  await act(async () => answer());
  const block = (await screen.findByText("GAME ID")).parent;
  // A view that returns true in the capture phase takes the touch before its children see it, so a
  // finger already on its way down can't hit a button in the new block.
  expect(block?.props.onStartShouldSetResponderCapture()).toBe(true);
});

test("the full import shows how far it is, and its end refreshes the scores", async () => {
  const next = (sync_progress: number) =>
    service.next("/api/piugame/sync-status", {
      status: 200,
      body: { sync_in_progress: "best-scores", sync_progress, sync_total: 24 },
    });
  await openApp("/account", "mina");
  await press("Sync best scores (full)");
  // Queued after the page has done its first read, or that read would use up the 3.
  next(3);
  next(9);
  await press("Run sync");
  expect(await screen.findByText(/^Best-scores sync started/)).toBeOnTheScreen();
  expect(await screen.findByText("Importing best scores… 3/24")).toBeOnTheScreen();
  expect(screen.queryByText("Recently played")).toBeNull();
  // While an import runs, the status is read every 2,000 ms, so this wait brings exactly the next
  // answer.
  await wait(2_000);
  expect(await screen.findByText("Importing best scores… 9/24")).toBeOnTheScreen();
  // Put in while the import still runs, so that the mark checked below must come from its end.
  queryClient.setQueryData(["chart", 5, null], {});
  expect(await screen.findByText("Recently played", {}, { timeout: 20_000 })).toBeOnTheScreen();
  expect(isStale(5)).toBe(true);
  expect(screen.queryByText(/^Best-scores sync started/)).toBeNull();

  // Once the answers stay the same, nothing asks any more.
  await wait(5_000);
  // Counted after a pause, when reads still under way have settled. Polling every 2 seconds would
  // add about 30 requests in the minute that follows.
  const before = sent(/sync-status/).length;
  await wait(60_000);
  expect(sent(/sync-status/)).toHaveLength(before);
});

// Each row gives the end of the title, the page to open, and the time to let pass there. The songs
// page gets no time beyond what `waitFor` allows.
test.each([
  ["on the songs page", links.songs({ release: "phoenix2" }), 0],
  ["while neither it nor the songs are open", links.home(), 20_000],
])("an import that ends after its page was left refreshes the scores %s", async (_, page, ms) => {
  const body = { sync_in_progress: "best-scores", sync_progress: 7, sync_total: 24 };
  // Queued before the app opens, so the very first read finds an import that was not started here.
  service.next("/api/piugame/sync-status", { status: 200, body });
  await openApp("/account", "mina");
  expect(await screen.findByText("Importing best scores… 7/24")).toBeOnTheScreen();
  queryClient.setQueryData(["chart", 5, null], {});
  await act(async () => openPath(page));
  await wait(ms);
  await waitFor(() => expect(isStale(5)).toBe(true));
  const before = sent(/sync-status/).length;
  await wait(60_000);
  expect(sent(/sync-status/)).toHaveLength(before);
  await act(async () => openPath(links.account()));
  expect(await screen.findByText("Recently played")).toBeOnTheScreen();
});

test("an import that is over before it is seen running refreshes the scores", async () => {
  await openApp("/account", "mina");
  await press("Sync best scores (full)");
  queryClient.setQueryData(["chart", 5, null], {});
  // No answer ever shows this import as running. Only the time of the last sync tells that one has
  // ended.
  const body = { sync_in_progress: null, last_best_scores_sync: "2027-01-01 00:00:00" };
  service.next("/api/piugame/sync-status", { status: 200, body });
  await press("Run sync");
  await waitFor(() => expect(isStale(5)).toBe(true));
});

test("slow answers about a started import don’t overtake each other", async () => {
  await openApp("/account", "mina");
  await press("Sync best scores (full)");
  const body = { sync_in_progress: "best-scores", sync_progress: 1, sync_total: 24 };
  for (const _ of "123456") {
    // Each answer takes 3 seconds, while a new read is due after 1.5. If that read cancelled the
    // one before it, none would ever arrive; with `cancelRefetch: false` the first is there before
    // the 4 seconds are over.
    service.next("/api/piugame/sync-status", { status: 200, body, delayMs: 3_000 });
  }
  await press("Run sync");
  await wait(4_000);
  expect(screen.getByText("Importing best scores… 1/24")).toBeOnTheScreen();
});

test("an import that the service reports late is shown all the same", async () => {
  await openApp("/account", "mina");
  await press("Sync best scores (full)");
  const body = { sync_in_progress: "best-scores", sync_progress: 1, sync_total: 24 };
  // The read right after the start uses the first of these, and the timers at 1.5-second steps use
  // the other two. The third timer's read then gets the running import, well within the ten reads
  // allowed.
  for (const _ of [1, 2, 3]) {
    service.next("/api/piugame/sync-status", { status: 200, body: { sync_in_progress: null } });
  }
  service.next("/api/piugame/sync-status", { status: 200, body });
  await press("Run sync");
  expect(await screen.findByText(/^Best-scores sync started/)).toBeOnTheScreen();
  // Each read plans the next one.
  for (const _ of [1, 2, 3]) await wait(1_600);
  expect(await screen.findByText("Importing best scores… 1/24")).toBeOnTheScreen();
});

test("recent plays refresh every chart, then tell of their heart rate", async () => {
  await openApp("/account", "mina");
  queryClient.setQueryData(["chart", 5, null], {});
  await press("Recently played");
  // The line of the plays is told first, then told again with the note added, so this pattern
  // matches only the second text.
  expect(await screen.findByText(/^Synced 8 .* 3 best scores updated · ❤️ heart/)).toBeOnTheScreen();
  expect(isStale(5)).toBe(true);
});

test("a late failure of an import is told on the profile, whose button runs the same one", async () => {
  await openApp("/account", "mina");
  const fail = service.hold("POST /api/piugame/sync/recently-played", { status: 500, body: {} });
  await press("Recently played");
  await act(async () => openPath(links.ownProfile()));
  // The profile shows the write that was begun on the account page as its own.
  expect(await screen.findByText("Syncing…")).toBeOnTheScreen();
  // The section is off screen by now, so `tellFailure` sends a notice and leaves the feedback
  // store alone.
  await act(async () => fail());
  expect(await screen.findByText("Failed to sync recently played")).toBeOnTheScreen();
  expect(await screen.findByText("Sync recent")).toBeOnTheScreen();
});

test("another game id is tracked only after a question", async () => {
  await openApp("/account", "mina");
  await press(/^MOONWALKER .*Switch$/);
  // The first press only opens the question. This one answers it and starts the write.
  await press("Switch");
  expect(await screen.findByText(/^Switched\. Now run/)).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: /^MOONWALKER .*TRACKING$/ })).toBeDisabled();
  // `changePlayer` resets the sync status, so the former player's times must give way to the
  // missing ones of this player, which `timeOrNever` writes as "Never".
  await waitFor(() => expect(screen.getAllByText("Never")).toHaveLength(3));
});

test("unlinking empties the scores in the song list and its Phoenix 2 progress", async () => {
  // The songs are opened first so that scores and progress are already cached. Otherwise the last
  // check would pass without any refresh.
  await openApp("/songs?release=phoenix2", "mina");
  expect(await screen.findByText("HIGHEST CLEAR")).toBeOnTheScreen();
  await act(async () => openPath(links.account()));
  await press("Unlink PIUGame account");
  await press("Unlink");
  expect(await screen.findByText(/^PIUGame account unlinked/)).toBeOnTheScreen();
  expect(screen.getByPlaceholderText("PIUGame password")).toBeOnTheScreen();
  await act(async () => openPath(links.songs({ release: "phoenix2" })));
  expect(await screen.findByText(/^Sync PIUGame scores to turn/)).toBeOnTheScreen();
  expect(screen.queryByText("HIGHEST CLEAR")).toBeNull();
});

test("what was done counts, although its answer is lost", async () => {
  // The service does what was asked and still answers with an error. Each write then has to find
  // out through its `recover` what has become of it.
  const lost = { status: 504, afterwards: true };
  await openApp("/account", "mina");
  service.next("POST /api/piugame/game-ids", lost);
  await press(/MOONWALKER.*Switch$/);
  await press("Switch");
  expect(await screen.findByText(/^Switched\. Now run/)).toBeOnTheScreen();

  service.next("DELETE /api/piugame/credentials", lost);
  await press("Unlink PIUGame account");
  await press("Unlink");
  expect(await screen.findByText(/^PIUGame account unlinked/)).toBeOnTheScreen();

  // Needs the unlinking above: only then is the form on screen.
  service.next("POST /api/piugame/credentials", lost);
  await userEvent.type(screen.getByPlaceholderText("PIUGame username"), "me");
  await userEvent.type(screen.getByPlaceholderText("PIUGame password"), "s3cret");
  await press("Link PIUGame account");
  expect(await screen.findByText(/^PIUGame login verified/)).toBeOnTheScreen();
});
