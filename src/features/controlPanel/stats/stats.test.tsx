/*
 * Walks through the stats page in the whole app: changing windows, failing, answering late and
 * leaving things out. Requests are counted and answers planned through the shared test service.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, sent, service } from "../../../../test/openApp";

const path = "/api/auth/admin/platform-stats";
const page = "/control-panel?section=stats";

test("each window asks for its own days, and keeps the chapter", async () => {
  await openApp(page, "bellhop");
  await screen.findByText("At a glance");
  await press("People", "tab");
  await screen.findByText("Player workbook");
  // Changing the chapter has sent no second request; only a change of window asks again.
  expect(sent(/platform-stats/)).toHaveLength(1);

  await press("Open Day", "tab");
  expect(await screen.findByText("24 Jul 2026 → 26 Jul 2026 · Europe/London")).toBeOnTheScreen();
  expect(screen.queryByText(/^Generated/)).toBeNull();
  // The People tab is not offered in this window, yet the choice is kept, as its chapter is back
  // under Phoenix 2 below.
  expect(screen.queryByRole("tab", { name: "People" })).toBeNull();

  // Planned for one request only, so that "Try again" succeeds. The query does not retry by
  // itself, which lets the failure show.
  service.next(`GET ${path}`, { status: 503 });
  await press("Phoenix 2", "tab");
  expect(await screen.findByText("Planned failure 503")).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText(/Phoenix 2 records only$/)).toBeOnTheScreen();
  expect(screen.getByText("Player workbook")).toBeOnTheScreen();
  // This window has no last day, so the address carries no `to`.
  expect(sent(/platform-stats/).at(-1)?.[0]).toMatch(/\?top=25&from=2026-07-20&era=phoenix2$/);
});

test("a late answer stays with its own window", async () => {
  // Holds back the first window's answer until the second window is on screen. Were the late
  // answer shown there, the trend would no longer be told day by day.
  const release = service.hold(`GET ${path}`);
  await openApp(page, "admin");
  await press("Last 7 days", "tab");
  await screen.findByText(/Rolling 7-day play window$/);
  release();
  await press("Steps", "tab");
  expect(screen.getByText("Day by day.")).toBeOnTheScreen();
});

test("what the service has left out is told, not drawn as nothing", async () => {
  // The first player has no mode_mix and gets the note. The second has 3 singles and 1 double, so
  // singles are 3 of 4, 75.0%, with `other` left out.
  const top_players = [
    { user_id: 1, username: null, plays: 1, charts: 1, average_level: 17 },
    { user_id: 2, username: "mina", plays: 0, mode_mix: { single: 3, double: 1 } },
  ];
  service.next(`GET ${path}`, { status: 200, body: { top_players } });
  await openApp(page, "admin");
  expect(await screen.findAllByText("Unavailable")).toHaveLength(2);
  await press("People", "tab");
  expect(await screen.findByText("No foreground member samples yet.")).toBeOnTheScreen();
  expect(screen.getByText(/^Mode detail is not available/)).toBeOnTheScreen();
  expect(screen.getByText("17.0")).toBeOnTheScreen();
  await press(/^Member: /);
  await press("2. @mina · 0 plays");
  expect(await screen.findByText("Single 3 · 75.0%")).toBeOnTheScreen();
  await press("Sync", "tab");
  // The planned body has no syncs, so the chapter shows its explanatory card.
  expect(await screen.findByText("Sync history")).toBeOnTheScreen();
});
