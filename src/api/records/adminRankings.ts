import type { Id } from "../address";

/** "over" reads the boards of charts above level 20, "pumbility" the global one. */
export type RankingJob = "over" | "pumbility";

/** A backfill is a run of the first job that looks for what earlier ones have missed. */
export type RankingRunKind = "sync" | "backfill" | "pumbility";

/** The service's login to the score site. */
export type ScraperLogin = {
  configured?: boolean;
  source?: string | null;
  app_username?: string | null;
  /** Why it can't be used. */
  error?: string | null;
};

export type RankingSchedulerStatus = {
  enabled?: boolean;
  running?: boolean;
  hour?: number;
  minute?: number;
  timezone?: string | null;
  next_run_at?: string | null;
  authentication?: ScraperLogin | null;
};

export type RankingImportRun = {
  id: Id;
  run_type?: string | null;
  status?: string | null;
  started_at?: string | null;
  entries?: number;
  charts?: number;
  backfill_total_updated?: number;
  duration_ms?: number;
  details?: string | null;
};

export type RankingRunsPage = {
  rows?: RankingImportRun[];
  total?: number;
  total_pages?: number;
};
