/*
 * Plays through the weekly challenge page in the whole app: links, filters, the end of a week,
 * syncing, and the sheets for charts and videos. Before each test the query cache is emptied and
 * mina gets a few plays in the running week. Tests then steer the service by queuing answers with
 * next, holding one back with hold, or adding plays to its world. Queued answers are used up by
 * the following board requests, so they must be in place before the page asks.
 */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { refreshAll } from "@/api/cache";
import { queryClient } from "@/api/queryClient";
import { openReplay } from "@/kit/score/shownPlay";
import { minuteMs } from "@/lib/time/instants";
import { links } from "@/shell/links";
import { goBack, openPath } from "@/shell/openPath";
import type { Account } from "../../../demo/world/accounts";
import { runningChallenge } from "../../../demo/world/challenges/challenges";
import { day } from "../../../demo/world/time";
import { weekKeyOf } from "../../../demo/world/weeks";
import { openApp, press, sent, service } from "../../../test/openApp";

/**
 * The start of each board's address, whichever week follows, so a planned answer also meets
 * "week/current".
 */
const board = "/api/weekly-challenges/week/";
const follow = (path: string) => act(async () => openPath(path));
/**
 * Finds a tab only if it is the selected one, so waiting for it is already the check.
 */
const chosen = (name: string) => screen.findByRole("tab", { name, selected: true });

// The client is shared by the tests, and a board cached by one of them would be shown in the next.
beforeEach(() => {
  queryClient.clear();
  // Early on a Monday, hardly anybody has played yet.
  const { main, coop } = runningChallenge(service.world).pool;
  // Two charts of the main pool and one of the co-op pool give mina plays in both divisions.
  const charts = [...main.slice(0, 2), ...coop.slice(0, 1)];
  const plays = charts.map((chart) => ({ chart, score: 950_000 }));
  service.world.plays.add(service.world.byName("mina") as Account, plays);
});

/**
 * Seven days back from now always falls in the week before the running one.
 */
const lastWeek = weekKeyOf(Date.now() - 7 * day);

test.each([
  ["the running week", {}, "LIVE", "Singles + Doubles"],
  ["its co-op division", { division: "coop" }, "LIVE", "Co-Op"],
  ["an old week", { weekKey: lastWeek }, "FINALIZED", "Singles + Doubles"],
])("a link opens %s without filters, each time", async (_, query, status, division) => {
  await openApp("/", "mina");
  // The same link is followed from three different pages. Each round ends by switching the
  // division and setting a filter, so the next round fails if the link brings back what was left
  // there.
  for (const page of [links.home(), links.songs(), links.profile({ name: "newcomer" })]) {
    await follow(page);
    await follow(links.weeklyChallenges(query));
    await screen.findByText(status);
    await chosen(division);
    await chosen("Everyone");
    await press(division === "Co-Op" ? "Singles + Doubles" : "Co-Op", "tab");
    await press("Intermediate", "tab");
  }
});

test("coming back from a profile finds the page as it was", async () => {
  await openApp("/", "mina");
  await press(/^Co-op division/, "link");
  await press(/^Pick week/);
  // Skips the first finished week and takes the one after it.
  const [, last] = await screen.findAllByText("FINALIZED");
  await userEvent.press(last as never);
  // Both the running week and the list of weeks have gone.
  await waitFor(() => expect(screen.queryByText("LIVE")).toBeNull());
  await screen.findByText("FINALIZED");
  // The lookahead rejects names with "mina" in them, which leaves the link of another player,
  // ending in "clear" or "clears".
  const [player] = await screen.findAllByRole("link", { name: /^(?!.*mina).* clears?$/ });
  await userEvent.press(player as never);
  await screen.findByRole("tab", { name: "Overview" });
  await act(async () => goBack());
  await chosen("Co-Op");
  expect(screen.getByText("FINALIZED")).toBeOnTheScreen();
});

test("filters leave a way back from an empty board and from one that can't be loaded", async () => {
  await openApp("/weekly-challenges", "mina");
  await screen.findByText("LIVE");
  // This week has neither charts nor rows, so only the set filter keeps the leaderboard and its
  // tabs on the page.
  const week = { week_key: "2026-W09", status: "active" };
  service.next(board, { status: 200, body: { week, leaderboard: [] } });
  await press("Advanced", "tab");
  expect(await screen.findByText("No charts in this week")).toBeOnTheScreen();
  // A failed board is asked for again before the error shows, hence several failures in a row and
  // a wait of up to 8 seconds.
  for (let attempt = 0; attempt < 3; attempt++) service.next(board, { status: 500 });
  await press("Singles", "tab");
  expect(await screen.findByText("Planned failure 500", {}, { timeout: 8_000 })).toBeOnTheScreen();
  // "All" takes back "Singles" and "Everyone" takes back "Advanced", which leads to the unfiltered
  // board again.
  await press("All", "tab");
  await press("Everyone", "tab");
  expect(await screen.findByText("YOUR WEEK")).toBeOnTheScreen();
  // The part after the question mark shows that the second filter was sent along with the first
  // and didn't replace it.
  expect(sent(/week\/current/).map(([line]) => line.split("?")[1])).toContain(
    "chart_mode=single&leaderboard_mode=single&skill_family=advanced&division=main",
  );
});

test("a page left open over the end of the week turns to the next one", async () => {
  // The answer still says "active" though its end is nine seconds past, so ENDED can only come
  // from the clock.
  const ended = new Date(Date.now() - 9_000).toISOString();
  const week = { week_key: "2026-W09", status: "active", ends_at_utc: ended };
  service.next(board, { status: 200, body: { week, leaderboard: [] } });
  await openApp("/weekly-challenges", "mina");
  expect(await screen.findByText("ENDED")).toBeOnTheScreen();
  expect(screen.queryByText("LIVE")).toBeNull();
  // Nothing is pressed here: the page has to ask again by itself, and the one planned answer is
  // used up by then.
  expect(await screen.findByText("LIVE", {}, { timeout: 4_000 })).toBeOnTheScreen();
});

test("a phone that is ahead asks each minute until the service has the next week", async () => {
  const ended = new Date(Date.now() - minuteMs).toISOString();
  const week = { week_key: "2026-W09", status: "active", ends_at_utc: ended };
  // The loop runs once for each of the two characters, not twelve times, so the first two requests
  // get the ended week and the third gets the running one.
  for (const _ of "12") service.next(board, { status: 200, body: { week, leaderboard: [] } });
  await openApp("/weekly-challenges", "mina");
  expect(await screen.findByText("ENDED")).toBeOnTheScreen();
  const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * minuteMs));
  // Two minutes bring the second and third requests, and the third has the new week.
  await pass(2);
  expect(screen.getByText("LIVE")).toBeOnTheScreen();
  // With a running week on the page the asking stops, so the number of requests stays at three
  // after two more minutes.
  await pass(2);
  expect(sent(/week\/current/)).toHaveLength(3);
});

test("the board follows a sync", async () => {
  const { world } = service;
  await openApp("/weekly-challenges", "newcomer");
  await screen.findByText("LIVE");
  expect(screen.queryByText("YOUR WEEK")).toBeNull();
  // On all charts, since only the first rows of a long board are drawn.
  const plays = runningChallenge(world).pool.main.map((chart) => ({ chart, score: 1e6 }));
  // The open page knows nothing of plays added to the world until refreshAll makes it fetch the
  // board anew.
  world.plays.add(world.byName("newcomer") as Account, plays);
  refreshAll(queryClient, { scores: true });
  expect(await screen.findByText("YOUR WEEK")).toBeOnTheScreen();
  expect(screen.getByRole("link", { name: /newcomer \(you\)/ })).toBeOnTheScreen();
});

test("a chart opens with its own scores, and a score with its card", async () => {
  const charts = runningChallenge(service.world).pool.main.map(({ song }) => song.title);
  await openApp("/weekly-challenges", "mina");
  // Only the chart cards have "cleared" in their names. The first two are expected in the order of
  // the main pool, as charts[0] and charts[1].
  const [first, second] = await screen.findAllByRole("button", { name: /cleared/ });
  await userEvent.press(first as never);
  expect(await screen.findByRole("heading", { name: charts[0] })).toBeOnTheScreen();
  await press("Close");
  // Holding the answer back shows the sheet before its chart is known, when the heading is still
  // the general one.
  const release = service.hold("/api/weekly-challenges/charts/");
  await userEvent.press(second as never);
  expect(await screen.findByRole("heading", { name: "Chart leaderboard" })).toBeOnTheScreen();
  await act(async () => release());
  expect(await screen.findByRole("heading", { name: charts[1] })).toBeOnTheScreen();
  // A score is recognised by its leading figures with a comma, such as "950,000".
  const [score] = await screen.findAllByRole("button", { name: /^\d+,\d{3}/ });
  await userEvent.press(score as never);
  expect(await screen.findByRole("button", { name: "Comment" })).toBeOnTheScreen();
  // That page would open below the scores.
  expect(screen.queryByRole("button", { name: "Chart page" })).toBeNull();
});

test("a video takes the place of a chart's scores, which come back where they were left", async () => {
  await openApp("/weekly-challenges", "mina");
  const [chart] = await screen.findAllByRole("button", { name: /cleared/ });
  await userEvent.press(chart as never);
  await screen.findByText(/ players? · /);
  // Looks up the scrolled list anew on each call, because the element found before the video is
  // gone once the scores return.
  const list = () => screen.container.queryAll(({ props }) => props.contentOffset)[0];
  const contentOffset = { x: 0, y: 240 };
  const size = { width: 360, height: 400 };
  await fireEvent.scroll(list() as never, {
    nativeEvent: { contentOffset, contentSize: size, layoutMeasurement: size },
  });
  // The video is opened from outside the page, so act is needed to let the change be drawn.
  await act(async () => openReplay({ url: "https://youtu.be/dQw4w9WgXcQ", title: "A run" }));
  await screen.findByText("A run");
  await waitFor(() => expect(screen.queryByText(/ players? · /)).toBeNull());
  await press("Close");
  await screen.findByText(/ players? · /);
  // The list that comes back must start at 240, where the old one was left.
  expect(list()?.props.contentOffset).toEqual(contentOffset);
});
