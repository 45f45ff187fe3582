/*
 * Holds the lab's names, colours and explanations, and turns numbers into short texts. The tables
 * are keyed by the model's own slider and blocker types, so a key added there fails to compile
 * until it has an entry here.
 */
import { fmtNum } from "@/lib/figures";
import { inks } from "@/ui/colors";
import type { BlockerState, LabSliders } from "./energyModel";

/**
 * Checks only the leading "#", not the digits after it.
 */
type Hex = `#${string}`;

/** Each slider's name, and the colour that its concept has everywhere in the lab. */
export const CONCEPT_META: Readonly<Record<keyof LabSliders, { label: string; color: Hex }>> = {
  difficulty: { label: "Chart Difficulty", color: "#a78bfa" },
  pattern: { label: "Pattern Familiarity", color: inks.sky },
  movement: { label: "Movement Efficiency", color: "#f9a8d4" },
  speed: { label: "Speed Reserve", color: "#f59e0b" },
  stamina: { label: "Stamina Reserve", color: inks.emerald },
};

type BlockerMeta = { label: string; color: Hex; narrative: string };

/**
 * simulatePrinciple's blockerState picks the entry.
 */
export const BLOCKER_META: Readonly<Record<BlockerState, BlockerMeta>> = {
  ready: {
    label: "Ready",
    color: inks.emerald,
    narrative:
      "Your energy reserve comfortably exceeds this chart's total cost. At these skill levels, you have headroom to clear.",
  },
  mental: {
    label: "Economy Gap",
    color: inks.sky,
    narrative:
      "Most of the gap is economy debt — extra energy wasted when pattern reads come late or movement is reactive. More exposure to similar patterns will close this gap without needing more fitness.",
  },
  physical: {
    label: "Physical Gap",
    color: "#f59e0b",
    narrative:
      "Even with perfect economy, the base physical demand exceeds your current capacity. Building speed and stamina through consistent play at challenging levels is the path forward.",
  },
  mixed: {
    label: "Mixed Gap",
    color: "#f472b6",
    narrative:
      "Both mental economy and physical capacity are limiting you. You'd benefit from more pattern exposure to cut economy debt, and more intensive sessions to build your physical reserve.",
  },
};

/** What the parts of the energy equation are drawn in. */
export const ENERGY_COLORS = {
  base: inks.emerald,
  tax: inks.sky,
  reserve: "#f59e0b",
  chosen: "#a78bfa",
} as const;

/**
 * The bounds are inclusive and must stay in rising order, since the first match wins: 25 gets the
 * second hint and 25.1 the third.
 */
export function familiarityHint(pattern: number) {
  if (pattern <= 8) return "≈1–2 plays — brand new";
  if (pattern <= 25) return "≈5–10 plays — starting to recognise";
  if (pattern <= 50) return "≈15–30 plays — somewhat familiar";
  if (pattern <= 75) return "≈30–60 plays — well practiced";
  if (pattern <= 92) return "≈60–100 plays — deeply familiar";
  return "100+ plays — second nature";
}

/**
 * Expects a level and not a slider value. On the lab's scale of 5 to 25, expert covers 21 to 25.
 */
function tierOf(level: number) {
  if (level <= 10) return "beginner";
  if (level <= 15) return "intermediate";
  return level <= 20 ? "advanced" : "expert";
}

/**
 * The level is printed unrounded, so callers pass a whole one, as simulatePrinciple returns.
 */
export const difficultyHint = (level: number) => `Lv.${level} — ${tierOf(level)} territory`;

/** The lab shows whole figures only. */
export const fmtWhole = (value: number) => fmtNum(value, 0);

/** "+92", "−116"; without a sign where nothing is left after rounding. */
export function fmtSigned(value: number) {
  // Rounding the size and not the value itself treats both signs alike: -0.5 becomes 1, where
  // Math.round(-0.5) would give zero.
  const size = Math.round(Math.abs(value));
  // Zero is tested first, so -0.4 gives "0" without a minus. Otherwise the sign comes from the
  // unrounded value: -115.97 has the size 116 and gives "−116".
  return `${size === 0 ? "" : value > 0 ? "+" : "−"}${fmtWhole(size)}`;
}
