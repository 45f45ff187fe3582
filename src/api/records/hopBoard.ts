import type { Id } from "../address";
import type { Figure } from "./plays";

/** A player's best timed run: an hour in which every chart's rating counts. */
export type HopBoardRow = {
  user_id?: Id | null;
  username?: string | null;
  avatar?: string | null;
  rank?: Figure;
  best_session_id?: Id | null;
  best_total_rating_points?: Figure;
  completed_attempts?: Figure;
  best_average_level?: Figure;
};

export type HopBoard = { rows?: HopBoardRow[] };
