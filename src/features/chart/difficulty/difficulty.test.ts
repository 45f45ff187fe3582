/*
 * Checks the wording of the difficulty card, mostly as whole sentences. The small helpers are
 * tested directly, and the rest goes through said, which builds a card for a level 24 Double chart
 * at a fixed time. Each case passes only the parts of a report it needs.
 */
import type { ChartDifficultyReport } from "@/api/records/songs";
import { difficultyCard, gaugeMark, rankingSentence, signed, verdictFor } from "./difficulty";

// The rows sit on the limits: 85 and 60 belong to the harder band, 40 and 15 to the easier one.
// The 101 shows that a value past the end is clamped for the gauge and still reads as the hardest.
test.each([
  [101, "Among the hardest S21s", "danger", "The hardest of 8 judged S21s"],
  [85, "Among the hardest S21s", "danger", "Harder than 85% of 8 judged S21s"],
  [60, "Harder than most S21s", "danger", "Harder than 60% of 8 judged S21s"],
  [40.5, "A typical S21", "textDim", "Harder than 40.5% of 8 judged S21s"],
  [40, "Easier than most S21s", "accent", "Harder than 40% of 8 judged S21s"],
  [15, "Among the easiest S21s", "accent", "Harder than 15% of 8 judged S21s"],
  [0, "Among the easiest S21s", "accent", "The easiest of 8 judged S21s"],
])("a percentile of %d reads %j", (percentile, verdict, color, ranking) => {
  expect(verdictFor(percentile, "S21")).toBe(verdict);
  expect(gaugeMark(percentile)).toEqual({ percent: Math.min(100, percentile), color });
  expect(rankingSentence(percentile, 8, "S21")).toBe(ranking);
});

test("a difference keeps its sign when it rounds to nothing", () => {
  // The sign comes from the value before rounding, so −0.3 gives a minus in front of 0.
  expect([1200.4, 0, -0.3, -10_000].map(signed)).toEqual(["+1,200", "+0", "−0", "−10,000"]);
});

const population = {
  percentile: 70,
  shrunk_residual: -1000,
  level_equivalent: 24.96,
  modelled_charts: 40,
  players: 300,
  board_capped: true,
  boards_synced_at: "2026-03-05 10:00:00",
};
/**
 * Joins the parts of a line into one string, so that the cases can compare plain text.
 */
const said = (report: ChartDifficultyReport) => {
  const card = difficultyCard(report, { mode: "Double", level: 24 }, Date.UTC(2026, 2, 5, 19));
  // Months count from 0 here, so this is 5 March at 19:00, nine hours after the boards were
  // synced. An absent second line must be passed as an empty list, because undefined would bring
  // in the default, the viewer's line.
  const join = (words = card?.you) => words?.map(({ text }) => text).join("");
  return card && { ...card, you: join(), tavoro: join(card.tavoro ?? []) };
};

test("a measured chart says where its figures come from", () => {
  expect(said({ population })?.measured).toMatchObject({
    figures: "Players score 1,000 below their D24 norm · plays like a D25.0",
    source:
      "Harder than 70% of 40 judged D24s. From 300 players on the PIUGAME board (its top 300), each measured against their own D23–D25 scores · boards 9h ago",
  });
  // A missing residual counts as 0, which reads as "above", and the "plays like" part is dropped
  // with its separator.
  expect(
    said({ population: { ...population, shrunk_residual: null, level_equivalent: null } })?.measured
      ?.figures,
  ).toBe("Players score 0 above their D24 norm");
});

// A population without a percentile is no measurement, so the first row falls back to the reason.
test.each([
  [
    { population: { ...population, percentile: null }, reason: "too_few", board_players: 1 },
    "Only 1 player on its PIUGAME board so far — too few to judge.",
  ],
  [{ reason: "new" }, "No PIUGAME board for this chart yet."],
])("without a measurement it says why: %#", (report, text) => {
  expect(said(report)).toMatchObject({ measured: undefined, unmeasured: text });
});

const you = { score: 950_000, expected: 960_000, residual: -10_000, attempts: 4, passes: 2 };

// Without a norm there is no difference to show, and without a score or any attempts there is no
// line at all.
test.each([
  [you, "You 950,000 · −10,000 vs your D24 norm of 960,000 · 2/4 attempts passed"],
  [
    { ...you, expected: null, attempts: 0 },
    "You 950,000 · not enough of your D24 scores yet to say what you usually do",
  ],
  [{ ...you, score: null, attempts: 3 }, "You 3 attempts, no pass yet"],
  [{ ...you, score: null, attempts: 0 }, undefined],
])("the viewer's standing: %#", (standing, text) => {
  expect(said({ you: standing })?.you).toBe(text);
});

test.each([
  [1, 1, null, "Tavoro 1 of 1 player who tried it has passed"],
  [
    5,
    2,
    0.456,
    "Tavoro 2 of 5 players who tried it have passed · they pass 46% of their other D24 attempts",
  ],
])("the app's own players: %#", (players_tried, players_passed, expected_pass_rate, text) => {
  expect(said({ tavoro: { players_tried, players_passed, expected_pass_rate } })?.tavoro).toBe(
    text,
  );
});

// The viewer's own score is enough to bring the card back, now with the reason there is no
// measurement.
test("a chart below the boards has no card until somebody has played it", () => {
  expect(said({ reason: "below_boards", tavoro: null })).toBeUndefined();
  expect(said({ reason: "below_boards", you })?.unmeasured).toMatch(/boards from level 20/);
});
