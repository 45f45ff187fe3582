import type { PlanReadiness } from "@/api/records/trainingPlans";
import { addDays, SESSION_META } from "@/kit/plan/vocabulary";
import { trainingLoadOf } from "./trainingLoad.ts";
import type { PlanView } from "./trainingPlanView.ts";

/** How many days in a row were played. Today may still follow. */
function streakOf({ played, today }: PlanView) {
  const last = played.has(today) ? today : addDays(today, -1);
  let days = 0;
  while (played.has(addDays(last, -days))) days += 1;
  return days;
}

/** A hard session on top of more than the usual load does less than an easy one. */
function suggestionFor({ on, today }: PlanView, ratio: number): PlanReadiness["suggestion"] {
  const { planned } = on(today);
  if (!planned || planned.skipped || !SESSION_META[planned.type].hard || ratio < 1.1) return null;
  return {
    type: "easy",
    message: "You have done more than usual lately. An easy day lets it sink in.",
  };
}

/** The same figures as on the load tab. */
export function readiness(view: PlanView): PlanReadiness {
  const { overall } = trainingLoadOf(view.world, view.player);
  const percent = overall?.calibrating ? null : overall?.training_ratio;
  return {
    status: overall?.training_status ?? "",
    color: overall?.training_color ?? "",
    ratio: percent ? percent / 100 : null,
    streak: streakOf(view),
    suggestion: percent ? suggestionFor(view, percent / 100) : null,
  };
}
