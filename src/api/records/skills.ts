import type { Chart } from "./songs";

/** A technique that charts ask for, as the community's reference site tags them. */
export type SkillTag = { name: string; slug: string; chart_count: number };

/** How many of the charts that the site tags at all have a skill. */
export type SkillCoverage = {
  charts_with_skills: number;
  total_charts: number;
  charts_missing_skills: number;
};

export type SkillsMeta = {
  skills?: readonly SkillTag[] | null;
  totals?: SkillCoverage | null;
};

/** "image" with an address is a picture in the line, anything else is text. */
export type SkillDescriptionSegment = { type?: string; url?: string; text?: string };

export type SkillDetail = {
  name?: string;
  description_segments?: readonly SkillDescriptionSegment[] | null;
  /** Used without segments. */
  description_text?: string | null;
  pattern_images?: readonly string[] | null;
  source_url?: string | null;
};

export type TaggedChart = Omit<Chart, "level"> & {
  level?: number | string;
  is_stage_break?: boolean;
};

export type SkillChartsResponse = {
  skill?: SkillDetail | null;
  charts?: readonly TaggedChart[] | null;
  total_charts?: number;
};
