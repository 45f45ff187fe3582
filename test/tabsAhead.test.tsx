/*
 * Checks which reads the app makes for tabs that nobody has opened yet, and what those tabs show
 * once they are opened. The tests set up the connection or queue failures first, then open the
 * app, let fake time pass and count the requests that the service has recorded by the start of
 * their path. Failures have to be queued before `openApp`, because the reads begin with it.
 */
import NetInfo from "@react-native-community/netinfo";
import { screen } from "@testing-library/react-native";
import { heatmapYears } from "@/features/profile/heatmap/heatmap";
import { openApp, press, service } from "./openApp";

jest.mock("@/shell/TabsAhead", () => jest.requireActual("@/shell/TabsAhead"));

/** Whether the player pays for data. */
function meter(isConnectionExpensive: boolean) {
  // Only the fields that these tests need are filled in, hence the cast.
  const state = { isConnected: true, details: { isConnectionExpensive } };
  jest.mocked(NetInfo.fetch).mockResolvedValue(state as never);
}

const reads = (path: string) => service.requests.filter((each) => each.path.startsWith(path));

test("the other tabs read what they show first, once, and leave the rest until they are opened", async () => {
  meter(false);
  await openApp("/", "mina");
  await jest.advanceTimersByTimeAsync(10_000);
  expect(screen.getByText("UPCOMING EVENTS")).toBeOnTheScreen();
  expect(reads("/api/social/feed")).toHaveLength(1);
  expect(reads("/api/songs/library")).toHaveLength(1);
  expect(reads("/api/songs/tiers/meta")).toHaveLength(1);
  // The latest ones, and those of each year into which the profile's half year reaches.
  const plays = 1 + heatmapYears(Date.now()).length;
  // If the half year reaches into two calendar years, that makes 1 + 2 = 3 reads.
  expect(reads("/api/piugame/recently-played")).toHaveLength(plays);
  expect(reads("/api/songs/analytics/rankings")).toHaveLength(0);
});

test("on mobile data, a year of plays isn't read ahead", async () => {
  meter(true);
  await openApp("/", "mina");
  await jest.advanceTimersByTimeAsync(10_000);
  expect(reads("/api/songs/tiers/meta")).toHaveLength(1);
  expect(reads("/api/piugame/recently-played")).toHaveLength(0);
});

test("what failed before anybody opened its tab isn't shown as a failure, but read again", async () => {
  // Three failures use up the three reads expected below, so the fourth, made on opening the tab,
  // succeeds.
  for (let time = 0; time < 3; time++) service.next("/api/social/feed", { status: 500 });
  await openApp("/", "mina");
  await jest.advanceTimersByTimeAsync(20_000);
  expect(reads("/api/social/feed")).toHaveLength(3);
  // The feed's tab is still covered here, and a plain query would pass over hidden elements.
  expect(screen.queryByText("Try again", { includeHiddenElements: true })).toBeNull();
  await press("Feed", "tab");
  expect(reads("/api/social/feed")).toHaveLength(4);
});

test("a service that can't even answer the open page isn't asked for the other tabs", async () => {
  for (let time = 0; time < 3; time++) service.next("/api/dashboard", { status: 500 });
  await openApp("/", "mina");
  await jest.advanceTimersByTimeAsync(20_000);
  expect(reads("/api/dashboard")).toHaveLength(3);
  expect(reads("/api/social/feed")).toHaveLength(0);
  await press("Try again");
  await jest.advanceTimersByTimeAsync(5_000);
  expect(reads("/api/social/feed")).toHaveLength(1);
});

test("a tab that was covered for long comes back with what it had", async () => {
  await openApp("/feed", "mina");
  const [post] = await screen.findAllByText("cleared a chart");
  await press("Home", "tab");
  await jest.advanceTimersByTimeAsync(600_000);
  // With the new read held back, the post can only come from what the tab already had. It is also
  // the same element as before, so the tab must have stayed mounted.
  const release = service.hold("/api/social/feed");
  await press("Feed", "tab");
  expect(post).toBeOnTheScreen();
  release();
});
