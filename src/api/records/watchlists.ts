import type { Id } from "../address";
import type { PumbilityMetric } from "./boards";

/** A player's place among the best 1,000 of one rating. */
export type WatchlistStanding = {
  /** 0 for players outside of them. */
  rank?: number | null;
  pumbility?: number | null;
  prev_rank?: number | null;
  /** Places gained since the snapshot before. */
  rank_delta?: number | null;
  /** "tavoro_sync" for a rating that the player imported; all others are official. */
  source?: string | null;
};

export type WatchlistPlayer = {
  /** Of the entry on this watchlist. */
  id: Id;
  player_name?: string;
  user_id?: string | null;
  avatar?: string | null;
  piugame_avatar_url?: string | null;
  is_local_user?: boolean;
  /** On how many boards of hard charts they are. */
  over_board_charts?: number | null;
  standings?: Partial<Record<PumbilityMetric, WatchlistStanding | null>> | null;
};

export type Watchlist = { id: Id; name?: string; players?: readonly WatchlistPlayer[] | null };

/** Without a watchlist if the caller has none with that id. */
export type WatchlistDetail = { watchlist?: Watchlist | null };

/** A watchlist in the list of all. Its own names are in camel case, those of its players are not. */
export type WatchlistSummary = Watchlist & {
  playerCount?: number;
  /** How many of them are on the board of the overall rating. */
  rankedCount?: number;
};

export type Watchlists = { watchlists?: readonly WatchlistSummary[] };

export type PlayerSearchHit = {
  name_key: string;
  player_name?: string;
  /** The best of their three; 0 for none. */
  best_rank?: number | null;
  pumbility?: number | null;
  is_local_user?: boolean;
  user_id?: string | null;
  piugame_avatar_url?: string | null;
};

export type PlayerSearch = { players?: readonly PlayerSearchHit[] };
