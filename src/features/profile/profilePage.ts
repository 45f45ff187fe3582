import type { PlayerProfile } from "@/api/records/profile";

/** What the header needs of its page. */
export type ProfileHead = {
  player: PlayerProfile;
  /** When the service told so. */
  readAt: number;
  /** The user's own profile. */
  isOwn: boolean;
  /** With what is to be chosen there. */
  openTab: (tab: ProfileTab, choice?: Partial<ProfileChoices>) => void;
};

/** What the tabs need of their page. */
export type ProfilePage = ProfileHead & {
  choices: ProfileChoices;
  choose: (change: Partial<ProfileChoices>) => void;
};

export type ProfileTab =
  | "overview"
  | "pumbility"
  | "best"
  | "recent"
  | "historical"
  | "titles"
  | "live"
  | "competitions"
  | "shoes"
  | "posts"
  | "activity"
  | "followers";

export type ScoreMode = "Single" | "Double" | "CoOp";
export type ActivityFilter = "all" | "posts" | "comments" | "scores" | "competitions";

/** Which ratings are shown: those of one mode, or all together. */
export type Split = "total" | "single" | "double";

/** What has been chosen in the tabs. Kept while others are open. */
export type ProfileChoices = {
  mode?: ScoreMode;
  level?: number;
  activity: ActivityFilter;
  split: Split;
  /** Who follows the player, or whom they follow. */
  people: "followers" | "following";
};

export const PROFILE_TABS: readonly { key: ProfileTab; label: string }[] = [
  { key: "overview", label: "Overview" },
  { key: "pumbility", label: "Pumbility" },
  { key: "best", label: "Best Scores" },
  { key: "recent", label: "Recently Played" },
  { key: "historical", label: "Historical" },
  { key: "titles", label: "Titles" },
  { key: "live", label: "Live" },
  { key: "competitions", label: "Competitions" },
  { key: "shoes", label: "Shoes" },
  { key: "posts", label: "Posts" },
  { key: "activity", label: "Activity" },
];
