/*
 * Builds the progress view of a player: a row of weeks, oldest first, with totals around them.
 * planProgress works out which weeks to show, and weekOf fills each one from the day summaries and
 * the raw plays that the view gives out. Sums over days come from the summaries, while accuracy
 * and the counts by mode and level are taken from the plays themselves.
 */
import type {
  ChartModeKey,
  DayActual,
  DayKey,
  PlanBand,
  ProgressWeek,
  TrainingPlanProgress,
} from "@/api/records/trainingPlans";
import { HR_ZONE_META } from "@/kit/heartRate/heartRate";
import { readNumber, sum } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { healthOf } from "../../health.ts";
import type { WorldPlay } from "../../plays.ts";
import { isIn } from "../modes.ts";
import { accuracyOf } from "./played.ts";
import { weekDays, weekIndexOf, weekStart } from "./schedule.ts";
import type { PlanView } from "./view.ts";
import { adherenceIn, loadOn, minutesOn, playsOn, targetsOf } from "./weeks.ts";

/** How many plays there are of each level of a mode. */
function levelsIn(plays: readonly WorldPlay[], mode: ChartModeKey) {
  const own = plays.filter(({ chart }) => isIn(mode, chart));
  const levels = Map.groupBy(own, ({ chart }) => String(chart.level));
  return Object.fromEntries([...levels].map(([level, { length }]) => [level, length]));
}

/** The time between the songs belongs to the bands too. */
const minutesIn = (days: readonly DayActual[], band: PlanBand) =>
  Math.round(
    sum(
      days.map(
        ({ by_band, minutes_elapsed, plays }) =>
          (minutes_elapsed * (by_band[band]?.plays ?? 0)) / plays,
      ),
    ),
  );

function heartIn(days: readonly DayActual[]) {
  // Days without a heart rate are left out of both sums, or they would pull the average down.
  const measured = days.filter(({ hr_avg }) => hr_avg);
  const plays = sum(measured.map((day) => day.plays));
  // Each day weighs as much as its plays: 10 plays at 150 and 5 at 120 average 140, not 135.
  const beats = sum(measured.map((day) => readNumber(day.hr_avg) * day.plays));
  // Every known zone gets an entry, with 0 seconds where no day has any.
  const zones = HR_ZONE_META.map(({ key }) => {
    return [key, sum(days.map(({ zone_seconds }) => zone_seconds?.[key] ?? 0))] as const;
  });
  return {
    hr_avg: plays ? Math.round(beats / plays) : 0,
    has_zones: zones.some(([, seconds]) => seconds),
    zone_seconds: Object.fromEntries(zones),
  };
}

/** With a single measured evening, a week's figure is more than an estimate. */
function caloriesIn(days: readonly DayActual[]) {
  // One watch day marks the whole week as measured, even if other days add estimates to the sum.
  // Days without a figure add 0.
  const sources = days.map(({ calories_source }) => calories_source);
  return {
    calories: sum(days.map(({ calories }) => calories ?? 0)),
    calories_source: sources.includes("watch") ? "watch" : (sources[0] ?? null),
  };
}

function weekOf(view: PlanView, start: DayKey): ProgressWeek {
  const { plan } = view;
  const days = weekDays(start);
  const plays = playsOn(view, days);
  // Days without a summary drop out here, so the length is the number of sessions. minutesIn
  // divides by a day's plays and relies on that.
  const actuals = days.flatMap((day) => view.on(day).actual ?? []);
  // Weeks before the plan get a negative index, and with it no target and no deload. Without a
  // plan the index stays 0, so no week is marked as lying before one.
  const index = plan ? weekIndexOf(plan, start) : 0;
  const target = plan && index >= 0 ? targetsOf(view, plan, index) : undefined;
  const countIn = (mode: ChartModeKey) => plays.filter(({ chart }) => isIn(mode, chart)).length;
  return {
    start,
    pre: index < 0,
    index,
    is_deload: target?.is_deload ?? false,
    sessions: actuals.length,
    plays: plays.length,
    clears: sum(actuals.map(({ clears }) => clears)),
    minutes: minutesOn(view, days),
    adherence_pct: adherenceIn(view, days).pct,
    minutes_by_band: {
      easy: minutesIn(actuals, "easy"),
      steady: minutesIn(actuals, "steady"),
      threshold: minutesIn(actuals, "threshold"),
      vo2max: minutesIn(actuals, "vo2max"),
    },
    load: loadOn(view, days),
    load_target: target?.load_target ?? null,
    plays_by_mode: { single: countIn("single"), double: countIn("double") },
    ...caloriesIn(actuals),
    ...heartIn(actuals),
    accuracy: accuracyOf(plays),
  };
}

/** A player's weeks up to this one: those of the plan with three before it, unless asked for a number. */
export function planProgress(view: PlanView, asked?: number): TrainingPlanProgress {
  const { world, player, plan, today, levels } = view;
  // Without a plan the weeks end today.
  const current = plan ? weekStart(plan, weekIndexOf(plan, today)) : addDays(today, -6);
  // In the third week of a plan the index is 2, so 2 + 1 + 3 = 6 weeks are shown: three of the
  // plan and three before it.
  const count = asked ?? (plan ? weekIndexOf(plan, today) + 1 + 3 : 8);
  // The last place always lands on the current week: with 6 weeks the offsets run from -35 to 0
  // days.
  const starts = Array.from({ length: count }, (_, place) =>
    addDays(current, 7 * (place + 1 - count)),
  );
  // The level counts cover all the weeks shown, not just the current one.
  const plays = playsOn(view, starts.flatMap(weekDays));
  return {
    weeks: starts.map((start) => weekOf(view, start)),
    plan: plan ? { name: plan.name, weeks: weekIndexOf(plan, plan.ends_on) + 1 } : null,
    competitive: { single: levels.single.level, double: levels.double.level },
    levels: { single: levelsIn(plays, "single"), double: levelsIn(plays, "double") },
    has_weight: readNumber(view.settings.weight_kg) > 0,
    max_hr: healthOf(world)(player).profile.max_hr_effective,
  };
}
