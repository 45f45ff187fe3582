import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

/** One level of the game's public boards, and how many charts have one there. */
export type Over20Level = { level?: Figure; chart_count?: Figure };

export type Over20Levels = { levels?: Over20Level[] };

/** A chart with a public board. */
export type Over20Chart = {
  chart_id?: Id;
  /** Names the board. */
  chart_key?: Text;
  song_title?: Text;
  mode?: Text;
  level?: Figure;
  jacket_url?: Text;
  top100_count?: Figure;
};

export type Over20Charts = { charts?: Over20Chart[] };

/** A place on a board. Players are known by their name in the game. */
export type Over20Score = {
  rank?: Figure;
  player_name?: Text;
  player_avatar?: Text;
  score?: Figure;
  grade?: Text;
};

export type Over20Board = { scores?: Over20Score[] };

/** A chart on whose board the player is among the first hundred. */
export type MyTop100Placement = {
  id?: Id;
  song_title?: Text;
  mode?: Text;
  level?: Figure;
  jacket_url?: Text;
  grade?: Text;
  score?: Figure;
  over_top100_rank?: Figure;
  /** How many the board has. */
  top100_count?: Figure;
  /** Places gained; below 0 for lost ones. */
  over_top100_rank_delta?: Figure;
};

export type MyTop100Page = { rows?: MyTop100Placement[]; total_pages?: Figure };
