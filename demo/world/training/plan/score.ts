/*
 * Judges a day of a training plan by setting what was played against what was planned. judge first
 * settles the days that need no measuring, such as skipped, upcoming or empty ones. Only then does
 * compare break the session into parts from which the status and the note are derived.
 */
import type { DayActual, DayAdherence, DayStatus } from "@/api/records/trainingPlans";
import { plural } from "@/lib/labels";
import { sum } from "@/lib/numbers";
import { reaches } from "../../scoring.ts";
import type { Session } from "../../sessions.ts";
import { modeKeyOf } from "../modes.ts";
import { bandsOf, type Planned } from "./schedule.ts";

/**
 * An empty whole gives 0 instead of NaN, which would spread through the score.
 */
const share = (part: number, whole: number) => (whole ? part / whole : 0);

/** The whole score, or none of it. */
const scoreAll = (score: 0 | 1, note: string): DayAdherence => ({
  score,
  note,
  volume: score,
  volume_ratio: score,
  band: score,
  mode: score,
  grade: score,
});

/** A session has room for a warm-up: this share of its plays has to be in its band. */
const bandShare = 0.6;

/** How what was played compares with what was planned. */
function compare(planned: Planned, actual: DayActual, plays: Session) {
  // Competition sessions count by rating instead of by band.
  const inBand =
    planned.type === "competition"
      ? actual.competition_plays
      : sum(bandsOf[planned.type].map((band) => actual.by_band[band]?.plays ?? 0));
  const inMode = plays.filter(({ chart }) => ["both", modeKeyOf(chart)].includes(planned.mode));
  const good = plays.filter(({ result }) => reaches(result, planned.grade || "F"));
  const volume_ratio = share(actual.minutes_elapsed, planned.minutes);
  const volume = Math.min(1, volume_ratio);
  // What is played on top of the plan doesn't count against it.
  const asked = actual.plays / Math.max(1, volume_ratio);
  // With 60 minutes planned, 90 played and 24 plays, the ratio is 1.5 and only 16 plays are asked
  // for. 8 in the band then give 8 / 16 / 0.6 = 0.83.
  const band = Math.min(1, share(inBand, asked) / bandShare);
  const mode = share(inMode.length, plays.length);
  const grade = share(good.length, actual.clears);
  // Volume multiplies the rest: with every other part at 1, half the planned time still scores
  // 0.5, too little to be done.
  const score = volume * (0.6 * band + 0.15 * mode + 0.25 * grade);
  return { score, volume, volume_ratio, band, mode, grade };
}

/** From this score on a session counts as done. */
const enough = 0.6;

function noteOn(planned: Planned, actual: DayActual, parts: ReturnType<typeof compare>) {
  const [played, asked] = [actual.minutes_elapsed, planned.minutes];
  // The first match wins, so the order ranks what matters most. A done session can still get a
  // critical note: band 0.5 with all else at 1 scores 0.7.
  if (parts.band < 0.3) return "Most of it was played at other levels than planned.";
  if (parts.band < 0.7) return "Some of it was played at other levels than planned.";
  if (parts.volume < 0.75) return `Cut short: ${played} of ${asked} min.`;
  if (parts.grade < 0.5) return "The right charts, though the grades slipped.";
  if (parts.mode < 0.7) return "Good work, though not in the mode planned.";
  if (parts.volume_ratio > 1.3) return `All of it and more: ${played} min instead of ${asked}.`;
  return parts.score < 0.9 ? "Close to the plan." : "Just as planned.";
}

type Verdict = { status: DayStatus; adherence?: DayAdherence };

/** What became of a day. One that isn't over can't have failed yet. */
export function judge(
  planned: Planned | undefined,
  actual: DayActual | undefined,
  plays: Session | undefined,
  when: "past" | "today" | "ahead",
): Verdict {
  if (!planned) return { status: actual ? "unplanned" : "none" };
  // This comes before any look at the plays, so a skipped day stays skipped even if something was
  // played.
  if (planned.skipped) return { status: "skipped" };
  if (when === "ahead") return { status: "upcoming" };
  const isRest = planned.type === "rest";
  if (!actual || !plays) {
    if (when === "today") return { status: "today" };
    return isRest
      ? { status: "rest", adherence: scoreAll(1, "No plays: that is how rest works.") }
      : { status: "missed", adherence: scoreAll(0, "Nothing was played.") };
  }
  // Has to come before compare: rest has no bands to measure plays against.
  if (isRest) {
    const note = `${plural(actual.plays, "play")} on a rest day. Your legs noticed.`;
    return { status: "rest_broken", adherence: scoreAll(0, note) };
  }
  const parts = compare(planned, actual, plays);
  const isDone = parts.score >= enough;
  // A session that already scores enough today falls through and is done before the day ends.
  if (when === "today" && !isDone) {
    const minutes = `${actual.minutes_elapsed} of ${planned.minutes} min so far.`;
    const note = parts.volume < enough ? minutes : "Not many plays at the planned levels yet.";
    return { status: "in_progress", adherence: { ...parts, note } };
  }
  // The limit of 0.3 is the same as in the first note of noteOn, so the status and the note agree.
  return {
    status: isDone ? "done" : parts.band < 0.3 ? "off_plan" : "partial",
    adherence: { ...parts, note: noteOn(planned, actual, parts) },
  };
}
