/*
 * Turns a filter into one line of text by listing its parts in a fixed order and joining them with
 * " · ". Parts that are not set come out as false, empty or undefined and are dropped, except the
 * first, the subject, which keeps its place even when blank.
 */
import type { ChartSearchFilter } from "@/api/records/chartSearch";
import { minutesAndSeconds } from "@/lib/time/ages";
import { SUBJECT_LABELS } from "./filter";

type End = number | null | undefined;

/** "18–20", "18+", or "20" where only the upper end is given. */
function boundsText(low: End, high: End) {
  // Zero counts as not given, like null: bounds of 0 and 20 read "20".
  if (low && high) return `${low}–${high}`;
  return low ? `${low}+` : high ? String(high) : "";
}

/** The filter in one line, as a question has been understood. */
export function summarise(filter: ChartSearchFilter) {
  const { subject, era, mode, levels, skills, bpm, duration, score, tier } = filter;
  const { compare, player, rebalance, phoenix1 } = filter;
  // Levels picked one by one win over the bounds: [18, 20] reads "18, 20" whatever level_min and
  // level_max hold.
  const level = levels.join(", ") || boundsText(filter.level_min, filter.level_max);
  const tempo = boundsText(bpm?.min, bpm?.max);
  return [
    SUBJECT_LABELS[subject] ?? "",
    era === "both" && "both eras",
    era === "phoenix1" && "Phoenix 1",
    mode,
    level && `Lv ${level}`,
    skills?.join(", "),
    tempo && `${tempo} bpm`,
    duration?.min && `${minutesAndSeconds(duration.min)}+`,
    score?.grade_min && `${score.grade_min}+`,
    tier?.state === "none" && "no tier",
    compare?.subject_username,
    compare?.username && `vs ${compare.username}`,
    player?.username,
    rebalance?.from_level && `${rebalance.from_level}→${rebalance.to_level ?? ""}`,
    phoenix1?.grade_min && `P1 ${phoenix1.grade_min}+`,
  ]
    .filter((part, place) => part || place === 0)
    .join(" · ");
}
