import type { TierListMeta } from "@/api/records/tiers";
import type { TierSettings } from "@/kit/chart/tierSettings";
import { recordsIn } from "@/lib/records";
import { type TierMode, tierModes } from "./modes";

/** What the tab shows. */
export type TierPlace = { mode: TierMode; level: number };

/** The levels of each mode that can be chosen. */
type TierLevels = ReadonlyMap<TierMode, readonly number[]>;

export function offeredLevels(meta: TierListMeta | undefined, showCoOp: boolean): TierLevels {
  const offered = new Map<TierMode, number[]>();
  for (const mode of tierModes) {
    const levels = recordsIn(meta?.levels_by_mode?.[mode])
      .map(({ level }) => level)
      .filter(Number.isFinite);
    if (levels.length && (mode !== "CoOp" || showCoOp)) offered.set(mode, levels);
  }
  return offered;
}

/** Of two that are equally near, the first. */
export function nearestLevel(levels: readonly number[], target: number) {
  const distances = levels.map((level) => Math.abs(level - target));
  return levels[distances.indexOf(Math.min(...distances))];
}

type Preferences = Pick<TierSettings, "lastMode" | "lastLevel" | "defaultMode">;

/**
 * Where the player left off, or the nearest to it that there is. Mode and level are chosen together: a level of one mode
 * would otherwise be looked up in another.
 */
export function choosePlace(
  levels: TierLevels,
  meta: TierListMeta | undefined,
  { lastMode, lastLevel, defaultMode }: Preferences,
): TierPlace | undefined {
  const wishes = [lastMode, defaultMode, meta?.default_mode, ...levels.keys()];
  const mode = wishes.find((wish): wish is TierMode => levels.has(wish as TierMode));
  if (!mode) return undefined;
  const suggested = Number(meta?.default_level);
  const usual = suggested > 8 ? suggested : mode === "Single" ? 16 : 18;
  const level = nearestLevel(levels.get(mode) ?? [], lastLevel ?? usual);
  return level === undefined ? undefined : { mode, level };
}

/** The levels before and after this one. */
export function neighbours(levels: TierLevels, place: TierPlace | undefined) {
  const list = (place && levels.get(place.mode)) ?? [];
  const index = place ? list.indexOf(place.level) : -1;
  return index < 0 ? {} : { previous: list[index - 1], next: list[index + 1] };
}

const pillOrder: readonly TierMode[] = ["Double", "Single", "CoOp"];

/**
 * The next mode, at the same level if it has that. Co-op levels count players: leaving them leads back to `remembered`,
 * the level shown before.
 */
export function switchMode(levels: TierLevels, place: TierPlace, remembered: number | undefined) {
  const modes = pillOrder.filter((mode) => levels.has(mode));
  const mode = modes[(modes.indexOf(place.mode) + 1) % modes.length];
  if (!mode || mode === place.mode) return undefined;
  const kept = place.mode === "CoOp" ? remembered : place.level;
  const wanted = mode === "CoOp" ? place.level : (kept ?? place.level);
  const list = levels.get(mode) ?? [];
  const level = list.includes(wanted) ? wanted : nearestLevel(list, place.level);
  return level === undefined ? undefined : { place: { mode, level }, remembered: kept };
}
