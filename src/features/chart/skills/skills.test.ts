/*
 * Checks the search over skills and the fallback for unknown statuses.
 */
import { searchSkills, suggestionStatus } from "./skills";

const catalog = [
  { slug: "long-runs", name: "Endless runs" },
  { slug: "bracket_runs", name: "Brackets" },
  { slug: "jumps", name: "Jumps" },
];

// "long r" is found through the slug long-runs read as "long runs", as no name contains it. Blank
// text finds all three.
test.each([
  ["  ", 3],
  [" RUNS ", 2],
  ["long r", 1],
  ["bracket run", 1],
  ["spins", 0],
])("%j finds %i skills", (search, count) => {
  expect(searchSkills(catalog, search)).toHaveLength(count);
});

test("a status that is new to the app shows as it comes", () => {
  expect(suggestionStatus({ status: "on hold", skills: [] })).toEqual({
    label: "on hold",
    tone: "neutral",
  });
});
