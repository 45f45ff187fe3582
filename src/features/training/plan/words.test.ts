/*
 * Pins the texts and figures shown for plan days, goals, load and levels. Each case builds a
 * partial record, filled up with defaults or cast, and compares what comes out, so separators and
 * omitted parts are covered along with the words.
 */
import type {
  CompetitiveLevel,
  DayActual,
  PlanDayEntry,
  SetListChart,
} from "@/api/records/trainingPlans";
import {
  actualLine,
  goalLine,
  levelNote,
  readinessLine,
  setListLine,
  shownScore,
  spokenDay,
  todaysAction,
} from "./words";

/**
 * The default day is a Wednesday, which the spoken sentences below rely on. Type and status have
 * no default: a case that names none passes none.
 */
const entry = (about: Partial<PlanDayEntry>): PlanDayEntry => ({
  day: "2025-03-05",
  text: "",
  skipped: false,
  ...about,
});

// The score is 0.55 in each case, so type and status alone decide whether it is shown.
test.each<[Partial<PlanDayEntry>, number | undefined]>([
  [{ type: "threshold", status: "partial" }, 0.55],
  [{ type: "threshold", status: "today" }, undefined],
  [{ type: "rest", status: "rest" }, undefined],
])("%o shows a score of %p", (about, score) => {
  const adherence = { score: 0.55 } as PlanDayEntry["adherence"];
  expect(shownScore(entry({ adherence, ...about }))).toBe(score);
});

const actual = { plays: 12, clears: 9, minutes_elapsed: 48, by_band: {} } as DayActual;

// A heart rate of 0 is dropped like a missing one. In the second case easy comes before threshold
// though given after it, and steady, with 0 plays, is left out.
test.each<[Partial<DayActual>, string]>([
  [{ hr_avg: 0 }, "So far: 12 plays · 9 clears · 48 min"],
  [
    { hr_avg: 138, by_band: { threshold: { plays: 3 }, easy: { plays: 5 }, steady: { plays: 0 } } },
    "So far: 12 plays · 9 clears · 48 min · 138 bpm · 5 easy, 3 thresh.",
  ],
])("what was played, with %o", (more, line) => {
  expect(actualLine({ ...actual, ...more })).toBe(line);
});

test("the set list names three charts and counts the rest", () => {
  // Levels run from 17 to 21, and the first three modes give the letters S, D and S.
  const charts = ["Single", "Double", "Single", "Single", "Single"].map(
    (mode, index) => ({ mode, level: 17 + index, title: `Song ${index}` }) as SetListChart,
  );
  const three = "Set list: S17 Song 0 · D18 Song 1 · S19 Song 2";
  expect(setListLine(charts.slice(0, 3))).toBe(three);
  expect(setListLine(charts)).toBe(`${three} +2`);
  expect(todaysAction(entry({ type: "rest", charts }))).toBe("Open session");
  // An empty list of charts counts as none, so the type decides.
  expect(todaysAction(entry({ type: "rest", charts: [] }))).toBe("Details");
  expect(todaysAction(entry({ type: "easy" }))).toBe("Build the set list");
});

// Skipped outranks missed, and a status of "today" isn't repeated after the word that already
// marks the day.
test.each<[Partial<PlanDayEntry>, string]>([
  [{ type: "threshold", status: "done" }, "Wednesday 5 March, Threshold, done"],
  [{ type: "easy", status: "missed", skipped: true }, "Wednesday 5 March, Easy, skipped"],
  [{ type: "easy", status: "today", day: "2025-03-06" }, "Thursday 6 March, today, Easy"],
])("a chip of the week with %o says %s", (about, sentence) => {
  expect(spokenDay(entry(about), "2025-03-06")).toBe(sentence);
});

test("figures that are missing leave no gap", () => {
  expect(readinessLine({ status: "", color: "", streak: 0 })).toBe("Load still calibrating");
  // 0.834 is written as 83%, and a streak of 1 takes the singular, while the streak of 0 above is
  // left out.
  expect(readinessLine({ status: "", color: "", streak: 1, ratio: 0.834 })).toBe(
    "Load at 83% of your usual · 1 day in a row",
  );
  const level = { level: 18, source: "played" } as CompetitiveLevel;
  expect(levelNote(level)).toBe("Half your clears at S18 are S or better.");
  expect(levelNote({ ...level, source: "" })).toMatch(/^Set from your highest/);
  const goal = { label: "", progress: 0.4, detail: "8 of 20", projected_day: "2025-06-14" };
  expect(goalLine({ ...goal, type: "clears" })).toBe("8 of 20 · on track for Sat 14 Jun");
  // The same projected day is given here, but a goal of type "date" doesn't show it.
  expect(goalLine({ ...goal, type: "date" })).toBe("8 of 20");
});
