/*
 * Works out the progress card's figures from the song library. phoenix2Progress splits the charts
 * into arcade and Steam Link ones, narrows the arcade ones to the mode in focus, and has summarize
 * and highestClear reduce them. formatSyncAge is separate and words how old the scores are. All of
 * it works on its arguments alone, without shared state.
 */
import type { Chart } from "@/api/records/songs";
import type { LibrarySong } from "@/kit/chart/songLibrary";
import { getScoreRank } from "@/kit/grade/grades";
import { percentOf } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { ageLabel } from "@/lib/time/ages";
import { dayAndMonth } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";
import { isPassed, type ModeFilter } from "../library";

/** Which charts the figures cover. */
export const scopes: Record<ModeFilter, string> = {
  "": "Arcade charts",
  Single: "Singles arcade charts",
  Double: "Doubles arcade charts",
  CoOp: "Co-op arcade charts",
};

/**
 * The bars appear in this order, and each key must equal a chart's mode or its charts go missing
 * from them.
 */
const progressModes = [
  { key: "Single", short: "S", label: "Singles", color: "#E8566F" },
  { key: "Double", short: "D", label: "Doubles", color: "#22B46A" },
  { key: "CoOp", short: "CO-OP", label: "Co-op", color: "#19A9CC" },
] as const;

/**
 * A negative score counts as 0, so it can't pull the average down further than a missing one.
 */
const scoreFor = ({ best_score }: Chart) => Math.max(0, readNumber(best_score));

/**
 * Only passed charts enter the average, and those without a score add 0: 900,000 and none give
 * 450,000. Attempted also includes scores on charts not yet passed.
 */
export function summarize(charts: readonly Chart[]) {
  const cleared = charts.filter(isPassed);
  const total = charts.length;
  const passed = cleared.length;
  const points = cleared.reduce((sum, chart) => sum + scoreFor(chart), 0);
  // Null marks that nothing is passed, which keeps it apart from a true average of 0 and avoids 0
  // / 0.
  const averageScore = passed ? Math.round(points / passed) : null;
  return {
    total,
    passed,
    attempted: charts.filter((chart) => scoreFor(chart) > 0).length,
    remaining: total - passed,
    percent: percentOf(passed, total),
    averageScore,
    averageGrade: averageScore === null ? "" : getScoreRank(averageScore).label,
  };
}

export type ChartFigures = ReturnType<typeof summarize>;

/**
 * Unusable levels are dropped first, and an empty list gives null, as Math.max() alone would
 * return -Infinity.
 */
function highestClear(charts: readonly Chart[], mode: string) {
  const levels = charts
    .filter((chart) => chart.mode === mode && isPassed(chart))
    .map(({ level }) => readNumber(level))
    .filter((level) => level > 0);
  return levels.length ? Math.max(...levels) : null;
}

/** Every figure of the card. Steam Link songs are counted separately: the arcade doesn't have them. */
export function phoenix2Progress(songs: readonly LibrarySong[], focusMode: ModeFilter) {
  const inFocus = (chart: Chart) => !focusMode || chart.mode === focusMode;
  const chartsOf = (isCounted: (song: LibrarySong) => boolean) =>
    songs.filter(isCounted).flatMap((song) => song.charts);
  // The base for the mode bars and hasScores, neither of which follows the focus.
  const counted = chartsOf((song) => !song.steam_link_exclusive);
  const focus = counted.filter(inFocus);
  const focused = summarize(focus);
  // A null peak yields no entry, so clears at 22 and 7 give "S22 · D7" and a single one has no
  // separator.
  const peaks = [
    ["S", highestClear(focus, "Single")],
    ["D", highestClear(focus, "Double")],
  ].flatMap(([short, level]) => (level === null ? [] : [`${short}${level}`]));
  // Completion compares the counts rather than the percentage, and needs at least one chart, so an
  // empty focus is never complete.
  return {
    focused,
    isComplete: focused.total > 0 && focused.passed === focused.total,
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

export type Phoenix2Progress = ReturnType<typeof phoenix2Progress>;

/**
 * The caller supplies now, which lets the footer refresh the age and the tests fix it. A time that
 * can't be read gives a text without an age.
 */
export function formatSyncAge(syncedAt: string | null | undefined, now: number) {
  const time = readTime(syncedAt);
  if (Number.isNaN(time)) return "Scores synced";
  // Rounded before the label is chosen: 59.6 s becomes 60 and reads "1m ago", while 59.4 s still
  // reads "just now".
  const seconds = Math.round((now - time) / 1000);
  const age = ageLabel(0, seconds * 1000, {
    justNow: "just now",
    suffix: " ago",
    days: 7,
    later: () => dayAndMonth(time),
  });
  return `Synced ${age}`;
}
