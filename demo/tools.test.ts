/*
 * Checks the title report and the explanation of the rating behind it. The tests share one
 * service: mina's scores grow by a refresh, and newcomer's arrive by an import, so within each
 * test the state before has to be read first.
 */
import type { HypotheticalTitlesReport, PumbilityExplanation } from "@/api/records/tools";
import { calculatePumbility } from "@/kit/grade/pumbility";
import { createAsk } from "./ask";
import { createService } from "./service";
import { pace } from "./world/pace";

pace.factor = 0;
const ask = createAsk(createService());
const path = "/api/tools/hypothetical-titles";
const report = async (name: string) => (await ask<HypotheticalTitlesReport>(path, name)).answer;

test("archived scores are rated as new ones, and a refresh adds to them once", async () => {
  const before = await report("mina");
  expect(before.double).toMatchObject({ counted_charts: 50, next: null });
  expect(before.single?.counted_charts).toBe(4);
  // Recomputes each rating with the app's own function, so the server and the app can't disagree
  // unnoticed. The total is compared with a small tolerance because it is a sum of fractions.
  for (const { single, double } of [before]) {
    for (const mode of [single, double]) {
      const charts = mode?.top_charts ?? [];
      const ratings = charts.map(calculatePumbility);
      expect(ratings).toEqual(charts.map(({ rating }) => rating));
      expect(mode?.pumbility).toBeCloseTo(ratings.reduce((sum, each) => sum + each, 0));
    }
  }
  const refresh = async () => (await ask(`${path}/refresh`, "mina", "POST")).answer;
  // One more than before, and it stays there: the second refresh finds nothing new.
  const live = Number(before.source_score_count) + 1;
  expect(await refresh()).toEqual({ added: 1, improved: 0, live });
  expect(await refresh()).toEqual({ added: 0, improved: 0, live });
  // The added score is a single one, which takes the count from 4 to 5.
  expect((await report("mina")).single?.counted_charts).toBe(5);
});

test("an import brings the scores of whoever had none", async () => {
  expect(await report("newcomer")).toMatchObject({ has_scores: false, can_import: true });
  // The admin has no scores either but can't import, so having none isn't enough to be offered it.
  expect(await report("admin")).toEqual({ has_scores: false, can_import: false });
  expect((await ask(`${path}/import`, "newcomer", "POST")).answer).toEqual({ scraped: 812 });
  expect(await report("newcomer")).toMatchObject({ has_scores: true, source_score_count: 812 });
  // Scores are there by now, so a second import is refused.
  expect((await ask(`${path}/import`, "newcomer", "POST")).status).toBe(409);
});

test("the worked example follows from the tables, and truncates", async () => {
  const { answer } = await ask<PumbilityExplanation>("/api/tools/pumbility-explained");
  // 341.75 × 0.94 is 321.245. Rounding would give 321.25, so 321.24 shows that the rest is cut
  // off.
  expect(answer.worked_example).toMatchObject({ subtotal: 341.75, raw: 321.245, result: 321.24 });
  expect(answer.level_weights).toContainEqual({ level: 21, single: 0.96, double: 0.94 });
  expect(answer.grade_buckets?.[0]).toEqual({
    grade: "SSS+",
    min_score: 995_000,
    scores: true,
    points: 375,
  });
  // The buckets run from the best grade down, and the last one is marked as not scoring.
  expect(answer.grade_buckets?.at(-1)).toMatchObject({ max_score: 450_000, scores: false });
});
