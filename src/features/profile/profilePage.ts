import type { PlayerProfile } from "@/api/records/profile";

/** What the header needs of its page. */
export type ProfileHead = {
  player: PlayerProfile;
  /** When the service told so. */
  readAt: number;
  /** The user's own profile. */
  isOwn: boolean;
  openTab: (tab: ProfileTab) => void;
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
};

export const PROFILE_TABS: readonly { value: ProfileTab; label: string }[] = [
  { value: "overview", label: "Overview" },
  { value: "pumbility", label: "Pumbility" },
  { value: "best", label: "Best Scores" },
  { value: "recent", label: "Recently Played" },
  { value: "historical", label: "Historical" },
  { value: "titles", label: "Titles" },
  { value: "live", label: "Live" },
  { value: "competitions", label: "Competitions" },
  { value: "shoes", label: "Shoes" },
  { value: "posts", label: "Posts" },
  { value: "activity", label: "Activity" },
];
