/*
 * Renders the card inside the theme, first with plays to show and then with none, to check which
 * highlights appear and when the card vanishes.
 */
import { render, screen } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { PhoenixArchiveCard } from "./PhoenixArchiveCard";

const highlight = (song_title: string, grade: string) => ({
  song_title,
  mode: "Single",
  level: 18,
  grade,
  score: 950_000,
});

test("an archive shows its first three highlights, an empty one nothing", async () => {
  const summary = {
    label: "Phoenix 1",
    total_best_scores: 0,
    total_recent_plays: 12,
    highlights: [
      highlight("Neon Tide", "SS"),
      highlight("Fireflies", ""),
      highlight("Bare", "S"),
      highlight("Fourth", "S"),
    ],
  };
  // The wrapper also holds for rerender, so the second card still has its theme.
  const { rerender } = await render(<PhoenixArchiveCard summary={summary} />, {
    wrapper: ThemeProvider,
  });
  expect(screen.getByText("Single 18 · SS")).toBeOnTheScreen();
  // An empty grade gives way to the score, written without separators.
  expect(screen.getByText("Single 18 · 950000")).toBeOnTheScreen();
  expect(screen.queryByText("Fourth")).toBeNull();

  // Both totals are now 0, which hides the card although its highlights remain.
  await rerender(<PhoenixArchiveCard summary={{ ...summary, total_recent_plays: 0 }} />);
  expect(screen.toJSON()).toBeNull();
});
