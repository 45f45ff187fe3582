import type { Id } from "../address";

type Text = string | null;

/** How doable a player finds a chart, with a note to themselves. Nobody else sees it. */
export type ChartFeedback = {
  /** From 1 ("Ready") to 5 ("Not yet"). */
  passability_rating: number | null;
  passability_label?: Text;
  note: string;
};

/** A chart that brings the player closer to a goal. */
export type GoalPick = {
  chart_id: Id;
  song_title: string;
  artist?: Text;
  mode: string;
  level: number;
  jacket_url?: Text;
  reason_type?: Text;
  reason_label?: Text;
  reasoning?: Text;
  tier_name?: Text;
  skills?: string[] | null;
  /** Given for charts that the player has passed and could improve, with the next four. */
  current_score?: number | null;
  current_grade?: Text;
  next_grade?: Text;
  score_needed?: number | null;
  pumbility_gain?: number | null;
  best_score?: number | null;
  best_grade?: Text;
  /** The best score of the plays that failed. */
  fail_score?: number | null;
  play_history?: { logged_plays?: number; logged_passes?: number } | null;
  player_feedback?: ChartFeedback | null;
};

type GoalTitle = { skill_title?: Text; name?: Text };

/** How far the player has come. The first four are for titles, the others for the rating. */
export type GoalSummary = {
  current_title?: GoalTitle | null;
  next_title?: (GoalTitle & { required_points?: number }) | null;
  points_remaining?: number;
  estimate_label?: Text;
  current_pumbility?: number;
  frontier_size?: number;
  selection_note?: Text;
};

export type GoalRecommendationSet = {
  /** "ok", "needs_import" or "all_completed". */
  status?: string;
  summary?: GoalSummary | null;
  recommendations?: GoalPick[] | null;
};
