import type { PlanReadiness } from "@/api/records/trainingPlans";
import { readNumber } from "@/lib/numbers";
import { addDays } from "@/lib/time/days";
import { profileOf } from "../load.ts";
import type { PlanView } from "./view.ts";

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
  const profile = profileOf(view.world, view.player, "overall");
  const ratio = profile.calibrating ? 0 : readNumber(profile.training_ratio) / 100;
  return {
    status: profile.training_status,
    color: profile.training_color ?? "",
    ratio: ratio || null,
    streak: streakOf(view),
    suggestion: suggestionFor(view, ratio),
  };
}
