/*
 * Runs the summary page in the whole app against a prepared answer, and checks the colours of top
 * plays apart from it. Both page tests set the answer first and open the app afterwards, because
 * the page asks for its summary while it opens.
 */
import { screen, within } from "@testing-library/react-native";
import { openApp, press, service } from "../../../../test/openApp";
import { topPlayColor } from "./rankings";

const page = "/weekly-challenges-summary";
const answer = (body: object) =>
  service.next("/api/weekly-challenges/summary", { status: 200, body });
const list = <T,>(length: number, entry: (index: number) => T) =>
  Array.from({ length }, (_, index) => entry(index));

// AA is the row that differs from the general grade colours: it must come out in the grey of an A,
// not in a colour of its own.
test.each([
  ["SSS+", "#7dd3fc"],
  ["SS", "#FFC400"],
  ["S+", "#fbbf24"],
  ["AAA", "#c0c0c0"],
  ["AA", "#a1a1aa"],
  ["", "#71717a"],
])("a score of grade %p is %s", (grade, color) => expect(topPlayColor(grade)).toBe(color));

test("long lists are cut, missing figures are dashes, and players open by name", async () => {
  const player = (index: number) => ({ user_id: index, username: `dancer${index}`, value: 1_500 });
  // Faulty data is mixed in on purpose: text where the number of weeks belongs, a player with an
  // empty name, and a null row. None of it may keep the page from showing. The 900 cleared charts
  // are needed, or the records would not be drawn at all.
  answer({
    totals: { chartsCleared: 900, weeks: "many" },
    topPlays: list(30, (index) => ({ username: `ace${index}`, song_title: `Song ${index}` })),
    wins: { overall: list(5, (index) => ({ ...player(index), username: `winner${index}` })) },
    mostRatingPoints: list(11, player),
    mostPodiums: [{ user_id: 1, username: "", value: 3 }, null],
  });
  await openApp(page, "mina");
  expect(await screen.findByText(/Most Weeks Entered/)).toBeOnTheScreen();
  // 30 plays were sent and ranked keeps 12. The 5 winners are cut to 3 and the 11 dancers to 10 by
  // the components that draw them.
  expect(screen.getAllByText(/^Song /)).toHaveLength(12);
  expect(screen.getAllByText(/^winner/)).toHaveLength(3);
  expect(screen.getAllByText(/^dancer/)).toHaveLength(10);
  expect(screen.getAllByText("— charts")).toHaveLength(10);
  // Of the seven rankings only points and podiums were sent rows, which leaves five without data.
  expect(screen.getAllByText("No data yet")).toHaveLength(5);
  // Wins as they were sent, all other figures as the phone writes them.
  expect(within(screen.getByRole("link", { name: /winner0/ })).getByText("1500")).toBeOnTheScreen();
  expect(
    within(screen.getByRole("link", { name: /dancer0/ })).getByText("1,500"),
  ).toBeOnTheScreen();
  await press(/dancer3/, "link");
  expect(screen).toHavePathname("/profile/@dancer3");
});

test("without a finished week there are only the totals", async () => {
  answer({ totals: { chartsCleared: 0, weeks: 0 } });
  await openApp(page, "mina");
  expect(await screen.findByText("No finalized weeks yet")).toBeOnTheScreen();
  expect(screen.getByLabelText("Weeks, 0")).toBeOnTheScreen();
  // A count of 0 is falsy, so Records is not rendered and its first heading is missing, while the
  // tile for 0 weeks is still there.
  expect(screen.queryByText("TOP PLAYS")).toBeNull();
});
