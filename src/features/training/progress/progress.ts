/*
 * Turns the service's progress answer into a record without gaps and words the texts that go with
 * it. readProgress comes first: it passes each week through one reader that puts 0 for missing
 * figures, and the exported types are derived from what these readers return. The texts are then
 * made from that record or parts of it, and none of the functions changes what it is given.
 */
import type {
  ChartModeKey,
  PlanBand,
  ProgressWeek,
  TrainingPlanProgress,
} from "@/api/records/trainingPlans";
import { type HeartRateZone, HR_ZONE_META } from "@/kit/heartRate/heartRate";
import { BAND_META, BAND_ORDER, fmtDay } from "@/kit/plan/vocabulary";
import type { ChartBar } from "@/kit/plot/bars";
import type { LegendEntry } from "@/kit/plot/Legend";
import { clamp, readNumber } from "@/lib/numbers";
import { asRecord, recordsIn } from "@/lib/records";

const modes = ["single", "double"] as const;
/**
 * Taken from the shared table of zones, so a zone added there is read here as well.
 */
const zones = HR_ZONE_META.map(({ key }) => key);

/**
 * Picks the named figures out of a record that may lack some of them or be missing altogether.
 * Each name gets a key either way, so without a record the modes give { single: 0, double: 0 }.
 * Object.fromEntries forgets the names in its type, hence the cast.
 */
function figures<Name extends string>(names: readonly Name[], record: unknown) {
  const given = asRecord(record as Partial<Record<Name, unknown>> | undefined);
  return Object.fromEntries(names.map((name) => [name, readNumber(given?.[name])])) as Record<
    Name,
    number
  >;
}

/** What the service leaves out counts as 0. */
const readWeek = (week: ProgressWeek) => ({
  start: String(week.start ?? ""),
  pre: !!week.pre,
  is_deload: !!week.is_deload,
  calories_source: week.calories_source,
  has_zones: !!week.has_zones,
  ...figures(
    [
      "index",
      "sessions",
      "plays",
      "clears",
      "minutes",
      "adherence_pct",
      "load",
      "load_target",
      "calories",
      "hr_avg",
      "accuracy",
    ],
    week,
  ),
  minutes_by_band: figures<PlanBand>(BAND_ORDER, week.minutes_by_band),
  plays_by_mode: figures<ChartModeKey>(modes, week.plays_by_mode),
  zone_seconds: figures<HeartRateZone["key"]>(zones, week.zone_seconds),
});

/**
 * Follows the reader, so a field added there reaches the cards without being declared twice.
 */
export type Week = ReturnType<typeof readWeek>;

/**
 * A missing list of weeks becomes an empty one, and missing levels become empty records. The plan
 * alone may stay absent, which the functions below take as having none. Counts within the levels
 * are passed on as they came.
 */
export function readProgress(answer: TrainingPlanProgress) {
  const plan = asRecord(answer.plan);
  return {
    weeks: recordsIn(answer.weeks).map(readWeek),
    plan: plan && { name: String(plan.name ?? ""), weeks: readNumber(plan.weeks) },
    competitive: figures(modes, answer.competitive),
    levels: {
      single: asRecord(answer.levels?.single) ?? {},
      double: asRecord(answer.levels?.double) ?? {},
    },
    has_weight: !!answer.has_weight,
    max_hr: readNumber(answer.max_hr),
  };
}

export type Progress = ReturnType<typeof readProgress>;

/** The weeks that count: those of the plan, or all without one. */
export const countedWeeks = ({ weeks, plan }: Pick<Progress, "weeks" | "plan">) =>
  plan ? weeks.filter(({ pre }) => !pre) : weeks;

export function headline(progress: Pick<Progress, "weeks" | "plan"> | undefined) {
  const plan = progress?.plan;
  if (!plan) return "Recent weeks";
  // The week is found by counting those of the plan, not from their index: one before it and two
  // since give week 2. With none yet the count is 0, shown as 1.
  const week = Math.max(1, countedWeeks(progress).length);
  return [plan.name, `week ${week} of ${plan.weeks}`].filter(Boolean).join(" · ");
}

/** What stands below the bars of a week. */
export const weekTexts = (
  { start, pre, index, is_deload }: Pick<Week, "start" | "pre" | "index" | "is_deload">,
  hasPlan: boolean,
): Pick<ChartBar, "label" | "sub"> => ({
  label: hasPlan && !pre ? `W${index + 1}` : fmtDay(start, false),
  sub: is_deload ? "deload" : pre ? "before" : undefined,
});

/** The bands around the singles level, even if the plan has bands of its own. */
export function bandLegend(level: number): LegendEntry[] {
  // Keeps the ends of the bands within 1 to 28. Level 15 gives easy up to S12, steady S13–14,
  // threshold S15–16 and vo2max from S17; at level 2 easy would end at -1 and is held at S1.
  const tag = (above: number) => clamp(level + above, 1, 28);
  const ranges: Record<PlanBand, string> = {
    easy: `≤ S${tag(-3)}`,
    steady: `S${tag(-2)}–${tag(-1)}`,
    threshold: `S${tag(0)}–${tag(1)}`,
    vo2max: `S${tag(2)}+`,
  };
  return BAND_ORDER.map((band) => ({
    label: `${BAND_META[band].label} ${ranges[band]}`,
    color: BAND_META[band].color,
  }));
}

export function caloriesNote({ weeks, has_weight }: Pick<Progress, "weeks" | "has_weight">) {
  const from = (source: string) => weeks.some((week) => week.calories_source === source);
  // One week from a source is enough. Watch is asked about first, so that a mix gets the sentence
  // explaining both kinds of bar; has_weight is looked at only when neither source occurs.
  if (from("watch")) {
    return from("estimate")
      ? "Solid bars are Apple Watch workouts; faded bars are estimates from level and your weight."
      : "From Apple Watch workouts.";
  }
  if (from("estimate")) {
    return "Estimated from level and your weight. A Watch workout replaces the estimate when it covers the session.";
  }
  return has_weight
    ? "Estimates appear once there are plays."
    : "Add your weight in plan settings for an estimate; Apple Watch workouts are used when present.";
}
