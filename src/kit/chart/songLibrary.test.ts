import type { SongLibrary } from "@/api/records/songs";
import { cleanLibrary } from "./songLibrary";

test("odd records take no more than their own place in the library", () => {
  const chart = { chart_id: 412, mode: "Single", level: 9 };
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
  expect(clean.songs[0]?.charts[0]).toBe(chart);
  expect(() => cleanLibrary({} as SongLibrary)).toThrow();
});
