/*
 * Reads the benchmark of a mode and asks the service for a new one. An answer passes through
 * readBenchmark, which shapes the loose records for the cards, and is cached by mode. A build
 * sends only the mode, so the charts it leads to are learned from a later read. Recovery uses such
 * a read too, and compares its chart ids with the cached ones.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import { lookWhether } from "@/api/lostAnswers";
import type {
  BenchmarkChart,
  BenchmarkRun,
  BenchmarkRunResult,
  ChartModeKey,
  TrainingPlanBenchmark,
} from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

/**
 * Adds this key and its parameter to the shared key types. It exists for the type checker only and
 * does nothing at run time.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "training-plan-benchmark": [mode: ChartModeKey];
  }
}

const readChart = recordReader<BenchmarkChart>({
  title: text,
  jacket_url: text,
  mode: text,
  best_grade: text,
});

const readResult = recordReader<BenchmarkRunResult>({ title: text, grade: text });
const readFigures = recordReader<BenchmarkRun>({});

/**
 * The spread comes first so that the fields after it win. A missing day becomes an empty string.
 */
const readRun = (run: BenchmarkRun): BenchmarkRun => ({
  ...readFigures(run),
  day: String(run.day ?? ""),
  charts_played: readNumber(run.charts_played),
  average_score: readNumber(run.average_score),
  misses: readNumber(run.misses),
  results: recordsIn(run.results).map(readResult),
});

/**
 * `asked` stands in when the answer names no mode. An absent set is passed on as it is, and the
 * screen then offers to build one.
 */
function readBenchmark(answer: TrainingPlanBenchmark, asked: ChartModeKey) {
  const set = asRecord(answer.benchmark);
  return {
    mode: answer.mode ?? asked,
    competitive_level: answer.competitive_level,
    benchmark: set && { level: set.level, charts: recordsIn(set.charts).map(readChart) },
    runs: recordsIn(answer.runs).map(readRun),
  };
}

const fetchBenchmark = async (mode: ChartModeKey) =>
  readBenchmark(recordFrom(await trainingPlansApi.benchmark(mode)), mode);

/**
 * The mode is part of the key, so each mode has its own cache entry and switching back finds the
 * earlier answer while it is still cached.
 */
export const benchmarkQuery = (mode: ChartModeKey) =>
  queryOptions({
    queryKey: ["training-plan-benchmark", mode],
    queryFn: () => fetchBenchmark(mode),
  });

/**
 * Joins the ids in order, so 12, 7 and 30 give "12,7,30". Without a set the result is undefined,
 * which differs from the ids of a set.
 */
const idsIn = (answer?: ReturnType<typeof readBenchmark>) =>
  answer?.benchmark?.charts.map(({ chart_id }) => chart_id).join();

/** The service chooses the charts, so only a read tells them. */
export function useBuildBenchmark(mode: ChartModeKey) {
  const client = useQueryClient();
  return useWrite({
    name: "build-benchmark",
    item: mode,
    mutationFn: () => trainingPlansApi.setBenchmark(mode),
    recover() {
      // The cached ids stand for the set before the build. fetchBenchmark is called directly and
      // does not write to the cache, so the comparison keeps its old side.
      const known = idsIn(client.getQueryData(benchmarkQuery(mode).queryKey));
      return lookWhether(
        () => fetchBenchmark(mode),
        (found) => idsIn(found) !== known,
      );
    },
    onSuccess: () => refreshAll(client, { marksOnly: true }),
    settledBy: { queryKey: ["training-plan-benchmark"] },
    onError: (error) => notifyFailure("Could not build the benchmark", error),
  });
}
