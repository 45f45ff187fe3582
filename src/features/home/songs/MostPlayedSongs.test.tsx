/*
 * Follows a most played song from the home page to its figures and on to the library, once with
 * figures and once with their request failing. The list is planned before each test, the figures
 * within it, as they are read only after the press.
 */
import { userEvent, within } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * The & and ? have a meaning in addresses, so a title that isn't encoded would arrive cut short.
 */
const song = { song_group_key: "a&b", title: "Why? & Because", play_count: 1 };
const stats = "/api/songs/tavoro-song-stats";

beforeEach(() => service.next("/api/songs/most-played", { status: 200, body: { songs: [song] } }));

test("a song opens its figures, and from there the library, with its title whole", async () => {
  // Each chart covers another case: one without a best play, a UCS chart whose best lacks
  // `passing` and so reads as an attempt, and a pass without a grade, whose SS has to come from a
  // score given as a string.
  const charts = [
    { mode: "Single", level: 18, plays: 2, players: 1, passes: 0 },
    {
      mode: "UCS",
      level: 20,
      plays: 1,
      players: 1,
      passes: 1,
      best: { username: "dax", score: 7e5 },
    },
    { mode: "Double", level: 20, best: { username: "mina", score: "981234", passing: true } },
  ];
  service.next(stats, { status: 200, body: { total_plays: 1, players: 1, charts } });
  await openApp("/songs?release=phoenix2", "mina");
  await press("Home", "tab");
  await press("Why? & Because Unknown artist #1 1 play");
  expect(await screen.findByText("1 play · 1 player at Tavoro")).toBeOnTheScreen();
  expect(sent(/tavoro-song-stats/)[0]?.[0]).toMatch(/\?title=Why%3F%20%26%20Because$/);
  expect(screen.getByLabelText("Single 18, 2 plays, 1 player, 0 passes")).toBeOnTheScreen();
  expect(screen.getByText("C20")).toBeOnTheScreen();
  expect(screen.getByText("best attempt")).toBeOnTheScreen();
  expect(within(screen.getByLabelText(/^Double 20, /)).getByText("SS")).toBeOnTheScreen();

  await press("Open song page");
  expect(screen.queryByText("Open song page")).toBeNull();
  expect(screen).toHavePathname("/songs");
  expect(screen.getByPlaceholderText("Search title or artist…")).toHaveDisplayValue(song.title);
  // The release that was chosen before doesn't hide the song.
  expect(screen.getByRole("tab", { name: "All songs" })).toBeSelected();
});

test("figures that can't be loaded leave the way to the song open", async () => {
  // Three failures in a row, since the request is repeated before the error shows. The timeout
  // below allows for the pauses in between.
  for (let i = 0; i < 3; i++) service.next(stats, { status: 500 });
  await openApp("/", "mina");
  await press(/^Why/);
  const failure = "Could not load the community stats.";
  expect(await screen.findByText(failure, {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: "Open song page" })).toBeEnabled();
  await userEvent.press(screen.getByRole("button", { name: "Close" }));
  expect(screen.queryByText(failure)).toBeNull();
});
