/*
 * Walks through the titles tab of another player's profile in the running app, from a filled
 * ladder to an empty one and back.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, service } from "../../../../test/openApp";

test("a ladder without data leaves the way back to the others", async () => {
  const { world } = service;
  const player = world.byName("newcomer");
  const chart = world.songs.find("Paper Lantern", "Single", 18) ?? world.songs.charts[0];
  if (!player || !chart) throw new Error("The world has changed");
  // Added before the app opens, so the first fetch already finds it.
  world.plays.add(player, { chart, score: 990_000 });
  await openApp("/profile/@newcomer", "mina");
  await press("Titles", "tab");
  expect(await screen.findByText("ALL TITLES")).toBeOnTheScreen();
  // The viewer is "mina", so `isOwn` is false and the link must be missing.
  expect(screen.queryByText(/on PIUGAME/)).toBeNull();
  await press("DOUBLES", "tab");
  expect(screen.getByText("No title data — sync with PIUGame first.")).toBeOnTheScreen();
  // This press finds its tab only if the switch has outlived the empty ladder.
  await press("TOTAL", "tab");
  expect(screen.getByText("ALL TITLES")).toBeOnTheScreen();
});
