import type { Id } from "../address";

/** A calendar day, "2026-03-04". */
export type DayKey = string;

export type SessionType =
  | "rest"
  | "easy"
  | "steady"
  | "long"
  | "threshold"
  | "vo2max"
  | "competition"
  | "technique"
  | "benchmark";

/** Bands of levels around the player's competitive level. */
export type PlanBand = "easy" | "steady" | "threshold" | "vo2max";

export type DayStatus =
  | "none"
  | "unplanned"
  | "skipped"
  | "rest"
  | "rest_broken"
  | "upcoming"
  | "today"
  | "in_progress"
  | "missed"
  | "done"
  | "partial"
  | "off_plan";

export type ChartModeKey = "single" | "double";
type Flag = boolean | 0 | 1;

/** Where the bands of a mode end, in levels from the competitive one. */
export type BandOffsets = { easy_max: number; steady_max: number; threshold_max: number };

export type TrainingPlanSettings = {
  timezone: string;
  bands: Record<ChartModeKey, BandOffsets>;
  /** Weekdays from 0 for Sunday to 6, and the longest session. */
  availability: { days: number[]; minutes: number };
  hj_game_nos: Id[];
  reminders: Flag;
  reminder_hour: number;
  weight_kg?: number | null;
};

export type PlanPreset = {
  key: string;
  name: string;
  weeks: number;
  blurb: string;
  mode: string;
  sessions: SessionType[];
};

export type PlanTemplateDay = {
  type: SessionType;
  minutes: number;
  mode: string;
  /** Empty for any pass. */
  grade: string;
  hj: Flag;
  skills?: string[] | null;
};

/** By weekday, starting with "0" for Sunday. Null for rest days. */
export type PlanTemplate = { days: Record<string, PlanTemplateDay | null>; mode: "both" };

export type PlanBlock = {
  build_weeks: number;
  deload_weeks: number;
  /** The share of the load that a deload week keeps. */
  deload_factor: number;
  ramp_pct: number;
};

export type PlanGoal =
  | {
      type: "clears";
      mode: ChartModeKey;
      level: number;
      grade: string;
      count: number;
      hj: Flag;
    }
  | { type: "title"; mode: ChartModeKey }
  | {
      type: "pumbility";
      metric: ChartModeKey | "overall";
      target: number;
      start_value: number;
    }
  | { type: "date"; date: DayKey; label: string };

export type TrainingPlanBody = {
  name: string;
  template: PlanTemplate;
  block: PlanBlock;
  goal: PlanGoal | null;
  /** Omit it for a goal with a date, which determines the length. */
  weeks?: number;
  benchmark_every_weeks: number;
};

export type TrainingPlan = Omit<TrainingPlanBody, "weeks"> & {
  id: Id;
  weeks: number;
  /** From 0. */
  week_index: number;
  is_deload: boolean;
  starts_on: DayKey;
  ends_on: DayKey;
  /** The coach who set the plan. */
  created_by_name?: string | null;
  preset_key: string;
};

export type PlanGoalProgress = {
  type: string;
  label: string;
  /** From 0 to 1. */
  progress: number;
  detail: string;
  projected_day?: DayKey | null;
};

export type LevelRange = { min: number; max: number };

export type CompetitiveLevel = {
  level: number;
  /** "competitive" or "played" if it follows from clears, "default" if there are too few. */
  source: string;
  cleared_charts?: number | null;
  ranges?: Partial<Record<PlanBand, LevelRange>>;
};

export type PlanReadiness = {
  status: string;
  color: string;
  /** The recent load as a fraction of the usual one; null while there is too little to tell. */
  ratio?: number | null;
  streak: number;
  suggestion?: { type: SessionType; message: string } | null;
};

/** How a day went, all from 0 to 1. */
export type DayAdherence = {
  score: number;
  note: string;
  volume: number;
  /** Minutes played over minutes planned. */
  volume_ratio?: number | null;
  band: number;
  mode: number;
  grade: number;
};

export type SetListChart = {
  chart_id: Id;
  title: string;
  mode: string;
  level: number;
  jacket_url?: string | null;
  reason: string;
  best_grade?: string | null;
  best_score?: number | null;
};

export type PlanBooking = { starts_at: string; ends_at: string; machine_name?: string | null };

export type DayPlayRow = {
  id: Id;
  band: PlanBand | "competition";
  mode: string;
  level: number;
  title: string;
  /** It would have moved the player's rating. */
  competition: boolean;
  /** On hard judge. */
  hj: boolean;
  cleared: boolean;
  grade: string;
  score?: number | null;
};

/** What was played on a day. */
export type DayActual = {
  type_actual: string;
  plays: number;
  clears: number;
  minutes_elapsed: number;
  /** Without the time between songs. */
  minutes_active: number;
  load: number;
  top_level_cleared?: number | null;
  hr_avg?: number | null;
  hr_peak?: number | null;
  calories?: number | null;
  /** "watch" or "estimate". */
  calories_source?: string | null;
  /** The share of perfect and great judgements, in percent. */
  accuracy?: number | null;
  accuracy_early?: number | null;
  accuracy_late?: number | null;
  by_band: Partial<Record<PlanBand, { plays: number }>>;
  competition_plays: number;
  hj_plays: number;
  zone_seconds?: Record<string, number> | null;
  play_rows?: DayPlayRow[];
};

/** A day of the plan in an overview. */
export type PlanDayEntry = {
  day: DayKey;
  /** Empty if nothing is planned. */
  type?: SessionType | "" | null;
  status?: DayStatus;
  adherence?: DayAdherence | null;
  skipped: boolean;
  text: string;
  note?: string | null;
  swapped_from?: string | null;
  actual?: DayActual | null;
  charts?: SetListChart[];
  booking?: PlanBooking | null;
};

export type WeekTargets = {
  /** From 0. */
  index: number;
  is_deload: boolean;
  /** The week's load as a multiple of the player's usual one. */
  multiplier: number;
  load_target: number;
  load_actual: number;
  minutes_target: number;
  minutes_actual: number;
};

export type PlanAdherence = {
  pct?: number | null;
  done: number;
  partial: number;
  missed: number;
  rest_kept: number;
  rest_total: number;
};

export type RecentSession = {
  day: DayKey;
  started_at: string;
  type_actual: string;
  plays: number;
  minutes_elapsed: number;
  hr_avg?: number | null;
  calories?: number | null;
};

export type TrainingPlanOverview = {
  has_plan: boolean;
  plan?: TrainingPlan | null;
  goal?: PlanGoalProgress | null;
  settings: TrainingPlanSettings;
  presets: PlanPreset[];
  competitive?: Record<ChartModeKey, CompetitiveLevel> | null;
  readiness: PlanReadiness;
  /** The whole day or only its key. */
  today?: PlanDayEntry | DayKey | null;
  week?: PlanDayEntry[];
  week_targets?: WeekTargets | null;
  adherence_28d?: PlanAdherence | null;
  upcoming?: PlanDayEntry[];
  recent_sessions?: RecentSession[];
};

export type PlanSession = {
  type: SessionType;
  text: string;
  note?: string | null;
  skipped: boolean;
  swapped_from?: string | null;
  charts?: SetListChart[];
};

export type TrainingPlanDay = {
  /** The running plan, even on days outside of it. */
  plan_id?: Id | null;
  status: DayStatus;
  session?: PlanSession | null;
  adherence?: DayAdherence | null;
  actual?: DayActual | null;
  booking?: PlanBooking | null;
};

export type ProgressWeek = {
  start: DayKey;
  /** Before the plan began. */
  pre: boolean;
  /** The place in the plan, from 0. */
  index: number;
  is_deload: boolean;
  sessions: number;
  plays: number;
  clears: number;
  minutes: number;
  adherence_pct?: number | null;
  minutes_by_band: Record<PlanBand, number>;
  load: number;
  load_target?: number | null;
  plays_by_mode: Record<ChartModeKey, number>;
  calories: number;
  calories_source?: string | null;
  hr_avg: number;
  has_zones: boolean;
  zone_seconds?: Record<string, number> | null;
  accuracy?: number | null;
};

export type TrainingPlanProgress = {
  /** Oldest first. */
  weeks?: ProgressWeek[];
  plan?: { name: string; weeks: number } | null;
  competitive: Record<ChartModeKey, number>;
  /** Plays by level, "18". */
  levels: Record<ChartModeKey, Record<string, number>>;
  has_weight: boolean;
  max_hr: number;
};

export type BenchmarkChart = {
  chart_id: Id;
  title: string;
  jacket_url?: string | null;
  mode: string;
  level: number;
  best_grade?: string | null;
  best_score: number;
};

export type BenchmarkRunResult = {
  chart_id: Id;
  title: string;
  /** Without one it wasn't played on that day. */
  score?: number | null;
  grade: string;
};

/** A day on which at least three of the charts were played. */
export type BenchmarkRun = {
  day: DayKey;
  complete: boolean;
  charts_played: number;
  average_score: number;
  delta_average?: number | null;
  accuracy?: number | null;
  delta_accuracy?: number | null;
  misses: number;
  hr_avg?: number | null;
  results: BenchmarkRunResult[];
};

export type TrainingPlanBenchmark = {
  mode: ChartModeKey;
  competitive_level: number;
  benchmark?: { level: number; charts: BenchmarkChart[] } | null;
  /** Newest first. */
  runs?: BenchmarkRun[];
};
