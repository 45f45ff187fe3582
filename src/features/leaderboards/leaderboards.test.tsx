/*
 * Opens the app at a path, presses and types as a user would, and checks the screen and the
 * requests sent. The tests cover how links, the chosen board, the release and the typed search
 * affect one another, then paging and malformed records. Answers can be held back or replaced for
 * a path, which lets a test act while a page is still loading.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openApp, press, sent, service } from "../../../test/openApp";

/**
 * Opening a path changes state in the app, so it runs inside act and the updates are done before
 * the next step.
 */
const follow = (path: string) => act(async () => openPath(path));
/**
 * Waits until the button is there and selected, so awaiting it is already a check.
 */
const selected = (name: string | RegExp) => screen.findByRole("button", { name, selected: true });
const search = () => screen.findByPlaceholderText("Search song in this level");

// The client is shared by the tests, and answers cached in one would otherwise spare the next its
// requests.
beforeEach(() => queryClient.clear());

test("each chart's page opens its own top 100, also after another board was chosen", async () => {
  // The id is looked up by title, mode and level, as a song has a page for its chart and not for
  // its title alone.
  const chartPage = (title: string, mode: string, level: number) =>
    links.song(Number(service.world.songs.find(title, mode, level)?.id));
  await openApp(chartPage("Paper Lantern", "Double", 20), "mina");
  await press("View leaderboard");
  expect(await screen.findByRole("heading", { name: "Paper Lantern" })).toBeOnTheScreen();
  expect(screen.getByText("OVER board · 100 entries")).toBeOnTheScreen();
  await press("Close");
  await press("My Top 100");

  await follow(chartPage("Thunder Drumline", "Single", 22));
  await press("View leaderboard");
  expect(await screen.findByRole("heading", { name: "Thunder Drumline" })).toBeOnTheScreen();
  await press("Close");
  await press("My Top 100");
  // The title is in lower case on purpose: the chart must be found all the same.
  await follow(links.leaderboards({ tab: "over20", level: 22, song: "thunder drumline" }));
  expect(await screen.findByRole("heading", { name: "Thunder Drumline" })).toBeOnTheScreen();
  await press("Close");

  // The first bare link differs from the chart link before it, so the boards start over at
  // Pumbility. The second equals the first, so My Top 100 stays chosen.
  await follow(links.leaderboards());
  await selected("Pumbility");
  await press("My Top 100");
  await follow(links.leaderboards());
  await selected("My Top 100");
});

test("the release outlasts a look at another board, but not a link", async () => {
  // The tab is in capitals because readLink lowers its case. Level 28 has no chart once the
  // release is narrowed, so level 25 is expected to take its place.
  await openApp("/leaderboards?tab=OVER20&level=28", "mina");
  await press("Over 20, showing all charts. Change filter");
  await press(/^Phoenix 2 only/);
  expect(await screen.findByRole("tab", { name: /^Level 25/, selected: true })).toBeOnTheScreen();
  await press("Vive de Devuv");
  expect(await screen.findByText("mina (you)")).toBeOnTheScreen();
  await press("Over 20");
  await selected("Over 20, showing Phoenix 2 only. Change filter");
  // The spaces around the title must be gone when it lands in the search field.
  await follow(links.leaderboards({ tab: "over20", level: 20, song: " No such song " }));
  await selected("Over 20, showing all charts. Change filter");
  expect(await screen.findByDisplayValue("No such song")).toBeOnTheScreen();
  expect(screen.getByText("No songs match this filter.")).toBeOnTheScreen();
});

test("what is typed stays when the linked chart isn't found, and another level forgets the link", async () => {
  const path = "/api/piugame/leaderboards/over20/charts";
  // Holding the charts back gives time to type before the link is looked up. The typed "neon" must
  // then win over the link's "nowhere".
  const release = service.hold(path);
  await openApp("/leaderboards?tab=over20&level=20&song=nowhere", "mina");
  await userEvent.type(await search(), "neon");
  await act(async () => release());
  expect(await screen.findByText("NEON TIDE")).toBeOnTheScreen();
  expect((await search()).props.value).toBe("neon");

  // Level 21 is pressed while the charts of level 23 are still held back. Its list has a Neon Tide
  // too, yet no top 100 may open.
  const releaseNext = service.hold(path);
  await follow(links.leaderboards({ tab: "over20", level: 23, song: "Neon Tide" }));
  await press(/^Level 21/, "tab");
  await act(async () => releaseNext());
  expect(await screen.findByRole("button", { name: "Neon Tide, Single 21" })).toBeOnTheScreen();
  expect(screen.queryByText(/^OVER board/)).toBeNull();
});

test("the own places come page by page, from the first on each visit", async () => {
  // Coming back mounts the tab anew at page 1. That page is still cached, so only two requests are
  // expected in all.
  await openApp("/leaderboards?tab=mytop100", "mina");
  await press("Next");
  expect(await screen.findByText("Page 2 / 3")).toBeOnTheScreen();
  await press("Vive de Devuv");
  await press("My Top 100");
  expect(await screen.findByText("Page 1 / 3")).toBeOnTheScreen();
  expect(sent(/my-top100/).map(([line]) => line.replace(/.*\?/, ""))).toEqual([
    "page=1&limit=50",
    "page=2&limit=50",
  ]);

  // Others have won so many places that only one page is left.
  const left = { rows: [], total_pages: 1 };
  // Page 2 is dropped from the cache so that Next really asks for it. The answer knows of one page
  // only, which sends the tab back to page 1, whose cached answer still says 3.
  service.next("/api/piugame/leaderboards/my-top100", { status: 200, body: left });
  queryClient.removeQueries({ queryKey: ["leaderboards-mytop100", 2] });
  await press("Next");
  expect(await screen.findByText("Page 1 / 3")).toBeOnTheScreen();
});

test("odd records take their own place at most", async () => {
  const boards = "/api/piugame/leaderboards";
  // A null and fields of the wrong type stand in for bad records. The chart that can still be read
  // must be shown and open its board.
  const odd = [null, { chart_id: 5, chart_key: "k", song_title: 1949, level: "20", mode: {} }];
  service.next(`${boards}/over20/charts`, { status: 200, body: { charts: odd } });
  // Of these three the null isn't counted, hence "2 entries" below.
  const scores = [null, { rank: "1", player_name: 404, score: "998000", grade: [] }, { rank: 2 }];
  service.next(`${boards}/over20/chart`, { status: 200, body: { scores } });
  await openApp("/leaderboards?tab=over20", "mina");
  await press(/^1949/);
  expect(await screen.findByText("998,000")).toBeOnTheScreen();
  expect(screen.getByText("OVER board · 2 entries")).toBeOnTheScreen();
  expect(sent(/chart_key=k$/)).toHaveLength(1);
});
