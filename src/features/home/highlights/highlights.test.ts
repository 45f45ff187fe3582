/*
 * Checks the helpers that turn a highlight item into what a card and its score sheet show: the
 * date, badge, replay, gain and play data. Each test calls them directly with literal items,
 * without a network or a drawn screen. Loose input is part of the cases, such as levels and scores
 * that come as text, absent fields and blank links.
 */
import {
  buildClearSheetData,
  buildUpscoreSheetData,
  formatHighlightDate,
  levelBadgeOf,
  replayOf,
  upscoreOf,
} from "./highlights";

test("a day is that day in every time zone", () => {
  expect(["2025-03-07", "soon", "", null].map(formatHighlightDate)).toEqual(["7 Mar", "", "", ""]);
});

test.each([
  ["Double", 22, "D22", "#4cf4aa"],
  ["Single", "7", "S7", "#ff7a7a"],
  ["UCS", 15, "C15", "#69c8ff"],
  [undefined, 3, "C3", "#69c8ff"],
  ["Single", 0, undefined, undefined],
])("the badge of %s %s", (mode, level, label, top) => {
  const badge = levelBadgeOf({ mode, level });
  // Level 0 gives no badge at all, so both optional reads are undefined, as the last row expects.
  expect([badge?.label, badge?.colors[0]]).toEqual([label, top]);
});

test.each([
  [{ song_title: "Vook", mode: "Double", level: 22 }, "Vook · Double 22"],
  [{ song_title: "Vook", mode: "Double" }, "Vook"],
  [{}, "Replay"],
])("the replay of %j", (chart, title) => {
  const item = { ...chart, replay_embed_url: " https://video.example/1 ", play_id: 4 };
  expect(replayOf(item)).toEqual({ url: "https://video.example/1", title, playId: 4 });
  expect(replayOf({ ...chart, replay_embed_url: " " })).toBeUndefined();
});

test.each([
  [
    { new_score: 987_654, old_score: "950000" },
    { score: 987_654, oldScore: 950_000, gain: 37_654 },
  ],
  [
    { new_score: null, score: 900_000 },
    { score: 900_000, oldScore: 0, gain: 900_000 },
  ],
])("the gain of %j", (item, upscore) => {
  // In the second row null falls through to `score` and the absent old score counts as 0, so the
  // gain is the whole 900,000.
  expect(upscoreOf(item)).toMatchObject(upscore);
});

test("the score card gets the play, not the id of the item", () => {
  const play = { play_id: 4, song_title: "Vook", over_top100_rank: "12", hr_series: [90, 120] };
  const item = {
    ...play,
    id: 9,
    user_id: 3,
    nationality: "GB",
    score: 900_000,
    grade: "A",
    old_score: 5,
  };
  // The rank "12" is missing here because only a number is kept as a rank; toEqual treats a field
  // that is undefined like one that is absent.
  const facts = { play_id: 4, song_title: "Vook", hr_series: [90, 120] };
  expect(buildUpscoreSheetData(item)).toEqual({
    ...facts,
    old_score: 5,
    new_score: 900_000,
    new_grade: "A",
  });
  expect(buildClearSheetData(item)).toEqual({ ...facts, score: 900_000, grade: "A" });
});
