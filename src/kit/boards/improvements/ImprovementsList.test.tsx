/*
 * Checks the list of board moves through what it puts on screen: its limit, its two empty texts
 * and the wording of a row. The day format is tested directly, without rendering.
 */
import { render, screen } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { ImprovementsList } from "./ImprovementsList";
import { shortDate } from "./shortDate";

/**
 * The wrapper stays in place on `rerender`, so the tests can pass a bare list there.
 */
const show = (props: Parameters<typeof ImprovementsList>[0]) =>
  render(<ImprovementsList {...props} />, { wrapper: ThemeProvider });

/**
 * More rows than the default limit of 25, so that the cut shows.
 */
const many = Array.from({ length: 40 }, (_, id) => ({ id, song_title: "Neon Tide", level: 21 }));

test("moves are listed up to a limit, and an empty list tells a running check from no moves", async () => {
  const { rerender } = await show({ items: many, isLoading: true });
  expect(screen.getAllByText(/Neon Tide/)).toHaveLength(25);
  expect(screen.queryByText("Checking the boards…")).toBeNull();
  await rerender(<ImprovementsList items={[]} isLoading />);
  expect(screen.getByText("Checking the boards…")).toBeOnTheScreen();
  await rerender(<ImprovementsList items={[]} />);
  expect(screen.getByText(/^No board movement/)).toBeOnTheScreen();
});

test("only an upscore names the score before; places and gains of 0 are left out", async () => {
  await show({
    showPlayer: true,
    items: [
      {
        id: 1,
        kind: "upscore",
        mode: "Double",
        level: 22,
        old_score: 981_000,
        new_score: "987000",
        rating_delta: 1.5,
        top50_position_total: 7,
        player_name: "MINA",
      },
      { id: 2, kind: "entry", mode: "UCS", old_score: 5, new_score: 960_000, rating_delta: -1 },
    ],
  });
  expect(screen.getByText("MINA  ·  981,000 → 987,000")).toBeOnTheScreen();
  expect(screen.getByText("+1.50")).toBeOnTheScreen();
  expect(screen.getByText("ALL · #7")).toBeOnTheScreen();
  expect(screen.getByText("960,000  ·  new to top 300")).toBeOnTheScreen();
  // Covers a slot in the mode and a loss written as "+-1.00". Capitals matter: the card's own note
  // says "Top-50" and must not match.
  expect(screen.queryByText(/TOP 50|^\+-/)).toBeNull();
});

test("days are the phone's, and odd times stay as they came", () => {
  // Half past eleven at night, local time: west of Greenwich the UTC date is already 5 March, so
  // reading the day from the text would fail there.
  const at = new Date(2026, 2, 4, 23, 30).toISOString();
  const day = new Date(2026, 2, 4).toLocaleDateString(undefined, {
    day: "numeric",
    month: "short",
  });
  expect(shortDate(at)).toBe(day);
  expect(shortDate(` ${at.slice(0, 19).replace("T", " ")} `)).toBe(day);
  expect([shortDate("yesterday evening"), shortDate(null)]).toEqual(["yesterday ", ""]);
});
