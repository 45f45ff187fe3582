/*
 * Checks the wording of a run's figures. Each case is laid over one base run, and the strings are
 * joined to compare them at once.
 */
import type { BenchmarkRun } from "@/api/records/trainingPlans";
import { runFigures } from "./run";

/**
 * The fraction shows that the average is rounded: 987,654 is expected.
 */
const run = { average_score: 987_654.4, accuracy: 92, misses: 0 } as BenchmarkRun;

test.each([
  [{ delta_accuracy: 2, misses: 1, hr_avg: 151 }, "acc 92% (+2), 1 miss, 151 bpm"],
  [{ delta_accuracy: -1.5, hr_avg: 0 }, "acc 92% (-1.5), 0 misses"],
  [{ accuracy: null }, "acc —, 0 misses"],
])("%j reads %s", (change, figures) => {
  expect(runFigures({ ...run, ...change }).join(", ")).toBe(`avg 987,654, ${figures}`);
});
