import type { Id } from "../address";
import type { Figure, Play } from "./plays";

export type LiveHost = {
  id?: string;
  username?: string | null;
  avatar?: string | null;
  skill_title?: string | null;
  /** A two-letter country code. */
  nationality?: string | null;
};

/** A live session as lists show it. */
export type ListedSession = {
  id?: Id;
  host_user_id?: string;
  /** "live" while it runs. */
  status?: string | null;
  title?: string | null;
  host?: LiveHost | null;
  viewer_count?: Figure;
  started_at?: string | null;
  ended_at?: string | null;
  /** A full address, unlike other pictures. */
  thumbnail_url?: string | null;
};

export type LiveDirectoryEntry = {
  session?: ListedSession | null;
  /** For sessions that come without theirs. */
  host?: LiveHost | null;
  is_following?: boolean;
  /** What viewers would like to see played. */
  request_counts?: { open?: Figure; queued?: Figure } | null;
  /** Missing until the host has played something. */
  last_play?: (Play & { hop_rating_points_earned?: Figure; pumbility_gain?: Figure }) | null;
};

export type LiveDirectory = { sessions?: LiveDirectoryEntry[] | null };
