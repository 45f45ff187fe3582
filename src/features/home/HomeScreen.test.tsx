/*
 * Tests the home page within the whole app, which openApp starts at a path for a user. Answers of
 * the service are held back, queued or replaced, time is moved by fake timers, and the texts on
 * screen tell which blocks are drawn.
 */
import { focusManager } from "@tanstack/react-query";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { dayMs } from "@/lib/time/instants";
import { openApp, service } from "../../../test/openApp";

/**
 * The async variant lets promises settle between timers, and act applies the React updates they
 * cause.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("blocks appear together, also when home was opened behind another page", async () => {
  const release = service.hold("/api/notices");
  await openApp("/song/412", "mina");
  await pass(2_000);
  await act(async () => router.back());
  await pass(500);
  // Only the notices are held, yet the events have to be missing too: the first blocks wait for
  // each other.
  expect(screen.queryByText("UPCOMING EVENTS")).toBeNull();
  release();
  await pass(100);
  expect(screen.getByText("UPCOMING EVENTS")).toBeOnTheScreen();
  expect(screen.getByText("Shoes on the pads, please")).toBeOnTheScreen();
});

test("on a slow connection something turns until there is more than the tiles", async () => {
  const release = service.hold("/api/social/recent-activity");
  // The function that would release the dashboard is dropped, so it stays out for the whole test
  // and the activity alone has to end the loading.
  service.hold("/api/dashboard");
  await openApp("/", "mina");
  await pass(3_000);
  screen.getByRole("progressbar", { name: "Loading" });
  expect(screen.queryByText("UPCOMING EVENTS")).toBeNull();
  release();
  await pass(500);
  screen.getByText("UPCOMING EVENTS");
  expect(screen.queryByRole("progressbar", { name: "Loading" })).toBeNull();
});

test("of all that couldn't be loaded only the dashboard says so, and brings the rest back", async () => {
  const { fetch } = globalThis;
  // A response body can be read only once, hence the clone for each request below.
  const down = Response.json({ error: "Back soon" }, { status: 503 });
  globalThis.fetch = async (input, init) =>
    /dashboard|events|notices|releases|song-of-week\?/.test(String(input))
      ? down.clone()
      : fetch(input, init);
  await openApp("/", "mina");
  await pass(8_000);
  await screen.findByText("TODAY'S HIGHLIGHTS");
  // getByRole throws on more than one match, so this also proves that a single block offers the
  // retry.
  const retry = screen.getByRole("button", { name: "Try again" });
  globalThis.fetch = fetch;
  await userEvent.press(retry);
  await screen.findByText("UPCOMING EVENTS");
  await screen.findByText("Shoes on the pads, please");
});

test("come back to on the next day, the page has that day's news", async () => {
  await openApp("/", "mina");
  await screen.findByText("TODAY'S HIGHLIGHTS");
  await act(async () => focusManager.setFocused(false));
  // The clock moves while the app counts as unfocused, so the return finds news of a former day.
  jest.setSystemTime(Date.now() + dayMs);
  service.next("/api/notices", { status: 200, body: [{ id: 1, title: "Good morning" }] });
  service.next("/api/social/daily-highlights", { status: 200, body: {} });
  await act(async () => focusManager.setFocused(true));
  await screen.findByText("Good morning");
  await waitFor(() => expect(screen.queryByText("TODAY'S HIGHLIGHTS")).toBeNull());
  // Gives up the forced state, which would otherwise last into later tests.
  focusManager.setFocused(undefined);
});
