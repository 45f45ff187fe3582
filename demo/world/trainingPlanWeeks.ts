/*
 * Works out weekly targets and adherence from a plan view. The load target rests on what the
 * player's own minutes have been worth, scaled to the plan's usual week and then by the week's
 * multiplier. The minutes target is simply the sum of what is planned on the days.
 */
import type { DayKey, PlanAdherence } from "@/api/records/trainingPlans";
import { addDays } from "@/kit/plan/vocabulary";
import { loadOf } from "./playLoad.ts";
import { sum } from "./trainingPlanPlayed.ts";
import type { Plan } from "./trainingPlanRecords.ts";
import { isDeload, multiplierOf, weekDays, weekStart } from "./trainingPlanSchedule.ts";
import type { PlanView } from "./trainingPlanView.ts";

/**
 * Oldest first and without the day itself: a count of 3 gives the days 3, 2 and 1 before it.
 */
export const daysBefore = (day: DayKey, count: number) =>
  Array.from({ length: count }, (_, place) => addDays(day, place - count));

export const loadOn = ({ played }: PlanView, days: readonly DayKey[]) =>
  sum(days.flatMap((day) => (played.get(day) ?? []).map(loadOf)));

export const minutesOn = ({ on }: PlanView, days: readonly DayKey[]) =>
  sum(days.map((day) => on(day).actual?.minutes_elapsed ?? 0));

/** The load of the plan's usual week, danced as before it. Who hadn't played is measured by the first weeks. */
function baseLoad(view: PlanView, { template, starts_on }: Plan) {
  const planned = sum(Object.values(template.days).map((day) => day?.minutes ?? 0));
  const before = daysBefore(starts_on, 28);
  // Without any minutes before the plan, it takes the plan's first 28 days, start included.
  const days = minutesOn(view, before) ? before : daysBefore(addDays(starts_on, 28), 28);
  // Planned minutes times the load per minute: 300 minutes planned, after a load of 8,000 in 1,000
  // minutes, give 2,400. The 1 avoids a division by zero when nothing was played.
  return (planned * loadOn(view, days)) / (minutesOn(view, days) || 1);
}

/** What a week of a plan asks for. */
export function targetsOf(view: PlanView, plan: Plan, index: number) {
  const days = weekDays(weekStart(plan, index)).map(view.on);
  const multiplier = multiplierOf(plan.block, index);
  return {
    index,
    is_deload: isDeload(plan.block, index),
    multiplier,
    load_target: Math.round(baseLoad(view, plan) * multiplier),
    minutes_target: sum(days.map(({ planned }) => planned?.minutes ?? 0)),
  };
}

/** Partly done counts half, and rest days not at all. */
export function adherenceIn({ on }: PlanView, days: readonly DayKey[]): PlanAdherence {
  const statuses = days.map((day) => on(day).status);
  const count = (...wanted: string[]) =>
    statuses.filter((status) => wanted.includes(status)).length;
  // Being off plan counts as missed. 4 done, 2 partial and 2 missed make 5 of 8, rounded to 63
  // percent.
  const [done, partial, missed] = [count("done"), count("partial"), count("missed", "off_plan")];
  const scored = done + partial + missed;
  return {
    pct: scored ? Math.round((100 * (done + partial / 2)) / scored) : null,
    done,
    partial,
    missed,
    rest_kept: count("rest"),
    rest_total: count("rest", "rest_broken"),
  };
}
