/*
 * Turns the raw figures of schedulers and runs into the texts the panel shows. Numbers go through
 * `readNumber` first, so fields that are absent or sent as text still give a readable line.
 */
import type {
  RankingImportRun,
  RankingRunKind,
  RankingSchedulerStatus,
  ScraperLogin,
} from "@/api/records/adminRankings";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { readNumber } from "@/lib/numbers";

/**
 * An hour of 5 gives "05", and an absent one "00".
 */
const twoDigits = (value: unknown) => String(readNumber(value)).padStart(2, "0");

export const formatSchedule = ({ hour, minute, timezone }: RankingSchedulerStatus) =>
  `${twoDigits(hour)}:${twoDigits(minute)} ${timezone || "UTC"}`;

/**
 * A negative duration counts as 0. The unit is chosen from the exact milliseconds, before any
 * rounding.
 */
export function runTime(value: unknown) {
  const ms = Math.max(0, readNumber(value));
  if (ms < 1_000) return `${ms}ms`;
  if (ms < 60_000) return `${(ms / 1_000).toFixed(1)}s`;
  // Rounding comes before the split into minutes: 119,999 ms gives 120 s and so "2m 0s". Split
  // first, it could read "1m 60s".
  const seconds = Math.round(ms / 1_000);
  return `${Math.floor(seconds / 60)}m ${seconds % 60}s`;
}

export function loginText({ configured, source, app_username, error }: ScraperLogin = {}) {
  // The error is shown only while the login is not configured.
  if (!configured) return error || "not configured";
  return `${source || "configured"}${app_username ? ` (${app_username})` : ""}`;
}

/** The three lines of a run. */
export function runLines(run: RankingImportRun, kind: RankingRunKind) {
  const { status, started_at, entries, charts, backfill_total_updated, duration_ms, details } = run;
  const ofCharts = `${readNumber(charts)} charts • ${readNumber(backfill_total_updated)} backfill updates`;
  return {
    title: `${(status || "unknown").toUpperCase()} • ${formatAdminDate(started_at)}`,
    detail: `${readNumber(entries)} entries${kind === "pumbility" ? "" : ` • ${ofCharts}`}`,
    meta: [runTime(duration_ms), details].filter(Boolean).join(" • "),
  };
}
