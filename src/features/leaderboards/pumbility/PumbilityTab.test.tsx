/*
 * Renders the tab for a user and drives it by pressing tabs, buttons and rows. The first test
 * compares the paging with the requests that the test service recorded, and the second supplies
 * its own answer to tell a row's two press areas apart. Navigation is mocked, so opening a profile
 * shows up as a call of `openPath`.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { openPath } from "@/shell/openPath";
import { service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { PumbilityTab } from "./PumbilityTab";

jest.mock("@/shell/openPath", () => ({ openPath: jest.fn() }));

const board = "/api/piugame/leaderboards/pumbility?";
/**
 * GHOST has no `user_id`, so there is no profile to open for that row.
 */
const rows = [
  { rank: 1, username: "GHOST", overall_pumbility: 18_000, global_rank_delta: 3 },
  { rank: 2, user_id: "theo", username: "THEO", overall_pumbility: 17_000.5 },
];
const press = async (role: "tab" | "button", name: string) =>
  userEvent.press(await screen.findByRole(role, { name }));

test("pages turn one by one, and another rating starts at the first", async () => {
  await renderFor("mina", <PumbilityTab />);
  expect(await screen.findByText("Page 1 / 10")).toBeOnTheScreen();
  expect(screen.getByText("YOUR RANK")).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: "Prev" })).toBeDisabled();
  await press("button", "Next");
  expect(await screen.findByText("Page 2 / 10")).toBeOnTheScreen();
  // Overall is already chosen, so this press changes only the page.
  await press("tab", "Overall");
  expect(await screen.findByText("Page 1 / 10")).toBeOnTheScreen();
  await press("button", "Next");
  // Pressed from page 2: if the page were kept, the last request below would ask for page 2 of
  // Singles.
  await press("tab", "Singles");
  expect(await screen.findByText("Page 1 / 10")).toBeOnTheScreen();
  const asked = service.requests.filter(({ path }) => path.startsWith(board));
  // Five boards were shown but only three requested, as going back to pages already loaded asks
  // for nothing. The strings also fix the order of the parameters.
  expect(asked.map(({ path }) => path.replace(board, ""))).toEqual([
    "metric=overall&sort_by=pumbility&sort_order=desc&page=1&limit=100",
    "metric=overall&sort_by=pumbility&sort_order=desc&page=2&limit=100",
    "metric=singles&sort_by=pumbility&sort_order=desc&page=1&limit=100",
  ]);
});

test("a row leads to the profile of an app user, its figure to the charts of anybody", async () => {
  // The body has no `total_pages`, so there is a single page and, as checked below, no pager.
  service.next("/api/piugame/leaderboards/pumbility", { status: 200, body: { rows } });
  await renderFor("mina", <PumbilityTab />);
  await userEvent.press(await screen.findByText("GHOST"));
  expect(openPath).not.toHaveBeenCalled();
  await userEvent.press(screen.getByText("THEO"));
  expect(openPath).toHaveBeenCalledWith("/profile/theo");
  expect(screen.queryByText(/^Page/)).toBeNull();
  expect(screen.getByText("17,000.50")).toBeOnTheScreen();
  // The button's name takes in its content, the figure and the change in rank. A whole rating has
  // no decimals, while 17,000.5 is shown with two.
  await press("button", "Charts behind GHOST’s pumbility 18,000 Up 3");
  expect(
    await screen.findByText("No scores we can attribute to this player yet."),
  ).toBeOnTheScreen();
  // Still the one call made for THEO: a press on the figure must not count as a press on the row
  // around it.
  expect(openPath).toHaveBeenCalledTimes(1);
});
