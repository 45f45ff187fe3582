/*
 * Checks the order and search of skill tags and the arithmetic behind the bars. The five tags are
 * chosen for their ties: two counts occur twice, and two names differ only in case and accent.
 */
import { applySort, barLength, coverageRatio, findTags } from "./skillTags";

const tag = (name: string, chart_count: number, slug = name) => ({ name, slug, chart_count });
const tags = [
  tag("Runs", 9),
  tag("Chassés", 0),
  tag("chasses", 4),
  tag("Twists", 9, "turn_steps"),
  tag("Hips", 4, "twist-hips"),
];
const namesOf = (list: readonly { name: string }[]) => list.map(({ name }) => name).join();

// Equal counts fall back to the name, so Runs precedes Twists under "most" and "fewest" alike. An
// unknown order sorts by name.
test.each([
  ["most", "Runs,Twists,chasses,Hips,Chassés"],
  ["fewest", "Chassés,chasses,Hips,Runs,Twists"],
  ["alpha", "Chassés,chasses,Hips,Runs,Twists"],
  ["other", "Chassés,chasses,Hips,Runs,Twists"],
])("in the order %p", (sort, names) => {
  expect(namesOf(applySort(tags, sort))).toBe(names);
});

test("a search looks in names and slugs, whatever the case", () => {
  // Twists matches by its name and Hips by its slug, "twist-hips".
  expect(namesOf(findTags(tags, "  TWIST "))).toBe("Twists,Hips");
  expect(findTags(tags, "  ")).toHaveLength(5);
});

test("shares stay within their bars", () => {
  const covered = (charts_with_skills: number, total_charts: number) =>
    coverageRatio({ charts_with_skills, total_charts });
  expect([covered(5, 8), covered(9, 8), covered(5, 0), coverageRatio(null)]).toEqual([
    0.625, 1, 0, 0,
  ]);
  // One of 200 would be 0.5%, which is lifted to 2.
  expect([barLength(1, 200), barLength(5, 5)]).toEqual([2, 100]);
});
