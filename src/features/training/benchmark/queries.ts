import { queryOptions } from "@tanstack/react-query";
import type {
  BenchmarkChart,
  BenchmarkRun,
  BenchmarkRunResult,
  ChartModeKey,
  TrainingPlanBenchmark,
} from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";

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

const readRun = recordReader<BenchmarkRun>({
  day: text,
  results: listOf(recordReader<BenchmarkRunResult>({ title: text, grade: text })),
});

const readBenchmark = recordReader<TrainingPlanBenchmark>({
  benchmark: recordOf(recordReader({ charts: listOf(readChart) })),
  runs: listOf(readRun),
});

export const benchmarkQuery = (mode: ChartModeKey) =>
  queryOptions({
    queryKey: ["training-plan-benchmark", mode],
    queryFn: async () => readBenchmark(recordFrom(await trainingPlansApi.benchmark(mode))),
  });

/** The service chooses the charts, so only a read tells them. */
export const useBuildBenchmark = (mode: ChartModeKey) =>
  useWrite({
    name: "build-benchmark",
    item: mode,
    mutationFn: () => trainingPlansApi.setBenchmark(mode),
    settledBy: { queryKey: ["training-plan-benchmark"] },
    onError: (error) => notifyFailure("Could not build the benchmark", error),
  });
