import type { Id } from "../address";

export type AdminAchievementTier = {
  id: Id;
  name?: string;
  description?: string;
  /** The series' value at which it is awarded. */
  threshold?: number;
  image?: string;
  award_count?: number;
};

/** A ladder of badges for one thing that is measured. */
export type AchievementSeries = {
  id: Id;
  /** Set once: it tells the service what is measured. */
  key: string;
  name?: string;
  description?: string;
  tiers?: AdminAchievementTier[];
};
