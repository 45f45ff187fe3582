/*
 * Checks how feed items are read when their data is untidy: lists that may be JSON text, counts of
 * the charts in a batch, and the search for a chart by title, mode and level.
 */
import type { SongLibrary } from "@/api/records/songs";
import { parseImages, parseList } from "@/lib/jsonList";
import { batchedChartCount, findChartIdInLibrary } from "./feedItem";

test("lists come as lists or as text, and hold odd things", () => {
  expect(parseList([{ a: 1 }, null, 7, [2]] as object[])).toEqual([{ a: 1 }]);
  expect(parseList('[{"a":1}]')).toEqual([{ a: 1 }]);
  for (const odd of ['{"a":1}', "[", "", null, 7 as never]) expect(parseList(odd)).toEqual([]);
  expect(parseImages('["/a.jpg",null]')).toEqual(["/a.jpg"]);
});

const unlock = { entry_type: "title_unlock", song_title: "Expert Lv.5" };

// Skill titles and blank song titles don't count. If no entry is left, the item's own title counts
// as one chart, so the second case gives 1 and the third, with a blank title, 0.
test.each([
  [[{ song_title: "A" }, { song_title: "B" }, unlock], "A", 2],
  [[unlock, { song_title: " " }], "A", 1],
  [[unlock], " ", 0],
  ["no list", undefined, 0],
])("%j on an item of %s tells of %i charts", (clears_json, song_title, count) => {
  const item = { type: "clear", id: 1, clears_json, song_title };
  expect(batchedChartCount(item, "clears_json")).toBe(count);
});

/**
 * The first title is a number, which the search must get past. The other two are equal but for
 * case and spacing, and the first of them has a matching chart with id 0. That id counts as
 * missing, so the search goes on to the next song and finds 8.
 */
const library: SongLibrary = {
  songs: [
    { song_group_key: "1949", title: 1949 as never, charts: [] },
    {
      song_group_key: "a",
      title: "Final  Audition",
      charts: [{ chart_id: 0, mode: "Single", level: 18 }],
    },
    {
      song_group_key: "b",
      title: "final audition",
      charts: [
        { chart_id: 7, mode: "Double", level: 18 },
        { chart_id: 8, mode: "Single", level: 18 },
      ],
    },
  ],
};

// Case and outer spaces are ignored in the title but not in the mode: "single" finds nothing.
test.each([
  [" Final Audition ", "Single", "18", 8],
  ["Final Audition", "single", 18, 0],
  ["Final Audition", "Single", 17, 0],
  ["", "Single", 18, 0],
  ["Final Audition", null, 18, 0],
])("%j %s %s is chart %i", (title, mode, level, id) => {
  expect(findChartIdInLibrary(library, title, mode, level)).toBe(id);
  expect(findChartIdInLibrary(undefined, title, mode, level)).toBe(0);
});
