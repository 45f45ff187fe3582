/*
 * Tests how live sessions are read: which chat lines carry a song, which plays pass and how a
 * running time is worded.
 */
import { getStructuredSongPayload, isPassingPlay, timeLive } from "./liveSession";

const song = { song_title: " Drift ", mode: "Double", level: "21" };

test("a chat line is about a song if its kind and its song say so", () => {
  const read = (message_type: string, metadata: unknown) =>
    getStructuredSongPayload({ id: 1, message_type, metadata: metadata as typeof song });
  const names = { performer_username: "mina", performed_by_username: "theo" };
  // Spaces around the kind and the title are dropped, the level becomes a number, and a missing
  // score or grade turns into 0 or empty text. `performed_by_username` wins over
  // `performer_username`.
  expect(read(" Play ", { ...song, ...names })).toEqual({
    songTitle: "Drift",
    mode: "Double",
    level: 21,
    score: 0,
    grade: "",
    jacketUrl: "",
    performer: "theo",
  });
  expect(read("request", { ...song, performer_username: "mina" })?.performer).toBe("mina");
  for (const metadata of [{ ...song, level: "0" }, { ...song, mode: " " }, "text", null]) {
    expect(read("play", metadata)).toBeNull();
  }
  expect(read("cheer", song)).toBeNull();
});

// A score of 0 fails even with an S, and a bad grade fails even with 900,000, but a missing grade
// alone doesn't.
test.each([
  ["987654", "SS+", true],
  [1, null, true],
  [0, "S", false],
  [900_000, "F", false],
  [900_000, "x_AA", false],
])("a score of %s with grade %s passes: %s", (score, grade, passes) => {
  expect(isPassingPlay({ score, grade })).toBe(passes);
});

// 3,960,000 ms are 66 minutes, so 1h 6m; a full hour leaves out its minutes.
test.each([
  [-5, "just started"],
  [59_999, "just started"],
  [60_000, "1m"],
  [3_600_000, "1h"],
  [3_960_000, "1h 6m"],
])("%i ms read %s", (ms, label) => expect(timeLive(ms)).toBe(label));
