/*
 * Checks the list of results as drawn: what its last line says, and how the cards cope with rows
 * that lack fields or hold wrong ones.
 */
import { screen } from "@testing-library/react-native";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { planError } from "../../../../test/planned";
import { renderFor } from "../../../../test/renderFor";
import { ResultsCards } from "./ResultsCards";

const chart = { chart_id: 1, song_title: "Neon Tide", mode: "Single", level: 21 };

test("the end of the list is told only when it is known", async () => {
  // Leaving out hasMore gives undefined, which isn't the same as false: the list doesn't know its
  // end and must say nothing.
  const list = (rows: ChartSearchRow[], loadingMore: boolean, hasMore?: boolean) => (
    <ResultsCards subject="charts" {...{ rows, loadingMore, hasMore }} />
  );
  const { show } = await renderFor("mina", list([chart, chart], false, false));
  // The same chart twice must give two cards.
  expect(screen.getAllByText("Neon Tide")).toHaveLength(2);
  screen.getByText("That is all 2 of them.");
  await show(list([chart], true, false));
  screen.getByText("Loading more…");
  for (const quiet of [list([chart], false), list([], false, false)]) {
    await show(quiet);
    expect(screen.queryByText(/That is all|Loading/)).toBeNull();
  }
});

// The good row is the bare chart, so these texts include the fallbacks, such as "0 charts". Case
// matters: "Pumbility" and "pumbility" belong to different cards.
test.each([
  ["hypothetical_titles", ["no title on this ladder", "Pumbility"]],
  ["player_skills", ["0 charts", "hardest S21", "vs their avg"]],
  ["skill_ranking", ["0 charts", "best S21 Neon Tide", "pumbility"]],
  ["compare", ["Neon Tide", "you", "them"]],
])("%s: a row without its fields is drawn, an odd one is left out", async (subject, texts) => {
  planError("object with keys {}", "text.trim is not a function");
  // An empty object is truthy, so the cards' || fallbacks don't replace it and drawing the row
  // throws.
  const odd = { title_name: {}, skill_name: {}, username: {}, song_title: {} } as never;
  await renderFor(
    "mina",
    <ResultsCards subject={subject} rows={[odd, chart]} loadingMore={false} />,
  );
  // getByText fails on two matches as well as on none, so each text has to come from exactly one
  // place.
  for (const text of texts) screen.getByText(text);
});
