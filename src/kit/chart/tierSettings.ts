import { clamp } from "@/lib/numbers";
import type { ChartMode } from "./modes";

/** How the tiers tab is laid out, and whether charts are tagged with their measured level. */
export type TierSettings = {
  displayMode: "grade" | "score" | "none";
  /** Otherwise only charts that the player has passed. */
  showUnplayed: boolean;
  showEmptyTiers: boolean;
  showCoOp: boolean;
  showPlaysLike: boolean;
  chartSort: "tier" | "hardest" | "easiest";
  songsPerRow: 4 | 5 | 6;
  /** In percent, like `overlaySize`. */
  jacketOpacity: number;
  overlaySize: number;
  defaultMode: Exclude<ChartMode, "UCS">;
  lastMode: Exclude<ChartMode, "UCS"> | null;
  lastLevel: number | null;
};

export const DEFAULT_TIER_SETTINGS: Readonly<TierSettings> = {
  displayMode: "grade",
  showUnplayed: true,
  showEmptyTiers: false,
  showCoOp: true,
  showPlaysLike: true,
  chartSort: "tier",
  songsPerRow: 5,
  jacketOpacity: 70,
  overlaySize: 78,
  defaultMode: "Double",
  lastMode: null,
  lastLevel: null,
};

/** The strengths that an earlier version offered, and what took their place. */
const formerOpacities = new Map([
  [25, 35],
  [55, 70],
  [85, 95],
]);

const oneOf = <T, D>(choices: readonly T[], value: unknown, otherwise: D) =>
  choices.find((choice) => choice === value) ?? otherwise;

const isNumber = (value: unknown): value is number =>
  typeof value === "number" && Number.isFinite(value);

/** Whatever a phone has stored, field by field: what can't be used takes its default. */
export function cleanTierSettings(stored: unknown): TierSettings {
  const from = (typeof stored === "object" && stored) || {};
  const old = from as Partial<Record<keyof TierSettings | "hideCoOp", unknown>>;
  const usual = DEFAULT_TIER_SETTINGS;
  const modes = ["Single", "Double", "CoOp"] as const;
  const { jacketOpacity, overlaySize, lastLevel } = old;
  return {
    displayMode: oneOf(["grade", "score", "none"], old.displayMode, usual.displayMode),
    showUnplayed: old.showUnplayed !== false,
    showEmptyTiers: old.showEmptyTiers === true,
    showCoOp: oneOf([true, false], old.showCoOp, old.hideCoOp !== true),
    showPlaysLike: old.showPlaysLike !== false,
    chartSort: oneOf(["tier", "hardest", "easiest"], old.chartSort, usual.chartSort),
    songsPerRow: oneOf([4, 5, 6], old.songsPerRow, usual.songsPerRow),
    jacketOpacity: isNumber(jacketOpacity)
      ? (formerOpacities.get(jacketOpacity) ?? clamp(Math.round(jacketOpacity), 10, 100))
      : usual.jacketOpacity,
    overlaySize: isNumber(overlaySize)
      ? clamp(Math.round(overlaySize), 20, 100)
      : usual.overlaySize,
    defaultMode: oneOf(modes, old.defaultMode, usual.defaultMode),
    lastMode: oneOf(modes, old.lastMode, null),
    lastLevel: isNumber(lastLevel) ? lastLevel : null,
  };
}
