import type { Play } from "./plays";

/** A chart that counts towards the rating. */
export type PumbilityChartEntry = Play & { rating?: number | null; rank_order?: number | null };

export type PumbilitySplit = {
  /** As shown to players. */
  display_pumbility?: number | null;
  pumbility_value?: number | null;
  scores_counted?: number | null;
  average_rating?: number | null;
  scores?: readonly PumbilityChartEntry[] | null;
};

type TitleStep = { name?: string | null; name_unknown?: boolean; remaining?: number | null };

export type PumbilityTitle = { current?: TitleStep | null; next?: TitleStep | null };

/** A player's rating, and the charts it rests on. */
export type PumbilityBreakdown = PumbilitySplit & {
  modes?: { single?: PumbilitySplit | null; double?: PumbilitySplit | null } | null;
  titles?: Partial<Record<"total" | "single" | "double", PumbilityTitle | null>> | null;
  /** As the score site says. */
  official_pumbility?: number | null;
  ranking?: number | null;
  /** The rating of the last of the best 1,000. */
  threshold?: number | null;
  singles_competitive_level?: number | null;
  doubles_competitive_level?: number | null;
};
