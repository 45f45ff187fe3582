import type { Id } from "../address";
import type { Figure } from "./plays";

/** The three ratings, each with a board of its own. */
export type PumbilityMetric = "overall" | "singles" | "doubles";

type Ratings = {
  overall_pumbility?: Figure;
  singles_pumbility?: Figure;
  doubles_pumbility?: Figure;
};

export type PumbilityBoardRow = Ratings & {
  rank: number;
  /** Missing for players who don't use the app. */
  user_id?: string | null;
  username?: string;
  avatar?: string | null;
  /** "--" for none. */
  overall_average_grade?: string | null;
  singles_average_grade?: string | null;
  overall_average_level?: Figure;
  singles_average_level?: Figure;
  /** Places gained since the snapshot before. */
  global_rank_delta?: number | null;
};

/** Where the viewer stands by their latest scores. */
export type PumbilityViewerStanding = Ratings & {
  sort_rank?: number;
  /** On the official board; 0 for players who aren't on it. */
  global_rank?: number;
  global_rank_delta?: number | null;
  username?: string | null;
};

export type PumbilityBoardPage = {
  rows?: readonly PumbilityBoardRow[] | null;
  total_pages?: number | null;
  current_user?: PumbilityViewerStanding | null;
  /** Read live, for viewers without imported scores. */
  official_rank?: { rank?: number | null; synced_at?: string | null } | null;
  snapshot?: { synced_at?: string | null } | null;
};

/** A chart behind a player's rating. */
export type PlayerSheetRow = {
  chart_id?: Id;
  title?: string | null;
  mode?: string | null;
  level?: number | null;
  background_url?: string | null;
  jacket_url?: string | null;
  grade?: string | null;
  plate?: string | null;
  score?: number | null;
  rating?: number | null;
};

export type PlayerSheetData = {
  player_name?: string | null;
  avatar?: string | null;
  global_rank?: number | null;
  global_pumbility?: number | null;
  /** "user_best_scores", or whatever else the sheet was rebuilt from. */
  source?: string | null;
  summary?: {
    score_count?: number | null;
    average_level?: number | null;
    average_score?: number | null;
  } | null;
  rows?: readonly PlayerSheetRow[] | null;
};
