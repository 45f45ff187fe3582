import type { Id } from "../address";
import type { Figure } from "./plays";

/** One level of one mode: how many of its charts a player has cleared. */
export type LevelClearBucket = { level?: Figure; cleared_charts?: Figure; total_charts?: Figure };

/** The highest level at which a player is at home. */
export type CompetitiveLevel = {
  level?: number | null;
  /** How much of the level they have cleared, from 0 to 100. */
  clear_percentage?: number | null;
  average_grade?: string | null;
};

type ByMode<T> = { single?: T | null; double?: T | null };

export type SongAnalytics = {
  levels?: ByMode<LevelClearBucket[]> | null;
  competitive_levels?: ByMode<CompetitiveLevel> | null;
  pumbility?: Figure;
  computed_pumbility?: Figure;
};

/** A chart measured against the grade that a player aims at. */
export type GradeGoalChart = {
  chart_id: Id;
  title?: string;
  mode?: string;
  level?: number;
  jacket_url?: string;
  current_grade?: string | null;
  current_score?: Figure;
  target_grade?: string;
  /** "achieved", "within_reach", "close", "needs_work", "unplayed", or something new. */
  closeness?: string;
  points_needed?: number | null;
};

export type GradeGoalReport = {
  charts?: GradeGoalChart[];
  achieved_count?: number;
  total_charts?: number;
  progress_percent?: number;
};

/** A player's move on the public board of one chart. */
export type BoardImprovement = {
  id: Id;
  /** "upscore", or a first entry into the board's top 300. */
  kind?: string;
  song_title?: string;
  mode?: string;
  level?: number;
  jacket_url?: string;
  old_score?: Figure;
  new_score?: Figure;
  rating_delta?: Figure;
  /** The chart's place among the player's 50 best of its mode, and of both; 0 for none. */
  top50_position_mode?: number | null;
  top50_position_total?: number | null;
  player_name?: string | null;
  played_at?: string | null;
  detected_at?: string | null;
};

export type BoardImprovements = { items?: BoardImprovement[] };

/** One of a player's scores, named by its chart. */
export type SkillChart = {
  song_title?: string | null;
  mode?: string | null;
  level?: Figure;
  score?: Figure;
  grade?: string | null;
};

/** A player's scores on the charts that ask for one skill. */
export type SkillBreakdownEntry = {
  slug?: string;
  name?: string;
  /** In the whole catalogue. */
  total_charts?: Figure;
  played_charts?: Figure;
  passed_charts?: Figure;
  average_score?: Figure;
  average_grade?: string | null;
  best_chart?: SkillChart | null;
  worst_chart?: SkillChart | null;
};

/** Strengths and weaknesses are slugs of skills, in order. */
export type SkillBreakdown = {
  skills?: readonly SkillBreakdownEntry[];
  strengths?: readonly string[];
  weaknesses?: readonly string[];
};

export type LevelPercentile = { mode?: string; level?: Figure; percentile?: Figure };

/** How many of the other players are behind, from 0 to 100. */
export type PlayerRankings = {
  pumbility_percentile?: Figure;
  level_percentiles?: readonly LevelPercentile[];
};
