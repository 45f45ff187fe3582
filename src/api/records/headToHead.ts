import type { Id } from "../address";
import type { Figure } from "./plays";

/** "a" is the player who asks, "b" the rival. */
export type Pair<Value> = { a?: Value | null; b?: Value | null };

export type CompetitiveLevel = { level?: Figure; average_grade?: string | null };

/** One player's average score and total rating at a level. */
export type LevelSeriesPoint = {
  level: Figure;
  average_score?: Figure;
  rating_total?: Figure;
};

/** A chart that both have passed. */
export type ScoreGap = {
  chart_id?: Id;
  title?: string | null;
  mode?: string | null;
  level?: Figure;
  score_a?: Figure;
  score_b?: Figure;
  /** "a", "b" or neither. */
  winner?: string | null;
};

export type HeadToHeadResult = {
  users?: Pair<{ id?: Id; username?: string | null; avatar?: string | null }>;
  comparison?: {
    /** Whose score is higher, over the charts that both have passed. */
    wins?: Pair<Figure> & { ties?: Figure };
    total_passed?: Pair<Figure>;
    rating?: Pair<Figure>;
    shared_chart_count?: Figure;
  };
  highlighted_stats?: {
    pumbility?: Pair<Figure>;
    singles_pumbility?: Pair<Figure>;
    singles_competitive_level?: Pair<CompetitiveLevel>;
    doubles_competitive_level?: Pair<CompetitiveLevel>;
  };
  level_series?: Partial<Record<"both" | "single" | "double", Pair<LevelSeriesPoint[]>>>;
  /** The widest first. */
  top_song_diffs?: ScoreGap[];
};
