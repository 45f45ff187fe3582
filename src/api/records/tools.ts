import type { Figure } from "./plays";
import type { DealtChart } from "./tournaments";

/** The randomizer's answer. */
export type DrawnChart = { chart?: (DealtChart & { bpm?: Figure }) | null };

/** A calculator of the tools section. Its page lives under its id. */
export type ToolEntry = {
  id: string;
  name?: string | null;
  tagline?: string | null;
  description?: string | null;
};

export type ToolList = { tools?: readonly ToolEntry[] | null };

type ReachedTitle = { name?: string | null };
type NextTitle = { name?: string | null; remaining?: number | null };

export type HypotheticalChart = {
  song_title?: string | null;
  mode?: string | null;
  level?: number | null;
  background_url?: string | null;
  jacket_url?: string | null;
  grade?: string | null;
  score?: number | null;
  plate?: string | null;
  /** What the archive recorded, where today's limits give another grade. */
  archived_grade?: string | null;
  rating?: number | null;
};

export type HypotheticalModeResult = {
  pumbility?: number | null;
  title?: ReachedTitle | null;
  /** Missing once the ladder is complete. */
  next?: NextTitle | null;
  counted_charts?: number | null;
  rated_charts?: number | null;
  /** The counted ones, best first. */
  top_charts?: readonly HypotheticalChart[] | null;
};

/** The scores of the game's earlier version, rated as they would be now. */
export type HypotheticalTitlesReport = {
  has_scores?: boolean;
  can_import?: boolean;
  import_hint?: string | null;
  total_pumbility?: number | null;
  total?: { title?: ReachedTitle | null; next?: NextTitle | null } | null;
  source_score_count?: number | null;
  single?: HypotheticalModeResult | null;
  double?: HypotheticalModeResult | null;
};

export type Phoenix1RefreshResult = {
  added?: number | null;
  improved?: number | null;
  /** How many charts the archive holds. */
  live?: number | null;
};

export type Phoenix1ImportResult = { scraped?: number | null };

export type WorkedExample = {
  label?: string | null;
  grade?: string | null;
  grade_points?: number | null;
  plate?: string | null;
  plate_bonus?: number | null;
  subtotal?: number | null;
  level?: number | null;
  weight?: number | null;
  raw?: number | null;
  /** `raw`, cut off after two decimals. */
  result?: number | null;
};

export type GradePoints = { grade?: string | null; points?: number | null };
export type PlateBonus = {
  plate?: string | null;
  name?: string | null;
  single?: number | null;
  double?: number | null;
};
export type LevelWeight = { level?: number | null; single?: number | null; double?: number | null };
export type GradeBucket = {
  grade?: string | null;
  min_score?: number | null;
  /** The first score of the grade above; missing for the best grade. */
  max_score?: number | null;
  /** Whether it earns points at all. */
  scores?: boolean;
  points?: number | null;
};

/** How the game rates a play: the formula's tables, with an example. */
export type PumbilityExplanation = {
  worked_example?: WorkedExample | null;
  notes?: readonly string[] | null;
  grade_points?: readonly GradePoints[] | null;
  plate_bonuses?: readonly PlateBonus[] | null;
  level_weights?: readonly LevelWeight[] | null;
  min_level?: number | null;
  grade_buckets?: readonly GradeBucket[] | null;
};
