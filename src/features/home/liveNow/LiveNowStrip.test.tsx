/*
 * Opens the whole app against a prepared service and a fake clock, and follows the strip through a
 * first answer, a failed refresh, a visit to another page and the return. The number of requests
 * sent shows when the strip asks again and when it rests.
 */
import { act } from "@testing-library/react-native";
import { router } from "expo-router";
import { screen } from "expo-router/testing-library";
import { openApp, press, sent, service } from "../../../../test/openApp";

const asked = () => sent(/^GET \/api\/live\/sessions\?limit=6$/).length;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const answer = (...sessions: object[]) =>
  service.next("/api/live/sessions", { status: 200, body: { sessions } });

test("the strip follows who is live while home is shown, and rests behind other pages", async () => {
  answer(
    { session: { id: 1, status: "live" }, last_play: { score: 0 } },
    { session: { id: 2, status: "ended", title: "Over" } },
    { session: { id: 3, status: "live", title: { not: "a text" } }, host: { username: "dax" } },
  );
  await openApp("/", "mina");
  expect(await screen.findByText("Player live")).toBeOnTheScreen();
  expect(screen.getByText("dax live")).toBeOnTheScreen();
  expect(screen.queryByText("Over")).toBeNull();

  // The failed refresh counts as the second request, and the sessions already shown have to stay.
  service.next("/api/live/sessions", { status: 500 });
  await wait(30_000);
  expect(asked()).toBe(2);
  expect(screen.getByText("Player live")).toBeOnTheScreen();

  await press(/Player live/, "link");
  expect(screen).toHavePathname("/live");
  await wait(120_000);
  expect(asked()).toBe(2);

  // Only an ended session comes back this time, so the heading has to go along with the cards.
  answer({ session: { id: 2, status: "ended" } });
  await act(async () => router.back());
  await wait(0);
  expect(asked()).toBe(3);
  expect(screen.queryByText("LIVE NOW")).toBeNull();
});
