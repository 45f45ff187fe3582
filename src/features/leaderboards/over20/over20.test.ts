/*
 * Checks how a level is chosen, how a link is resolved to a chart and how mode and title narrow
 * the list. The functions are called directly, with small lists in place of an answer from the
 * service.
 */
import { filterCharts, findLinkedChart, fittingLevel } from "./over20";

const levels = (...list: number[]) => list.map((level) => ({ level }));

// On a tie the level listed first wins, as sorting is stable: 21 is one away from both 20 and 22,
// so [20, 22] gives 20 and [22, 20] gives 22.
test.each([
  [levels(20, 22), undefined, 20],
  [levels(20, 21, 22), 21, 21],
  [levels(20, 22), 21, 20],
  [levels(22, 20), 21, 22],
  [levels(20, 26), 30, 26],
  [[], 24, 24],
  [[], undefined, undefined],
])("of %j, %s shows %s", (list, wanted, shown) => {
  expect(fittingLevel(list, wanted)).toBe(shown);
});

const charts = [
  { chart_id: "7", chart_key: "k7", song_title: "Neon Tide", mode: "Single" },
  { chart_id: 8, chart_key: "k8", song_title: "Neon Tide", mode: "Double" },
  { chart_id: 9, chart_key: "k9", song_title: "A/B - SHORT CUT -", mode: "Single" },
  { chart_id: 10, chart_key: "k10", song_title: "불꽃 놀이!", mode: "Single" },
  { chart_id: 11, song_title: null, mode: null },
];

// An id beats a mode that contradicts it, and an unknown id leaves the choice to the key. "ab"
// finds "abshortcut" by its beginning. "???" has nothing left after loosening and must match
// nothing, though every title starts with an empty text.
test.each([
  [{ chart_id: "7", mode: "Double" }, 7],
  [{ chart_id: "99", chart_key: "k8" }, 8],
  [{ song: " neon tide ", mode: "double" }, 8],
  [{ song: "Neon-Tide" }, 7],
  [{ song: "불꽃놀이" }, 10],
  [{ song: "ab" }, 9],
  [{ song: "Neon Tide", mode: "CoOp" }, undefined],
  [{ song: "???" }, undefined],
  [{ chart_id: "abc" }, undefined],
])("the link %j means the chart %s", (link, id) => {
  const chart = findLinkedChart(charts, link);
  expect(chart && Number(chart.chart_id)).toBe(id);
});

test("mode and title narrow the charts together", () => {
  const shown = (...filter: [mode: "all" | "single" | "double", search: string]) =>
    filterCharts(charts, ...filter).map(({ chart_id }) => Number(chart_id));
  expect(shown("all", "  ")).toEqual([7, 8, 9, 10, 11]);
  expect(shown("single", "NEON ")).toEqual([7]);
  expect(shown("double", "cut")).toEqual([]);
});
