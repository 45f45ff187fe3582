/*
 * Builds three sorts of demo plan: one with hand-picked changes around today, one made from a
 * preset for a coach, and one whose event was yesterday. They share the same block object, so
 * changing it in one plan would change it in the others. Start and end days are both inclusive,
 * and each plan keeps its changes in a map by day. For the first plan the order matters: it must
 * exist before today's session can be read from it and given a set list.
 */
import type { DayKey, PlanPreset, TrainingPlanSettings } from "@/api/records/trainingPlans";
import { presetDays } from "@/features/training/setup/week";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import type { Account } from "../../accounts.ts";
import { piugameOf } from "../../piugame.ts";
import { createRandom } from "../../random.ts";
import type { World } from "../../world.ts";
import { planLevels } from "./levels.ts";
import { firstWeek } from "./plays.ts";
import { planPresets } from "./presets.ts";
import type { Plan } from "./records.ts";
import { plannedOn } from "./schedule.ts";
import { pickSetList } from "./setLists.ts";

const block = { build_weeks: 3, deload_weeks: 1, deload_factor: 0.7, ramp_pct: 10 };

/**
 * Spreads the given settings first, so that the values listed after them win. A player without a
 * login gets an empty list of ids.
 */
export const firstSettings = (
  world: World,
  settings: TrainingPlanSettings,
): TrainingPlanSettings => ({
  ...settings,
  availability: { days: firstWeek(world.start).days, minutes: 90 },
  // Her second game id is the one with hard judge.
  hj_game_nos: (piugameOf(world).loginOf(world.players[0])?.gameIds ?? [])
    .slice(1)
    .map(({ no }) => no),
  reminders: true,
  reminder_hour: 12,
  weight_kg: 58.5,
});

/** The first player's plan, which a coach has set. She has skipped a day, swapped another and prepared today. */
export function firstPlan(world: World, id: number, { bands }: TrainingPlanSettings): Plan {
  const [player] = world.players as [Account];
  const preset = planPresets[1];
  const { today, startsOn, sessions } = firstWeek(world.start);
  // A weekday without a session keeps its empty value, since spreading it would turn it into an
  // object that looks like a session.
  const days = sessions.map((day, weekday) => [weekday, day && { ...day, hj: 0 as const }]);
  // The last day counts as part of the plan, hence the minus one: 4 weeks would end 27 days after
  // the start and cover 28 days.
  const ends_on = addDays(startsOn, 7 * preset.weeks - 1);
  const plan: Plan = {
    id,
    name: "Towards S18",
    preset_key: preset.key,
    created_by_name: "frontdesk",
    template: { days: Object.fromEntries(days), mode: "both" },
    block,
    goal: { type: "clears", mode: "single", level: 17, grade: "S", count: 25, hj: 0 },
    benchmark_every_weeks: 4,
    starts_on: startsOn,
    ends_on,
    from: startsOn,
    until: ends_on,
    changes: new Map([
      [addDays(today, -13), { swappedTo: "easy" }],
      [addDays(today, -10), { skipped: true }],
    ]),
  };
  // Needs the finished plan, because the set list is chosen for the session that falls on today.
  // The 90 minutes are the same as in the availability of her settings.
  const setList = pickSetList(
    createRandom("set list"),
    { world, player, levels: planLevels(world, player, bands) },
    plannedOn(plan, today, 90),
  );
  // The other two changes lie 13 and 10 days back, so this entry replaces neither.
  plan.changes.set(today, { setList });
  return plan;
}

/** What a coach sets, on the days that the member has. */
export function planFromPreset(
  id: number,
  preset: PlanPreset,
  { availability: { days, minutes } }: TrainingPlanSettings,
  startsOn: DayKey,
  coach: string,
  { name = preset.name, weeks = preset.weeks }: { name?: string; weeks?: number } = {},
): Plan {
  // Uses the length after the caller's override: 6 weeks end 41 days after the start.
  const ends_on = addDays(startsOn, 7 * weeks - 1);
  return {
    id,
    name,
    preset_key: preset.key,
    created_by_name: coach,
    template: {
      days: Object.fromEntries(Object.entries(presetDays(preset, days, minutes))),
      mode: "both",
    },
    block,
    goal: null,
    benchmark_every_weeks: 4,
    starts_on: startsOn,
    ends_on,
    from: startsOn,
    until: ends_on,
    changes: new Map(),
  };
}

/** The administrator's plan: the event it led to was yesterday. */
export function finishedPlan(world: World, id: number): Plan {
  const date = addDays(ukTodayKey(world.start), -1);
  // Counts back from the event, which is itself the last day: 27 days earlier makes 28 days in
  // all.
  const starts_on = addDays(date, -27);
  const session = { type: "steady", minutes: 45, mode: "both", grade: "A", hj: 0 } as const;
  return {
    id,
    name: "City open",
    preset_key: "",
    created_by_name: "",
    template: { days: { "1": session, "4": session }, mode: "both" },
    block,
    goal: { type: "date", date, label: "City open" },
    benchmark_every_weeks: 0,
    starts_on,
    ends_on: date,
    from: starts_on,
    until: date,
    changes: new Map(),
  };
}
