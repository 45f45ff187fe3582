/*
 * Holds the choices that the setup form offers, as pairs of the value that the form stores and the
 * label that the player reads. They are built once, when the module loads. Some lists build on
 * others: the modes go into ladders, metrics and day modes, and the goal grades into the target
 * grades, so a change to the base list reaches those as well.
 */
import type { ChartModeKey, PlanGoal, SessionType } from "@/api/records/trainingPlans";
import { MODE_COLORS, SESSION_CHOICES, SESSION_META, WEEK_ORDER } from "@/kit/plan/vocabulary";
import { weekdayNames } from "@/lib/time/dates";
import type { Color } from "@/ui/colors";

export type Option<T> = { value: T; label: string; color?: Color };

/**
 * "none" exists only in the form; it is saved as a null goal.
 */
export type GoalKind = PlanGoal["type"] | "none";

/**
 * For values that serve as their own label: 30 becomes the value 30 with the label "30".
 */
const named = <T extends string | number>(values: readonly T[]) =>
  values.map((value): Option<T> => ({ value, label: String(value) }));

export const GOAL_KINDS: readonly Option<GoalKind>[] = [
  { value: "clears", label: "Clears at a level" },
  { value: "title", label: "Next skill title" },
  { value: "pumbility", label: "Pumbility" },
  { value: "date", label: "A date" },
  { value: "none", label: "No goal" },
];

export const CHART_MODES: readonly Option<ChartModeKey>[] = [
  { value: "single", label: "Singles", color: MODE_COLORS.single },
  { value: "double", label: "Doubles", color: MODE_COLORS.double },
];

/**
 * Copies each mode, so "Singles" stays as it is in `CHART_MODES` and reads "Singles ladder" here.
 */
export const LADDERS = CHART_MODES.map((mode) => ({ ...mode, label: `${mode.label} ladder` }));

export const METRICS: readonly Option<ChartModeKey | "overall">[] = [
  { value: "overall", label: "Overall" },
  ...CHART_MODES,
];

export const DAY_MODES: readonly Option<string>[] = [
  { value: "both", label: "Both" },
  ...CHART_MODES,
];

/**
 * The order is the one on screen; the value stays the weekday's number, which is also its index in
 * the template.
 */
export const WEEKDAYS = WEEK_ORDER.map(
  (value): Option<number> => ({ value, label: weekdayNames[value] }),
);

export const MINUTE_OPTIONS = named([30, 45, 60, 90, 120]);

export const GOAL_GRADES = named(["A", "AA", "AAA", "S", "SS", "SSS"]);

export const TARGET_GRADES = [{ value: "", label: "Any pass" }, ...GOAL_GRADES];

export const DRILL_SKILLS = named([
  "bracket",
  "twists",
  "drill",
  "run",
  "jump",
  "footswitch",
  "doublestep",
  "jack",
  "hands",
  "sustained",
]);

export const REMINDER_HOURS = [7, 8, 9, 10, 12, 17].map((value) => ({
  value,
  label: `${String(value).padStart(2, "0")}:00`,
}));

export const DAY_TYPES = SESSION_CHOICES.map((value): Option<SessionType> => {
  const { label, color } = SESSION_META[value];
  return { value, label, color };
});
