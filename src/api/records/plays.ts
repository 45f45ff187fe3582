import type { Id } from "../address";

/** Some of the service's numbers come as text. */
export type Figure = number | string | null;

export type Judgements = {
  perfect?: Figure;
  great?: Figure;
  good?: Figure;
  bad?: Figure;
  miss?: Figure;
};

/** What a watch recorded while a chart was played. */
export type PlayHeartRateFields = {
  hr_avg?: Figure;
  hr_peak?: Figure;
  hr_min?: Figure;
  /** Beats per minute in order, as a list or as JSON text. */
  hr_series?: string | number[] | null;
  /** "workout" or "samples". */
  hr_source?: string | null;
  hr_duration_s?: Figure;
  /** The player's maximum, which determines the zones. */
  hr_max?: Figure;
};

/** One scored play. Different endpoints fill it differently, so any field may be missing. */
export type Play = Judgements &
  PlayHeartRateFields & {
    /** Only in the service's own play record; everywhere else it's `play_id`. */
    id?: Id;
    play_id?: Id | null;
    user_id?: Id | null;
    username?: string | null;
    avatar?: string | null;
    song_title?: string | null;
    artist?: string | null;
    mode?: string | null;
    level?: Figure;
    chart_id?: Figure;
    jacket_url?: string | null;
    background_url?: string | null;
    score?: Figure;
    grade?: string | null;
    /** Set together with the old ones if the play beat an earlier best. */
    new_score?: Figure;
    new_grade?: string | null;
    old_score?: Figure;
    old_grade?: string | null;
    plate?: string | null;
    is_stage_break?: boolean | number | null;
    /** The earlier version of the game it was played on, such as "PHOENIX 1". */
    era_label?: string | null;
    max_combo?: Figure;
    over_top100_rank?: Figure;
    played_at_utc?: string | null;
    date_played?: string | null;
    machine_name?: string | null;
    replay_embed_url?: string | null;
    song_duration_s?: Figure;
  };

/** Progress of the import from the game's score site. */
export type PiugameSyncStatus = {
  last_best_scores_sync?: string | null;
  last_recently_played_sync?: string | null;
  last_pumbility_sync?: string | null;
  /** The running import, such as "best-scores"; empty if there is none. */
  sync_in_progress?: string | boolean | null;
  sync_progress?: Figure;
  sync_total?: Figure;
  best_scores_imported?: boolean | number | null;
};

export type ArchiveHighlight = {
  song_title: string;
  mode: string;
  level: number;
  grade?: string | null;
  score: number;
};

/** A player's results in the game's earlier version. */
export type Phoenix1ArchiveSummary = {
  label?: string;
  description?: string | null;
  total_best_scores?: number;
  total_recent_plays?: number;
  pumbility?: number;
  highlights?: ArchiveHighlight[];
  play_days?: { day: string; count: number }[];
  first_play_day?: string | null;
  last_play_day?: string | null;
};
