/** "overall" counts singles and doubles together. */
export type TrainingMode = "overall" | "single" | "double";

export type TargetClear = {
  song_title: string;
  jacket_url?: string | null;
  background_url?: string | null;
  score: number;
  grade: string;
};

/** The level that a player is most likely to pass next. */
export type LikelyPass = {
  level: number;
  /** "High", "Medium" or "Low". */
  confidence?: string;
  predicted_grade?: string | null;
  reasons?: string[];
  /** The player's own record there. */
  target?: {
    level: number;
    clear_count: number;
    attempt_count: number;
    clears?: TargetClear[];
  } | null;
};

/** Loads are in points: every song adds some, and more of them the harder it is. */
export type TrainingModeProfile = {
  training_status: string;
  /** Three or six hexadecimal digits. */
  training_color?: string | null;
  /** `current_form` in percent of `base_skill`. */
  training_ratio?: number | null;
  /** There are too few play days to trust the ratio. */
  calibrating?: boolean;
  /** Points a day, smoothed over about four weeks. */
  base_skill: number;
  /** The same over about one week. */
  current_form: number;
  /** Days with a play among the last 56. */
  play_days?: number;
  /** Points per clear. */
  avg_play_load?: number | null;
  /** Clears a week, smoothed. */
  chronic_clear_count?: number | null;
  comfortable_level?: number | null;
  likely_pass?: LikelyPass | null;
  /** Grades by level, "19". */
  grade_predictions?: Record<string, string> | null;
};

export type LoadHistoryDay = Partial<
  Record<TrainingMode, Pick<TrainingModeProfile, "current_form" | "base_skill"> | null>
>;

export type TrainingLoad = Partial<Record<TrainingMode, TrainingModeProfile>> & {
  /** One entry a day, oldest first. */
  ewma_history?: (LoadHistoryDay | null)[];
  sync_stale?: boolean;
  last_synced_at?: string | null;
};

export type LandscapePoint = {
  username: string;
  avg_load_per_clear: number;
  comfortable_level: number;
  ceiling_level: number;
  is_current_user: boolean;
  avatar_url?: string | null;
};

/** Where a player stands among all that play the mode, by the average load per clear. */
export type ModePopulation = {
  percentile?: { percentile: number; rank: number; total_users: number } | null;
  /** The next threshold of the average load. */
  milestone?: { target_level: number; already_met: boolean; gap_percent?: number | null } | null;
  /** The highest level that the player may clear with effort, and how far it is above the comfortable one. */
  ceiling?: { ceiling_level: number; delta: number } | null;
  scatter?: LandscapePoint[];
};

export type TrainingPopulation = Partial<Record<TrainingMode, ModePopulation>>;

/** What a player brings and what holds them back, all from 0 to 100. Figures may come as text. */
export type TrainingGap = {
  concepts?: {
    supply?: Partial<
      Record<
        "pattern_recognition" | "movement_control" | "speed_reserve" | "stamina_reserve",
        number | string | null
      >
    > | null;
  } | null;
  selection?: { target_level?: number | null } | null;
};
