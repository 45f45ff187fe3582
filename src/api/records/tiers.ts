import type { Chart } from "./songs";

export type TierListMeta = {
  /** The levels that have a tier list, lowest first. */
  levels_by_mode?: Record<string, { level: number }[]>;
  default_mode?: string | null;
  default_level?: number | null;
};

export type TierRow = { name: string; charts: Chart[] };

/** All charts of a mode and level, by how hard they are for it. */
export type TierList = { tiers?: TierRow[]; total_charts?: number };
