import type { Id } from "../address";
import type { Play } from "./plays";

/** One of the community's best plays. */
export type HighlightItem = Play & { nationality?: string | null };
export type UpscoreHighlight = HighlightItem & { upscore_id?: Id };
export type ClearHighlight = HighlightItem & { clear_id?: Id };

/** The best of the day or, where the day has none, of an earlier one. */
export type DailyHighlights = {
  topReplays?: HighlightItem[] | null;
  topUpscores?: UpscoreHighlight[] | null;
  topClears?: ClearHighlight[] | null;
  topReplaysIsFallback?: boolean;
  /** The day that earlier replays come from, such as "2025-03-07". */
  topReplaysDateKey?: string | null;
  topUpscoresIsFallback?: boolean;
  topClearsIsFallback?: boolean;
};
