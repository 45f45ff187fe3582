/*
 * Sends chart searches to the service's API and checks the rows, the counts and the filter that
 * come back. One service is built for all the tests here, and `search` posts each query to it, as
 * mina unless a test names somebody else. The last test posts plain questions to the translate
 * route instead and compares the filter that it makes of them.
 */
import type { ChartSearchAnswer, ChartSearchFilter } from "@/api/records/chartSearch";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pace } from "./world/pace";

const ask = createAsk(createService());
beforeAll(() => {
  pace.factor = 0;
});

/**
 * The given filter is spread last, so a test's own fields replace the defaults: `levels: [18]`
 * wins over the empty list.
 */
const search = (filter: Partial<ChartSearchFilter>, as: string | undefined = "mina") =>
  ask<ChartSearchAnswer & { error?: string }>("/api/chart-search/query", as, "POST", {
    filter: { subject: "charts", levels: [], limit: 50, ...filter },
  });

test("pages continue each other to the last match, and the filter comes back whole", async () => {
  const { answer: first } = await search({});
  const total = Number(first.meta?.total);
  // With 50 to a page, more than 120 matches mean that the first page can't be the last. A missing
  // total becomes NaN and fails here.
  expect(total).toBeGreaterThan(120);
  expect(first.meta?.has_more).toBe(true);
  // Only 20 matches are left from this offset, though the limit is 50: of 130, those from 110 to
  // 129. Spreading an object literal keeps TypeScript from rejecting the unknown field.
  const { answer: last } = await search({ offset: total - 20, ...{ unheard_of: 1 } });
  expect(last.rows).toHaveLength(20);
  expect(last.meta?.has_more).toBe(false);
  expect(last.filter).toMatchObject({ offset: total - 20, unheard_of: 1 });
});

test("what a subject doesn't offer can't empty its search", async () => {
  const hidden = { have_score: false, tier: { names: ["None such"] }, level_min: 27 };
  const { answer } = await search({ subject: "player_scores", levels: [18], ...hidden });
  // `every` is true of an empty list, so the next check means something only once there are rows.
  expect(answer.rows?.length).toBeGreaterThan(5);
  expect(answer.rows?.every(({ level }) => level === 18)).toBe(true);
});

test("a comparison tells an unbeaten player from one with other charts, and refuses strangers", async () => {
  const against = (username: string) => search({ subject: "compare", compare: { username } });
  const [ahead, behind, none, blocked, nobody] = await Promise.all(
    ["theo.pads", "juno", "newcomer", "grumble", ""].map(against),
  );
  const gaps = ahead?.answer.rows?.map((row) => [
    row.gap,
    Number(row.rival_score) - Number(row.score),
  ]);
  expect(gaps?.every(([gap, difference]) => Number(gap) > 0 && gap === difference)).toBe(true);
  expect(behind?.answer.rows).toEqual([]);
  // The empty list alone could also mean that they share no charts. This count tells the two
  // apart.
  expect(behind?.answer.meta?.compared_total).toBeGreaterThan(50);
  expect(none?.answer).toMatchObject({ rows: [], meta: { compared_total: 0 } });
  expect(blocked?.answer.error).toBe("There is no player called “grumble”.");
  expect(nobody?.status).toBe(400);
});

test.each([
  [
    "d23s with no recorded tier",
    { subject: "charts", mode: "Double", levels: [23], tier: { state: "none" } },
  ],
  [
    "Where does Siti.R beat me on singles?",
    { subject: "compare", mode: "Single", compare: { username: "Siti.R", relation: "higher" } },
  ],
  [
    "Who is best at brackets over 180 bpm?",
    { subject: "skill_ranking", skills: ["brackets"], bpm: { min: 180 }, levels: [] },
  ],
  [
    "dax's doubles 18 to 20",
    { subject: "player_scores", player: { username: "dax" }, level_min: 18, level_max: 20 },
  ],
])("reads “%s”", async (question, filter) => {
  const { answer } = await ask<ChartSearchAnswer>("/api/chart-search/translate", "mina", "POST", {
    question,
  });
  expect(answer.filter).toMatchObject(filter);
});
