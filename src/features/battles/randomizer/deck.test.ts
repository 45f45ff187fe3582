/*
 * Checks the pure functions of the deck: the request it turns into, the line of facts about a
 * chart, and what becomes of the high level as the range is switched and the low level moves.
 */
import { type Deck, drawFrom, factLine, firstDeck, levelText, setLow, toggleRange } from "./deck";

const chart = (id: number | string, title: string) => ({ id, title, mode: "Single", level: 19 });

test("a draw names the rules and all that has been dealt", () => {
  expect(drawFrom(firstDeck)).toEqual({
    modes: ["Single", "Double"],
    min_level: 19,
    max_level: 19,
    exclude_chart_ids: [],
    exclude_song_titles: [],
    no_repeat_song: true,
  });
  // The middle chart drops out of both lists, as its id becomes NaN and its title is empty; the id
  // "12" goes out as a number.
  const drawn = [chart("12", "Neon Tide"), chart("odd", ""), chart(4, "Fireflies")];
  expect(drawFrom({ mode: "doubles", low: 18, high: 22, isRange: true, drawn })).toMatchObject({
    modes: ["Double"],
    min_level: 18,
    max_level: 22,
    exclude_chart_ids: [12, 4],
    exclude_song_titles: ["Neon Tide", "Fireflies"],
  });
});

test.each([
  [{ artist: "Mo", bpm: "160" }, "Mo · Singles 19 · 160 BPM"],
  [{ artist: "", bpm: "0" }, "Singles 19"],
  [{ level: undefined as never, mode: "double", bpm: "90-180" }, "Doubles · 90-180 BPM"],
])("of a chart %j, only what is known is told", (known, facts) => {
  expect(factLine({ ...chart(1, "Fireflies"), ...known })).toBe(facts);
});

test("the range keeps its high level while it is off, until the level is changed", () => {
  const range = { ...toggleRange(firstDeck), high: 22, drawn: [chart(1, "Fireflies")] } as Deck;
  expect(levelText(range)).toBe("Lv 19–22");
  const exact = toggleRange(range);
  expect(exact.drawn).toEqual([]);
  expect(drawFrom(exact).max_level).toBe(19);
  expect(levelText(toggleRange(exact))).toBe("Lv 19–22");
  // Without a range, setLow moves high as well, so the 22 is forgotten.
  expect(levelText(toggleRange(setLow(exact, 20)))).toBe("Lv 20–20");
  // Written past setLow, low overtakes the kept 22, and toggleRange lifts high to 25 so that the
  // range is not upside down.
  expect(levelText(toggleRange({ ...exact, low: 25 }))).toBe("Lv 25–25");
});
