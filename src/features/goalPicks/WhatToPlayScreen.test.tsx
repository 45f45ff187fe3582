/*
 * Runs the app from the what-to-play page against a service with planned answers, and checks both
 * what is shown and what was sent. A test plans its picks first, opens the app as one player and
 * then works by visible labels. Failures are planned just before the press that should meet them.
 * `reads` collects the saved feedback, so a test can compare the whole series of saves and notice
 * one too many.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { refreshAll } from "@/api/cache";
import { queryClient } from "@/api/queryClient";
import type { GoalPick } from "@/api/records/goalPicks";
import type { SongList } from "@/api/records/lists";
import { createAsk } from "../../../demo/ask";
import { openApp, press, sent, service, type } from "../../../test/openApp";

const picksPath = "/api/songs/recommendations/goals";
const lantern: GoalPick = { chart_id: 3, song_title: "Paper Lantern", mode: "Single", level: 14 };
const tide: GoalPick = { chart_id: 8, song_title: "Neon Tide", mode: "Single", level: 15 };

/** Plans the next picks. */
const plan = (...recommendations: GoalPick[]) =>
  service.next(picksPath, { status: 200, body: { status: "ok", recommendations } });

const ask = createAsk(service);
/**
 * A function, because the sheet is closed and reopened within a test and the field must then be
 * found anew.
 */
const note = () => screen.findByPlaceholderText(/What worked/);
const reads = () => sent(/^PUT .*feedback/).map(([, body]) => body);

test("a read and a note are there wherever the chart is picked", async () => {
  // One answer for Doubles, which the page opens with, and one for Singles. Going back to Doubles
  // needs no third, as a change of mode keeps the seed and that draw is still cached.
  plan(lantern);
  plan(lantern);
  await openApp("/what-to-play", "mina");
  await screen.findByText("Paper Lantern");
  // Cached before the read is saved.
  await press("Singles");
  await press(/^Track Paper Lantern, /);
  await press("Ready");
  await press("Save");
  expect(await screen.findByText("Saved read")).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText("Saved read")).toBeNull());

  // Back to the draw that was fetched before the save. "Ready" being selected here shows that the
  // saved read reached this cached copy too, not just the one for Singles.
  await press("Doubles");
  await press(/^Track Paper Lantern, /);
  expect(await screen.findByRole("button", { name: "Ready", selected: true })).toBeOnTheScreen();
  // The space at the end has to survive the save, since the typing goes on behind it: the last
  // body is "Breathe out".
  await userEvent.type(await note(), "Breathe ");
  await press("Save");
  expect(await screen.findByText("Saved note")).toBeOnTheScreen();
  // The sheet stays for whoever goes on writing.
  await userEvent.type(await note(), "out");
  // Long enough for a close set off by the save to have happened. The second save works only if
  // the typing kept the sheet open.
  await act(async () => jest.advanceTimersByTime(800));
  await press("Save");
  await waitFor(() =>
    expect(reads()).toEqual([
      { passability_rating: 1, note: "" },
      { passability_rating: 1, note: "Breathe " },
      { passability_rating: 1, note: "Breathe out" },
    ]),
  );
});

test("what is typed outlives the sheet and a failure, and a save repeats only what failed", async () => {
  plan(lantern, tide);
  await openApp("/what-to-play", "mina");
  await press(/^Track Paper Lantern, /);
  await userEvent.type(await note(), "Left foot first");
  await press("Close");
  await press(/^Track Neon Tide, /);
  // What is typed belongs to one chart, so the other one starts empty.
  expect(await note()).toHaveDisplayValue("");
  await press("Close");

  await press(/^Track Paper Lantern, /);
  expect(await note()).toHaveDisplayValue("Left foot first");
  await press("New list");
  await userEvent.type(await screen.findByPlaceholderText("List name"), " Tonight ");
  // The slash at the end aims the failure at a request below a list. The list itself is made, and
  // just adding the chart to it fails.
  service.next("POST /api/songs/lists/", { status: 500 });
  await press("Save");
  expect(await screen.findByText("Planned failure 500")).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: "Tonight", selected: true })).toBeOnTheScreen();
  await press("Save");
  expect(await screen.findByText('Added to "Tonight"')).toBeOnTheScreen();
  // Two presses of Save, but one new list and one read: the second press repeated nothing that had
  // worked. The name is sent without the spaces typed around it.
  expect(sent(/^POST .*lists$/)).toEqual([["POST /api/songs/lists", { name: "Tonight" }]]);
  expect(reads()).toEqual([{ passability_rating: null, note: "Left foot first" }]);

  // The sheet of the first chart would close now.
  await press("Close");
  await press(/^Track Neon Tide, /);
  await act(async () => jest.advanceTimersByTime(800));
  expect(await note()).toBeOnTheScreen();
});

test("what was left unsaved says so, and what was taken back after a lost answer is sent", async () => {
  const isTold = () => !!screen.queryByText("Unsaved changes from earlier.");
  const reopen = async () => {
    await press("Close");
    await press(/^Track Paper Lantern, /);
  };
  plan(lantern);
  await openApp("/what-to-play", "mina");
  await press(/^Track Paper Lantern, /);
  await press("Ready");
  // A choice made just now isn't "from earlier"; the notice needs the sheet to be closed and
  // opened again.
  expect(isTold()).toBe(false);
  await reopen();
  expect(isTold()).toBe(true);
  await press("Discard them");
  await press("Discard");
  expect(screen.getByRole("button", { name: "Ready", selected: false })).toBeOnTheScreen();

  // After a 504 the app can't know whether the service has stored the read.
  service.next("PUT /api/songs", { status: 504, afterwards: true });
  await press("Ready");
  await press("Save");
  await screen.findByText("Planned failure 504");
  // A second press on the chosen read takes it back. The sheet then looks as it did before the
  // save, yet a null must still go out, as the service may hold the 1. Hence the ratings 1 and
  // null at the end.
  await press("Ready");
  await reopen();
  expect(isTold()).toBe(false);
  await press("Save");
  await screen.findByText("Saved read + note");
  expect(reads().map((read) => read.passability_rating)).toEqual([1, null]);
});

test("a new list that was sent is told, whatever becomes of Clear", async () => {
  const isTold = () => !!screen.queryByText(/^This was sent, but no answer came/);
  /** As if the app had been closed before the answer, and opened again. */
  const closeDuring = async (request: string, button: string) => {
    service.hold(request);
    await press(button);
    // Waits until the request is on its way. Dropping the mutations sooner would stand for an app
    // that was closed before it sent anything.
    await waitFor(() => expect(sent(new RegExp(`^${request}`))).toHaveLength(1));
    queryClient.getMutationCache().clear();
    await act(() => jest.advanceTimersByTimeAsync(100));
  };
  // Starts with a saved read, which is what Clear removes.
  plan({ ...lantern, player_feedback: { passability_rating: 1, note: "" } });
  await openApp("/what-to-play", "mina");
  await press(/^Track Paper Lantern, /);
  await press("New list");
  await type("List name", "Tonight");
  await closeDuring("PUT /api/songs", "Clear");
  // A Clear without an answer must not be mistaken for a list that was sent.
  expect(isTold()).toBe(false);
  await closeDuring("POST /api/songs/lists", "Save");
  expect(isTold()).toBe(true);
  await press("Clear");
  await screen.findByText("Cleared your read");
  // The success of Clear says nothing about the list, so the notice stays until the list has its
  // own answer.
  expect(isTold()).toBe(true);
  await press("Save");
  await screen.findByText(/^Added to "Tonight"/);
  expect(isTold()).toBe(false);
});

test("a list that is deleted after it was chosen doesn't keep the sheet open", async () => {
  plan(lantern);
  await openApp("/what-to-play", "mina");
  await press(/^Track Paper Lantern, /);
  await press("Warm-up");
  // Deletes the list by a direct request, not through the sheet, and then refreshes the cache. The
  // sheet thus loses a list that is still chosen in it.
  const { lists } = (await ask<{ lists: SongList[] }>("/api/songs/lists", "mina")).answer;
  const chosen = lists.find(({ name }) => name === "Warm-up");
  await ask(`/api/songs/lists/${chosen?.id}`, "mina", "DELETE");
  await act(async () => refreshAll(queryClient));
  await waitFor(() => expect(screen.queryByText("Warm-up")).toBeNull());
  await press("Ready");
  await press("Save");
  expect(await screen.findByText("Saved read")).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText("Saved read")).toBeNull());
  await press(/^Track Paper Lantern, /);
  // The choice of the deleted list must not come back as an unsaved change.
  expect(screen.queryByText("Unsaved changes from earlier.")).toBeNull();
});

test("picks stay when new ones can't be had", async () => {
  plan(lantern);
  await openApp("/what-to-play", "mina");
  await screen.findByText("Paper Lantern");
  for (const status of [503, 504]) {
    // One press can use up several failures, as a failed query may be tried again before its error
    // is shown. That also takes time, hence the wait of up to 5 seconds.
    for (let i = 0; i < 3; i++) service.next(picksPath, { status });
    await press("Refresh picks");
    const failure = `Planned failure ${status}`;
    expect(await screen.findByText(failure, {}, { timeout: 5_000 })).toBeOnTheScreen();
    expect(screen.getByText("Paper Lantern")).toBeOnTheScreen();
  }
  // A good answer without picks does replace the old ones; they stay for failures alone.
  plan();
  await press("Try again");
  expect(await screen.findByText("No picks for this combo")).toBeOnTheScreen();
});
