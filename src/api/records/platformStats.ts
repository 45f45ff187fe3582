import type { Id } from "../address";

/** Counts of one kind, each by its name. */
type Counts<Name extends string> = { [Each in Name]?: number };

type Username = string | null;

/** Members who had the app open, told by samples. Each member yields one at most within the interval. */
export type PlatformActivity = {
  active_users_7d?: number;
  active_users_30d?: number;
  /** What the figures cover, in a sentence. */
  coverage_note?: string;
  tracking_started_at?: string | null;
  sample_interval_minutes?: number;
  by_day: readonly { day: string; active_users?: number; samples?: number }[];
  recent_users: readonly ActiveMember[];
};

export type ActiveMember = {
  user_id: Id;
  /** None for a deleted account. */
  username?: Username;
  last_active_at?: string | null;
  last_login_at?: string | null;
  active_days_7d?: number;
  active_days_30d?: number;
  samples_7d?: number;
  samples_30d?: number;
};

export type TopPlayer = {
  user_id: Id;
  username?: Username;
  plays?: number;
  steps?: number;
  distinct_charts?: number | null;
  /** In place of the former in older answers, as is `songs`. */
  charts?: number | null;
  distinct_songs?: number | null;
  songs?: number | null;
  average_level?: number | null;
  first_play?: string | null;
  last_play?: string | null;
  mode_mix?: Counts<"single" | "double" | "other"> | null;
  levels: readonly { level: number; plays?: number }[];
};

export type SyncedMember = {
  user_id: Id;
  username?: Username;
  last_sync_at?: string | null;
  first_observed_sync_at?: string | null;
  events_7d?: number;
  events_30d?: number;
  sync_days_30d?: number;
  /** None before the second day with a sync. */
  average_days_between_syncs_30d?: number | null;
  by_type: readonly { sync_type: string; events_30d?: number }[];
};

/** Imports from the score site. Checkpoints that were known before syncs were recorded are "backfilled". */
export type PlatformSyncs = Counts<
  | "events_7d"
  | "events_30d"
  | "live_events_7d"
  | "live_events_30d"
  | "users_7d"
  | "users_30d"
  | "backfilled_events_7d"
  | "backfilled_events_30d"
> & {
  latest_sync_at?: string | null;
  coverage_note?: string;
  tracking_started_at?: string | null;
  by_day: readonly { day: string; events?: number; users?: number }[];
  /** The members by how long ago their latest sync was. */
  freshness: readonly { key: string; label: string; users?: number }[];
  by_type: readonly SyncType[];
  users: readonly SyncedMember[];
};

export type SyncType = Counts<"events_7d" | "events_30d" | "users_7d" | "users_30d"> & {
  sync_type: string;
  latest_sync_at?: string | null;
};

/** The whole platform over one window of days. Once read, its lists and records are all there; a count may be missing. */
export type PlatformStatsReport = {
  generated_at?: string;
  span: {
    first_signup?: string | null;
    first_day?: string | null;
    last_day?: string | null;
    active_days?: number;
  };
  totals: Counts<
    | "plays"
    | "steps"
    | "steps_per_play"
    | "players_with_plays"
    | "registered_users"
    | "songs_played"
    | "charts_played"
  >;
  activity?: PlatformActivity | null;
  by_day: readonly { day: string; plays?: number; steps?: number }[];
  by_month: readonly { month: string; plays?: number; steps?: number }[];
  busiest_day?: { day: string; plays?: number; players?: number } | null;
  by_hour: readonly { hour: number; plays?: number }[];
  /** From 0 for Sunday. */
  by_weekday: readonly { weekday: number; plays?: number }[];
  coverage: Counts<
    | "song_coverage_pct"
    | "songs_untouched"
    | "catalogue_song_modes"
    | "p2_chart_coverage_pct"
    | "played_not_in_catalogue"
  >;
  eras: readonly Era[];
  top_players: readonly TopPlayer[];
  by_mode: readonly { mode?: string | null; plays?: number; charts?: number; steps?: number }[];
  by_level: readonly { mode?: string | null; level: number; plays?: number }[];
  judgements: Counts<"perfect" | "great" | "good" | "bad" | "miss">;
  by_grade: readonly { grade: string; plays?: number }[];
  top_songs: readonly { title: string; plays?: number; players?: number; steps?: number }[];
  top_charts: readonly {
    title: string;
    mode?: string | null;
    level: number;
    plays?: number;
    players?: number;
  }[];
  community: Counts<
    | "posts"
    | "pumps"
    | "comments"
    | "follows"
    | "notifications"
    | "conversations"
    | "messages"
    | "lists"
    | "list_items"
  >;
  dojo: Counts<
    | "checkins"
    | "events"
    | "rsvps"
    | "day_passes"
    | "achievements_awarded"
    | "belts_granted"
    | "weekly_challenge_plays"
    | "cardio_sessions"
  >;
  live: Counts<"sessions" | "participants" | "plays" | "steps" | "messages">;
  /** Cleared payments. */
  commerce: {
    total_pence?: number;
    /** Passes that the staff gave away are "comped". */
    venue: Counts<"pence" | "paid" | "comped">;
    shop: Counts<"pence" | "orders">;
    fridge: Counts<"pence" | "open_entries">;
  };
  signups_by_month: readonly { month: string; users?: number }[];
  syncs?: PlatformSyncs | null;
};

export type Era = {
  /** "phoenix1" or the present one. */
  era: string;
  first_play?: string | null;
  last_play?: string | null;
  plays?: number;
  steps?: number;
  players?: number;
};
