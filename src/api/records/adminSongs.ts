import type { Id } from "../address";
import type { Figure } from "./plays";
import type { SkillChip } from "./songs";

export type MissingDurationSong = {
  song_group_key: string;
  title: string;
  artist?: string;
  jacket_url?: string;
  /** Such as "S12". */
  chart_labels?: string[];
};

export type MissingDurations = {
  results?: MissingDurationSong[];
  coverage?: { total_songs?: Figure; with_duration?: Figure; missing_duration?: Figure };
  total?: Figure;
  total_pages?: Figure;
};

/** For "CoOp" the level is the number of players. */
export type PendingChart = { id: Id; mode: string; level: number };

/** A song that the score site knows, and for which the catalogue has no charts yet. */
export type PendingSong = {
  id: Id;
  title: string;
  artist?: string;
  jacket_url?: string;
  steam_link_exclusive?: boolean;
  charts?: PendingChart[];
};

export type PendingSongList = {
  songs?: PendingSong[];
  /** The lowest and the highest level of each mode. */
  level_ranges?: Partial<Record<string, [number, number]>>;
  valid_modes?: string[];
};

/** A player's proposal for all skills of a chart. */
export type SkillReview = {
  id: Id;
  chart?: {
    chart_id: Id;
    title?: string;
    artist?: string;
    jacket_url?: string;
    mode?: string;
    level?: number;
  };
  current_skills?: SkillChip[];
  skills?: SkillChip[];
  proposer?: { id: Id; username?: string };
  created_at?: string;
};

export type SkillReviews = { suggestions?: SkillReview[]; total?: Figure; offset?: Figure };
