/*
 * Hands links to the running app through the listener it registered, and checks which page shows
 * while the `/api/auth/me` request is held, answered or failing. `tap` needs that listener, so
 * `openApp` comes first; `settle` runs the follow-up work before anything is expected.
 */
import { act, screen } from "@testing-library/react-native";
import { goBack } from "@/shell/openPath";
import { openApp, service } from "../../test/openApp";

type Listener = (link: { url: string }) => void;
let handOver: Listener;

// Replaced while this module loads, so that the app finds it when it subscribes; a later
// subscription overwrites `handOver`.
jest.requireMock("expo-linking").addEventListener = (_: "url", listener: Listener) => {
  handOver = listener;
  return { remove() {} };
};

const settle = (start: () => void) =>
  act(async () => {
    start();
    await jest.advanceTimersByTimeAsync(50);
  });

const tap = (path: string) => settle(() => handOver({ url: `https://tavoro.example${path}` }));

test.each([
  ["/song/6", "/song/6"],
  ["/dojo/check-in?machine=1", "/dojo/check-in"],
  ["/@juno", "/profile/@juno"],
  ["/youtube-callback?youtube=connected", "/"],
])("%s, tapped during the start and again, opens once above the tabs", async (link, page) => {
  const restore = service.hold("/api/auth/me");
  await openApp("/", "mina");
  await tap(link);
  await tap(link);
  expect(screen).toHavePathname("/");
  await settle(restore);
  await tap(link);
  expect(screen).toHavePathname(page);
  // One step back reaches the start page only if three taps have stacked the page once.
  await act(async () => goBack());
  expect(screen).toHavePathname("/");
});

test("a channel shows once its link back has come, although its page no longer waits for that", async () => {
  await openApp("/account", "mina");
  await screen.findByText("Connect YouTube");
  const body = { configured: true, linked: true, channel_title: "Mina’s pads" };
  // Queued after the page has shown its unlinked state, so that the refetch caused by the link
  // gets this answer.
  service.next("GET /api/youtube/status", { status: 200, body });
  await tap("/youtube-callback?youtube=connected");
  expect(await screen.findByText("Mina’s pads")).toBeOnTheScreen();
});

test.each([
  ["/song/6", "/song/6"],
  ["/lists", "/login"],
])("%s, tapped during a start that fails, leads to %s", async (link, page) => {
  for (let i = 0; i < 3; i++) service.next("/api/auth/me", { status: 502, body: "" });
  await openApp("/", "mina");
  await tap(link);
  expect(screen).toHavePathname("/");
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(screen).toHavePathname(page);
  await act(async () => goBack());
  expect(screen).toHavePathname("/login");
});
