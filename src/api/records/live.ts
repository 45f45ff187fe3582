import type { Id } from "../address";
import type { Figure } from "./plays";
import type { LiveSessionSummary, RecapPlay } from "./social";

type Text = string | null;

export type LiveHost = {
  id?: Id;
  username?: Text;
  avatar?: Text;
  skill_title?: Text;
  /** A two-letter country code. */
  nationality?: Text;
};

/** A host or co-host of a session, even after they have left. */
export type LiveParticipant = {
  user_id?: Id;
  /** "owner" for the host, else "cohost". */
  role?: Text;
  /** "active" or "left". */
  status?: Text;
  username?: Text;
  avatar?: Text;
  skill_title?: Text;
};

/** A run of play that a player shows to the community. */
export type LiveSession = {
  id?: Id;
  /** Empty if the host gave it none. */
  title?: Text;
  session_type?: Text;
  /** "live" while it runs. */
  status?: Text;
  host_user_id?: Id;
  host?: LiveHost | null;
  participants?: LiveParticipant[] | null;
  cohost_count?: Figure;
  /** The page of the stream. */
  stream_url?: Text;
  youtube_video_id?: Text;
  /** A full address, unlike other pictures. */
  thumbnail_url?: Text;
  /** Lists show it only to its hosts. */
  is_unlisted?: boolean | number | null;
  viewer_count?: number | null;
  viewer_peak?: number | null;
  started_at?: Text;
  ended_at?: Text;
};

/** A play logged into a session. */
export type LivePlay = RecapPlay & {
  /** "cohost" or "co-host"; otherwise it is the host's. */
  participant_role?: Text;
  hop_rating_points_earned?: Figure;
  pumbility_gain?: Figure;
};

/** The song of a chat line that the service wrote. */
export type LiveSongMetadata = {
  song_title?: Text;
  mode?: Text;
  level?: Figure;
  score?: Figure;
  grade?: Text;
  jacket_url?: Text;
  /** Takes precedence over `performer_username`. */
  performed_by_username?: Text;
  performer_username?: Text;
};

export type LiveChatMessage = {
  id: Id;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  skill_title?: Text;
  message?: Text;
  /** "play", "request", "request_fulfilled", "request_queue" or "vote_result" for lines with a song. */
  message_type?: Text;
  metadata?: LiveSongMetadata | null;
  is_system?: boolean | number | null;
  is_host?: boolean | number | null;
};

/** All that a session's room shows. */
export type LiveSessionDetail = {
  session?: LiveSession | null;
  /** Missing until the first play. */
  summary?: LiveSessionSummary | null;
  last_play?: LivePlay | null;
  /** Latest first. */
  plays?: LivePlay[] | null;
  /** Oldest first. */
  messages?: LiveChatMessage[] | null;
  /** The service's own. It is kept and never shown. */
  hop?: unknown;
};

export type LiveEndResult = Pick<LiveSessionDetail, "session" | "summary" | "hop"> & {
  success?: boolean;
  /** Set by the app if the session turned out to be over after a failure. */
  already_ended?: boolean;
  /** The recap in the feed. */
  summary_post_id?: Id | null;
};

/** After a change of the co-hosts. */
export type LiveCohostAnswer = { snapshot?: LiveSessionDetail | null };

export type RunningSession = Pick<LiveSessionDetail, "session" | "last_play">;

export type EndedSession = Pick<LiveSessionDetail, "session" | "summary"> & {
  play_count?: Figure;
  message_count?: Figure;
};

/** A player's live sessions. */
export type LiveProfile = {
  active_session?: RunningSession | null;
  ended_sessions?: readonly EndedSession[] | null;
};

/** A session in a list. */
export type LiveDirectoryEntry = RunningSession & {
  /** For sessions that come without theirs. */
  host?: LiveHost | null;
  is_following?: boolean;
  /** What viewers would like to see played. */
  request_counts?: { open?: Figure; queued?: Figure } | null;
};

export type LiveDirectory = { sessions?: LiveDirectoryEntry[] | null };
