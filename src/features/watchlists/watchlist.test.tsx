import { screen, userEvent } from "@testing-library/react-native";
import { watchlistsOf } from "../../../demo/world/watchlists";
import { openApp, service } from "../../../test/openApp";

const idOf = (name: string) =>
  watchlistsOf(service.world).all.find((watchlist) => watchlist.name === name)?.id;
const press = async (name: string | RegExp) =>
  userEvent.press(await screen.findByRole("button", { name }));
const sent = (path: string) => service.requests.filter((request) => request.path.includes(path));

test("a watchlist is filled, ranked and emptied", async () => {
  await openApp(`/watchlist/${idOf("Doubles night")}`, "mina");
  expect(await screen.findByText("Nobody on this watchlist")).toBeOnTheScreen();
  await press("Add a player to this watchlist");
  const search = screen.getByPlaceholderText("Search the leaderboards…");
  await userEvent.type(search, "s");
  expect(sent("search/players")).toHaveLength(0);
  await userEvent.type(search, "iti.r");
  await press(/^Watch SITI.R/);
  expect(await screen.findByText(/^SITI\.R/)).toBeOnTheScreen();
  expect(search).toHaveDisplayValue("");

  await press(/^1 .*SITI.R/);
  expect(await screen.findByText(/^Global #\d+/)).toBeOnTheScreen();
  await press("Close");

  await userEvent.type(search, "siti.r");
  expect(await screen.findByText(/^No players found/)).toBeOnTheScreen();
  await press("Stop watching SITI.R");
  await press("Remove");
  expect(await screen.findByText("Nobody on this watchlist")).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: /^Watch SITI.R/ })).toBeOnTheScreen();
});

test("only a missing watchlist is told as missing", async () => {
  service.next("/api/watchlists/", { status: 404 });
  await openApp(`/watchlist/${idOf("Doubles night")}`, "mina");
  expect(await screen.findByText("Watchlist not found")).toBeOnTheScreen();
});
