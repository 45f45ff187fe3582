import type { PlanReadiness } from "@/api/records/trainingPlans";
import { addDays } from "@/kit/plan/vocabulary";
import { trainingLoadOf } from "./trainingLoad.ts";
import type { PlanView } from "./trainingPlanView.ts";

/** How many days in a row were played. Today may still follow. */
function streakOf({ played, today }: PlanView) {
  const last = played.has(today) ? today : addDays(today, -1);
  let days = 0;
  while (played.has(addDays(last, -days))) days += 1;
  return days;
}

/** On top of more than the usual load an easy day does more than any other. A swap is the player's own decision. */
function suggestionFor({ on, today }: PlanView, ratio: number): PlanReadiness["suggestion"] {
  const { planned, status } = on(today);
  if (!planned || planned.swappedFrom || ratio < 1.05) return null;
  if (!["today", "in_progress"].includes(status)) return null;
  if (["rest", "easy"].includes(planned.type)) return null;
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
