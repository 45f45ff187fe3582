import { letterTiers, TIER_COLORS } from "./grades";

/** The colour of a grade exactly as it is written, where no score stands behind it. */
export function gradeColor(grade: unknown): `#${string}` {
  const text = String(grade ?? "");
  if (!text) return "#71717a";
  const tier = letterTiers.find((letters) => text.includes(letters.toUpperCase()));
  return tier ? TIER_COLORS[tier] : "#a1a1aa";
}
