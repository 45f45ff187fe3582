/*
 * Opens the player sheet against the test service and follows it through changes of tab, player
 * and answer. The tests mostly guard the state that the sheet keeps between renders: which rating
 * is chosen, and whose rank stands in the head.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { type PlayerSheetTarget, PumbilityPlayerSheet } from "./PumbilityPlayerSheet";

const path = "/api/piugame/leaderboards/pumbility/player-sheet";
const sheet = (target?: PlayerSheetTarget) => (
  <PumbilityPlayerSheet target={target} onClose={() => {}} />
);
/**
 * Makes a new object on each call. The sheet compares targets by identity, so a second call counts
 * as a new opening even for the same player.
 */
const theo = (): PlayerSheetTarget => ({ playerName: "THEO.PADS", metric: "doubles" });
const chosenTab = () => screen.getByRole("tab", { selected: true });

test("each opening starts on the rating it was opened from, and asks for its moves only", async () => {
  const { show } = await renderFor("mina", sheet(theo()));
  // The sheet writes two spaces on each side of the dot. Text queries collapse runs of white space
  // before they match, so one is enough here.
  expect(await screen.findByText(/^Global #\d+ · /)).toBeOnTheScreen();
  expect(chosenTab()).toHaveTextContent("Doubles");
  expect(service.requests.map((request) => request.path)).toEqual(
    expect.arrayContaining([
      `${path}?player_name=THEO.PADS&metric=doubles`,
      "/api/piugame/board-differentials?player_name=THEO.PADS&mode=Double",
    ]),
  );
  await userEvent.press(screen.getByRole("tab", { name: "Singles" }));
  expect(chosenTab()).toHaveTextContent("Singles");
  // Closes the sheet and opens it again while it stays mounted, so the Singles tab chosen above
  // would survive if the sheet didn't reset it.
  await show(sheet());
  await show(sheet(theo()));
  expect(chosenTab()).toHaveTextContent("Doubles");
});

test("nothing of one player or rating is told of another", async () => {
  const { show } = await renderFor("mina", sheet(theo()));
  expect(await screen.findByText(/^Global #/)).toBeOnTheScreen();
  // Several failures are queued so that repeated tries fail as well, which is also why the wait
  // below is longer.
  for (let i = 0; i < 3; i++) service.next(path, { status: 500 });
  await userEvent.press(screen.getByRole("tab", { name: "Overall" }));
  // The rank of the last rating stays while the next one loads, and goes only once that has
  // failed.
  expect(screen.getByText(/^Global #/)).toBeOnTheScreen();
  expect(await screen.findByText("Planned failure 500", {}, { timeout: 5000 })).toBeOnTheScreen();
  expect(screen.queryByText(/^Global #/)).toBeNull();

  // Holds the answer back, to see the head while nothing is known of the new player but the name.
  const release = service.hold(path);
  await show(sheet({ playerName: "MOONCAKE", metric: "overall" }));
  expect(screen.getByText("MOONCAKE")).toBeOnTheScreen();
  expect(screen.queryByText(/^Global #|^Unranked/)).toBeNull();
  release();
  expect(await screen.findByText("Unranked")).toBeOnTheScreen();
});

test("missing figures are dashes, and a rebuilt sheet says that it is one", async () => {
  // The row lacks score, grade and rating, and the answer has neither source nor summary. The null
  // must not be counted as a chart.
  const rows = [{ chart_id: 1, title: "Neon Tide", mode: "Single", level: 21 }, null];
  service.next(path, { status: 200, body: { rows } });
  await renderFor("mina", sheet(theo()));
  expect(await screen.findByText(/^Reconstructed from/)).toBeOnTheScreen();
  expect(screen.getByLabelText("CHARTS, 1")).toBeOnTheScreen();
  expect(screen.getByLabelText("AVG SCORE, —")).toBeOnTheScreen();
  expect(screen.getByLabelText("1. Neon Tide, Single 21, —, rating —")).toBeOnTheScreen();
});
