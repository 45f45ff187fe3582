import type { DayKey, TrainingPlanSettings } from "@/api/records/trainingPlans";
import { addDays } from "@/lib/time/days";
import { VENUE_TIMEZONE } from "@/lib/time/venueClock";
import type { Account } from "../../accounts.ts";
import { createIds } from "../../ids.ts";
import { kept } from "../../kept.ts";
import type { Plan, Trainee } from "./records.ts";
import { finishedPlan, firstPlan, firstSettings } from "./start.ts";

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
  return { of, nextId };
});
