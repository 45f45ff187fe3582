import { inks } from "@/ui/colors";
import { letterTiers, TIER_COLORS } from "./grades";

/** The colour of a grade exactly as it is written, where no score stands behind it. */
export function gradeColor(grade: unknown): `#${string}` {
  const text = String(grade ?? "");
  if (!text) return "#71717a";
  const tier = letterTiers.find((letters) => text.includes(letters.toUpperCase()));
  return tier ? TIER_COLORS[tier] : "#a1a1aa";
}

const tones = [
  ["SSS", "#facc15"],
  ["SS", "#a3e635"],
  ["S", "#4ade80"],
  ["AAA", "#38bdf8"],
  ["AA", "#818cf8"],
  ["A", inks.violet],
] as const;

/** For comparisons: tells grades apart that stand close together, so more of them have a colour of their own. */
export function gradeTone(grade: unknown): `#${string}` {
  const text = String(grade ?? "").toUpperCase();
  if (text === "F") return "#ef4444";
  return tones.find(([letters]) => text.startsWith(letters))?.[1] ?? "#94a3b8";
}
