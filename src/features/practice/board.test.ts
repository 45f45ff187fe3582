/*
 * Checks the board's pure functions on small hand-made boards: which blocks a filter leaves, which
 * filters are offered, and how a saved change reaches a chart and the summary. The last test
 * covers the cleaning of a board whose tournaments are incomplete.
 */
import type { B1gOneBoard, B1gOneChart, B1gOneRound } from "@/api/records/practice";
import { blocksOf, filtersOf, patchedChart, withChart } from "./board";
import { cleanBoard } from "./cleanBoard";

/**
 * Given facts override the defaults. The cast allows a chart with only the fields that these tests
 * need.
 */
const chart = (chart_key: string, facts: Partial<B1gOneChart> = {}) =>
  ({ chart_key, attempts: 0, target_score: 0, ...facts }) as B1gOneChart;
/**
 * Always makes one group, so a round without charts still has a group, with an empty list.
 */
const round = (key: string, ...charts: B1gOneChart[]) =>
  ({ key, groups: [{ mode: "Single", level: 17, charts }] }) as unknown as B1gOneRound;

const best = { score: 975_000, is_pass: true };
/**
 * One chart for each case: "a" is unplayed, "b" passed, "c" passed without counted attempts, and
 * "d" played without a best but with a target.
 */
const rounds = [
  round("first", chart("a"), chart("b", { attempts: 2, best }), chart("c", { best })),
  round("second", chart("d", { attempts: 1, target_score: 980_000 })),
  round("third"),
];

test.each([
  ["all", ["first", "a b c", "second", "d", "third"]],
  ["todo", ["first", "a"]],
  ["targets", ["second", "d"]],
  ["new", []],
] as const)("the filter %s leaves %j", (filter, shown) => {
  const blocks = blocksOf(rounds, filter, new Set());
  expect(
    blocks.map((block) =>
      "round" in block
        ? block.round.key
        : block.group.charts.map(({ chart_key }) => chart_key).join(" "),
    ),
  ).toEqual(shown);
});

test("new songs can be asked for where there are any", () => {
  // None of these charts is new, so that filter is missing; one new chart adds it at the end.
  expect(filtersOf({ rounds })).toHaveLength(3);
  const withNews = [...rounds, round("fourth", chart("e", { new_in: "v3" }))];
  expect(filtersOf({ rounds: withNews }).at(-1)?.label).toBe("Just added");
});

// The best is 975,000, so a target of the same score is met and 980,000 is not. A target of 0 is
// never met, though any score reaches it. A change of hj alone keeps the target of 970,000 and
// still works out that it is met.
test.each([
  [{ target_score: 975_000 }, { target_score: 975_000, target_met: true }],
  [{ target_score: 980_000 }, { target_score: 980_000, target_met: false }],
  [{ target_score: 0 }, { target_score: 0, target_met: false }],
  [{ hj: 1 }, { target_score: 970_000, target_met: true, hj: 1 }],
] as const)("after saving %j the chart has %j", (change, expected) => {
  expect(patchedChart(chart("a", { best, target_score: 970_000 }), change)).toMatchObject(expected);
});

test("a chart of two rounds changes in both, and counts once", () => {
  // The same chart goes into both rounds, as a song list may repeat one.
  const untouched = chart("a", { best });
  const board = {
    distinct_summary: { targets_set: 3, targets_met: 2, hj: 1 },
    rounds: [round("first", untouched), round("second", chart("b"), untouched)],
  } as B1gOneBoard;
  const saved = { ...untouched, hj: 1, target_score: 975_000, target_met: true } as const;
  const after = withChart(board, "a", () => saved);
  // The chart gains a target, meets it and gets its hj, so each count rises by one and not by two:
  // 3 to 4, 2 to 3 and 1 to 2.
  expect(after.distinct_summary).toEqual({ targets_set: 4, targets_met: 3, hj: 2 });
  expect(after.rounds).toEqual([round("first", saved), round("second", chart("b"), saved)]);
  // Putting the old chart back lowers the counts again, which leads exactly to the board from the
  // start.
  expect(withChart(after, "a", () => untouched)).toEqual(board);
});

test("a tournament without a key takes only its own tab", () => {
  // An entry without a key and a null are dropped, while a name of the wrong type doesn't cost a
  // tournament its tab.
  const tournaments = [{}, null, { key: "male", name: 7 }, { key: "female", name: "Female" }];
  const { tournaments: tabs } = cleanBoard({ tournaments, tournament: {}, rounds: [] } as never);
  expect(tabs.map(({ key }) => key)).toEqual(["male", "female"]);
});
