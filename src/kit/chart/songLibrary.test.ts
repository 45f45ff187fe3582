/*
 * Checks that malformed records are dropped or trimmed without losing their neighbours, and that
 * charts sort in a fixed order.
 */
import type { Chart, SongLibrary } from "@/api/records/songs";
import { cleanLibrary, compareLibraryCharts } from "./songLibrary";

test("odd records take no more than their own place in the library", () => {
  const chart = { chart_id: 412, mode: "Single", level: 9 };
  // The null song and the null chart vanish, while a nested artist or mode costs only that field.
  // A release that is no record becomes null.
  const songs = [
    null,
    { title: "Neon Tide", artist: { name: "x" }, charts: [null, chart, { ...chart, mode: [] }] },
    { title: "Bare", charts: null, release: "new" },
  ] as unknown as SongLibrary["songs"];
  const clean = cleanLibrary({ songs, total_songs: 3 });
  expect(clean).toEqual({
    total_songs: 3,
    songs: [
      { title: "Neon Tide", release: null, charts: [chart, { chart_id: 412, level: 9 }] },
      { title: "Bare", release: null, charts: [] },
    ],
  });
  // The same object, not just an equal one: a chart with nothing to remove isn't copied.
  expect(clean.songs[0]?.charts[0]).toBe(chart);
  // Without a list of songs it throws, so a broken answer can't pass for an empty catalogue.
  expect(() => cleanLibrary({} as SongLibrary)).toThrow();
});

test("charts stand by mode, then level, odd modes last", () => {
  const charts = [
    ["Double", 10],
    ["Single", 15],
    ["Odd", 1],
    ["UCS", 5],
    ["CoOp", 2],
    ["Single", 4],
  ];
  expect(
    charts
      .map(([mode, level]) => ({ mode, level }) as Chart)
      .sort(compareLibraryCharts)
      .map(({ mode, level }) => `${mode} ${level}`),
  ).toEqual(["Single 4", "Single 15", "Double 10", "CoOp 2", "UCS 5", "Odd 1"]);
});
