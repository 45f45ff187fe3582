/*
 * Pins down how a match is read from its record: who won a chart, when totals count, what a match
 * is titled and what a player's history shows. The helpers are called directly on variations of
 * one base match. The last test renders the sheet, checks its tallies and cards, then presses a
 * card to see that match's chart.
 */
import { screen, userEvent } from "@testing-library/react-native";
import type { PlayedChart, TournamentMatch } from "@/api/records/tournaments";
import { renderFor } from "../../../../test/renderFor";
import { chartResult, matchTitle, scoreTotals } from "./matchResult";
import { PlayerHistorySheet } from "./PlayerHistorySheet";

/**
 * The tests spread this and override only what they are about, so a change here also shifts
 * expected texts such as "Round 2".
 */
const match: TournamentMatch = {
  id: 1,
  status: "COMPLETED",
  player1_id: 1,
  player2_id: 2,
  winner_id: 1,
  round_number: 2,
};

// A score may arrive as a string and still counts as a number. A known song_winner_id beats the
// scores, so "1" gives the chart to p1 despite 900,000 against 950,000, and "tie" leaves no
// winner. The id 77 is neither player, so the scores decide again.
test.each<[PlayedChart, string | undefined]>([
  [{ p1_score: 900_000, p2_score: "950000" }, "p2"],
  [{ p1_score: 900_000, p2_score: 950_000, song_winner_id: "1" }, "p1"],
  [{ p1_score: 900_000, p2_score: 950_000, song_winner_id: "tie" }, undefined],
  [{ p1_score: 900_000, p2_score: 950_000, song_winner_id: 77 }, "p2"],
  [{ p1_score: 900_000, p2_score: null }, undefined],
])("%j is won by %s", (chart, winner) => {
  expect(chartResult(chart, match).winner).toBe(winner);
});

// The first total for p1 is 950,000 + 1 = 950,001, and the missing p2 score adds nothing to
// 940,000. Zero totals without charts give undefined, not 0 to 0.
test("totals of 0 were never entered, and the charts are added up", () => {
  const scores = { p1_total: 0, p2_total: 0 };
  const played_songs = [{ p1_score: 950_000, p2_score: 940_000 }, { p1_score: 1 }];
  expect(scoreTotals({ ...match, scores, played_songs })).toEqual({ p1: 950_001, p2: 940_000 });
  expect(scoreTotals({ ...match, scores })).toBeUndefined();
});

test.each<[Partial<TournamentMatch>, string]>([
  [{ difficulty_max: 22 }, "Round 2 · Lv.?-22"],
  [{ round_number: 0 }, "Match"],
  [{ match_type: "gauntlet", gauntlet_order: 3 }, "Gauntlet Final"],
  [{ match_type: "gauntlet", gauntlet_order: 2, difficulty_min: 19 }, "Step 2 · Lv.19-?"],
])("%j is called %j", (facts, title) => {
  expect(matchTitle({ ...match, ...facts }, 3, "Step")).toBe(title);
});

test("a history lists what is over, the gauntlet last, and opens a match on top", async () => {
  const players = [
    { id: "1", name: "Ana" },
    { id: "2", name: "Jo" },
  ];
  // Match 3 still carries winner_id 1 from the base, yet its shared_win makes it count as shared
  // and not as a win. The READY match must not appear at all.
  const matches: TournamentMatch[] = [
    { ...match, id: 2, match_type: "gauntlet", gauntlet_order: 1, winner_id: 2 },
    { ...match, scores: { player1_wins: 2 }, played_songs: [{ title: "Paper Lanterns" }] },
    { ...match, id: 3, round_number: 1, scores: { shared_win: 1 } },
    { ...match, id: 4, status: "READY" },
  ];
  await renderFor(
    "mina",
    <PlayerHistorySheet
      player={players[0]}
      players={players}
      matches={matches}
      onClose={() => {}}
    />,
  );
  for (const label of ["WINS, 1", "LOSSES, 1", "SHARED, 1", "SONGS, 1"]) {
    expect(screen.getByLabelText(label)).toBeOnTheScreen();
  }
  const cards = screen.getAllByRole("button", { name: /vs Jo/ });
  expect(cards.map((card) => card.props.accessibilityLabel)).toEqual([
    "SHARED, Round 1, vs Jo, 0 songs",
    "WIN, Round 2, vs Jo, 2–0, 1 song",
    "LOSS, Gauntlet Final, vs Jo, 0 songs",
  ]);
  await userEvent.press(cards[1] as NonNullable<(typeof cards)[1]>);
  expect(screen.getByText("Paper Lanterns")).toBeOnTheScreen();
});
