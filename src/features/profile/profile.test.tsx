/*
 * Drives the whole app through the profile page and checks what is on the screen and which
 * requests were sent. Answers come from a test service: hold keeps one back until the returned
 * function is called, and next sets an answer in advance. Several tests use these to fix the order
 * in which reads and writes finish. The queryClient is the app's own, so refetches and query
 * states can be handled directly.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { links } from "@/shell/links";
import { pace } from "../../../demo/world/pace";
import { account, openApp, press, sent, service } from "../../../test/openApp";

test("a player is followed from their profile, also during a read, and a failure takes it back", async () => {
  const { id } = account("okonkwo");
  // Both answers are held, so the first "Following" can come only from the press itself, before
  // the service has said anything.
  const read = service.hold(`/api/social/follow-status/${id}`);
  const save = service.hold("POST /api/social/follow/");
  await openApp("/profile/@okonkwo", "newcomer");
  await press("Follow");
  expect(await screen.findByText("Following")).toBeOnTheScreen();
  // The status read began before the press and may answer with the old state. Once no query is
  // fetching, the button must still show the new one.
  read();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.getByText("Following")).toBeOnTheScreen();
  save();
  expect(await screen.findByRole("button", { name: "7 followers" })).toBeOnTheScreen();
  expect(sent(/^POST .*follow/)).toHaveLength(1);
  // Pressing "Following" takes the follow back. The service refuses, so the button has to return
  // to it.
  service.next(`DELETE /api/social/follow/${id}`, { status: 500 });
  await press("Following");
  expect(await screen.findByText("Following")).toBeOnTheScreen();
});

test("the own profile asks nothing about following oneself", async () => {
  await openApp("/profile", "mina");
  // Pressing a link of the own profile's header makes sure that the page is there. Without it, the
  // empty list of requests could just mean that nothing had loaded yet.
  await press("Edit profile", "link");
  expect(sent(/follow-status|activity-notifications/)).toEqual([]);
});

test("both counts open the followers, and leave an open list as it is", async () => {
  await openApp("/profile/@mina", "newcomer");
  await press(/\d following$/);
  await screen.findByLabelText("Follow @frontdesk");
  // With the user's own list of followed players held, the changed label can't depend on reading
  // that list again.
  service.hold(`/api/social/following/${account("newcomer").id}`);
  await press("Follow @frontdesk");
  expect(await screen.findByLabelText("Unfollow @frontdesk")).toBeOnTheScreen();
  // The list is already open here, so pressing the followers count must not switch its tab.
  await press(/^Following/, "tab");
  await press(/followers$/);
  expect(screen.getByRole("tab", { name: /^Following/, selected: true })).toBeOnTheScreen();
});

test("the rating is the one that was read last", async () => {
  const { id } = account("mina");
  await openApp("/profile", "mina");
  // Visiting this tab first brings in its own reading of the rating. The profile read afterwards
  // is newer, so its number has to win.
  await press("Pumbility", "tab");
  expect(await screen.findByText("TOP 50 TOTAL")).toBeOnTheScreen();
  await press("Overview", "tab");
  const body = { id, username: "mina", pumbility: 77_777 };
  service.next(`/api/auth/user/${id}`, { status: 200, body });
  await act(() => queryClient.refetchQueries({ queryKey: ["profile"] }));
  expect(await screen.findByText("77,777")).toBeOnTheScreen();
});

test("a list of followers that can't be loaded isn't an empty one", async () => {
  const id = service.world.byName("mina")?.id;
  // Each round sets one failure, and three are set so that the list still fails if the app repeats
  // the request by itself. They are used up by the time "Try again" loads the list.
  for (const _ of "123") service.next(`/api/social/followers/${id}`, { status: 500, body: {} });
  await openApp("/profile/@mina", "newcomer");
  await press(/followers$/);
  expect(await screen.findByText("Try again", {}, { timeout: 8000 })).toBeOnTheScreen();
  expect(screen.queryByText("No followers yet")).toBeNull();
  await press("Try again");
  expect(await screen.findByLabelText("Follow @frontdesk")).toBeOnTheScreen();
});

// No level is chosen here: the page opens at D24, and changing to singles has to lead to S24, not
// to that mode's own starting level.
test("the best scores stay at their level in another mode", async () => {
  await openApp("/profile/@mina", "newcomer");
  await press("Best Scores", "tab");
  expect(await screen.findByText(/^D24 ·/)).toBeOnTheScreen();
  await press("Singles");
  expect(await screen.findByText(/^S24 ·/)).toBeOnTheScreen();
});

test("a name that nobody has", async () => {
  await openApp(links.profile({ name: "50%50" }), "mina");
  const answer = await screen.findByText("Player not found", {}, { timeout: 8000 });
  expect(answer).toBeOnTheScreen();
  expect(screen.getByText("Try again")).toBeOnTheScreen();
  // The percent sign has to reach the service encoded as %25, so 50%50 is sent as 50%2550. Sent
  // raw, %50 would be read as the letter P.
  expect(sent(/50%2550/)).not.toEqual([]);
});

test("a player who is gone leaves the page of whoever has it open", async () => {
  await openApp("/profile/@okonkwo", "newcomer");
  await screen.findByText("Follow");
  // The page already has the player, and a failed refetch leaves the earlier data in the query
  // cache. The page therefore has to react to the error, not just to missing data.
  for (const _ of "123") service.next("/api/auth/user/", { status: 404, body: {} });
  void queryClient.refetchQueries({ queryKey: ["profile"] });
  await waitFor(() => expect(screen.queryByText("Follow")).toBeNull(), { timeout: 8000 });
});

test("after an import the own profile has the new plays, and says what came", async () => {
  pace.factor = 0;
  await openApp("/profile", "mina");
  expect(await screen.findByText("PLAY ACTIVITY")).toBeOnTheScreen();
  // Counts requests so far. The import must cause exactly one more read of the best scores, hence
  // before + 1 below.
  const bests = () => sent(/best-scores/).length;
  const before = bests();
  await press("Sync recent");
  await press("Sync");
  expect(
    await screen.findByText("8 recent plays pulled · 3 best scores updated."),
  ).toBeOnTheScreen();
  expect(bests()).toBe(before + 1);
  await press("OK");

  // The second import fails after a successful one, so the failure must replace the earlier
  // result.
  service.next("POST /api/piugame/sync/recently-played", { status: 500, body: {} });
  await press("Sync recent");
  await press("Sync");
  expect(await screen.findByText("Sync failed")).toBeOnTheScreen();
});

test("whoever has no plays yet learns where they come from, also below those of the earlier version", async () => {
  // Days from the archive are enough to draw the calendar, but they don't count as plays of the
  // current version. The calendar and the hint for newcomers therefore appear together.
  const body = { play_days: [{ day: "2024-05-01", count: 3 }] };
  service.next("/api/phoenix-1-archive", { status: 200, body });
  await openApp("/profile", "newcomer");
  await screen.findByText("No Phoenix 2 plays yet");
  expect(screen.getByText("PLAY ACTIVITY")).toBeOnTheScreen();
  expect(screen.getByText(/link it in My Account, then sync/)).toBeOnTheScreen();
  await press("Open My Account");
  await waitFor(() => expect(screen).toHavePathname("/account"));
});

test("nothing, as the answer for a rating or an archive, is none", async () => {
  // The JSON text for null: a successful answer without a record in it. Each tab has to show its
  // empty state for this and not break on reading a field.
  const body = "null";
  // The overview reads the archive as well.
  service.next("/api/phoenix-1-archive", { status: 200, body });
  service.next("/api/piugame/pumbility/", { status: 200, body });
  await openApp("/profile/@mina", "newcomer");
  await press("Pumbility", "tab");
  expect(await screen.findByText("No pumbility data")).toBeOnTheScreen();
  await press("Historical", "tab");
  const empty = await screen.findByText("No Phoenix 1 archive data for this player yet");
  expect(empty).toBeOnTheScreen();
});

test("plays that can’t be loaded aren’t told as none", async () => {
  // The latest plays and the plays of a year are separate reads of the same path, so more failures
  // are set here than for a single query.
  for (const _ of "12345678") {
    service.next("/api/piugame/recently-played", { status: 400 });
    service.next("/api/piugame/pumbility", { status: 400 });
  }
  await openApp("/profile", "newcomer");
  await screen.findByText("Could not load all plays.", {}, { timeout: 8000 });
  // PlayActivity shows this text only once the latest plays have arrived as an empty list. After a
  // failure they are undefined.
  expect(screen.queryByText("No Phoenix 2 plays yet")).toBeNull();
  await press("Pumbility", "tab");
  await screen.findAllByRole("button", { name: "Try again" }, { timeout: 8000 });
  expect(screen.queryByText("No top scores yet")).toBeNull();
});

test("one slow answer and one failure leave the rest of the overview alone", async () => {
  // The plays never arrive during this test and the rankings fail, yet the skills must load and
  // respond.
  service.hold("/api/piugame/recently-played");
  for (const _ of "123") service.next("/api/songs/analytics/rankings", { status: 500 });
  await openApp("/profile/@mina", "newcomer");
  await press("Show all 23");
  // The mixed case shows that the search ignores it.
  await userEvent.type(screen.getByLabelText("Search skills…"), "tWIS");
  await press(/^Twists, \d+\/\d+ cleared/);
  expect(await screen.findByText(/% play rate$/)).toBeOnTheScreen();
  await press("Close");
  await press("Show less");
  expect(screen.getByText("Show all 23")).toBeOnTheScreen();
  const rankings = () => queryClient.getQueryState(["rankings", account("mina").id])?.status;
  // Waiting for the error makes the check below meaningful, as the rankings would also be absent
  // while loading. The grade goals are missing for another reason: this is someone else's profile.
  await waitFor(() => expect(rankings()).toBe("error"), { timeout: 8000 });
  for (const text of ["RANKINGS", "GRADE GOALS", "Try again"]) {
    expect(screen.queryByText(text)).toBeNull();
  }
});

test("in spring the heatmap also has the plays of the year before", async () => {
  // Read before the clock is replaced. Months count from 0, so the mocked time is 3 February of
  // next year, early enough for the heatmap to reach back into the year before.
  const next = new Date().getFullYear() + 1;
  jest.spyOn(Date, "now").mockReturnValue(Date.UTC(next, 1, 3));
  await openApp("/profile/@mina", "newcomer");
  expect(await screen.findByText("PLAY ACTIVITY")).toBeOnTheScreen();
  // Compares the full list, so each year must be asked for exactly once, the newer one first.
  await waitFor(() =>
    expect(sent(/year=/).map(([line]) => line.replace(/.*year=(\d+).*/, "$1"))).toEqual([
      `${next}`,
      `${next - 1}`,
    ]),
  );
  jest.restoreAllMocks();
});

test("a skill counts as cleared what was passed, not what was played", async () => {
  const twists = { slug: "twists", name: "Twists", average_score: 951_000, average_grade: "AA" };
  // Played and passed differ so that the two can be told apart: 10 of 40 gives 25%, while the 12
  // played would give 30%.
  const counts = { total_charts: 40, played_charts: 12, passed_charts: 10 };
  const body = { skills: [{ ...twists, ...counts }], strengths: ["twists"], weaknesses: [] };
  service.next("/api/songs/analytics/skill-breakdown", { status: 200, body });
  await openApp("/profile/@mina", "newcomer");
  expect(await screen.findByText("951,000 avg · 10/40 · 25%")).toBeOnTheScreen();
  expect(screen.getByText("10/40 cleared")).toBeOnTheScreen();
});
