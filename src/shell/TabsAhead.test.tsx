/*
 * Opens the app on its home tab, lets time pass without a touch, and counts the requests that
 * drawing the other tabs ahead has caused.
 */
import { screen } from "@testing-library/react-native";
import { openApp, service } from "../../test/openApp";

jest.mock("./TabsAhead", () => jest.requireActual("./TabsAhead"));

const reads = (path: string) => service.requests.filter((each) => each.path.startsWith(path));

test("the other tabs read what they show first, once, and leave the rest until they are opened", async () => {
  await openApp("/", "mina");
  // Ample for four tabs: each needs about half a second besides its loading.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(screen.getByText("UPCOMING EVENTS")).toBeOnTheScreen();
  expect(reads("/api/social/feed")).toHaveLength(1);
  expect(reads("/api/songs/library")).toHaveLength(1);
  expect(reads("/api/songs/tiers/meta")).toHaveLength(1);
  expect(reads("/api/piugame/recently-played")).toHaveLength(2);
  // Belongs to what waits for a real visit.
  expect(reads("/api/songs/analytics/rankings")).toHaveLength(0);
});
