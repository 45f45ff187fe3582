/*
 * Checks how plays are dated, ordered, spoken and turned into score cards.
 */
import { cleanChart } from "../clean";
import { dayPlayed, newestFirst, phoenix1Play, playBy, spokenScore } from "./scores";

// 23:30 at -09:00 is 08:30 UTC on the next day, hence Mar 6. Text that isn't a date is cut to ten
// characters, and null counts as empty.
test.each([
  ["2024-03-05 18:30:00", "Mar 5, 2024"],
  ["2024-03-05T23:30:00-09:00", "Mar 6, 2024"],
  [" 2024-03-05 ", "Mar 5, 2024"],
  ["sometime last year", "sometime l"],
  ["", ""],
  [null, ""],
])("a play of %j is dated %j", (value, label) => {
  expect(dayPlayed(value)).toBe(label);
});

test("the newest play comes first, and what can't be dated last", () => {
  // 18:30 at +09:00 is 09:30 UTC, so it is older than the 10:00 without an offset. "soon" and ""
  // both count as time 0 and keep their order.
  const dates = ["soon", "2024-03-05T18:30:00+09:00", "2024-03-05 10:00:00", "", "2024-03-06"];
  const history = dates.map((date_played) => ({ date_played }));
  expect(newestFirst(history).map(({ date_played }) => date_played)).toEqual([
    "2024-03-06",
    "2024-03-05 10:00:00",
    "2024-03-05T18:30:00+09:00",
    "soon",
    "",
  ]);
});

test("a score is spoken with its grade and plate, a stage break as such", () => {
  const play = { score: 986_358, grade: "SS+", plate: "mg" };
  expect(spokenScore(play)).toBe("986,358, grade SS+, marvelous game");
  expect(spokenScore({ grade: "x_A", is_stage_break: true })).toBe("Stage break, grade a");
});

// The chart is level 21 now: an original level of 20 wins over it, and without one the card falls
// back to 21.
test("each score opens a card with its own player and era", () => {
  const chart = cleanChart({ title: "Neon Tide", level: 21, duration_seconds: 125 });
  const best = { id: 7, score: 950_000, date_played: "2024-03-05 18:30:00" };
  expect(playBy({ id: "u2", username: "dax" }, 412, chart, best)).toMatchObject({
    play_id: 7,
    user_id: "u2",
    username: "dax",
    song_title: "Neon Tide",
    chart_id: 412,
    song_duration_s: 125,
  });
  expect(phoenix1Play(412, chart, { score: 900_000, original_level: 20 })).toMatchObject({
    level: 20,
    era_label: "PHOENIX 1",
    play_id: undefined,
  });
  expect(phoenix1Play(412, chart, { score: 900_000 }).level).toBe(21);
});
