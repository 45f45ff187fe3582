import type {
  DayActual,
  DayKey,
  DayStatus,
  PlanBooking,
  SessionType,
  SetListChart,
  TrainingPlanDay,
} from "@/api/records/trainingPlans";
import { parseGrade } from "@/kit/grade/grades";
import { BAND_META, BAND_ORDER, SESSION_CHOICES, statusMeta } from "@/kit/plan/vocabulary";
import { inThousands } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { parseServerTime } from "@/lib/time/instants";
import { ukRange } from "@/lib/time/venueClock";

/** A day in a few words, for below its name. */
export const dayLine = (record: TrainingPlanDay) =>
  statusMeta(record.status).label || record.session?.text || "Not in the plan";

/**
 * How a day stands on the phone's calendar. The service reckons in the plan's time zone, and its answer may be of before
 * midnight.
 */
export function statusOn<Status extends DayStatus | undefined>(
  today: DayKey,
  day: DayKey,
  status: Status,
): DayStatus | Status {
  if (day > today) return status === "today" ? "upcoming" : status;
  if (day === today) return status === "missed" || status === "upcoming" ? "today" : status;
  const isOpen = status === "today" || status === "in_progress" || status === "upcoming";
  return isOpen ? "none" : status;
}

/** What a session can be swapped for. */
export const swapChoices = (present: SessionType) =>
  SESSION_CHOICES.filter((type) => type !== present);

/** "Booked 18:00–19:30", by the venue's clock as on the booking pages. */
export const bookedTimes = ({ starts_at, ends_at }: PlanBooking) =>
  `Booked ${ukRange(parseServerTime(starts_at), parseServerTime(ends_at))}`;

/** The bands in which something was played, each with its number of plays. */
export const bandsPlayed = ({ by_band }: DayActual) =>
  BAND_ORDER.map((band) => ({
    ...BAND_META[band],
    plays: readNumber(by_band?.[band]?.plays),
  })).filter(({ plays }) => plays > 0);

/** "950k". Empty without a score. */
export const scoreIfAny = (score: unknown) =>
  readNumber(score) > 0 ? inThousands(readNumber(score)) : "";

export function bestResult({ best_grade, best_score }: SetListChart) {
  const score = scoreIfAny(best_score);
  if (score) return [parseGrade(best_grade).display, score].filter(Boolean).join(" · ");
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
