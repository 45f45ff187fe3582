import type { Id } from "../address";

export type ExplorePerson = {
  id: string;
  username: string;
  avatar?: string | null;
  is_viewer?: boolean;
  last_played_day?: string | null;
  location?: string | null;
  pumbility?: number;
};

export type PeoplePage = {
  people?: readonly ExplorePerson[];
  /** Of all pages. */
  total?: number;
  has_more?: boolean;
};

type PlayedChart = { song_title: string; mode: string; level: number };

export type DigestPlay = PlayedChart & {
  score: number;
  grade?: string | null;
  pumbility_gain?: number;
  jacket_url?: string | null;
};

/** One player's day of play in short. */
export type DayDigest = {
  user_id: string;
  day: string;
  username: string;
  avatar?: string | null;
  is_viewer?: boolean;
  skill_title?: string | null;
  /** The best score, the hardest chart and the largest gain. */
  highlights?: {
    score?: DigestPlay | null;
    level?: DigestPlay | null;
    pumbility?: DigestPlay | null;
  } | null;
  best_play?: DigestPlay | null;
  plays?: number;
  steps?: number;
  pumbility_gain?: number;
  new_clear_count?: number;
  /** Some of them. */
  new_clears?: readonly PlayedChart[];
  upscore_count?: number;
  upscores?: readonly (PlayedChart & { score: number; previous_score: number })[];
  checked_in?: boolean;
  level_low?: number;
  level_high?: number;
  level_avg?: number;
  calories?: number | null;
  hr_avg?: number | null;
  hr_peak?: number | null;
  award_count?: number;
  awards?: readonly { name: string }[];
  /** Clears that have entered the player's top 50. */
  filling_clears?: number;
  machine?: string | null;
};

export type ActivityPage = { cards?: readonly DayDigest[]; has_more?: boolean };

/** A player on one of the published ladders. */
export type LadderEntry = {
  /** 0 for a player who isn't on it. */
  rank?: number;
  /** Places won or lost lately. */
  delta?: number;
  pumbility?: number;
  /** What the last published place has. */
  cutoff?: number;
  /** How many places are published. */
  total?: number;
  synced_at?: string | null;
};

type DayScore = PlayedChart & {
  jacket_url?: string | null;
  score?: number;
  grade?: string | null;
  global_rank?: number | null;
  pumbility_gain?: number;
};

export type DayClear = DayScore & { filled_slot?: boolean };
export type DayUpscore = DayScore & { previous_score?: number };

export type DayPlay = DayClear & {
  id: Id;
  plate?: string | null;
  judgements?: { perfect?: number; great?: number; good?: number; bad?: number; miss?: number };
  max_combo?: number;
  played_at_utc?: string | null;
  hr_avg?: number | null;
  has_replay?: boolean;
};

/** One player's whole day of play. */
export type PlayerDay = {
  username: string;
  avatar?: string | null;
  day: string;
  checked_in?: boolean;
  totals?: {
    plays?: number;
    songs?: number;
    steps?: number;
    level_low?: number;
    level_high?: number;
    pumbility_gain?: number;
    new_clears?: number;
    clear_gain?: number;
    upscore_gain?: number;
    filling_clears?: number;
  };
  effort?: {
    duration_s?: number | null;
    calories?: number | null;
    hr_avg?: number | null;
    hr_peak?: number | null;
  };
  rating?: {
    pumbility?: number;
    pumbility_single?: number;
    pumbility_double?: number;
    ladders?: {
      linked?: boolean;
      combined?: LadderEntry | null;
      singles?: LadderEntry | null;
      doubles?: LadderEntry | null;
    };
  };
  new_clears?: readonly DayClear[];
  upscores?: readonly DayUpscore[];
  awards?: readonly { name: string }[];
  plays?: readonly DayPlay[];
};
