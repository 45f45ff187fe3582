import type { Id } from "../address";

type Text = string | null;
type Figure = number | null;

/** What is looked for. The service adds fields of its own, which are sent back as they came. */
export type ChartSearchFilter = {
  subject: string;
  levels: readonly number[];
  /** Rows of a page. */
  limit: number;
  offset?: number;
  mode?: Text;
  level_min?: Figure;
  level_max?: Figure;
  /** Slugs. */
  skills?: readonly string[];
  /** Beats a minute. */
  bpm?: { min?: Figure; max?: Figure };
  /** Seconds. */
  duration?: { min?: number };
  /** Whose scores count; Phoenix 2 unless said otherwise. */
  era?: "phoenix2" | "phoenix1" | "both";
  release?: "phoenix2" | "all";
  score?: { grade_min?: Text };
  phoenix1?: { grade_min?: Text };
  tier?: { state?: "any" | "none" | "named"; names?: readonly string[] };
  have_score?: boolean | null;
  /** An empty subject is the signed-in player. */
  compare?: { subject_username?: string; username?: string; relation?: "higher" | "lower" };
  player?: { username?: string };
  rebalance?: { direction?: "up" | "down" | "any"; from_level?: Figure; to_level?: Figure };
  sort?: Text;
};

export type ChartSearchSubject = { key: string; requires_auth?: boolean };

export type LevelMove = { mode: string; from_level: number; to_level: number };

/** What can be chosen, and what the service can do. */
export type ChartSearchOptions = {
  subjects?: readonly ChartSearchSubject[] | null;
  modes?: readonly string[] | null;
  levels_by_mode?: Readonly<Record<string, readonly number[]>> | null;
  skill_families?: Readonly<Record<string, readonly string[]>> | null;
  skills?: readonly { slug: string; name: string }[] | null;
  chart_identity?: { transitions?: readonly LevelMove[] | null } | null;
  tier_names?: readonly string[] | null;
  examples?: readonly string[] | null;
  /** Whether a language model reads the questions. */
  llm_translation?: { configured?: boolean } | null;
};

/** A chart, a player, a skill or a title ladder, as the subject has it. */
export type ChartSearchRow = {
  chart_uid?: Id | null;
  chart_id?: Id | null;
  song_title?: Text;
  artist?: Text;
  jacket_url?: Text;
  mode?: Text;
  level?: Figure;
  bpm?: Figure;
  tier_name?: Text;
  tier_votes?: Figure;

  score?: Figure;
  grade?: Text;
  plate?: Text;
  rival_score?: Figure;
  rival_grade?: Text;
  /** Above 0 the rival is ahead. */
  gap?: Figure;

  pumbility_gain?: Figure;
  score_needed?: Figure;
  next_grade?: Text;
  next_threshold?: Figure;
  phoenix1_level?: Figure;
  phoenix2_level?: Figure;
  level_delta?: Figure;
  phoenix1_grade?: Text;
  phoenix1_score?: Figure;

  ladder?: Text;
  title_name?: Text;
  /** Why there is no title. */
  note?: Text;
  next_title?: Text;
  pumbility_total?: Figure;
  /** How many are behind the row. */
  charts?: Figure;
  rank?: Figure;
  skill_slug?: Text;
  skill_name?: Text;
  /** Against the player's own average. */
  skill_delta?: Figure;
  user_id?: Text;
  username?: Text;
};

export type ChartSearchAnswer = {
  rows?: readonly ChartSearchRow[] | null;
  /** As it was applied. */
  filter: ChartSearchFilter;
  meta?: ChartSearchMeta | null;
  /** How a question was read. */
  translation?: ChartSearchTranslation | null;
  answer?: ChartSearchGroundedAnswer | null;
};

export type ChartSearchMeta = {
  /** Null if they were not counted. */
  total?: Figure;
  has_more?: boolean;
  qualifying_charts?: Figure;
  /** How many charts both players have played. */
  compared_total?: Figure;
  subject_username?: Text;
  notes?: readonly string[] | null;
};

export type ChartSearchTranslation = {
  source?: "model" | "heuristic" | "heuristic-after-model-error";
  quota?: { note?: Text } | null;
  /** What the filter can't express. */
  unsupported?: Text;
};

export type ChartSearchGroundedAnswer = {
  text?: Text;
  eras?: readonly string[] | null;
  /** On how many rows the text rests. */
  grounded_in?: Figure;
};
