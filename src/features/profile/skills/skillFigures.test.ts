/*
 * Checks which skills playedSkills keeps and in what order, and the percentages that skillFigures
 * works out, with counts given as numbers and as strings.
 */
import { playedSkills, skillFigures } from "./skillFigures";

test("strengths keep the service's order; skills without plays are left out", () => {
  const skill = (slug: string, played_charts: number | string) => ({ slug, played_charts });
  // The "2" is text and must still count as played. "constructor" below belongs to no skill, but a
  // lookup in a plain object would find an inherited member.
  const [twists, runs, jumps] = [skill("twists", 4), skill("runs", "2"), skill("jumps", 0)];
  expect(
    playedSkills({
      skills: [twists, runs, jumps],
      strengths: ["runs", "jumps", "constructor", "twists"],
    }),
  ).toEqual({ played: [twists, runs], strengths: [runs, twists], weaknesses: [] });
});

// In the second row both divisors are 0, where plain division gives NaN or Infinity; the shares
// must be 0.
test.each([
  [40, 10, 10, [25, 25, 100]],
  ["0", 0, 3, [0, 0, 0]],
])("of %s charts %i played and %i passed", (total_charts, played_charts, passed_charts, shares) => {
  const figures = skillFigures({ total_charts, played_charts, passed_charts });
  expect([figures.cleared, figures.playRate, figures.passRate]).toEqual(shares);
});
