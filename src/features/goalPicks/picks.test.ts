/*
 * Checks the helpers for picks and list items by plain values, with no app or service around them.
 * `chart` carries neither scores nor feedback, and the cases spread their own facts over it, so
 * whatever a result depends on stands in the case itself.
 */
import type { GoalPick } from "@/api/records/goalPicks";
import type { Goal } from "./goals";
import { formatScore, isSingleMode, readOf, scoreState, statLines } from "./picks";
import { buildListItemPayload, nextGradeUp } from "./tracking/listItem";

const chart: GoalPick = { chart_id: 7, song_title: "Neon Tide", mode: "Double", level: 18 };

// Rounds to the nearest thousand from 1,000 on: 1,499 gives "1k" and the string "1500" gives "2k".
// Smaller scores stay as they are, and undefined counts as 0.
test("scores are rounded to thousands", () => {
  expect([999, 1_000, 1_499, "1500", 995_000, undefined].map(formatScore)).toEqual([
    "999",
    "1k",
    "1k",
    "2k",
    "995k",
    "0",
  ]);
});

test("a chart is for one pad or for two", () => {
  expect(["Single", "S", "single"].every(isSingleMode)).toBe(true);
  expect(["Double", "CoOp", "", null].some(isSingleMode)).toBe(false);
});

const toRaise = {
  current_score: 931_000,
  current_grade: "AA",
  next_grade: "AA+",
  score_needed: 9_000,
};

// Each row has a goal, the facts, the short line and the full lines. The second row shows a fail
// winning over a higher best score. The last one shows that zeros for score and points needed are
// still told, while a gain of 0 gets no line.
test.each<[goal: Goal, facts: Partial<GoalPick>, line: string, lines: string[]]>([
  ["title", {}, "Unplayed", ["Status: No attempts yet"]],
  [
    "title",
    { fail_score: 873_288, best_score: 900_000, play_history: { logged_plays: 3 } },
    "Best fail 873k",
    ["Best fail: 873,288", "Logged plays: 3"],
  ],
  ["title", { best_score: 900_000, best_grade: "A+" }, "Best 900k A+", ["Best score: 900,000 A+"]],
  [
    "pumbility",
    { ...toRaise, pumbility_gain: 4.9 },
    "AA +9k → AA+",
    ["Current: 931,000 AA", "Target: AA+", "Score needed: +9,000", "Pumbility gain: +4.9"],
  ],
  [
    "pumbility",
    { current_score: 0, score_needed: 0, pumbility_gain: 0 },
    " +0",
    ["Current: 0 ", "Score needed: +0"],
  ],
])("for a %s, %j reads %j", (goal, facts, line, lines) => {
  const pick = { ...chart, ...facts };
  const text = scoreState(pick, goal).map((part) => part.text);
  expect(text.join("")).toBe(line);
  expect(statLines(pick, goal).map(({ label, value }) => `${label}: ${value}`)).toEqual(lines);
});

test("the service's own word for a read wins over the scale's", () => {
  const read = (passability_rating: number | null, passability_label = "") =>
    readOf({ ...chart, player_feedback: { passability_rating, passability_label, note: "" } });
  expect(read(2)).toEqual({ label: "Soon", tint: "#a3e635" });
  expect(read(2, "Nearly")?.label).toBe("Nearly");
  // A rating that isn't on the scale keeps the service's word but has no color.
  expect(read(9, "Beyond")).toEqual({ label: "Beyond", tint: undefined });
  expect(read(null)).toBeUndefined();
});

test("a chart goes into a list to be passed, or to be raised by a grade", () => {
  expect(buildListItemPayload({ ...chart, fail_score: 873_288 })).toMatchObject({
    chartId: 7,
    originalScore: 873_288,
    originalGrade: "",
    hadPass: false,
    target: "PASS",
  });
  // Without a grade from the service, the score decides: 931,000 is an "AA".
  expect(buildListItemPayload({ ...chart, best_score: 931_000 }).originalGrade).toBe("AA");
  expect(buildListItemPayload({ ...chart, ...toRaise, next_grade: "" })).toMatchObject({
    originalScore: 931_000,
    hadPass: true,
    target: "AA+",
  });
  // The ends of the ladder: "SSS+" stays, "F" leads to "D", an unknown grade is returned as it is,
  // and no grade at all asks for a pass.
  expect(["AAA+", "SSS+", "F", "?", ""].map(nextGradeUp)).toEqual(["S", "SSS+", "D", "?", "PASS"]);
});
