import type { Id } from "../address";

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
