/*
 * Turns one setup form into the next, keeping the weekly template in step with the chosen weekdays
 * and session length. As long as presetKey matches a preset, toggling a weekday or changing the
 * minutes lays out the whole week anew through presetDays. Editing a single day goes through
 * withDay, which drops that link, and from then on the other days keep what they hold. The forms
 * and weeks passed in are never altered.
 */
import type { PlanPreset, SessionType } from "@/api/records/trainingPlans";
import { WEEK_ORDER } from "@/kit/plan/vocabulary";
import type { PlanSetupForm, SetupDay, SetupWeek } from "./setupForm";

/**
 * Minutes before the form's cap is applied. The rest entry only completes the Record, as
 * defaultDay returns before reading it.
 */
const SESSION_DEFAULTS: Readonly<Record<SessionType, { minutes: number; grade: string }>> = {
  rest: { minutes: 0, grade: "" },
  easy: { minutes: 45, grade: "SS" },
  steady: { minutes: 60, grade: "S" },
  long: { minutes: 90, grade: "S" },
  threshold: { minutes: 60, grade: "S" },
  vo2max: { minutes: 45, grade: "" },
  competition: { minutes: 60, grade: "" },
  technique: { minutes: 45, grade: "A" },
  benchmark: { minutes: 30, grade: "" },
};

export const mostSkills = 4;

export function defaultDay(type: SessionType, mode: string, capMinutes: number): SetupDay | null {
  if (type === "rest") return null;
  // A type without an entry gets the values of steady. With a cap of 45, a threshold session of 60
  // minutes becomes 45.
  const { minutes, grade } = SESSION_DEFAULTS[type] ?? SESSION_DEFAULTS.steady;
  return { type, minutes: Math.min(minutes, capMinutes), mode, grade, hj: false, skills: [] };
}

/** The preset's sessions on the chosen weekdays, from Monday on, for as long as there are both. */
export function presetDays(preset: PlanPreset, days: readonly number[], capMinutes: number) {
  const week: (SetupDay | null)[] = Array(7).fill(null);
  // `at` counts the chosen weekdays, not the whole week: for days 0, 1 and 3, sessions 0, 1 and 2
  // land on Monday, Wednesday and Sunday, stored at 1, 3 and 0.
  WEEK_ORDER.filter((weekday) => days.includes(weekday)).forEach((weekday, at) => {
    const type = preset.sessions?.[at];
    if (!type) return;
    const isSingles = preset.key === "doubles" && type === "threshold";
    week[weekday] = defaultDay(type, isSingles ? "single" : preset.mode, capMinutes);
  });
  return week;
}

export const choosePreset = (form: PlanSetupForm, preset: PlanPreset): PlanSetupForm => ({
  ...form,
  name: form.isEdit ? form.name : (preset.name ?? form.name),
  presetKey: preset.key,
  weeks: preset.weeks ?? form.weeks,
  template: presetDays(preset, form.days, form.minutes),
});

const linkedPreset = ({ presetKey }: PlanSetupForm, presets: readonly PlanPreset[]) =>
  presets.find(({ key }) => key === presetKey);

const replaceDay = (week: SetupWeek, weekday: number, day: SetupDay | null) =>
  week.map((other, at) => (at === weekday ? day : other));

/** The last day stays. */
export function toggleDay(
  form: PlanSetupForm,
  presets: readonly PlanPreset[],
  weekday: number,
): PlanSetupForm {
  const isRemoved = form.days.includes(weekday);
  // The default sort compares as text, which for single digits is also the numeric order.
  const days = isRemoved
    ? form.days.filter((day) => day !== weekday)
    : [...form.days, weekday].sort();
  if (!days.length) return form;
  const preset = linkedPreset(form, presets);
  // Sessions go by position, so removing Monday from Monday and Wednesday moves the first session
  // to Wednesday.
  if (preset) return { ...form, days, template: presetDays(preset, days, form.minutes) };
  const day = isRemoved
    ? null
    : (form.template[weekday] ?? defaultDay("steady", "both", form.minutes));
  return { ...form, days, template: replaceDay(form.template, weekday, day) };
}

export function setMinutesPerSession(
  form: PlanSetupForm,
  presets: readonly PlanPreset[],
  minutes: number,
): PlanSetupForm {
  const preset = linkedPreset(form, presets);
  const template = preset ? presetDays(preset, form.days, minutes) : form.template;
  return { ...form, minutes, template };
}

const withDay = (form: PlanSetupForm, weekday: number, day: SetupDay | null): PlanSetupForm => ({
  ...form,
  // From here on the week changes day by day.
  presetKey: "",
  template: replaceDay(form.template, weekday, day),
});

export function setDayType(form: PlanSetupForm, weekday: number, type: SessionType) {
  const now = form.template[weekday];
  const usual = defaultDay(type, "both", form.minutes);
  // Null on either side falls through to `usual`: a rest day takes the defaults of the new type,
  // and the rest type empties the day. Otherwise a 30-minute easy day made technique keeps its 30
  // minutes but gets grade A.
  const day = now &&
    usual && {
      ...now,
      type,
      minutes: now.minutes || usual.minutes,
      grade: now.type === type ? now.grade : usual.grade,
    };
  return withDay(form, weekday, day || usual);
}

export function patchDay(form: PlanSetupForm, weekday: number, changes: Partial<SetupDay>) {
  const now = form.template[weekday];
  // A rest day has nothing to patch and stays null, though the link to the preset is dropped.
  return withDay(form, weekday, now ? { ...now, ...changes } : null);
}

/** A further skill is ignored once there are enough. */
export const toggleSkill = (skills: readonly string[], skill: string) =>
  skills.includes(skill)
    ? skills.filter((other) => other !== skill)
    : [...skills, skill].slice(0, mostSkills);
