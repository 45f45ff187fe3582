import type { Id } from "../address";

type Text = string | null;

/** One colourway of the catalogue that administrators keep. */
export type ShoeCatalogEntry = {
  id: Id;
  /** Sent when somebody adds a pair of this entry. */
  catalog_id: Id;
  make?: Text;
  model?: Text;
  colorway?: Text;
  image_data?: Text;
  /** How many pairs of it players have. */
  usage_count?: number;
};

/** A model with all its colourways. */
export type ShoeModelStat = {
  id: Id;
  make?: Text;
  model?: Text;
  image_data?: Text;
  player_count?: number;
  colorway_count?: number;
};

export type ShoeStatsSummary = {
  total_models?: number;
  players_with_shoes?: number;
  total_shoe_entries?: number;
};

export type ShoeStats = {
  summary?: ShoeStatsSummary | null;
  /** The most worn model first. */
  results?: readonly ShoeModelStat[];
};

/** A player who has registered a pair of some model. */
export type ShoeUser = {
  id: Id;
  username?: Text;
  avatar?: Text;
  nationality?: Text;
  skill_title?: Text;
  /** Their current pair is of this model. */
  is_current_pair?: boolean;
  /** They own a pair of it that is not retired. */
  has_active_pair?: boolean;
  matching_shoe_count?: number;
  colorways?: readonly Text[];
};

export type ShoeUsers = { shoe?: ShoeModelStat | null; users?: readonly ShoeUser[] };

/** One pair of a player's own. */
export type CabinetShoe = {
  id: Id;
  make: string;
  model: string;
  colorway: Text;
  image_data: Text;
  is_current: boolean;
  retired_at: Text;
  status: "current" | "available" | "retired";
  songs_logged: number;
};

export type ShoeCabinet = {
  shoes: readonly CabinetShoe[];
  active_shoe_id: Id | null;
  lifetime_songs: number;
  lifetime_steps: number;
};
