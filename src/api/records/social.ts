import type { Id } from "../address";
import type { Figure, Judgements, Play } from "./plays";

type Text = string | null;

/** The state after pumping anything. */
export type PumpState = { user_pumped?: boolean | number; pump_count?: number };

type Entry = PumpState & {
  id: Id;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  created_at?: string;
  comment_count?: number;
};

type PostFields = {
  /** The text, with the markers of its cards. */
  content?: Text;
  /** Paths, as a list or as JSON text. */
  images?: string[] | string | null;
  youtube_url?: Text;
  wc_summary_payload?: WcSummaryPayload | null;
  wc_personal_payload?: WcPersonalPayload | null;
};

/** A post as returned for its own page. */
export type SocialPost = Entry & PostFields & { user_avatar?: Text };

/** A chart on which a player beat their own best. */
export type UpscoreEntry = Play & { pumbility_gain?: Figure };

/** An unlocked skill title. */
export type TitleUnlockEntry = {
  /** "title_unlock", unlike a cleared chart. */
  entry_type?: Text;
  title_name?: Text;
  /** Older entries carry the title's name here. */
  song_title?: Text;
  title_family?: Text;
  title_level?: Figure;
  title_tier?: Text;
  title_required_points?: Figure;
  title_earned_points?: Figure;
  /** The level of the chart that earned it. */
  level?: Figure;
  /** Used if the required points are missing. */
  score?: Figure;
};

/** A cleared chart or a skill title. */
export type ClearEntry = Play & TitleUnlockEntry & { pumbility_gain?: Figure };

export type WeeklyPlayEntry = Play & {
  weekly_challenge_rank?: Figure;
  rating_points?: Figure;
};

/** One entry of the feed. Each type fills it differently. For a batch, the chart fields describe its first entry. */
export type FeedItem = Entry &
  PostFields &
  Omit<ClearEntry, "id"> & {
    /** "post", "upscore", "clear", "weekly_challenge" or something new. */
    type: string;
    /** "weekly_challenge_personal" for a recap that the service posted for the player. */
    post_kind?: Text;
    /** The batches, each as a list or as JSON text. */
    upscores_json?: UpscoreEntry[] | string | null;
    clears_json?: ClearEntry[] | string | null;
    plays_json?: WeeklyPlayEntry[] | string | null;
    /** Such as "2024-W09". */
    week_key?: Text;
    total_rating_points?: Figure;
  };

/** One player who pumped an item. */
export type PumperEntry = { id: Id; username?: Text; avatar?: Text; created_at?: string };

/** A line of the community's activity. It has no id. */
export type ActivityEntry = {
  type: string;
  username?: Text;
  avatar?: Text;
  message: string;
  /** Such as "/post/17". */
  link?: Text;
  created_at: string;
};

export type ActivityPage = { items: ActivityEntry[]; next_cursor?: string | null };

/** A comment on a play with a replay. */
export type ReplayTalkItem = {
  comment_id: Id;
  content?: Text;
  created_at?: string;
  commenter_username?: Text;
  commenter_avatar?: Text;
  owner_username?: Text;
  play_id?: Id | null;
  song_title?: Text;
  mode?: Text;
  level?: Figure;
  replay_embed_url?: Text;
};

export type PlayerSummary = {
  id: Id;
  username: string;
  avatar?: Text;
  skill_title?: Text;
  skill_level?: number | null;
  pumbility?: number | null;
};

export type SocialCounts = {
  posts_count?: number;
  followers_count?: number;
  following_count?: number;
  total_pumps?: number;
  last_post_at?: Text;
};

/** Which of another player's activities the viewer is notified about. */
export type ActivityNotificationPrefs = {
  subscribed?: boolean;
  notify_posts?: boolean;
  notify_upscores?: boolean;
  notify_new_clears?: boolean;
};

/*
 * The records below travel inside the text of posts, which anybody can write: their fields are what the service puts
 * there, not what is sure to be there.
 */

/** A play of a live session. `_rating` takes precedence. */
export type RecapPlay = Play & {
  rating?: Figure;
  _rating?: Figure;
  recently_played_id?: Id | null;
};

export type SessionHeartRate = {
  hr_avg?: number | null;
  hr_peak?: number | null;
  max_hr?: number | null;
  duration_s?: number | null;
  play_count?: number | null;
  series?: number[] | string | null;
  /** By zone, from "z0" to "z5". */
  zone_seconds?: Record<string, number> | null;
  peak_song?: Pick<Play, "hr_peak" | "song_title" | "mode" | "level"> | null;
  per_level?:
    | {
        /** The level's label. */
        key?: Text;
        /** "D" for Double. */
        mode?: Text;
        hr_avg?: number | null;
        hr_peak?: number | null;
        plays?: number | null;
      }[]
    | null;
};

/** The labels of a session, ready to show. */
type SessionLabels = {
  sessionTitle?: Text;
  sessionDateLabel?: Text;
  sessionTimeRange?: Text;
  sessionDurationLabel?: Text;
  sessionMachineName?: Text;
};

export type LiveSessionSummary = SessionLabels & {
  sessionId?: Id | null;
  hostUsername?: Text;
  /** "cohost" for a co-host. */
  participantRole?: Text;
  sessionShoeLabel?: Text;
  songCount?: number | null;
  clearCount?: number | null;
  /** For sessions without `sessionDurationLabel`. */
  sessionDurationMinutes?: Figure;
  /** In percent, as is `perfectRate`. */
  clearRate?: number | null;
  perfectRate?: number | null;
  judgmentTotals?: Judgements | null;
  averageLevel?: number | null;
  averageScore?: number | null;
  messageCount?: number | null;
  totalSteps?: number | null;
  estimatedKcal?: number | null;
  topSongsByScore?: RecapPlay[] | null;
  topSongsByRating?: RecapPlay[] | null;
  postText?: Text;
  hr?: SessionHeartRate | null;
};

export type SessionShareRow = Pick<
  Play,
  | "song_title"
  | "mode"
  | "level"
  | "score"
  | "grade"
  | "jacket_url"
  | "replay_embed_url"
  | "played_at_utc"
>;

/** A shared session, in posts and in messages. */
export type SessionShareEmbed = SessionLabels & {
  /** "hour_of_power", or a live session. */
  shareType?: Text;
  sessionId?: Id | null;
  leaderboardEligible?: boolean;
  /** "Both" if all modes are included. */
  filterMode?: Text;
  minGradeLabel?: Text;
  levelRangeLabel?: Text;
  streamUrl?: Text;
  songCount?: Figure;
  clearCount?: Figure;
  countedClearCount?: Figure;
  clearRate?: number | null;
  averageScore?: Figure;
  averageRatingPoints?: Figure;
  totalRatingPoints?: Figure;
  rows?: SessionShareRow[] | null;
};

export type PlannedChart = Pick<Play, "jacket_url" | "mode" | "level">;

export type SessionPlanPayload = {
  /** "great", "good", "normal", "tired" or "exhausted". */
  feeling?: Text;
  /** "both", "singles" or "doubles". */
  chartMode?: Text;
  scoringLevel?: Figure;
  adjustedScoringLevel?: Figure;
  passingLevel?: Figure;
  adjustedPassingLevel?: Figure;
  skillsTrain?: string[] | null;
  activation?: PlannedChart[] | null;
  scoring?: PlannedChart[] | null;
  passing?: PlannedChart[] | null;
};

export type WcPodiumEntry = {
  rank?: number | null;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  points?: number | null;
};

/** The results of a week of the weekly challenge. */
export type WcSummaryPayload = {
  weekLabel?: Text;
  participantCount?: number | null;
  totalClears?: number | null;
  chartCount?: number | null;
  topOverallPodium?: WcPodiumEntry[] | null;
  awards?: { overall?: WcPodiumEntry[] | null } | null;
  nextWeek?: { weekLabel?: Text; weekKey?: Text; previewCharts?: unknown[] | null } | null;
};

export type WcStanding = { rank?: number | null; total?: number | null };

export type WcAward = { rank?: number | null; awardKey?: Text; awardLabel?: Text };

/** One player's results of that week. */
export type WcPersonalPayload = {
  weekLabel?: Text;
  podiums?: WcAward[] | null;
  averageScore?: number | null;
  sssCount?: number | null;
  totalClears?: number | null;
  chartCount?: number | null;
  averageRank?: number | null;
  rankings?: Partial<Record<"overall" | "singles" | "doubles", WcStanding | null>> | null;
  highestRatedPlay?: {
    songTitle?: Text;
    jacketUrl?: Text;
    score?: number | null;
    grade?: Text;
    ratingPoints?: number | null;
    hasPgBonus?: boolean | null;
    pgBonusPoints?: number | null;
  } | null;
  bracketComparison?: {
    bracketName?: Text;
    bracketRank?: number | null;
    bracketParticipantCount?: number | null;
    bracketAverageScore?: number | null;
  } | null;
};
