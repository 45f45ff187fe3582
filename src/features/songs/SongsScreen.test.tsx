/*
 * Exercises the songs page inside the running app: links that set its filter, the refetch on
 * return from a chart, and the retry of the score sync status. Answers are planned or held back at
 * the test service, and the results are read from the screen or from the service's record of
 * requests.
 */
import { act, userEvent } from "@testing-library/react-native";
import { router } from "expo-router";
import { screen } from "expo-router/testing-library";
import { openPath } from "@/shell/openPath";
import { openApp, press, service } from "../../../test/openApp";

const search = () => screen.getByPlaceholderText("Search title or artist…");
const pressTab = async (name: string) => userEvent.press(await screen.findByRole("tab", { name }));
const follow = (path: string) => act(async () => openPath(path));
/**
 * Counts library requests so far, which tells a real refetch from a list that was merely drawn
 * again from the cache.
 */
const downloads = () =>
  service.requests.filter(({ path }) => path.startsWith("/api/songs/library")).length;

test("links choose the release and a text, and what was narrowed before is not carried over", async () => {
  await openApp("/songs?release=phoenix2&q=halogen", "mina");
  expect(search()).toHaveDisplayValue("halogen");
  expect(await screen.findByText(/^1 of 70 songs/)).toBeOnTheScreen();

  // The player types over the linked text, and then the same link is followed again. It has to win
  // over what was typed, although its address is the one the page was opened with.
  await userEvent.clear(search());
  await userEvent.type(search(), "tide");
  await follow("/songs?release=phoenix2&q=halogen");
  expect(search()).toHaveDisplayValue("halogen");
  await userEvent.clear(search());
  expect(await screen.findByText(/^70 songs/)).toBeOnTheScreen();

  await press(/^Show \d+ Phoenix 2 arcade charts not yet passed$/);
  expect(
    await screen.findByRole("button", { name: "Show all Phoenix 2 charts" }),
  ).toBeOnTheScreen();
  // Going to all songs and back must drop the remaining-only switch, so all 70 songs are counted
  // again.
  await pressTab("All songs");
  expect(await screen.findByText(/^420 songs/)).toBeOnTheScreen();
  await pressTab("Phoenix 2 songs");
  expect(await screen.findByText(/^70 songs/)).toBeOnTheScreen();
});

test("the library is refetched on return from a chart, and stays when that fails", async () => {
  await openApp("/songs?q=halogen", "mina");
  await press("Halogen XIV, Double 18");
  expect(await screen.findByText("Notes on this chart")).toBeOnTheScreen();
  expect(downloads()).toBe(1);
  // The cache forgets what nobody has watched for five minutes.
  await act(async () => jest.advanceTimersByTime(400_000));
  // The 400,000 ms that just passed are more than five minutes, which is 300,000 ms. The refetch
  // now fails, and the songs must stay visible beside the error.
  for (let i = 0; i < 3; i++) service.next("/api/songs/library", { status: 503 });
  await act(async () => router.back());
  expect(downloads()).toBe(2);
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.getByText("Halogen XIV")).toBeOnTheScreen();
});

test("another look at the score sync says that it runs", async () => {
  for (let i = 0; i < 3; i++) service.next("/api/piugame/sync-status", { status: 503 });
  await openApp("/songs?release=phoenix2", "mina");
  const retry = "Retry Phoenix 2 score sync status";
  await screen.findByRole("button", { name: retry }, { timeout: 8000 });
  // Holding the answer keeps the request open until answer is called, so the text shown in between
  // can be checked.
  const answer = service.hold("/api/piugame/sync-status");
  await press(retry);
  expect(screen.getByText(/^Checking score sync status/)).toBeOnTheScreen();
  await act(async () => answer());
  expect(await screen.findByText(/^Synced/)).toBeOnTheScreen();
});
