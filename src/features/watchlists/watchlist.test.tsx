/*
 * Drives the watchlist page through the whole app, with planned answers from the test service
 * standing in for failures. Both helpers leave the page open: openEmpty picks a list without
 * players and returns the path that adding one posts to, and search then opens the player search
 * and types into it. A planned answer has to be queued before the press or page load that uses it
 * up.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { links } from "@/shell/links";
import { watchlistsOf } from "../../../demo/world/watchlists";
import { openApp, press, sent, service } from "../../../test/openApp";

/** Opens a watchlist on which nobody is yet. */
async function openEmpty() {
  // Without an empty watchlist in the world this falls back to id 0.
  const id = watchlistsOf(service.world).all.find(({ players }) => !players.length)?.id ?? 0;
  await openApp(links.watchlist(id), "mina");
  return `/api/watchlists/${id}/players`;
}

async function search(name: string) {
  await press("Add a player to this watchlist");
  const field = screen.getByPlaceholderText("Search the leaderboards…");
  await userEvent.type(field, name);
  return field;
}

/**
 * Matches a row by its spoken name, which starts with the rank: the only player on the list is 1.
 */
const open = /^1 .*SITI.R/;

test("a watchlist is filled, ranked and emptied", async () => {
  await openEmpty();
  expect(await screen.findByText("Nobody on this watchlist")).toBeOnTheScreen();
  const field = await search("s");
  // One letter is too short to search for, so no request has gone out yet.
  expect(sent(/search\/players/)).toEqual([]);
  // Typing adds to the "s" already there, which makes "siti.r".
  await userEvent.type(field, "iti.r");
  await press(/^Watch SITI.R/);
  await press(open);
  expect(await screen.findByText(/^Global #\d+/)).toBeOnTheScreen();
  await press("Close");
  expect(field).toHaveDisplayValue("");

  await userEvent.type(field, "siti.r");
  expect(await screen.findByText(/^No players found/)).toBeOnTheScreen();
  await press("Stop watching SITI.R");
  await press("Remove");
  expect(await screen.findByText("Nobody on this watchlist")).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: /^Watch SITI.R/ })).toBeOnTheScreen();
});

test("only a player who isn't on the watchlist afterwards could not be added", async () => {
  const path = await openEmpty();
  const field = await search("siti.r");
  service.next(`POST ${path}`, { status: 502 });
  await press(/^Watch SITI.R/);
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  expect(field).toHaveDisplayValue("siti.r");

  // This time the player is on the list in spite of the 502, so the row counts and no error may
  // show.
  service.next(`POST ${path}`, { status: 502, afterwards: true });
  await press(/^Watch SITI.R/);
  expect(await screen.findByRole("button", { name: open })).toBeOnTheScreen();
  expect(screen.queryByText("Planned failure 502")).toBeNull();
  expect(field).toHaveDisplayValue("");
});

test("only a missing watchlist is told as missing", async () => {
  service.next("/api/watchlists/", { status: 404 });
  await openEmpty();
  expect(await screen.findByText("Watchlist not found")).toBeOnTheScreen();
});
