/*
 * Measures how far a player has come towards the goal of their plan, with a label, a share and a
 * line of detail. goalProgress is the way in: progressOf picks the calculation by goal type, and
 * goalProgress then limits the share to between 0 and 1. Clears are counted from the list of
 * plays, titles and ratings from best results, and a date from the calendar alone.
 */
import type { TrainingMode } from "@/api/records/training";
import type { ChartModeKey, DayKey, PlanGoal, PlanGoalProgress } from "@/api/records/trainingPlans";
import { fmtDay, fmtInt, levelTag } from "@/kit/plan/vocabulary";
import { plural } from "@/lib/labels";
import { clamp } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { ladderOf } from "../../ladders.ts";
import type { WorldPlay } from "../../plays.ts";
import { ratingOf, totalRating } from "../../rating.ts";
import { reaches } from "../../scoring.ts";
import { day } from "../../time.ts";
import { chartMode, isIn } from "../modes.ts";
import { hardJudgeFilter } from "./played.ts";
import type { Plan } from "./records.ts";
import { daysBetween } from "./schedule.ts";
import type { PlanView } from "./view.ts";

type Clears = Extract<PlanGoal, { type: "clears" }>;
type Progress = Omit<PlanGoalProgress, "type">;

/** When each of the charts that a goal counts was first cleared well enough. */
function clearTimes(
  plays: readonly WorldPlay[],
  { mode, level, grade }: Pick<Clears, "mode" | "level" | "grade">,
) {
  // Keyed by chart, so repeats count once. The first play in the list that reaches the grade sets
  // the time, so the plays have to come oldest first for it to be the first clear.
  const times = new Map<number, number>();
  for (const { chart, result, at } of plays) {
    const counts = isIn(mode, chart) && chart.level === level;
    if (counts && !times.has(chart.id) && reaches(result, grade)) times.set(chart.id, at);
  }
  return [...times.values()];
}

/** When the rest will be done at the pace of the last three months. More than a year ahead nobody knows. */
function projectedDay(times: readonly number[], left: number, today: DayKey) {
  // With 6 clears in the last 90 days and 4 left, this gives 90 * 4 / 6 = 60 days from today.
  // Without a recent clear the division gives Infinity or NaN, and the check below turns both into
  // null.
  const recent = times.filter((at) => at > Date.now() - 90 * day).length;
  const days = Math.ceil((90 * left) / recent);
  return left && days <= 365 ? addDays(today, days) : null;
}

function towardsClears(view: PlanView, goal: Clears): Progress {
  const { world, player, settings, today } = view;
  const own = world.plays.of(player.id);
  // Filtering comes before the clears are timed, so for a hard judge goal a chart counts from its
  // first good enough clear among those plays, not from an earlier one elsewhere.
  const counted = goal.hj ? own.filter(hardJudgeFilter(world, player, settings)) : own;
  const times = clearTimes(counted, goal);
  // More charts than asked for leave 0 to go, not a negative number; the share may then pass 1
  // until goalProgress limits it.
  const left = Math.max(0, goal.count - times.length);
  const clears = plural(goal.count, `${levelTag(goal.mode, goal.level)} clear`);
  return {
    label: `${clears} with ${goal.grade}${goal.hj ? " on hard judge" : ""}`,
    progress: times.length / goal.count,
    detail: `${times.length} of ${goal.count} charts, ${left ? `${left} to go` : "all done"}`,
    projected_day: projectedDay(times, left, today),
  };
}

/**
 * Adds up best results only, so replaying a chart without improving on it changes nothing.
 */
function ratingIn({ world, player }: PlanView, mode: TrainingMode) {
  const bests = [...world.plays.bests(player.id).values()];
  const counted = bests.filter(({ chart }) => isIn(mode, chart));
  return totalRating(counted.map(ratingOf));
}

/**
 * A target of 0 counts as reached, which also avoids dividing by it.
 */
const towards = (label: string, rating: number, target: number): Progress => ({
  label,
  progress: target ? rating / target : 1,
  detail: `${fmtInt(rating)} of ${fmtInt(target)} points`,
});

function towardsTitle(view: PlanView, mode: ChartModeKey): Progress {
  // The share is measured from zero, not from the title already held: 6,000 points towards a
  // threshold of 8,000 make 0.75.
  const rating = ratingIn(view, mode);
  const { next } = ladderOf(rating, chartMode[mode]);
  return next
    ? towards(`${next.name} in ${mode}s`, rating, next.threshold)
    : { label: `Every title in ${mode}s`, progress: 1, detail: "You have them all" };
}

function towardsDate(plan: Plan, date: DayKey, label: string, today: DayKey): Progress {
  // Progress here is time gone by: for a date 28 days after the start of the plan, 7 days left
  // make 1 - 7 / 28 = 0.75. If the plan starts on the date itself, the divisor becomes 1.
  const left = daysBetween(today, date);
  return {
    label: label || fmtDay(date),
    progress: 1 - left / (daysBetween(plan.starts_on, date) || 1),
    detail: left ? `${plural(left, "day")} to go` : "Today is the day",
  };
}

function progressOf(view: PlanView, plan: Plan, goal: PlanGoal) {
  switch (goal.type) {
    case "clears":
      return towardsClears(view, goal);
    case "title":
      return towardsTitle(view, goal.mode);
    case "pumbility": {
      const mode = goal.metric === "overall" ? "" : ` in ${goal.metric}s`;
      const label = `PUMBILITY ${fmtInt(goal.target)}${mode}`;
      return towards(label, ratingIn(view, goal.metric), goal.target);
    }
    case "date":
      return towardsDate(plan, goal.date, goal.label, view.today);
  }
}

export function goalProgress(view: PlanView, plan: Plan): PlanGoalProgress | null {
  const { goal } = plan;
  if (!goal) return null;
  const found = progressOf(view, plan, goal);
  // The limited share has to come after the spread, or the raw one would replace it.
  return { type: goal.type, ...found, progress: clamp(found.progress, 0, 1) };
}
