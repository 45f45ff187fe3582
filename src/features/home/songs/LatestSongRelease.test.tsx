/*
 * Checks that the link to all new songs clears the search a tile left in the library: 1 of 70
 * songs before, 70 after.
 */
import { screen } from "expo-router/testing-library";
import { openApp, press } from "../../../../test/openApp";

test("the link to all new songs shows all of them, also after one of them was opened", async () => {
  await openApp("/", "mina");
  await press(/^Halogen XIV [^#]*$/);
  expect(await screen.findByText(/^1 of 70 songs/)).toBeOnTheScreen();
  await press("Home", "tab");
  await press("View all Phoenix 2 exclusive songs");
  expect(await screen.findByText(/^70 songs/)).toBeOnTheScreen();
});
