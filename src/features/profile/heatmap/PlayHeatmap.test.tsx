/*
 * Renders the calendar, then the plays of one day, and presses them as a player would. Each test
 * starts with renderFor and swaps in other props through the show it returns, so the second half
 * checks the same tree after a change.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { renderFor } from "../../../../test/renderFor";
import { HeatmapDayDetail } from "./HeatmapDayDetail";
import { PlayHeatmap } from "./PlayHeatmap";

test("each day says what was played and opens with its count", async () => {
  const onDayPress = jest.fn();
  const facts = {
    endDay: "2024-05-01",
    dates: ["2024-05-01 23:30:00"],
    legacyDayCounts: [{ day: "2024-04-30", count: 4 }],
  };
  const { show } = await renderFor("mina", <PlayHeatmap {...facts} onDayPress={onDayPress} />);
  await userEvent.press(screen.getByRole("button", { name: "1 plays on 2024-05-01" }));
  // Without a legacyLabel the word is "archive". The press reports 0, not 4, because the handler
  // gets the day's own count and legacy plays are kept apart from it.
  await userEvent.press(screen.getByRole("button", { name: "4 archive plays on 2024-04-30" }));
  expect(onDayPress.mock.calls).toEqual([
    ["2024-05-01", 1],
    ["2024-04-30", 0],
  ]);
  // Without onDayPress a day passes no handler on: it keeps its label but is no button.
  await show(<PlayHeatmap {...facts} />);
  expect(screen.getByLabelText("1 plays on 2024-05-01")).toBeOnTheScreen();
  expect(screen.queryByRole("button")).toBeNull();
});

test("the plays of a day open as they came", async () => {
  const onPlayPress = jest.fn();
  const play = { id: 7, mode: "Double", level: 21, is_stage_break: true, score: "0", grade: "F" };
  const day = { dayKey: "2024-05-01", onPlayPress };
  const { show } = await renderFor("mina", <HeatmapDayDetail {...day} plays={[play]} />);
  expect(screen.getByText("BREAK")).toBeOnTheScreen();
  await userEvent.press(screen.getByText("Unknown"));
  expect(onPlayPress).toHaveBeenCalledWith(play);
  await show(<HeatmapDayDetail {...day} plays={[]} />);
  expect(screen.getByText("No plays on this day")).toBeOnTheScreen();
  expect(screen.queryByText("BY LEVEL")).toBeNull();
});
