/*
 * Joins a player's plan, settings and plays into one view that answers for a day what was planned,
 * what was played and how the two compare. The figures for a day are worked out when first asked
 * for and then kept for as long as the view lives. Today is fixed when the view is made, so a
 * later change of date or plays calls for a new view.
 */
import type { DayActual, DayAdherence, DayKey, DayStatus } from "@/api/records/trainingPlans";
import { dayIn } from "@/lib/time/days";
import type { Account } from "../../accounts.ts";
import type { World } from "../../world.ts";
import { playDays } from "../playDays.ts";
import { planLevels } from "./levels.ts";
import { planOn, trainingPlansOf } from "./plans.ts";
import { createReader } from "./played.ts";
import { type Planned, plannedOn } from "./schedule.ts";
import { judge } from "./score.ts";

/** A day as all answers see it. */
type ViewedDay = {
  /** Missing outside of any plan. */
  planned?: Planned;
  actual?: DayActual;
  adherence?: DayAdherence;
  status: DayStatus;
};

/** A player's plan beside what they have played, as of now. */
export function viewPlan(world: World, player: Account) {
  const trainee = trainingPlansOf(world).of(player);
  const { settings } = trainee;
  const { timezone, availability } = settings;
  const today = dayIn(timezone, Date.now());
  const levels = planLevels(world, player, settings.bands);
  const played = playDays(world, player, timezone);
  const read = createReader(world, player, settings, levels);
  const known = new Map<DayKey, ViewedDay>();

  // Outside of a plan there is nothing planned, and without plays nothing actual, yet the judging
  // still runs to give a status. The comparison with today relies on day keys that sort in
  // calendar order.
  function look(day: DayKey): ViewedDay {
    const plan = planOn(trainee, day);
    const planned = plan && plannedOn(plan, day, availability.minutes);
    const plays = played.get(day);
    const actual = plays && read(day, plays);
    const when = day < today ? "past" : day > today ? "ahead" : "today";
    return { planned, actual, ...judge(planned, actual, plays, when) };
  }

  return {
    world,
    player,
    settings,
    today,
    levels,
    played,
    /** The one that runs today. */
    plan: planOn(trainee, today),
    planOn: (day: DayKey) => planOn(trainee, day),
    // Does without "this", so that callers can take it out of the view and use it alone.
    on(day: DayKey) {
      const viewed = known.get(day) ?? look(day);
      known.set(day, viewed);
      return viewed;
    },
  };
}

export type PlanView = ReturnType<typeof viewPlan>;
