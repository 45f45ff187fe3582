import type { Id } from "../address";
import type { Play } from "./plays";

type Text = string | null;

export type WeeklyChallengeWeek = {
  /** "2026-W09". */
  week_key: string;
  /** "active" while it runs, then "finalized". */
  status?: Text;
  starts_at_utc?: Text;
  ends_at_utc?: Text;
  chart_count?: number | null;
  participant_count?: number | null;
  challenge_min_level?: number | null;
  challenge_max_level?: number | null;
};

/** A place in one of the categories: "overall", "singles", "coop", … */
export type WeeklyChallengeAward = {
  award_key?: Text;
  rank?: number | null;
  user_id?: Id | null;
  username_snapshot?: Text;
  avatar_snapshot?: Text;
  points?: number | null;
  clears?: number | null;
};

export type WeeklyChallengePreview = {
  id: Id;
  /** "main" or "coop". */
  division?: Text;
  mode?: Text;
  level?: number | null;
  song_title_snapshot?: Text;
  jacket_url_snapshot?: Text;
};

export type WeeklyChallengeCoopPlace = {
  rank?: number | null;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  points?: number | null;
  clears?: number | null;
};

/** The running week in short. */
export type WeeklyChallengeHome = {
  week?: WeeklyChallengeWeek | null;
  participantCount?: number | null;
  awards?: readonly WeeklyChallengeAward[] | null;
  challengePreviews?: readonly WeeklyChallengePreview[] | null;
  coopSummary?: {
    chartCount?: number | null;
    participantCount?: number | null;
    top3?: readonly WeeklyChallengeCoopPlace[] | null;
  } | null;
};

/** The best play of a player on one of the week's charts. */
export type WeeklyChallengeBest = { score?: number; grade?: Text; has_pg_bonus?: boolean };

/** The viewer's own week. */
export type WeeklyChallengeViewerSummary = {
  rank?: number | null;
  totalPoints?: number;
  totalClears?: number;
  pgBonusCount?: number;
  pgBonusPoints?: number;
  /** By the chart's id. */
  bests?: Record<string, WeeklyChallengeBest> | null;
};

/** A row of the leaderboard. */
export type WeeklyChallengeStanding = {
  rank?: number;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  points?: number;
  clears?: number;
  pg_bonus_count?: number;
};

export type WeeklyChallengeTopScore = {
  rank?: number;
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  score?: number;
  grade?: Text;
};

/** A chart of the week. For co-op, the level is the number of players. */
export type WeeklyChallengeChart = Omit<WeeklyChallengePreview, "division"> & {
  top3?: readonly WeeklyChallengeTopScore[] | null;
  clearCount?: number | null;
  participantCount?: number | null;
};

/** One division of a week, through the filters that were asked for. */
export type WeeklyChallengeBoard = {
  week?: WeeklyChallengeWeek | null;
  participantCount?: number;
  viewerSummary?: WeeklyChallengeViewerSummary | null;
  awards?: readonly WeeklyChallengeAward[] | null;
  leaderboard?: readonly WeeklyChallengeStanding[] | null;
  /** By the level as text. */
  groupedByLevel?: Record<string, readonly WeeklyChallengeChart[]> | null;
};

/** A player's best play of the week on one of its charts. */
export type WeeklyChallengeChartScore = Play & {
  rank?: number;
  attempt_count?: number;
  /** Without the bonus for a perfect game. */
  rating_points?: number;
  has_pg_bonus?: boolean;
  pg_bonus_points?: number;
};

/** Everybody's scores on one of the week's charts, best first. */
export type WeeklyChallengeChartScores = {
  chart?: {
    song_title?: Text;
    artist?: Text;
    mode?: Text;
    level?: number | null;
    jacket_url?: Text;
    duration_seconds?: number | null;
  } | null;
  scores?: readonly WeeklyChallengeChartScore[] | null;
  total_attempts?: number;
};

/** A player in one of the all-time rankings. */
export type WeeklyChallengeLeaderRow = {
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  /** What is ranked. The other figures come with some of the rankings. */
  value?: number;
  charts?: number;
  sss_plus?: number;
  sss?: number;
  points?: number;
};

export type WeeklyChallengeTopPlay = {
  user_id?: Id | null;
  username?: Text;
  avatar?: Text;
  song_title?: Text;
  mode?: Text;
  level?: number | null;
  jacket_url?: Text;
  score?: number;
  grade?: Text;
  rating_points?: number;
  week_key?: Text;
};

type Leaders = readonly WeeklyChallengeLeaderRow[] | null;

/** The records of all finalized weeks. */
export type WeeklyChallengeAllTimeSummary = {
  totals?: {
    weeks?: number;
    players?: number;
    chartsCleared?: number | null;
    ratingPoints?: number;
    perfects?: number;
    sssPlus?: number;
  } | null;
  topPlays?: readonly WeeklyChallengeTopPlay[] | null;
  wins?: { overall?: Leaders; singles?: Leaders; doubles?: Leaders } | null;
  mostRatingPoints?: Leaders;
  mostPodiums?: Leaders;
  mostSongsCleared?: Leaders;
  mostSSS?: Leaders;
  mostPerfects?: Leaders;
  mostPerfectGames?: Leaders;
  mostChallenges?: Leaders;
};
