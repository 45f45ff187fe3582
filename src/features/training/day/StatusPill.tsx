/*
 * Turns a day's status and optional score into a coloured pill. `statusMeta` supplies the label,
 * sign and tone, and the same words go to the pill with the sign and to `described` without it.
 */
import { View } from "react-native";
import type { DayStatus } from "@/api/records/trainingPlans";
import { scoreToPct, statusMeta, toneColor } from "@/kit/plan/vocabulary";
import { Pill } from "@/ui/Pill";
import { described } from "@/ui/spoken";

type StatusPillProps = {
  status?: DayStatus;
  /** From 0 to 1. */
  score?: number | null;
};

/** How a day stands: "◐ Partial · 55%". Screen readers are spared the sign. */
export function StatusPill({ status, score }: StatusPillProps) {
  const { label, glyph, tone } = statusMeta(status);
  // A status without a label draws nothing, even when a score came with it.
  if (!label) return null;
  // `== null` catches a missing score as well as null, so a score of 0 is still written out.
  const words = score == null ? label : `${label} · ${scoreToPct(score)}`;
  return (
    <View {...described(words)}>
      <Pill color={toneColor(tone, "textDim")}>{`${glyph} ${words}`}</Pill>
    </View>
  );
}
