/*
 * Pins down the spoken text of a play, including its order and what is left out, and the rule for
 * which plays carry a face.
 */
import { isCohostPlay, playInWords } from "./plays";

// The second case has a grade and a plate on purpose: with a score of 0 neither may be read out.
// Its missing mode is spoken as "Chart".
test("a play is said with all that its tile shows", () => {
  const chart = { song_title: "Drift", mode: "Single", level: 18, rating: 12 };
  expect(playInWords({ ...chart, score: 990, grade: "AAA", plate: "RG" })).toBe(
    "Drift, Single 18, score 990, grade AAA, RG plate, 12 rating points, View score details",
  );
  expect(playInWords({ ...chart, mode: null, score: 0, grade: "F", plate: "RG" })).toBe(
    "Drift, Chart 18, stage break, 12 rating points, View score details",
  );
});

// Both spellings of the role count. The avatar "system" stands for having no picture, so even a
// co-host goes unmarked with it.
test("a co-host's play shows their face, if they have one", () => {
  const marked = (participant_role: string, avatar: string) =>
    isCohostPlay({ participant_role, avatar });
  expect([marked("cohost", "/a.png"), marked("co-host", "/a.png")]).toEqual([true, true]);
  expect([marked("cohost", "system"), marked("owner", "/a.png")]).toEqual([false, false]);
});
