/*
 * Checks how `readClears` sorts an item into charts or titles, and when it falls back on the item
 * itself. Each case adds a few fields to a minimal clear.
 */
import type { FeedItem } from "@/api/records/social";
import { readClears } from "./clears";

const song = (song_title: string) => ({ song_title });
const title = { entry_type: "title_unlock", title_name: "Expert Lv.5" };

// Named charts win over titles in the same list, and blank names are dropped. The broken list "["
// counts as empty, so the grade marks the item itself as a title. A list whose entries are all
// unusable also falls back on the item.
test.each<[Partial<FeedItem>, string[], number]>([
  [{ clears_json: [song("Bee"), title, song(" "), song("Cat")] }, ["Bee", "Cat"], 0],
  [{ clears_json: [title, title], song_title: "Bee" }, [], 2],
  [{ clears_json: "[", grade: "SKILL TITLE", song_title: "Expert Lv.5" }, [], 1],
  [{ clears_json: [song(" ")], song_title: "Bee", pumbility_gain: 3 }, ["Bee"], 0],
  [{ song_title: " " }, [], 0],
])("%j tells of the charts %j and %i titles", (fields, songs, titleCount) => {
  const { charts, titles } = readClears({ type: "clear", id: 7, ...fields });
  expect(charts.map(({ song_title }) => song_title)).toEqual(songs);
  expect(titles).toHaveLength(titleCount);
  // The gain of the whole item isn't repeated on its only chart.
  expect(charts.filter((chart) => "pumbility_gain" in chart)).toEqual([]);
});

// An empty `title_name` is kept, since the fallback to `song_title` applies just to null or
// undefined.
test.each([
  [{ title_name: "", song_title: "Bee" }, ""],
  [{ song_title: "Expert Lv.5" }, "Expert Lv.5"],
])("the title of an item with %j is called %j", (fields, name) => {
  const item = { type: "clear", id: 7, mode: "Skill Title", ...fields };
  expect(readClears(item).titles).toMatchObject([{ title_name: name, song_title: undefined }]);
});

test("an item that is itself the clear may tell its figures as text", () => {
  const item = { type: "clear", id: 7, song_title: "Bee", score: "985000", over_top100_rank: "3" };
  expect(readClears(item).charts).toMatchObject([{ score: 985000, over_top100_rank: 3 }]);
});
