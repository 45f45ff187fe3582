/*
 * Runs the community section against a simulated service to check what shows between a write and
 * the refetch after it, and what becomes of a note that can't be posted. service.next sets the
 * coming answer for an address, and a promise passed as until holds that answer back until the
 * test resolves it.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { chartTalkOf } from "../../../../demo/world/charts/talk";
import { press, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { ChartCommunity } from "./ChartCommunity";

/**
 * A function, so that the chart is looked up in the world of the running test and not when the
 * module loads.
 */
const chart = () => Number(service.world.songs.find("Paper Lantern", "Single", 9)?.id);
const community = () => `/api/song-admin/charts/${chart()}/community`;
const section = () => <ChartCommunity chartId={chart()} officialTier={null} />;
const field = () => screen.getByPlaceholderText(/Add a note/);

// Both collections are emptied in place, because the world keeps its references to them.
beforeEach(() => {
  const { votes, notes } = chartTalkOf(service.world);
  votes.clear();
  notes.splice(0);
});

test("what the service has accepted shows without a lock, even while the refetch hangs", async () => {
  await renderFor("mina", section());
  await screen.findByRole("button", { name: "Hard" });
  const { promise: until, resolve: respond } = Promise.withResolvers<void>();
  // The write is answered at once with an empty body, but the refetch after it waits, so what
  // shows next can't come from fresh data.
  const holdRefetchAfter = (write: string) => {
    service.next(community() + write, {});
    service.next(community(), { until });
  };

  holdRefetchAfter("/tier-vote");
  await press("Hard");
  expect(screen.getByRole("button", { name: "Hard", selected: true })).toBeOnTheScreen();

  // The second note is posted while the first one's refetch still hangs, so the field must not be
  // locked by it.
  for (const note of ["Mind the gap", "And the end"]) {
    holdRefetchAfter("/notes");
    await userEvent.type(field(), note);
    await press("Post");
    expect(await screen.findByText(note)).toBeOnTheScreen();
  }
  expect(screen.getByText("1 vote")).toBeOnTheScreen();
  // They can't be deleted before the service's ids are known.
  expect(screen.queryByRole("button", { name: "Delete note" })).toBeNull();
  // The held refetches share one promise, so this releases them together.
  await act(async () => respond());
  expect(await screen.findAllByRole("button", { name: "Delete note" })).toHaveLength(2);
});

test("a note that fails after its page was left is told, and is still there on return", async () => {
  const { show } = await renderFor("mina", section());
  await userEvent.type(await screen.findByPlaceholderText(/Add a note/), "Mind");
  service.next(`${community()}/notes`, { status: 400, body: { error: "Too short" } });
  await press("Post");
  expect(await screen.findByText("Too short")).toBeOnTheScreen();
  // The refused text is still in the field, so typing goes on from "Mind".
  await userEvent.type(field(), " the gap");
  const { promise: until, resolve: respond } = Promise.withResolvers<void>();
  service.next(`${community()}/notes`, { status: 500, body: { error: "Back soon" }, until });
  await press("Post");
  expect(screen.queryByText("Too short")).toBeNull();
  // Takes the section off the screen while the request is still open; its failure then has to be
  // told by a dialog outside the section.
  await show(null);
  await act(async () => respond());
  expect(await screen.findByText("Could not post your note")).toBeOnTheScreen();
  await press("OK");
  await show(section());
  expect(field()).toHaveDisplayValue("Mind the gap");
});
