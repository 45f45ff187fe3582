/*
 * Puts together the record of a single day from the plan view: its status, the planned session,
 * what was played and the cabinet booked.
 */
import type { DayKey, PlanSession, TrainingPlanDay } from "@/api/records/trainingPlans";
import { bookingOn } from "./bookings.ts";
import { sessionText } from "./schedule.ts";
import { asSetList } from "./setLists.ts";
import type { PlanView } from "./view.ts";

/**
 * The session comes from on(day), but its set list from the changes of the plan that planOn gives
 * for that day. Null when nothing is planned.
 */
function sessionOn({ world, player, levels, planOn, on }: PlanView, day: DayKey) {
  const { planned } = on(day);
  if (!planned) return null;
  return {
    type: planned.type,
    text: sessionText(planned, levels),
    note: planned.note,
    skipped: planned.skipped,
    swapped_from: planned.swappedFrom,
    charts: asSetList(world, player, planOn(day)?.changes.get(day)?.setList),
  } satisfies PlanSession;
}

/** A day with its session, what was played and the booking. */
export function planDay(view: PlanView, day: DayKey) {
  // Days without these two get an explicit null in place of undefined.
  const { status, adherence = null, actual = null } = view.on(day);
  return {
    plan_id: view.plan?.id ?? null,
    status,
    session: sessionOn(view, day),
    adherence,
    actual,
    booking: bookingOn(view.world, view.player, day),
  } satisfies TrainingPlanDay;
}
