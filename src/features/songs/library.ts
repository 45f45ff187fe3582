/*
 * Narrows the song library to what a filter asks for and words the result. filterSongLibrary runs
 * the text search first, then narrows by release, mode and progress, each step working on what the
 * one before left. The counting and wording functions take lists that are already filtered and do
 * no filtering themselves. Nothing here keeps state or changes the songs passed in.
 */
import type { Chart, SongGroup, SongLibrary, SongRelease } from "@/api/records/songs";
import { spokenChart } from "@/kit/chart/modes";
import { playsLikeSentence } from "@/kit/chart/playsLike";
import { findSongs, type LibrarySong } from "@/kit/chart/songLibrary";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { plural } from "@/lib/labels";

export type ReleaseFilter = "all" | "phoenix2";
/**
 * The empty string means that no mode is chosen; being falsy, it skips the mode step in
 * filterSongLibrary.
 */
export type ModeFilter = "" | "Single" | "Double" | "CoOp";
type ProgressFilter = "all" | "remaining";

export type LibraryFilter = {
  search: string;
  release: ReleaseFilter;
  mode: ModeFilter;
  progress: ProgressFilter;
};

/**
 * Either mark is enough: the exclusive flag, which must be exactly true, or a release whose game
 * is "phoenix2".
 */
export const isPhoenix2Song = (song: SongGroup) =>
  song.is_phoenix2_exclusive === true || song.release?.game === "phoenix2";

/**
 * Only a literal true counts, so a chart with a missing flag or a 1 is still treated as not
 * passed.
 */
export const isPassed = (chart: Chart) => chart.is_pass === true;

/** Each song with only the charts to keep; songs without any are dropped. */
const withCharts = (songs: readonly LibrarySong[], keep: (chart: Chart) => boolean) =>
  songs
    .map((song) => ({ ...song, charts: song.charts.filter(keep) }))
    .filter((song) => song.charts.length > 0);

/** Returns the same song records unless their charts are narrowed, so that their rows don't re-render. */
export function filterSongLibrary(
  songs: readonly LibrarySong[],
  search: string,
  release: ReleaseFilter,
  mode: ModeFilter = "",
  progress: ProgressFilter = "all",
): LibrarySong[] {
  let found = findSongs(songs, search);
  if (release === "phoenix2") found = found.filter(isPhoenix2Song);
  // withCharts copies every song it keeps, so it runs only when a mode is set; otherwise the
  // records keep their identity.
  if (mode) found = withCharts(found, (chart) => chart.mode === mode);
  // Progress has no effect outside the Phoenix 2 release. Steam Link songs go first, even with
  // unpassed charts, so the list agrees with a progress count that leaves them out.
  if (release === "phoenix2" && progress === "remaining") {
    const arcade = found.filter((song) => !song.steam_link_exclusive);
    found = withCharts(arcade, (chart) => !isPassed(chart));
  }
  return found;
}

/** The viewer's best on a chart. A score without a grade doesn't count as one. */
export function chartBest({ best_grade, best_score }: Chart) {
  // A null, missing or blank grade ends up as an empty string, and the chart then has no best at
  // all.
  const grade = String(best_grade ?? "").trim();
  // A missing or unreadable score becomes 0 while the grade is kept.
  return grade ? { grade, score: Number(best_score) || 0 } : undefined;
}

/** The chart of a badge and what stands below it: "Neon Tide, Double 20, plays like a D20.8, grade S+". */
export function spokenWithBest(title: string, chart: Chart, withPlaysLike: boolean) {
  const { mode, level, plays_like } = chart;
  const best = chartBest(chart);
  // Parts that are false or undefined are filtered out before joining, so a chart without a best
  // leaves no stray comma.
  return [
    title,
    spokenChart(mode, level),
    withPlaysLike && playsLikeSentence(mode, level, plays_like),
    best && `grade ${getGradeDisplayLabel(best.grade, best.score)}`,
  ]
    .filter(Boolean)
    .join(", ");
}

/** "Phoenix 2 · v1.04 · Harbour Lights" */
export const releaseLine = ({ game_label, version, name }: SongRelease) =>
  [game_label, version && `v${version}`, name].filter(Boolean).join(" · ");

const countCharts = (songs: readonly LibrarySong[]) =>
  songs.reduce((sum, { charts }) => sum + charts.length, 0);

/** "3 of 120 songs · 9 charts" */
export function formatLibraryMeta(
  filter: LibraryFilter,
  filtered: readonly LibrarySong[],
  phoenix2Songs: readonly LibrarySong[],
  library: Pick<SongLibrary, "total_songs" | "total_charts">,
) {
  // The release is left out on purpose of this test: it changes the totals, not whether "of" is
  // shown. A search of only spaces doesn't narrow either.
  const narrowed = !!filter.search.trim() || !!filter.mode || filter.progress !== "all";
  const inPhoenix2 = filter.release === "phoenix2";
  const songs = inPhoenix2 ? phoenix2Songs.length : (library.total_songs ?? 0);
  const all = inPhoenix2 ? countCharts(phoenix2Songs) : (library.total_charts ?? 0);
  // With 3 songs left of 120 and 9 charts among them, this gives 9; without narrowing, the full
  // chart total stands.
  const charts = narrowed ? countCharts(filtered) : all;
  return [
    (narrowed ? `${filtered.length} of ` : "") + plural(songs, "song"),
    plural(charts, "chart"),
  ].join(" · ");
}

export function emptyLibraryText({ search, release, progress }: LibraryFilter) {
  // The remaining view is tested before the release, since its texts already name Phoenix 2.
  if (progress === "remaining") {
    return search
      ? "No remaining Phoenix 2 charts match your search."
      : "Every Phoenix 2 chart in this view is passed.";
  }
  const songs = release === "phoenix2" ? "Phoenix 2 songs" : "songs";
  return search ? `No ${songs} match your search.` : `No ${songs} found.`;
}
