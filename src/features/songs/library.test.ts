/*
 * Checks the pure functions behind the songs page: filtering, the best score of a chart, spoken
 * labels, the count line and the texts for an empty list. A handful of made-up songs serves all
 * filter and count tests, so changing one of them shifts the expected titles and numbers in
 * several places.
 */
import type { Chart } from "@/api/records/songs";
import type { LibrarySong } from "@/kit/chart/songLibrary";
import {
  chartBest,
  emptyLibraryText,
  filterSongLibrary,
  formatLibraryMeta,
  type LibraryFilter,
  spokenWithBest,
} from "./library";

/**
 * The casts let a test leave out fields or give them odd types, such as a score that is a word.
 */
const chart = (mode: string, level: number, facts = {}) => ({ mode, level, ...facts }) as Chart;
const song = (title: string, facts = {}, ...charts: Chart[]) =>
  ({ song_group_key: title, title, charts, ...facts }) as LibrarySong;

/**
 * Neon Tide belongs to Phoenix 2 by its release, Fireflies and Winter by their exclusive flag.
 * Bare has no charts at all.
 */
const songs = [
  song("Paper Lantern", { artist: "Café Otter" }, chart("Single", 4), chart("CoOp", 2)),
  song(
    "Neon Tide",
    { release: { game: "phoenix2", name: "Lantern" } },
    chart("Single", 9, { is_pass: 1 }),
  ),
  song("Fireflies", { is_phoenix2_exclusive: true, steam_link_exclusive: 1 }, chart("Double", 8)),
  song("Winter", { is_phoenix2_exclusive: true }, chart("UCS", 5, { is_pass: true })),
  song("Bare"),
];
/**
 * The inferred rest type drops the first parameter of filterSongLibrary, so titles takes the same
 * filter arguments without the songs.
 */
const titles = (
  ...filter: Parameters<typeof filterSongLibrary> extends [unknown, ...infer F] ? F : never
) => filterSongLibrary(songs, ...filter).map(({ title }) => title);

test("songs are found by title and artist, release, mode and what is left to pass", () => {
  // Neon Tide has "Lantern" as its release name and must not be found by it.
  expect(titles("  LANTERN ", "all")).toEqual(["Paper Lantern"]);
  expect(titles("é ott", "all")).toEqual(["Paper Lantern"]);
  expect(titles("  ", "all")).toHaveLength(5);
  expect(titles("", "phoenix2")).toEqual(["Neon Tide", "Fireflies", "Winter"]);
  expect(titles("", "all", "Single")).toEqual(["Paper Lantern", "Neon Tide"]);
  // Outside the Phoenix 2 release, "remaining" has no effect, so all five songs stay.
  expect(titles("", "all", "", "remaining")).toHaveLength(5);
  expect(titles("", "phoenix2", "", "remaining")).toEqual(["Neon Tide"]);
});

test("only songs whose charts are narrowed are new records", () => {
  // Identity matters here, since memoized rows skip rendering for the same record. Narrowing by
  // mode has to build a new record and leave the source with both its charts.
  expect(filterSongLibrary(songs, "paper", "all")[0]).toBe(songs[0]);
  expect(filterSongLibrary(songs, "paper", "all", "CoOp")[0]?.charts).toEqual([chart("CoOp", 2)]);
  expect(songs[0]?.charts).toHaveLength(2);
});

test("a best needs a grade", () => {
  expect(chartBest(chart("Single", 1, { best_grade: " SS ", best_score: "x" }))).toEqual({
    grade: "SS",
    score: 0,
  });
  expect(chartBest(chart("Single", 1, { best_grade: " ", best_score: 9 }))).toBeUndefined();
});

test("a chart's mode is spoken, and what stands below its badge", () => {
  // The label rounds 20.84 to 20.8 and says the grade SP as S+. For co-op the level is the number
  // of players.
  const known = chart("Double", 20, { plays_like: 20.84, best_grade: "SP", best_score: 975_000 });
  expect(spokenWithBest("Neon Tide", known, true)).toBe(
    "Neon Tide, Double 20, plays like a D20.8, grade S+",
  );
  expect(spokenWithBest("Neon Tide", known, false)).toBe("Neon Tide, Double 20, grade S+");
  expect(spokenWithBest("Shy", chart("CoOp", 3), true)).toBe("Shy, Co-op, 3 players");
});

const all: LibraryFilter = { search: "", release: "all", mode: "", progress: "all" };

// Without narrowing, the totals are used: the library's own 1 and 4, or the three Phoenix 2 songs
// with one chart each. Narrowed by mode, the charts are counted from the songs shown, here Paper
// Lantern with 2. A blank search does not count as narrowing.
test.each([
  [{}, 1, "1 song · 4 charts"],
  [{ search: " " }, 0, "1 song · 4 charts"],
  [{ search: "x" }, 0, "0 of 1 song · 0 charts"],
  [{ release: "phoenix2" as const }, 3, "3 songs · 3 charts"],
  [{ release: "phoenix2" as const, mode: "Single" as const }, 1, "1 of 3 songs · 2 charts"],
])("the count under %j with %i shown reads %j", (change, shown, text) => {
  const phoenix2 = songs.slice(1, 4);
  const library = { total_songs: 1, total_charts: 4 };
  expect(formatLibraryMeta({ ...all, ...change }, songs.slice(0, shown), phoenix2, library)).toBe(
    text,
  );
});

test.each([
  [{}, "No songs found."],
  [{ search: " " }, "No songs match your search."],
  [{ release: "phoenix2" as const }, "No Phoenix 2 songs found."],
  [{ progress: "remaining" as const }, "Every Phoenix 2 chart in this view is passed."],
])("an empty list under %j says %j", (change, text) => {
  expect(emptyLibraryText({ ...all, ...change })).toBe(text);
});
