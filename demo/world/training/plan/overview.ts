/*
 * Gathers everything the plan page shows for today into one answer, drawing on the plan view.
 * planOverview first collects what holds with or without a plan, and adds the week, targets, goal
 * and coming sessions only when one is running. Each day shown goes through asEntry, which
 * flattens the record that planDay builds.
 */
import type {
  DayKey,
  PlanDayEntry,
  RecentSession,
  TrainingPlan,
  TrainingPlanOverview,
  WeekTargets,
} from "@/api/records/trainingPlans";
import { addDays } from "@/lib/time/days";
import { serverTime } from "../../time.ts";
import { planDay } from "./day.ts";
import { goalProgress } from "./goals.ts";
import { planPresets } from "./presets.ts";
import { readiness } from "./readiness.ts";
import type { Plan } from "./records.ts";
import { daysFrom, isDeload, weekDays, weekIndexOf, weekStart } from "./schedule.ts";
import type { PlanView } from "./view.ts";
import { adherenceIn, loadOn, minutesOn, targetsOf } from "./weeks.ts";

function asPlan(plan: Plan, week_index: number): TrainingPlan {
  // These three serve to keep track of plans here and are not passed on. Week indexes count from
  // 0, hence the 1 added to that of the last day.
  const { from, until, changes, ...record } = plan;
  return {
    ...record,
    weeks: weekIndexOf(plan, plan.ends_on) + 1,
    week_index,
    is_deload: isDeload(plan.block, week_index),
  };
}

function asEntry(view: PlanView, day: DayKey): PlanDayEntry {
  const { plan_id, session, ...rest } = planDay(view, day);
  // A day without a session still needs these fields, so it gets empty texts and counts as not
  // skipped.
  return { day, ...rest, ...(session ?? { type: "", text: "", skipped: false }) };
}

const targets = (
  view: PlanView,
  plan: Plan,
  index: number,
  days: readonly DayKey[],
): WeekTargets => ({
  ...targetsOf(view, plan, index),
  load_actual: loadOn(view, days),
  minutes_actual: minutesOn(view, days),
});

/** The next sessions of these two weeks. */
const upcoming = ({ on, today }: PlanView) =>
  daysFrom(addDays(today, 1), 14)
    .filter((day) => {
      // Rest days and skipped sessions go before the cut to five, so they take up no places.
      const { planned } = on(day);
      return planned && planned.type !== "rest" && !planned.skipped;
    })
    .slice(0, 5);

/** The latest first. */
const recentSessions = ({ played, on }: PlanView) =>
  [...played]
    .slice(-5)
    .reverse()
    .flatMap(([day, [first]]): RecentSession[] => {
      // The cut to five days comes earlier, so a day without a summary shortens the list and no
      // older one fills in.
      const { actual } = on(day);
      if (!actual) return [];
      const { type_actual, plays, minutes_elapsed, hr_avg, calories } = actual;
      const started_at = serverTime(first.at);
      return [{ day, started_at, type_actual, plays, minutes_elapsed, hr_avg, calories }];
    });

/** Where a player stands today. */
export function planOverview(view: PlanView): TrainingPlanOverview {
  const { plan, today, settings, levels } = view;
  const always = {
    settings,
    presets: [...planPresets],
    competitive: levels,
    readiness: readiness(view),
    recent_sessions: recentSessions(view),
  };
  // Without a plan, today is the bare day key; with one, it is a full entry.
  if (!plan) return { has_plan: false, plan: null, goal: null, today, ...always };
  const index = weekIndexOf(plan, today);
  const days = weekDays(weekStart(plan, index));
  // The 28 days of adherence end yesterday, so a session still ahead today does not weigh on it.
  return {
    ...always,
    has_plan: true,
    plan: asPlan(plan, index),
    goal: goalProgress(view, plan),
    today: asEntry(view, today),
    week: days.map((day) => asEntry(view, day)),
    week_targets: targets(view, plan, index, days),
    adherence_28d: adherenceIn(view, daysFrom(addDays(today, -28), 28)),
    upcoming: upcoming(view).map((day) => asEntry(view, day)),
  };
}
