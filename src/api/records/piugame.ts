import type { Id } from "../address";
import type { Figure, Play } from "./plays";

type Text = string | null;

/** Whether a login of the game's score site is stored for the player. */
export type CredentialStatus = { linked?: boolean };

/** One of a login's players in the game. */
export type PiugameGameId = {
  game_no: Id;
  name?: Text;
  /** Tells players of the same name apart. */
  hashtag?: Text;
  avatar_url?: Text;
};

export type PiugameGameIds = {
  game_ids?: readonly PiugameGameId[];
  /** The one that the player's profile tracks. */
  active_game_no?: Id | null;
};

/** `resync_required`: the scores of that game id haven't been imported yet. */
export type GameIdChoice = { resync_required?: boolean };

export type RecentPlaysImport = { plays_count?: Figure; scores_updated?: Figure };

/** The new rating, and how many scores it rests on. */
export type PumbilityImport = { pumbility_value?: Figure; scores_count?: Figure };

/** The player's best play of each chart. */
export type BestScores = { scores?: readonly Play[] };

export type RecentPlays = { plays?: readonly Play[] };
