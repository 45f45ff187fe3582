/*
 * Sums up a plan view over lists of days: the load and minutes played, what a week asks for, and
 * how well the plan was kept. Load comes straight from the plays, while minutes and statuses go
 * through the view's judged days.
 */
import type { DayKey, PlanAdherence } from "@/api/records/trainingPlans";
import { sum } from "@/lib/numbers";
import { loadOf, pointsAt } from "../playLoad.ts";
import type { Plan } from "./records.ts";
import {
  isDeload,
  levelsFor,
  multiplierOf,
  type Planned,
  weekDays,
  weekStart,
} from "./schedule.ts";
import type { PlanView } from "./view.ts";

export const playsOn = ({ played }: PlanView, days: readonly DayKey[]) =>
  days.flatMap((day) => played.get(day) ?? []);

export const loadOn = (view: PlanView, days: readonly DayKey[]) =>
  sum(playsOn(view, days).map(loadOf));

export const minutesOn = ({ on }: PlanView, days: readonly DayKey[]) =>
  sum(days.map((day) => on(day).actual?.minutes_elapsed ?? 0));

/** The load of a session that is danced as planned, with good scores and a song every four minutes. */
function plannedLoad({ levels }: PlanView, { type, mode, minutes }: Planned) {
  // Only double has levels of its own here; a session in both modes is measured by the single
  // ones.
  const { min, max } = levelsFor(type, levels[mode === "double" ? mode : "single"]);
  const points = (pointsAt(min) + pointsAt(max)) / 2;
  // An hour holds 15 songs, so it is worth 13.5 times the mean points of the two ends of the level
  // range.
  return 0.9 * points * (minutes / 4);
}

/** What a week of a plan asks for. */
export function targetsOf(view: PlanView, plan: Plan, index: number) {
  // Days without anything planned drop out. The multiplier below is only reported: the load is the
  // sum of the sessions as the view gives them.
  const planned = weekDays(weekStart(plan, index)).flatMap((day) => view.on(day).planned ?? []);
  return {
    index,
    is_deload: isDeload(plan.block, index),
    multiplier: multiplierOf(plan.block, index),
    load_target: Math.round(sum(planned.map((session) => plannedLoad(view, session)))),
    minutes_target: sum(planned.map(({ minutes }) => minutes)),
  };
}

/** Partly done counts half, and rest days not at all. */
export function adherenceIn({ on }: PlanView, days: readonly DayKey[]): PlanAdherence {
  const statuses = days.map((day) => on(day).status);
  const count = (...wanted: string[]) =>
    statuses.filter((status) => wanted.includes(status)).length;
  const [done, partial, missed] = [count("done"), count("partial"), count("missed", "off_plan")];
  // Statuses such as skipped or upcoming stay out of the sum. With 3 done, 1 partial and 1 missed
  // it is 3.5 of 5, or 70 percent; with nothing to score the percentage is null.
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
