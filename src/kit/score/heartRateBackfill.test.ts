/*
 * Checks under which key a play's heart rate is looked up, and what an answer may then fill in.
 * Both tests vary one play whose heart-rate fields are 0, which counts as missing.
 */
import { heartRateLookup, withHeartRate } from "./heartRateBackfill";

const play = {
  song_title: "Neon Tide",
  mode: "Double",
  level: 12,
  score: 850_000,
  user_id: "u1",
  play_id: 9,
  hr_avg: 0,
  hr_peak: 0,
};

test.each([
  ["by its chart, score and player", play, "f:Neon Tide|Double|12|850000|u1"],
  [
    "by the score that stands, not the new one",
    { ...play, new_score: 9 },
    "f:Neon Tide|Double|12|850000|u1",
  ],
  ["by its id without a player", { ...play, user_id: undefined }, "p:9"],
  ["not without either", { ...play, user_id: undefined, play_id: null }, undefined],
  ["not for a stage break", { ...play, is_stage_break: true }, undefined],
  ["not when it is there", { ...play, hr_peak: 171 }, undefined],
])("a heart rate is looked up %s", (_, record, key) => {
  expect(heartRateLookup(record)?.key).toBe(key);
});

// Title case and outer spaces don't matter, so "neon tide " still matches. The play's own `hr_max`
// of 185 stays, and the answer's `username` isn't taken over.
test("only the same play's heart rate is taken, and only where there was none", () => {
  const answer = { ...play, song_title: "neon tide ", hr_avg: 150, hr_max: 190, username: "dax" };
  expect(withHeartRate({ ...play, hr_max: 185 }, answer)).toEqual({
    ...play,
    hr_avg: 150,
    hr_max: 185,
  });
  // `toBe` compares identity: a rejected answer has to give back the very same object, not a copy.
  for (const other of [{ level: 13 }, { score: 850_001 }, { mode: "Single" }]) {
    expect(withHeartRate(play, { ...answer, ...other })).toBe(play);
  }
  expect(withHeartRate(play, null)).toBe(play);
});
