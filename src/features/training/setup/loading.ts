/*
 * Turns the service's overview into the values that the setup form opens with. `loadSetupForm`
 * lays them over each other: the defaults, then the player's settings, then either the running
 * plan or the first preset. Later layers win, so their order matters. Numbers may come as text and
 * are read as numbers on the way, and many missing fields fall back to the defaults.
 */
import type {
  BandOffsets,
  PlanGoal,
  TrainingPlan,
  TrainingPlanOverview,
  TrainingPlanSettings,
} from "@/api/records/trainingPlans";
import { findNumber, readNumber } from "@/lib/numbers";
import { asRecord } from "@/lib/records";
import { runningPlan } from "../plan/overview";
import type { PlanSetupForm, SetupGoal } from "./setupForm";
import { presetDays } from "./week";

const usualBands: BandOffsets = { easy_max: -3, steady_max: -1, threshold_max: 1 };

/**
 * Forms built from this share its nested objects and arrays, so they must be copied and not
 * changed in place. `template` is indexed by weekday, with 0 for Sunday and null for a rest day.
 */
const newForm: PlanSetupForm = {
  isEdit: false,
  name: "",
  presetKey: "",
  template: Array(7).fill(null),
  weeks: 4,
  block: { build_weeks: 3, deload_weeks: 1, deload_factor: 0.7, ramp_pct: 10 },
  benchmarkEvery: 4,
  goal: {
    kind: "clears",
    mode: "single",
    level: 20,
    grade: "S",
    count: 10,
    hj: false,
    metric: "overall",
    target: "",
    date: "",
    label: "",
  },
  days: [1, 3, 6],
  minutes: 90,
  bands: { single: usualBands, double: usualBands },
  hjGameNos: [],
  reminders: true,
  reminderHour: 9,
  weight: "",
};

/**
 * A record whose usual fields are numbers, also where they came as text, to which a press on "+" would add another digit.
 * Whatever else it holds stays as it is.
 */
function numbersOr<T extends Record<string, number>>(record: T | null | undefined, usual: T): T {
  // Only a number that can't be found gets the usual value. A `deload_weeks` of "0" becomes 0, not
  // the usual 1.
  const numbers = Object.entries(usual).map(([name, value]) => [
    name,
    findNumber(record?.[name]) ?? value,
  ]);
  // The numbers must come last, or the text in the record would replace them again.
  return { ...record, ...Object.fromEntries(numbers) };
}

/** Some of what the service sends goes back to it as it came, and is checked only here. */
const listOr = <T>(list: T[] | null | undefined, usual: readonly T[]) =>
  Array.isArray(list) ? list : [...usual];

export function settingsFields(answer: TrainingPlanSettings) {
  const settings: Partial<TrainingPlanSettings> = asRecord(answer) ?? {};
  const { availability, bands, hj_game_nos } = settings;
  // The weight falls back with `||`, so 0 opens as a blank field, while `??` keeps a reminder hour
  // of 0.
  return {
    days: listOr(availability?.days, newForm.days).map(readNumber),
    minutes: findNumber(availability?.minutes) ?? newForm.minutes,
    bands: {
      single: numbersOr(bands?.single, usualBands),
      double: numbersOr(bands?.double, usualBands),
    },
    hjGameNos: listOr(hj_game_nos, []),
    reminders: !!(settings.reminders ?? newForm.reminders),
    reminderHour: findNumber(settings.reminder_hour) ?? newForm.reminderHour,
    weight: String(findNumber(settings.weight_kg) || ""),
  };
}

/**
 * Gives only the fields of the goal's own kind; the caller lays them over the default goal, which
 * fills the rest.
 */
function goalFields(goal: PlanGoal | null): Partial<SetupGoal> {
  switch (goal?.type) {
    case "clears": {
      const { type, mode, grade, hj } = goal;
      const level = findNumber(goal.level) ?? newForm.goal.level;
      const count = findNumber(goal.count) ?? newForm.goal.count;
      return { kind: type, mode, level, grade, count, hj: !!hj };
    }
    case "title":
      return { kind: goal.type, mode: goal.mode };
    case "pumbility":
      return { kind: goal.type, metric: goal.metric, target: String(goal.target) };
    case "date":
      return { kind: goal.type, date: goal.date, label: goal.label ?? "" };
    // A plan without a goal ends here too.
    default:
      return { kind: "none" };
  }
}

function planFields(plan: TrainingPlan) {
  // A plan without a template opens with seven rest days, as each lookup below finds nothing.
  const days = plan.template?.days ?? {};
  return {
    plan: { id: plan.id, startsOn: plan.starts_on },
    name: plan.name ?? "",
    presetKey: plan.preset_key ?? "",
    weeks: findNumber(plan.weeks) ?? newForm.weeks,
    block: numbersOr(plan.block, newForm.block),
    benchmarkEvery: readNumber(plan.benchmark_every_weeks),
    template: newForm.template.map((_, weekday) => {
      const day = days[weekday];
      if (!day) return null;
      const { type, mode, grade, hj, skills } = day;
      const minutes = readNumber(day.minutes);
      return { type, minutes, mode, grade, hj: !!hj, skills: listOr(skills, []) };
    }),
  };
}

/** The form as it opens: with the plan as it stands, or with the first preset laid over the player's days. */
export function loadSetupForm(overview: TrainingPlanOverview, isEdit: boolean): PlanSetupForm {
  const { competitive, presets } = overview;
  const plan = isEdit && runningPlan(overview);
  const settings = settingsFields(overview.settings);
  const level = competitive?.single?.level;
  // Suggests one level above the competitive single level: 28 gives 29. Without a level the
  // default of 20 stays.
  const goal = { ...newForm.goal, ...(level !== undefined && { level: level + 1 }) };
  const form = { ...newForm, ...settings, isEdit, goal };
  if (plan) {
    // The plan's own goal comes last, so its level replaces the suggested one.
    return { ...form, ...planFields(plan), goal: { ...goal, ...goalFields(plan.goal) } };
  }
  const preset = presets?.[0];
  if (!preset) return form;
  return {
    ...form,
    name: preset.name ?? "",
    presetKey: preset.key,
    weeks: findNumber(preset.weeks) ?? newForm.weeks,
    template: presetDays(preset, form.days, form.minutes),
  };
}
