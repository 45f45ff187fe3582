import type { Id } from "../address";
import type { Figure } from "./plays";

export type LevelLeaderboardEntry = {
  user_id: Id;
  username?: string | null;
  avatar?: string | null;
  rank?: number;
  /** How many cleared charts the average is taken over. */
  chart_count?: number;
  avg_score?: number | null;
  grade?: string | null;
};

/** The community's players at one mode and level, in the order of their rank. */
export type LevelLeaderboard = {
  leaderboard?: LevelLeaderboardEntry[];
  total_users?: number;
};

export type ScoutAttribute = "speed" | "stamina" | "mobility" | "tech";

type ScoutRating = { score100?: Figure };

/** What the service makes of a player's scores. Unlike other records, its names are in camel case. */
export type ScoutingCard = {
  user?: {
    id: string;
    username?: string;
    avatar?: string | null;
    nationality?: string | null;
    skillTitle?: string | null;
  };
  coverage?: { hasPiuData?: boolean };
  competitive?: { singleLevel?: Figure; doubleLevel?: Figure; dominantLabel?: string };
  /** From 0 to 100. */
  attributes?: { overall?: Partial<Record<ScoutAttribute, Figure>> };
  /** Without scores, 0. */
  ratings?: { overall?: ScoutRating; singles?: ScoutRating; doubles?: ScoutRating };
  specialties?: { label?: string }[];
  cadence?: { label?: string; activeDaysPerWeek?: number };
  signature?: { summaryLabel?: string };
};

/** Cards by user id. Players without a card are missing. */
export type ScoutingCards = { cards?: Record<string, ScoutingCard> };
