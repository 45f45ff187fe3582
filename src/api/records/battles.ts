import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

/** "player1", "player2" or "draw". */
type Winner = Text;

/** A chart drawn into a battle. */
export type DuelSongEntry = {
  id: Id;
  song_id?: Figure;
  song_title?: Text;
  song_artist?: Text;
  song_jacket_url?: Text;
  song_mode?: Text;
  song_level?: Figure;
  plays_like?: number | null;
  song_bpm?: Figure;
  player1_score?: Figure;
  player2_score?: Figure;
  /** Missing while the chart waits for its scores. */
  winner?: Winner;
  /** The round, from 1. */
  played_order?: Figure;
};

/** A 1v1 battle. */
export type Duel = {
  id: Id;
  name?: Text;
  /** "ACTIVE" or "COMPLETED". */
  status?: Text;
  /** Missing or 0 for an open battle. */
  best_of?: Figure;
  /** "singles", "doubles" or "both". */
  mode?: Text;
  /** 1 for a battle that everybody may follow. */
  is_public?: Figure;
  winner?: Winner;
  /** The host. If missing, the first player. */
  creator_user_id?: Id | null;
  player1_user_id?: Id | null;
  player1_name?: Text;
  player1_avatar?: Text;
  player2_user_id?: Id | null;
  player2_name?: Text;
  player2_avatar?: Text;
  location?: Text;
  created_at?: Text;
  /** In the order in which they were drawn. */
  songs?: DuelSongEntry[] | null;
};
