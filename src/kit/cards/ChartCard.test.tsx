/*
 * Checks what a card and a versus plate show, including when the chart is hidden or a player is
 * missing. `getByText` throws when it finds nothing, so the loops over texts are assertions in
 * themselves.
 */
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { updateTierSettings } from "../chart/useTierSettings";
import { ChartCard } from "./ChartCard";
import { VersusPlate } from "./VersusPlate";

/**
 * In co-op the level stands for the number of players, as the spoken label below shows.
 */
const song = { id: 1, title: "Paper Lanterns", mode: "CoOp", level: 3, plays_like: 3.4 };

test("a card shows its chart only while it lies face up", async () => {
  const veto = jest.fn();
  const { rerender } = await render(<ChartCard song={song} state="won" onPress={veto} />, {
    wrapper: ThemeProvider,
  });
  for (const text of ["CO", "3", "≈ 3.4", "WON"]) screen.getByText(text);
  screen.getByLabelText("Co-op, 3 players");
  await userEvent.press(screen.getByRole("button"));
  expect(veto).toHaveBeenCalledTimes(1);
  // The props stay the same here, so this also proves that a changed setting reaches a memoized
  // card.
  await act(async () => updateTierSettings({ showPlaysLike: false }));
  expect(screen.queryByText(/≈/)).toBeNull();

  await rerender(<ChartCard song={song} state="back" onPress={veto} />);
  expect(screen.queryByText("Paper Lanterns")).toBeNull();
  await rerender(<ChartCard state="live" />);
  expect(screen.queryByText("NOW")).toBeNull();
});

test("a plate has room for players who are not known yet, and for no endless series", async () => {
  // A `bestOf` of a billion would never finish rendering if it were drawn mark by mark.
  const players = { player1: { name: "mina", seed_rank: 2, pumbility: 812 }, player2: null };
  await render(<VersusPlate {...players} p1Wins={3} p2Wins={1} bestOf={1e9} subtitle="S17" />, {
    wrapper: ThemeProvider,
  });
  for (const text of ["M", "SEED 2 · 812", "TBD", "?", " ", "3–1", "S17"]) screen.getByText(text);
});
