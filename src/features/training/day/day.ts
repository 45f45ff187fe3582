import type {
  DayActual,
  SessionType,
  SetListChart,
  TrainingPlanDay,
} from "@/api/records/trainingPlans";
import { SESSION_META, SESSION_ORDER, statusMeta } from "@/kit/plan/vocabulary";
import { readNumber } from "@/lib/numbers";

/** A day in a few words, for below its name. */
export const dayLine = (record: TrainingPlanDay | undefined) =>
  statusMeta(record?.status).label || record?.session?.text || "Not in the plan";

/** The name of a session's type, or the text itself for one that this version doesn't know. */
export const typeName = (type: string) =>
  Object.hasOwn(SESSION_META, type) ? SESSION_META[type as SessionType].label : type;

/** What a session can be swapped for. Only the plan itself sets a benchmark. */
export const swapChoices = (present: SessionType) =>
  SESSION_ORDER.filter((type) => type !== "benchmark" && type !== present);

/** How the venue's cabinets begin their names. */
export const VENUE_PREFIX = "Corvane ";

export function cabinetName(name: string | null | undefined) {
  const isOurs = name?.toLowerCase().startsWith(VENUE_PREFIX.toLowerCase());
  return (isOurs ? name?.slice(VENUE_PREFIX.length) : name) || "Cabinet";
}

/** "950k". Empty without a score. */
export const shortScore = (score: unknown) =>
  readNumber(score) > 0 ? `${Math.round(readNumber(score) / 1000)}k` : "";

export function bestResult({ best_grade, best_score }: SetListChart) {
  const score = shortScore(best_score);
  if (score) return [best_grade, score].filter(Boolean).join(" · ");
  return best_grade ? "failed" : "unplayed";
}

/** How much the accuracy changed within a session, in percentage points. */
export function accuracyChange({ accuracy_early, accuracy_late }: DayActual) {
  if (accuracy_early == null || accuracy_late == null) return undefined;
  const change = Number((accuracy_late - accuracy_early).toFixed(3));
  if (Number.isNaN(change)) return undefined;
  return {
    text: `${change < 0 ? "" : "+"}${change.toFixed(1)} late vs early`,
    isTiring: change < -8,
  };
}
