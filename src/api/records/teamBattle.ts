import type { Id } from "../address";
import type { DealtChart } from "./tournaments";

type Text = string | null;

/** A tournament player on one of the two teams. */
export type TeamBattleMember = {
  /** The id on the roster. */
  id: Id;
  name?: Text;
  avatar?: Text;
  skill_title?: Text;
  is_captain?: boolean;
  /** Has been fielded in the set in play. */
  used?: boolean;
};

export type TeamBattleTeam = {
  id: Id;
  /** A short code. */
  team_key?: Text;
  name?: Text;
  /** Replaces the colour of its side. */
  color?: Text;
  /** Sets won. */
  wins?: number;
  game_wins?: number;
  members: TeamBattleMember[];
};

export type TeamBattleSet = {
  /** Counted from 1. */
  set_number: number;
  /** Games won, by team id. */
  wins?: Record<string, number> | null;
  /** Null while the set is open. */
  winner_team_id?: Id | null;
  /** One round a game. */
  game_round_ids: Id[];
  needs_sudden_death?: boolean;
};

export type TeamBattleSelection = {
  team_id: Id;
  /** Missing for whoever may not know it yet. */
  player?: TeamBattleMember | null;
  /** The second one of a co-op pair. */
  partner?: TeamBattleMember | null;
  /** The pick is confirmed. */
  locked?: boolean;
  score?: number | null;
};

/** One game, from its chart to its result. */
export type TeamBattleRound = {
  id: Id;
  /** Counted through the whole battle. */
  round_number?: number | null;
  set_number?: number | null;
  game_number?: number | null;
  /** The last regular game of a set, for which each team fields a pair. */
  is_coop_closer?: boolean;
  /** "PICKING", "REVEALED" or "COMPLETED". */
  status: string;
  chart?: DealtChart | null;
  selections: TeamBattleSelection[];
  /** Null for a draw. */
  winner_team_id?: Id | null;
  /** "draw", or anything else for a win. */
  result_type?: Text;
};

export type TeamBattleRules = {
  team_size: number;
  /** The number of the co-op closer. 5 unless given. */
  games_per_set?: number | null;
  set_count?: number | null;
  /** Stands in for `set_count`. */
  max_rounds?: number | null;
  draw?: {
    level_min?: number | null;
    level_max?: number | null;
    coop_players?: number | null;
  } | null;
};

/** What the viewer may do follows from this alone. */
export type TeamBattleViewer = {
  /** Runs the battle. */
  is_admin?: boolean;
  is_captain?: boolean;
  team_id?: Id | null;
};

/** A whole team battle. Every call of it answers with this. */
export type TeamBattleState = {
  tournament: { phase?: Text };
  rules: TeamBattleRules;
  /** Left and right. */
  teams: TeamBattleTeam[];
  sets: TeamBattleSet[];
  rounds: TeamBattleRound[];
  active_round_id?: Id | null;
  active_set_number?: number | null;
  completed_rounds?: number;
  draws?: number;
  /** The line-ups are sealed from this viewer. */
  roster_hidden?: boolean;
  viewer: TeamBattleViewer;
};
