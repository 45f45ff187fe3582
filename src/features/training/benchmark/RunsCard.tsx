/*
 * Shows the runs as a bar chart of average scores, with a detailed row for each run beneath. Both
 * are drawn from the same list, which is expected to come latest first: the chart turns it round,
 * and the rows keep its order. Without runs, a card explains how one comes about.
 */
import type { BenchmarkRun } from "@/api/records/trainingPlans";
import { fmtDay } from "@/kit/plan/vocabulary";
import { StackedBarChart } from "@/kit/plot/StackedBarChart";
import { inThousands, plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { RunRow } from "./RunRow";

/** Latest first. */
export function RunsCard({ runs }: { runs: readonly BenchmarkRun[] }) {
  // Stays above the early return, since hooks must run in the same order on each render.
  const { theme } = useTheme();
  if (!runs.length) {
    return (
      <Card eyebrow="RUNS" title="No runs yet">
        <Txt color="textMuted">
          Play at least three of the five on the same day. The plan schedules a benchmark session
          every few weeks so runs line up.
        </Txt>
      </Card>
    );
  }
  // `toReversed` copies, so the list in the query cache keeps its order: runs of days 3, 2, 1 give
  // bars 1, 2, 3. The day is also the row key, so two runs may not share one.
  return (
    <Card eyebrow="RUNS" title={plural(runs.length, "run")}>
      <StackedBarChart
        name="Average score per run"
        bars={runs.toReversed().map(({ day, complete, average_score }) => ({
          label: fmtDay(day, false),
          parts: [{ value: average_score, color: complete ? theme.accent : theme.textDim }],
          faint: !complete && "partial",
        }))}
        height={150}
        maxBars={10}
        write={inThousands}
      />
      <Txt kind="small" color="textMuted">
        Average score per run. Faded bars are partial runs (three or four of the five).
      </Txt>
      {runs.map((run) => (
        <QuietBoundary key={run.day}>
          <RunRow run={run} />
        </QuietBoundary>
      ))}
    </Card>
  );
}
