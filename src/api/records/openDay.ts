import type { Id } from "../address";

type Chart = { title?: string; mode?: string | null; level?: number };
type Title = { series?: string | null; tier?: string };

/** One play. */
export type OpenDayChart = Chart & {
  username?: string | null;
  score?: number;
  grade?: string | null;
  plate?: string | null;
  jacket?: string | null;
};

export type OpenDayPlayer = {
  user_id: Id;
  /** None for a deleted account. */
  username?: string | null;
  /** The charts that count for the rating weren't complete yet, so each clear added all of its worth. */
  first_link?: boolean;
  plays?: number;
  steps?: number;
  charts?: number;
  new_clears?: number;
  pumbility_earned?: number;
  best_chart?: (Chart & { grade?: string | null }) | null;
  best_score?: number;
  hardest_chart?: Chart | null;
  achievements?: readonly Title[];
};

/** A better score on a chart that the player knew. */
export type OpenDayUpscore = Chart & {
  username?: string | null;
  old_score?: number;
  new_score?: number;
  old_grade?: string | null;
  new_grade?: string | null;
  gained?: number;
  jacket?: string | null;
};

export type OpenDayClear = OpenDayChart & {
  id: Id;
  /** How many charts were cleared for the first time together with it. */
  chart_count?: number;
  pumbility_gain?: number;
};

export type OpenDayTitle = Title & { username?: string | null; awarded_at?: string };

/** What was played at the venue over a few days. */
export type OpenDayRoundup = {
  /** Days of the calendar. */
  window?: { from?: string; to?: string };
  event?: { title?: string } | null;
  totals?: {
    plays?: number;
    players_who_played?: number;
    steps?: number;
    charts?: number;
    songs?: number;
    new_clears?: number;
    /** Titles. */
    achievements?: number;
    checkins?: number;
    rsvps?: number;
    posts?: number;
    upscores?: number;
  };
  /** "backfilled" is what only filled empty places among the charts that count. */
  pumbility?: { earned?: number; backfilled?: number; first_link_count?: number };
  by_day?: readonly { day: string; plays?: number; players?: number }[];
  players?: readonly OpenDayPlayer[];
  top_scores?: readonly OpenDayChart[];
  hardest_cleared?: readonly OpenDayChart[];
  upscores?: readonly OpenDayUpscore[];
  new_clears?: readonly OpenDayClear[];
  achievements?: readonly OpenDayTitle[];
  backfills?: readonly {
    username?: string | null;
    chart_count?: number;
    pumbility_gain?: number;
  }[];
};
