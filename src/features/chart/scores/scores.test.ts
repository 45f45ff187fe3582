import { fmtNum, formatDate, friendPlay, newestFirst, ownPlay, phoenix1Play } from "./scores";

test.each([
  ["2024-03-05 18:30:00", "Mar 5, 2024"],
  ["2024-03-05T23:30:00-09:00", "Mar 6, 2024"],
  [" 2024-03-05 ", "Mar 5, 2024"],
  ["sometime last year", "sometime l"],
  ["", ""],
  [null, ""],
])("a play of %j is dated %j", (value, label) => {
  expect(formatDate(value)).toBe(label);
});

test("the newest play comes first, and what can't be dated last", () => {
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

test("numbers may come as text", () => {
  expect(["995000", 12.5, null, "x"].map(fmtNum)).toEqual(["995,000", "12.5", "0", "0"]);
});

const chart = { title: "Neon Tide", mode: "Double", level: 21, duration_seconds: 125 };
const best = { id: 7, score: 950_000, date_played: "2024-03-05 18:30:00" };

test("each score opens a card of its own player and era", () => {
  const user_summary = { user: { id: "u1", username: "mina", avatar: "/mina.png" } };
  expect(ownPlay(412, { chart, user_summary }, best, "u1")).toMatchObject({
    play_id: 7,
    user_id: "u1",
    username: "mina",
    song_title: "Neon Tide",
    chart_id: 412,
    song_duration_s: 125,
  });
  const user = { id: "u2", username: "dax", avatar: null };
  expect(friendPlay(412, chart, { user, best })).toMatchObject({ user_id: "u2", username: "dax" });
  const archived = { id: 3, score: 900_000, original_level: 20 };
  expect(phoenix1Play(412, chart, archived)).toMatchObject({
    level: 20,
    era_label: "PHOENIX 1",
    play_id: undefined,
  });
  expect(phoenix1Play(412, chart, { score: 900_000 }).level).toBe(21);
});
