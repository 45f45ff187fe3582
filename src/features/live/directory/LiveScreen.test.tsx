/*
 * Runs the live page inside the whole app and checks both what it shows and what it sends.
 * `service.next` sets the answer to a coming request and `service.hold` keeps one back until the
 * returned function is called, so both must come before the press that sends it. Where age
 * matters, a test moves `Date.now` forward instead of waiting.
 */
import { focusManager } from "@tanstack/react-query";
import { act, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

/**
 * The pattern is anchored at both ends, so posts to longer paths below a session don't count.
 */
const bodies = () => sent(/^POST \/api\/live\/sessions$/).map(([, body]) => body);
/**
 * Typing adds to what the field holds: " Rain" and then " " make " Rain ".
 */
const type = (label: string, text: string) =>
  userEvent.type(screen.getByLabelText(label), text, { skipPress: true });

/** The sheet's button. The page's own, which opens the sheet, comes before it. */
const goLive = () =>
  userEvent.press(screen.getAllByRole("button", { name: "GO LIVE" }).at(-1) as never);

test("going live opens the room; after a failure nothing typed is lost", async () => {
  await openApp("/live", "mina");
  await press("GO LIVE");
  await type("Title (optional)", " Rain");
  service.next("POST /api/live/sessions", { status: 409, body: { error: "The cabinet is off" } });
  await goLive();
  expect(await screen.findByText("The cabinet is off")).toBeOnTheScreen();
  await type("Title (optional)", " ");
  await press("Close");
  // The sheet is closed by now, so the last GO LIVE button is the page's own. This press opens the
  // sheet again and sends nothing.
  await goLive();
  expect(screen.getByLabelText("Title (optional)")).toHaveProp("value", " Rain ");

  const answer = service.hold("POST /api/live/sessions");
  await goLive();
  // The request is still held back, and Close must not take the sheet away meanwhile.
  await press("Close");
  expect(screen.getByText("Start a live session")).toBeOnTheScreen();
  await act(async () => answer());
  const wish = { title: "Rain", is_unlisted: false, session_type: "live" };
  // The refused attempt counts too, hence two equal bodies. The title goes out trimmed, though the
  // field has kept its spaces.
  expect(bodies()).toEqual([wish, wish]);
  expect(screen).toHavePathname(expect.stringMatching(/^\/live\/\d+$/));

  await act(async () => router.back());
  expect(await screen.findByRole("link", { name: /Rain @mina/ })).toBeOnTheScreen();
  // After a success the draft is gone, unlike after the failure above.
  await goLive();
  expect(screen.getByLabelText("Title (optional)")).toHaveProp("value", "");
});

test("a session is tied to a stream of the linked channel, or to what is typed after it", async () => {
  await openApp("/live", "admin");
  await press("GO LIVE");
  await press(/^Friday night/);
  const field = screen.getByLabelText("Or paste a stream URL");
  expect(field).toHaveProp("value", expect.stringContaining("watch?v="));
  service.next("POST /api/live/sessions", { status: 500 });
  await goLive();
  // Emptying the field also lets go of the chosen stream: the next body has a `stream_url` and no
  // `youtube_broadcast_id`.
  await userEvent.clear(field);
  await type("Or paste a stream URL", " soon ");
  service.next("POST /api/live/sessions", { status: 400 });
  await goLive();
  await userEvent.clear(field);
  await type("Or paste a stream URL", " a.example ");
  await goLive();
  const rest = { is_unlisted: false, session_type: "live" };
  expect(bodies()).toEqual([
    { youtube_broadcast_id: expect.any(String), ...rest },
    { stream_url: "soon", ...rest },
    { stream_url: "https://a.example", ...rest },
  ]);
});

test("a stream that ends while the session is created leaves the reason for the refusal", async () => {
  await openApp("/live", "admin");
  await press("GO LIVE");
  await press(/^Friday night/);
  const refuse = service.hold("POST /api/live/sessions", { status: 409, body: { error: "Over" } });
  await goLive();
  // The list is emptied while the request is held, so the chosen stream vanishes before the
  // refusal comes in.
  service.next("/api/youtube/broadcasts", { status: 200, body: { broadcasts: [] } });
  await act(() => queryClient.refetchQueries({ queryKey: ["youtube-broadcasts"] }));
  await act(async () => refuse());
  expect(await screen.findByText("Over")).toBeOnTheScreen();
  expect(screen.getByLabelText("Or paste a stream URL")).toHaveProp("value", "");
});

test("a stream that was chosen the last time and is over by now isn't sent", async () => {
  await openApp("/live", "admin");
  await press("GO LIVE");
  await press(/^Friday night/);
  await press("Close");
  // Forty seconds on, the list from the first opening is too old to be used again, so the second
  // opening asks the service.
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + 40_000);
  service.next("/api/youtube/broadcasts", { status: 200, body: { broadcasts: [] } });
  await press("GO LIVE");
  await screen.findByText("No live or upcoming broadcasts found on your channel.");
  await goLive();
  expect(bodies()).toEqual([{ is_unlisted: false, session_type: "live" }]);
});

test("whoever is blocked meanwhile no longer sees the other's session on return to the app", async () => {
  await openApp("/live", "mina");
  const session = /@holly_golightfoot/;
  expect(await screen.findByRole("link", { name: session })).toBeOnTheScreen();
  // This changes the service's data directly, so the page can learn of it only by reading again.
  account("holly_golightfoot").blocked.push({ id: account("mina").id, at: 0 });
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + 20_000);
  // Regaining focus reloads only stale data, and 20 seconds is past the directory's `staleTime` of
  // 5. Focus has to be lost first, as only a change is announced.
  await act(async () => focusManager.setFocused(false));
  await act(async () => focusManager.setFocused(true));
  await waitFor(() => expect(screen.queryByRole("link", { name: session })).toBeNull());
});
