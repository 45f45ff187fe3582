import { getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { readWhole } from "@/lib/numbers";

/** The colour of a grade or, where there is none, of the one that the score earns. */
export const earnedColor = (grade: unknown, score: unknown) =>
  grade || readWhole(score) ? TIER_COLORS[getGradeTier(grade || null, score)] : "#9ca3af";
