import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;
type Flag = boolean | number | null;

/** The service sends some records as JSON text. `parseConfig` reads both. */
export type MaybeJson<T> = T | Text;

/** Rules of a phase. Which of them there are depends on its format. */
export type PhaseConfig = {
  difficulty_min?: number;
  difficulty_max?: number;
  cards_per_draw?: number;
  vetoes_per_player?: number;
  best_of?: number;
  rounds?: number;
  pool_count?: number;
  rounds_per_pool?: number;
  /** Rounds after the last one are played at its levels. */
  round_levels?: RoundLevels[];
  third_place_match?: boolean;
  grand_final_reset?: boolean;
  start_level?: number;
  final_level?: number;
  final_level_max?: number;
  /** Other names for the gauntlet's three levels. */
  start_single_level?: number;
  final_single_level?: number;
  final_single_level_max?: number;
  duration_minutes?: number;
};

export type RoundLevels = { round: number; min?: number; max?: number };

/** Rules of the whole tournament, beside those of its first phase. */
export type TournamentConfig = PhaseConfig & {
  phases_enabled?: boolean;
  /** "all" or "phoenix2". */
  song_roster?: string;
  include_steam_link?: boolean;
  /** "team_battle" */
  engine?: string;
  primary_format?: string;
  hide_rosters_until_start?: boolean;
  team_size?: number;
  set_count?: number;
  /** Without phases: a gauntlet follows the round robin. */
  gauntlet_enabled?: Flag;
  gauntlet_best_of?: number;
};

/** Who goes on to the next phase. */
export type Advancement = {
  /** "all", "top_n", "per_pool_top_n" or "threshold". */
  type?: string;
  count?: number;
  /** The points needed. */
  threshold?: number;
};

export type Tournament = {
  id: Id;
  name?: Text;
  avatar?: Text;
  poster_bg?: Text;
  /** A calendar day. */
  date?: Text;
  location?: Text;
  /** "SETUP", "COMPLETED", or anything else while it runs. Not one of its phases. */
  phase?: Text;
  primary_format?: Text;
  /** Shown in place of the format's name. */
  format_summary?: Text;
  config?: MaybeJson<TournamentConfig>;
  current_round?: number | null;
  total_rounds?: number | null;
  /** By format, and "final". */
  placement_snapshots?: MaybeJson<Record<string, StoredPlacing[]>>;
  /** The rest only in lists. */
  phase_count?: number | null;
  participant_count?: number | null;
  participant_preview?: { name?: Text; avatar?: Text }[] | null;
};

export type TournamentPhase = {
  id: Id;
  tournament_id?: Id | null;
  /** Counted from 1. */
  phase_order?: number | null;
  format?: Text;
  name?: Text;
  /** "PENDING", "ACTIVE" or "COMPLETED". */
  status?: Text;
  config?: MaybeJson<PhaseConfig>;
  advancement?: MaybeJson<Advancement>;
  placement_snapshots?: MaybeJson<{ placings?: StoredPlacing[] }>;
};

/** A player on a tournament's roster. */
export type TournamentPlayer = {
  /** Matches name players by it. */
  id: Id;
  /** The account. */
  user_id?: Id | null;
  name?: Text;
  avatar?: Text;
  nationality?: Text;
  skill_title?: Text;
  pumbility?: Figure;
  wins?: Figure;
  losses?: Figure;
  points?: Figure;
  buchholz?: Figure;
  /** 1 is the top seed; 0 is none. */
  seed_rank?: Figure;
  /** Some entries have it in place of `seed_rank`. */
  seed?: Figure;
};

/** As the service stores it. */
export type StoredPlacing = Partial<TournamentPlayer> & { rank?: Figure; player_id?: Id | null };

export type TournamentPlacing = {
  rank: number;
  /** The id on the roster. */
  player_id: string;
  name: string;
  avatar: string;
  nationality: string;
  skill_title: string;
  pumbility: number;
  wins: number;
  losses: number;
  points: number;
  buchholz: number;
  seed_rank: number;
};

/** A chart dealt for a match. */
export type DealtChart = {
  id: Id;
  title: string;
  artist?: Text;
  jacket_url?: Text;
  song_jacket_url?: Text;
  mode: string;
  level: number;
  plays_like?: number | null;
};

export type PlayedChart = Partial<Omit<DealtChart, "id">> & {
  song_id?: Id | null;
  song?: DealtChart | null;
  /** Missing until the result is recorded. */
  p1_score?: Figure;
  p2_score?: Figure;
  /** An id on the roster, or "p1", "p2" or "tie". */
  song_winner_id?: Id | null;
  is_tiebreak?: boolean;
};

export type MatchScores = {
  player1_wins?: Figure;
  player2_wins?: Figure;
  p1_total?: Figure;
  p2_total?: Figure;
  tiebreak_count?: Figure;
  /** A draw that counts as a win for both. */
  shared_win?: Flag;
};

export type TournamentMatch = {
  id: Id;
  tournament_id?: Id | null;
  phase_id?: Id | null;
  /** "gauntlet" for a rung, "hour_of_power" for an entry of a timed session. */
  match_type?: Text;
  /** "PENDING", "DRAWING", "VETOING", "READY", "COMPLETED", "WAITING" or "BYE". */
  status?: Text;
  round_number?: number | null;
  schedule_order?: number | null;
  /** Counted from 0. */
  pool_id?: number | null;
  /** "winners", "losers", "grand_finals" or "third_place". */
  bracket?: Text;
  bracket_round?: number | null;
  bracket_position?: number | null;
  /** 1 is the lowest rung. */
  gauntlet_order?: number | null;
  is_bye?: Flag;
  /** Ids on the roster. */
  player1_id?: Id | null;
  player2_id?: Id | null;
  winner_id?: Id | null;
  difficulty_min?: number | null;
  difficulty_max?: number | null;
  /** In play order. */
  played_songs?: PlayedChart[] | null;
  scores?: MatchScores | null;
};

export type Veto = { song_id?: Id | null; player_id?: Id | null };

/** A match with all that is needed to run it. */
export type TournamentMatchDetail = TournamentMatch & {
  player1?: TournamentPlayer | null;
  player2?: TournamentPlayer | null;
  drawn_songs?: DealtChart[] | null;
  vetoed_songs?: Veto[] | null;
  match_rules?: { best_of?: Figure } | null;
};

export type TournamentDiscussionMessage = {
  id: Id;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  message?: Text;
  created_at?: Text;
  /** The author plays in this tournament. */
  is_participant?: Flag;
  pump_count?: number | null;
  user_pumped?: Flag;
  reply_count?: number | null;
  /** One level. */
  replies?: TournamentDiscussionMessage[] | null;
};

export type TournamentDiscussion = { threads?: TournamentDiscussionMessage[] | null };
