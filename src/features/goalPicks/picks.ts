/*
 * Turns a pick from the service into what cards and sheets show: a key, the read in words, the
 * colors of a reason and the texts about scores. The functions keep no state and don't change the
 * pick. `scoreState` and `statLines` tell the same story, in short and in full, and both turn on
 * the goal: pumbility looks at the grade to reach, title at the best fail and then the best score.
 */
import type { GoalPick } from "@/api/records/goalPicks";
import { displaySongTitle } from "@/i18n/songTitles";
import { formatNumber } from "@/lib/figures";
import { inThousands } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";
import { type Color, inks } from "@/ui/colors";
import type { Given } from "@/ui/themes";
import type { Goal } from "./goals";

/**
 * The id wins, even if it is 0, since `??` passes over just null and undefined. Without one the
 * key is built like "Neon Tide-Double-18", so two such charts count as the same if title, mode and
 * level agree.
 */
export const keyOf = ({ chart_id, song_title, mode, level }: GoalPick) =>
  chart_id ?? [song_title, mode, level].join("-");

/** How doable a chart is for the player at the moment. */
export const READ_SCALE = [
  { value: 1, label: "Ready", tint: inks.emerald },
  { value: 2, label: "Soon", tint: "#a3e635" },
  { value: 3, label: "Stretch", tint: inks.amber },
  { value: 4, label: "Hard", tint: "#fb923c" },
  { value: 5, label: "Not yet", tint: "#fb7185" },
] as const;

/** The player's read of a chart in words; undefined without one. */
export function readOf({ player_feedback }: GoalPick) {
  const rating = player_feedback?.passability_rating;
  // Both null and 0 mean that there is no read. A label without a rating isn't shown either.
  if (!rating) return undefined;
  const known = READ_SCALE.find(({ value }) => value === rating);
  // `||` rather than `??`, so an empty label gives way to the scale: 2 with "" reads "Soon", 2
  // with "Nearly" reads "Nearly". A 9 isn't found on the scale, so it has no tint and relies on
  // the service's label.
  return { label: player_feedback.passability_label || known?.label || "", tint: known?.tint };
}

type ReasonStyle = { color: Color; fill: Given; border: Given };

/**
 * Green and gold serve two reasons each. Grey serves "unpassed" and whatever the map doesn't know.
 */
const green: ReasonStyle = {
  color: "emerald",
  fill: "rgba(16, 185, 129, 0.16)",
  border: "rgba(16, 185, 129, 0.45)",
};
const gold: ReasonStyle = {
  color: "#FFE06B",
  fill: "rgba(255, 196, 0, 0.18)",
  border: "rgba(255, 196, 0, 0.55)",
};
const grey: ReasonStyle = {
  color: "#cbd5e1",
  fill: "rgba(148, 163, 184, 0.16)",
  border: "rgba(148, 163, 184, 0.4)",
};

/**
 * The keys are typed as unknown so that a raw value from the service can be looked up unchecked. A
 * missing or new reason simply isn't found and ends up grey.
 */
const REASON_STYLES = new Map<unknown, ReasonStyle>([
  ["easy_tier", green],
  [
    "high_fail",
    { color: "amber", fill: "rgba(245, 158, 11, 0.16)", border: "rgba(245, 158, 11, 0.45)" },
  ],
  [
    "skill_fit",
    { color: "sky", fill: "rgba(56, 189, 248, 0.16)", border: "rgba(56, 189, 248, 0.45)" },
  ],
  ["unpassed", grey],
  ["easiest", green],
  ["easiest_and_best_impact", gold],
  ["best_impact", gold],
  [
    "impact_ranked",
    { color: "#c4b5fd", fill: "rgba(167, 139, 250, 0.16)", border: "rgba(167, 139, 250, 0.45)" },
  ],
]);

export const getReasonStyle = (reason: unknown) => REASON_STYLES.get(reason) ?? grey;

/** Picks are for one player on one or on two pads. */
export const isSingleMode = (mode: unknown) => /^s/i.test(String(mode ?? ""));

/** Stands in for a missing picture. */
export const firstLetter = (title: string) => [...displaySongTitle(title)][0] ?? "?";

/** 995,000 as "995k". */
export function formatScore(value: unknown) {
  // Also takes numbers given as strings. The limit keeps small scores exact: 999 stays "999"
  // instead of being rounded up to "1k".
  const score = readWhole(value);
  return score < 1_000 ? String(score) : inThousands(score);
}

/**
 * One piece of a line with its own color. The pieces are joined with nothing between them, so they
 * bring their own spaces.
 */
type Part = { text: string; color: Color; isSlanted?: boolean };

/** Where the player stands on the chart, in one line. */
export function scoreState(pick: GoalPick, goal: Goal): Part[] {
  const { current_grade, next_grade, score_needed, fail_score, best_score, best_grade } = pick;
  if (goal === "pumbility") {
    const parts: Part[] = [{ text: current_grade ?? "", color: "text" }];
    // Tests the type, not the truth, so that 0 still reads "+0". With "AA", 9,000 and "AA+" the
    // pieces join to "AA +9k → AA+".
    if (typeof score_needed === "number") {
      const target = next_grade ? ` → ${next_grade}` : "";
      parts.push({ text: ` +${formatScore(score_needed)}${target}`, color: "textMuted" });
    }
    return parts;
  }
  // A fail is told before a best score: 873,288 and 900,000 give "Best fail 873k". Zero counts as
  // absent in both checks, so a chart with neither is unplayed.
  if (fail_score) return [{ text: `Best fail ${formatScore(fail_score)}`, color: "amber" }];
  if (!best_score) return [{ text: "Unplayed", color: "textDim", isSlanted: true }];
  return [{ text: `Best ${formatScore(best_score)} ${best_grade ?? ""}`, color: "text" }];
}

export type Line = { label: string; value: string; color: Color };

/** The same in full, for the pick's own sheet. */
export function statLines(pick: GoalPick, goal: Goal): Line[] {
  // Without a play history both counts are undefined, and their lines are left out just as for 0.
  const { logged_plays, logged_passes } = pick.play_history ?? {};
  const lines = goal === "pumbility" ? ratingLines(pick) : [bestLine(pick)];
  if (logged_plays) {
    lines.push({ label: "Logged plays", value: String(logged_plays), color: "textDim" });
  }
  if (logged_passes) {
    lines.push({ label: "Logged passes", value: String(logged_passes), color: "emerald" });
  }
  return lines;
}

function ratingLines(pick: GoalPick) {
  const { current_score, current_grade, next_grade, score_needed, pumbility_gain } = pick;
  const lines: Line[] = [];
  // A current score of 0 gets its line here, unlike in `bestLine`, where 0 means no attempt.
  if (typeof current_score === "number") {
    const value = `${formatNumber(current_score, 0)} ${current_grade ?? ""}`;
    lines.push({ label: "Current", value, color: "text" });
  }
  if (next_grade) lines.push({ label: "Target", value: next_grade, color: "accent" });
  if (typeof score_needed === "number") {
    const value = `+${formatNumber(score_needed, 0)}`;
    lines.push({ label: "Score needed", value, color: "amber" });
  }
  // A gain of 0 or less is left out. The others keep their decimals, so 4.9 reads "+4.9".
  if (pumbility_gain && pumbility_gain > 0) {
    lines.push({
      label: "Pumbility gain",
      value: `+${formatNumber(pumbility_gain)}`,
      color: "emerald",
    });
  }
  return lines;
}

/**
 * Chooses in the same order as the title half of `scoreState`. Change both together, or the card
 * and the pick's own sheet would tell different things.
 */
function bestLine({ fail_score, best_score, best_grade }: GoalPick): Line {
  if (fail_score) {
    return { label: "Best fail", value: formatNumber(fail_score, 0), color: "amber" };
  }
  if (!best_score) return { label: "Status", value: "No attempts yet", color: "textDim" };
  const value = `${formatNumber(best_score, 0)} ${best_grade ?? ""}`;
  return { label: "Best score", value, color: "text" };
}
