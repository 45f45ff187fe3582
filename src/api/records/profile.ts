import type { Id } from "../address";
import type { User } from "./account";
import type { Figure } from "./plays";

type Text = string | null;

export type GroupBadge = { id: Id; name?: Text; image?: Text };

/** Another player, or the user themselves, as their profile shows them. */
export type PlayerProfile = User & {
  created_at?: Text;
  group_badges?: readonly GroupBadge[] | null;
  pumbility_single?: number | null;
  pumbility_double?: number | null;
};

type AchievementTier = {
  name?: Text;
  description?: Text;
  image?: Text;
  threshold?: Figure;
};

/** One tier of a series, and the next one that is still to be earned. */
export type EarnedAchievement = AchievementTier & {
  tier_id?: Id | null;
  series_id?: Id | null;
  series_key?: Text;
  series_name?: Text;
  /** The player's value by which the series is measured. */
  current_value?: Figure;
  next_tier?: AchievementTier | null;
};

export type ProfileActivityItem = {
  type?: Text;
  /** "posts", "comments", "scores" or "competitions". */
  category?: Text;
  message?: Text;
  created_at?: Text;
};
