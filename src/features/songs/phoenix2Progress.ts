/*
 * Turns songs into the figures of a progress card. phoenix2Progress flattens the songs into
 * charts, sets the Steam Link ones apart, and hands the rest to summarize for totals and to
 * highestClear for peaks. formatSyncAge stands alone and words the age of a sync.
 */
import type { Chart, SongGroup } from "@/api/records/songs";
import { getScoreRank } from "@/kit/grade/grades";
import { ageLabel, readTime } from "@/lib/time";
import type { ModeFilter } from "./library";

/**
 * The order here is the order of the modes in the result, and each key must equal a chart's mode
 * to match it.
 */
export const progressModes = [
  { key: "Single", short: "S", label: "Singles", color: "#E8566F" },
  { key: "Double", short: "D", label: "Doubles", color: "#22B46A" },
  { key: "CoOp", short: "CO-OP", label: "Co-op", color: "#19A9CC" },
] as const;

const isPassed = (chart: Chart) => chart.is_pass === true;

/**
 * Missing, unreadable, infinite and negative scores all become 0, so sums stay finite.
 */
function scoreFor({ best_score }: Chart) {
  const score = Number(best_score);
  return Number.isFinite(score) && score > 0 ? score : 0;
}

/**
 * The average divides by the passed charts, including those without a score: 900,000 and no score
 * give 450,000. Attempted counts charts with a score above 0, passed or not.
 */
export function summarize(charts: readonly Chart[]) {
  const cleared = charts.filter(isPassed);
  const total = charts.length;
  const passed = cleared.length;
  const points = cleared.reduce((sum, chart) => sum + scoreFor(chart), 0);
  // Null stands for "nothing passed", which an average of 0 could not tell apart, and avoids
  // dividing 0 by 0.
  const averageScore = passed ? Math.round(points / passed) : null;
  return {
    total,
    passed,
    attempted: charts.filter((chart) => scoreFor(chart) > 0).length,
    remaining: total - passed,
    percent: total ? Math.round((passed / total) * 100) : 0,
    averageScore,
    averageGrade: averageScore === null ? "" : getScoreRank(averageScore).label,
  };
}

export type ProgressFigures = ReturnType<typeof summarize>;

/**
 * Returns null when no passed chart has a usable level, because Math.max without arguments would
 * give -Infinity.
 */
function highestClear(charts: readonly Chart[], mode: string) {
  const levels = charts
    .filter((chart) => chart.mode === mode && isPassed(chart))
    .map(({ level }) => Number(level))
    .filter((level) => Number.isFinite(level) && level > 0);
  return levels.length ? Math.max(...levels) : null;
}

/** Every figure of the card. Songs of the home version are counted apart: they can't be played in the arcade. */
export function phoenix2Progress(songs: readonly SongGroup[], focusMode: ModeFilter) {
  const inFocus = (chart: Chart) => !focusMode || chart.mode === focusMode;
  const chartsOf = (kept: (song: SongGroup) => boolean) =>
    songs.filter(kept).flatMap((song) => song.charts ?? []);
  // Per-mode figures and hasScores use this list whatever the focus; only the focused figures, the
  // peaks and notCounted follow the mode.
  const counted = chartsOf((song) => !song.steam_link_exclusive);
  const focus = counted.filter(inFocus);
  // Peaks that are null vanish in flatMap, so 22 and 7 read "S22 · D7". Co-op has no entry and
  // falls back to "None yet".
  const peaks = [
    ["S", highestClear(focus, "Single")],
    ["D", highestClear(focus, "Double")],
  ].flatMap(([short, level]) => (level === null ? [] : [`${short}${level}`]));
  return {
    focused: summarize(focus),
    hasScores: counted.some((chart) => scoreFor(chart) > 0),
    modes: progressModes
      .map((mode) => ({
        ...mode,
        ...summarize(counted.filter((chart) => chart.mode === mode.key)),
      }))
      .filter(({ total }) => total > 0),
    notCounted: chartsOf((song) => !!song.steam_link_exclusive).filter(inFocus).length,
    highest: peaks.join(" · ") || "None yet",
  };
}

const dayAndMonth = (time: number) =>
  new Date(time).toLocaleDateString(undefined, { day: "numeric", month: "short" });

export function formatSyncAge(syncedAt: string | null | undefined, now = Date.now()) {
  const time = readTime(syncedAt);
  if (Number.isNaN(time)) return "Scores synced";
  // Rounding to whole seconds comes first, so 59.6 s counts as 60 and 59.4 s as 59.
  const seconds = Math.round((now - time) / 1000);
  const age = ageLabel(0, seconds * 1000, {
    justNow: "just now",
    suffix: " ago",
    days: 7,
    later: () => dayAndMonth(time),
  });
  return `Synced ${age}`;
}
