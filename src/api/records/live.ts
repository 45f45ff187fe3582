import type { Id } from "../address";
import type { Figure, Play } from "./plays";
import type { LiveSessionSummary } from "./social";

export type LiveSession = {
  id?: Id | null;
  title?: string | null;
  viewer_count?: number | null;
  started_at?: string | null;
  summary?: LiveSessionSummary | null;
};

export type RunningSession = {
  session?: LiveSession | null;
  last_play?: Pick<Play, "song_title"> | null;
};

export type EndedSession = {
  session?: LiveSession | null;
  summary?: LiveSessionSummary | null;
  play_count?: Figure;
  message_count?: Figure;
};

/** A player's live sessions. */
export type LiveProfile = {
  active_session?: RunningSession | null;
  ended_sessions?: readonly EndedSession[] | null;
};
