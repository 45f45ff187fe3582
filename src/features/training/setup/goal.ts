/*
 * Works out how long a plan toward a fixed day lasts, puts that into words and keeps the plan's
 * name in step with the event's. Without a usable span the hint asks for a day, and `canSavePlan`
 * holds back the save.
 */
import type { PlanPreset } from "@/api/records/trainingPlans";
import { fmtDay } from "@/kit/plan/vocabulary";
import { plural } from "@/lib/labels";
import { todayKey, utcMidnight } from "@/lib/time/days";
import { dayMs } from "@/lib/time/instants";
import type { PlanSetupForm } from "./setupForm";

type DateGoalSpan = { days: number; weeks: number; extraDays: number };

/** How long the plan is if it ends on the goal's day. Both its first and its last day count. */
export function dateGoalSpan(
  { goal, plan }: Pick<PlanSetupForm, "goal" | "plan">,
  today = todayKey(),
): DateGoalSpan | undefined {
  if (goal.kind !== "date") return undefined;
  const start = utcMidnight(plan ? plan.startsOn : today);
  const end = utcMidnight(goal.date);
  if (start === undefined || end === undefined || end < start) return undefined;
  // Counted between UTC midnights, so a clock change leaves no fraction. 4 March to 1 April is 28
  // + 1 = 29 days.
  const days = (end - start) / dayMs + 1;
  return { days, weeks: Math.ceil(days / 7), extraDays: days % 7 };
}

export function dateGoalHint(date: string, span: DateGoalSpan | undefined) {
  if (!span) {
    return "Pick the day. The plan ends on it and tapers into it: easy two days out, rest the day before.";
  }
  const rest = span.extraDays ? ` and ${plural(span.extraDays, "day")}` : "";
  // `span.weeks` is rounded up, so it can't serve here: 29 days are 5 there, but read "4 weeks and
  // 1 day".
  const length = plural(Math.floor(span.days / 7), "week") + rest;
  return `The plan ends on ${fmtDay(date)}: ${length}, with a taper into the day.`;
}

/** The plan carries the event's name until the player gives it one. */
export function setEventText(
  form: PlanSetupForm,
  presets: readonly PlanPreset[],
  label: string,
): PlanSetupForm {
  const { name, goal } = form;
  // Compares with the old label, before it is replaced; otherwise the name would stop following
  // after the first letter.
  const follows = !name.trim() || name === goal.label || presets.some((each) => each.name === name);
  return { ...form, name: follows ? label : name, goal: { ...goal, label } };
}
