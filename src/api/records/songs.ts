import type { Id } from "../address";
import type { Figure, Judgements, PlayHeartRateFields } from "./plays";

/** A chart with the viewer's best on it. */
export type Chart = {
  chart_id: number;
  /** "Single", "Double", "CoOp", "UCS" or something new. */
  mode?: string;
  level?: number;
  /** The level that players' scores suggest, with decimals. */
  plays_like?: number | null;
  best_score?: number | null;
  best_grade?: string | null;
  is_pass?: boolean;
  /** Only if the chart comes without its song. */
  title?: string;
  artist?: string;
  jacket_url?: string;
};

export type SongRelease = {
  game: string;
  game_label: string;
  version: string | number;
  name: string;
};

export type SongGroup = {
  song_group_key: string;
  title: string;
  artist?: string;
  jacket_url?: string;
  charts?: Chart[];
  is_phoenix2_exclusive?: boolean;
  release?: SongRelease | null;
  steam_link_exclusive?: boolean | number;
};

export type SongLibrary = { songs: SongGroup[]; total_songs?: number; total_charts?: number };

/** Jackets by normalised title, or by title, mode and level with "|" between them. */
export type JacketLookup = Record<string, string>;

export type SkillChip = { slug: string; name: string };

/** One play of a chart, or one player's best on it. */
export type ChartPlayRecord = Judgements &
  PlayHeartRateFields & {
    id?: Id;
    score?: Figure;
    grade?: string | null;
    plate?: string | null;
    is_stage_break?: boolean;
    rating?: Figure;
    date_played?: string | null;
    max_combo?: Figure;
  };

export type ReplayLink = { url?: string | null; play_id?: Id | null };

/** The best from the game's earlier version. */
export type Phoenix1Best = Judgements & {
  score?: Figure;
  grade?: string | null;
  plate?: string | null;
  /** Only if the chart's level has changed since. */
  original_level?: number | null;
  max_combo?: Figure;
  date_played?: string | null;
};

export type FriendRecord = {
  user: { id: string; username: string; avatar?: string | null };
  best: ChartPlayRecord;
  highest_replay?: ReplayLink | null;
};

export type ChartDetail = {
  chart?: {
    title?: string;
    artist?: string;
    mode?: string;
    level?: number;
    plays_like?: number | null;
    bpm?: number | string | null;
    duration_seconds?: number | null;
    jacket_url?: string;
    skills?: SkillChip[];
    is_phoenix2_exclusive?: boolean;
    steam_link_exclusive?: boolean;
    tier_name?: string | null;
  };
  user_summary?: {
    user?: { username?: string; avatar?: string | null };
    /** The best clear; missing if the chart was only attempted. */
    best?: ChartPlayRecord | null;
    highest_replay?: ReplayLink | null;
    phoenix1_best?: Phoenix1Best | null;
  } | null;
  history?: ChartPlayRecord[];
  friend_records?: FriendRecord[];
  official_video_id?: string | null;
  user_youtube_url?: string | null;
};

/** How hard a chart is for its level, judging by scores. */
export type ChartDifficultyReport = {
  /** Why there is no `population`: "below_boards", "too_few", or no board yet. */
  reason?: string | null;
  board_players?: number;
  population?: {
    percentile: number | null;
    shrunk_residual: number | null;
    level_equivalent: number | null;
    modelled_charts: number;
    players: number;
    board_capped: boolean;
    boards_synced_at?: string | null;
  } | null;
  you?: {
    score: number | null;
    expected: number | null;
    residual: number | null;
    attempts: number;
    passes: number;
  } | null;
  tavoro?: {
    players_tried: number;
    players_passed: number;
    expected_pass_rate: number | null;
  } | null;
};

export type TierVoter = { user_id: string; username: string; avatar: string };

export type TierVoteShare = {
  tier_name: string;
  votes: number;
  /** From 0 to 1. */
  share: number;
  voters: TierVoter[];
};

export type TierVotes = {
  tiers: TierVoteShare[];
  total_votes: number;
  consensus: string | null;
  viewer_vote: string | null;
  viewer_can_vote?: boolean;
};

export type ChartNote = {
  id: Id;
  user_id: string;
  username: string;
  avatar?: string | null;
  body: string;
};

export type ChartCommunityData = {
  tier_votes?: TierVotes;
  votable_tiers?: string[];
  notes?: ChartNote[];
};

export type SkillSuggestion = {
  /** "pending", "approved", "rejected" or something new. */
  status: string;
  skills: SkillChip[];
  review_note?: string | null;
};

export type SkillContributionStatus = {
  current_skills: SkillChip[];
  latest_suggestion: SkillSuggestion | null;
  eligibility: { eligible?: boolean; viewer_can_submit?: boolean };
  skill_catalog: SkillChip[];
};
