import type { DayKey, TrainingPlanSettings } from "@/api/records/trainingPlans";
import { addDays } from "@/lib/time/days";
import { ukTodayKey, VENUE_TIMEZONE } from "@/lib/time/venueClock";
import type { Account } from "../../accounts.ts";
import { createIds } from "../../ids.ts";
import { kept } from "../../kept.ts";
import { planPresets } from "./presets.ts";
import type { Plan, Trainee } from "./records.ts";
import { finishedPlan, firstPlan, firstSettings, planFromPreset } from "./start.ts";

/** The bands lie where most players want them. */
const usualSettings = (): TrainingPlanSettings => {
  const bands = { easy_max: -3, steady_max: -1, threshold_max: 1 };
  return {
    timezone: VENUE_TIMEZONE,
    bands: { single: bands, double: bands },
    availability: { days: [1, 3, 6], minutes: 90 },
    hj_game_nos: [],
    reminders: false,
    reminder_hour: 9,
    weight_kg: null,
  };
};

/** Ends what was running, and begins the next plan if there is one. Days that have passed keep their plan. */
export function changePlan(trainee: Trainee, today: DayKey, next?: Plan) {
  const closed = trainee.plans.map((plan) =>
    plan.until < today ? plan : { ...plan, until: addDays(today, -1) },
  );
  trainee.plans = next ? [...closed, next] : closed;
}

export const planOn = ({ plans }: Trainee, day: DayKey) =>
  plans.findLast(({ from, until }) => from <= day && day <= until);

/** Plans of others: the preset, how many weeks ago it began, and the coach who has set it. */
const running: readonly (readonly [name: string, key: string, weeksAgo: number, coach: string])[] =
  [
    ["dax", "build", 0, ""],
    ["juniper_w", "doubles", 5, "admin"],
    ["holly_golightfoot", "summit", 0, ""],
    ["santi", "base", 0, ""],
    ["marisol", "base", 0, ""],
  ];

/** Everybody's settings and plans. The first player is in the middle of one, and the administrator's has just ended. */
export const trainingPlansOf = kept((world) => {
  const nextId = createIds("training plan");
  const all = new Map<Account, Trainee>();
  const of = (player: Account) => {
    const trainee = all.get(player) ?? { settings: usualSettings(), plans: [] };
    all.set(player, trainee);
    return trainee;
  };
  const [first] = world.players as [Account];
  const own = of(first);
  own.settings = firstSettings(world, own.settings);
  own.plans = [firstPlan(world, nextId(), own.settings)];
  const admin = world.byName("admin");
  if (admin) of(admin).plans = [finishedPlan(world, nextId())];
  for (const [place, [name, key, weeksAgo, coach]] of running.entries()) {
    const player = world.byName(name);
    const preset = planPresets.find((each) => each.key === key);
    if (!player || !preset) continue;
    const trainee = of(player);
    // They share the week, so that on any day somebody rests.
    if (place % 2) trainee.settings.availability = { days: [0, 2, 4], minutes: 60 };
    const startsOn = addDays(ukTodayKey(world.start), -7 * weeksAgo);
    trainee.plans = [planFromPreset(nextId(), preset, trainee.settings, startsOn, coach)];
  }
  /** Who has ever had a plan or settings of their own. */
  const everyone = () => [...all.keys()];
  return { of, nextId, everyone };
});
