/*
 * Checks how raw records become the facts of a score card, from complete ones to nearly empty
 * ones, along with the written time and the width of a grade's emblem.
 */
import { gradeChromeWidth } from "./GradeChrome";
import { formatPlayedAt, scoreFacts, scoreLine } from "./scoreFacts";

// The new score and grade win over `score: 1` and "F", numbers may come as text, and the delta is
// 912,000 - 905,000 = 7,000.
test("an upscore shows its new score, and how far it went beyond the old one", () => {
  const facts = scoreFacts({
    song_title: " Paper Lantern ",
    mode: "Single",
    level: "18",
    chart_id: "77",
    play_id: 5,
    score: 1,
    new_score: "912000",
    grade: "F",
    new_grade: "A_p",
    old_score: 905_000,
  });
  expect(facts).toMatchObject({
    title: "Paper Lantern",
    level: 18,
    chartPath: "/songs/chart/77",
    playId: "5",
    score: 912_000,
    gradeLabel: "A+",
    previous: { score: 905_000, gradeLabel: "A+", delta: 7_000 },
  });
  expect(scoreLine(facts)).toBe("Paper Lantern · A+ · 912,000");
});

// An `old_score` of 0 counts as no earlier score, so `previous` is false and not an object with a
// 0 in it.
test("a record without anything in it has a card all the same", () => {
  expect(scoreFacts({ old_score: 0 })).toMatchObject({
    title: "Score",
    score: 0,
    gradeLabel: "F",
    level: 0,
    playId: "",
    chartPath: undefined,
    previous: false,
    pumbility: 0,
    plateName: "",
    topRank: 0,
    playedAt: "",
    machine: "",
  });
});

// Both calls read the same play apart from `era_label`, so the 0 can only come from that label.
test("a play of an earlier version of the game has no rating", () => {
  const play = { mode: "Double", level: 20, score: 990_000, grade: "SSS", plate: "MG" };
  expect(scoreFacts(play).pumbility).toBeGreaterThan(300);
  expect(scoreFacts({ ...play, era_label: "PHOENIX 1" }).pumbility).toBe(0);
});

test("a time without a zone is UTC, a bare day is that day, and the rest shows as it came", () => {
  // The pattern leaves out the hour, which depends on the time zone of the machine that runs the
  // test.
  const shown = formatPlayedAt("2025-03-01T18:05:00Z");
  expect(shown).toMatch(/Mar.*05/);
  expect(formatPlayedAt(" 2025-03-01 18:05:00 ")).toBe(shown);
  // 20:05 at +0200 is 18:05 UTC, the same moment as above.
  expect(formatPlayedAt("2025-03-01 20:05:00+0200")).toBe(shown);
  expect(formatPlayedAt("2025-03-01")).toBe("Mar 1");
  // Text that isn't a date is cut to its first 16 characters.
  expect(formatPlayedAt("last Thursday evening")).toBe("last Thursday ev");
  expect(formatPlayedAt(null)).toBe("");
});

test("a grade's emblem is as wide as its letters", () => {
  expect(["SSS+", "A", "+"].map(gradeChromeWidth)).toEqual([73, 30, 30]);
});
