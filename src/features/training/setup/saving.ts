/*
 * Checks the form and turns it into two bodies for the service, one with the settings and one with
 * the plan. It goes the opposite way to loading: typed text becomes numbers, booleans become 1 or
 * 0, and a goal keeps only the fields of its kind. The form itself isn't changed.
 */
import type { PlanGoal, TrainingPlanBody, TrainingPlanSettings } from "@/api/records/trainingPlans";
import { readNumber } from "@/lib/numbers";
import { deviceTimezone } from "@/lib/time/days";
import { dateGoalSpan } from "./goal";
import type { PlanSetupForm, SetupGoal } from "./setupForm";

/** Whether the plan may be saved, and what is still to be done. */
export function canSavePlan(form: PlanSetupForm) {
  const sessions = form.template.filter(Boolean).length;
  // A check gives its text or false, and the filter drops the false ones. Seven and zero sessions
  // exclude each other, so two messages are the most.
  const messages = [
    form.goal.kind === "date" && !dateGoalSpan(form) && "Pick the goal day on the calendar.",
    sessions === 7 && "Keep at least one rest day.",
    sessions === 0 && "Add at least one session.",
  ].filter((message) => message !== false);
  return { canSave: !messages.length, messages };
}

export function settingsBody(form: PlanSetupForm): TrainingPlanSettings {
  // Trimmed first, so that mere blanks count as no weight.
  const weight = form.weight.trim();
  return {
    timezone: deviceTimezone(),
    bands: form.bands,
    availability: { days: [...form.days], minutes: form.minutes },
    hj_game_nos: [...form.hjGameNos],
    reminders: form.reminders ? 1 : 0,
    reminder_hour: form.reminderHour,
    // Half of the world writes "70,5", and the keypad offers only that. Without a weight the former one stays.
    ...(weight && { weight_kg: readNumber(weight.replace(",", ".")) }),
  };
}

function goalBody({ kind, mode, ...goal }: SetupGoal): PlanGoal | null {
  switch (kind) {
    case "clears": {
      const { level, grade, count, hj } = goal;
      return { type: kind, mode, level, grade, count, hj: hj ? 1 : 0 };
    }
    case "title":
      return { type: kind, mode };
    case "pumbility":
      return { type: kind, metric: goal.metric, target: readNumber(goal.target), start_value: 0 };
    case "date":
      return { type: kind, date: goal.date.trim(), label: goal.label.trim() };
    case "none":
      return null;
  }
}

export function planBody(form: PlanSetupForm): TrainingPlanBody {
  const { name, template, block, goal, weeks, benchmarkEvery } = form;
  // A dated plan is sent without `weeks`, and its event can stand in for a blank name.
  const isDated = goal.kind === "date";
  // Rest days are sent as null under their weekday, not left out.
  const days = template.map((day, weekday) => [
    String(weekday),
    day && { ...day, hj: day.hj ? 1 : 0 },
  ]);
  return {
    name: name.trim() || (isDated && goal.label.trim()) || "My plan",
    template: { days: Object.fromEntries(days), mode: "both" },
    block,
    goal: goalBody(goal),
    ...(!isDated && { weeks }),
    benchmark_every_weeks: benchmarkEvery,
  };
}
