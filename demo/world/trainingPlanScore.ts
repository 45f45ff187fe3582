/*
 * Rates a played session against the planned one and turns the result into a status for the day.
 * The score is a weighted sum of volume, level band, mode and grade, and the note names the first
 * of these that fell short. The status then depends on that rating, on whether there were plays,
 * and on where the day lies relative to today.
 */
import type { DayActual, DayAdherence, DayStatus } from "@/api/records/trainingPlans";
import { plural } from "@/lib/labels";
import { reaches } from "./scoring.ts";
import type { Session } from "./sessions.ts";
import { modeKeyOf } from "./trainingPlanModes.ts";
import { sum } from "./trainingPlanPlayed.ts";
import { bandsOf, type Planned } from "./trainingPlanSchedule.ts";

const share = (part: number, whole: number) => (whole ? part / whole : 0);

/** A session has room for a warm-up: this share of its plays has to be in its band. */
const bandShare = 0.6;

/**
 * The first match wins, so playing at the wrong levels is mentioned before a short session. The
 * band is already divided by its required share: below 0.3 means that fewer than 18 percent of the
 * plays were in it.
 */
function noteOn({ minutes }: Planned, actual: DayActual, parts: Omit<DayAdherence, "note">) {
  if (parts.band < 0.3) return "Most of it was played at other levels than planned.";
  if (parts.volume < 0.75) return `Cut short: ${actual.minutes_elapsed} of ${minutes} min.`;
  if (parts.grade < 0.5) return "The right charts, though the grades slipped.";
  if (parts.mode < 0.7) return "Good work, though not in the mode planned.";
  return "Just as planned.";
}

/** How what was played compares with what was planned. */
export function scoreSession(
  planned: Planned,
  actual: DayActual | undefined,
  plays: Session | undefined,
): DayAdherence {
  // Rest is all or nothing: any play brings every part down to 0.
  if (planned.type === "rest") {
    const score = actual ? 0 : 1;
    const note = actual
      ? `${plural(actual.plays, "play")} on a rest day. Your legs noticed.`
      : "No plays: that is how rest works.";
    return { score, note, volume: score, band: score, mode: score, grade: score };
  }
  if (!actual || !plays) {
    return { score: 0, note: "Nothing was played.", volume: 0, band: 0, mode: 0, grade: 0 };
  }
  const inBand =
    planned.type === "competition"
      ? actual.competition_plays
      : sum(bandsOf[planned.type].map((band) => actual.by_band[band]?.plays ?? 0));
  // A plan for both modes accepts any chart; otherwise the chart's own key has to match.
  const inMode = plays.filter(({ chart }) => ["both", modeKeyOf(chart)].includes(planned.mode));
  const good = plays.filter(({ result }) => reaches(result, planned.grade || "F"));
  // Kept uncapped beside the capped volume: 60 minutes of a planned 45 give a ratio of 1.33 but a
  // volume of 1, so extra time can't make up for other parts.
  const volume_ratio = share(actual.minutes_elapsed, planned.minutes);
  const volume = Math.min(1, volume_ratio);
  // 6 of 10 plays in the band are enough for a full 1, and 3 of 10 give 0.5.
  const band = Math.min(1, share(inBand, actual.plays) / bandShare);
  const mode = share(inMode.length, plays.length);
  const grade = share(good.length, actual.clears);
  const score = 0.4 * volume + 0.35 * band + 0.1 * mode + 0.15 * grade;
  const parts = { score, volume, volume_ratio, band, mode, grade };
  return { ...parts, note: noteOn(planned, actual, parts) };
}

type When = "past" | "today" | "ahead";

/**
 * The order of the checks decides: a skipped day stays skipped even with plays, and a rest day
 * never gets as far as the thresholds. Today can be done already, but it can't be missed, partial
 * or off plan while it still runs.
 */
export function statusOf(
  planned: Planned | undefined,
  adherence: DayAdherence | undefined,
  hasPlays: boolean,
  when: When,
): DayStatus {
  if (!planned || !adherence) return hasPlays ? "unplanned" : "none";
  if (planned.skipped) return "skipped";
  if (when === "ahead") return "upcoming";
  if (planned.type === "rest") return hasPlays ? "rest_broken" : "rest";
  if (!hasPlays) return when === "today" ? "today" : "missed";
  if (adherence.volume >= 0.75 && adherence.score >= 0.7) return "done";
  if (when === "today") return "in_progress";
  return adherence.band < 0.3 ? "off_plan" : "partial";
}
