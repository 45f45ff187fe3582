/*
 * Shows the benchmark page for one chart mode at a time. The chosen mode selects the query, and
 * its answer decides what appears: a set with its runs, or a card that offers to build one. The
 * page's refresh and the view below share this one query object.
 */
import { useState } from "react";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import { levelTag } from "@/kit/plan/vocabulary";
import { Chips } from "@/ui/Chips";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { PlanPage } from "../PlanPage";
import { CHART_MODES } from "../setup/options";
import { BuildCard } from "./BuildCard";
import { benchmarkQuery } from "./queries";
import { RunsCard } from "./RunsCard";
import { SetCard } from "./SetCard";

/** Five charts on which a player measures their progress again and again. */
export function BenchmarkScreen() {
  // Held as screen state only, so a fresh mount starts on "single" again.
  const [chosen, setMode] = useState<ChartModeKey>("single");
  const query = usePageQuery(benchmarkQuery(chosen));
  // Undefined until an answer is there, which leaves the subtitle out until then.
  const answer = query.data;
  return (
    <PlanPage
      title="Benchmark"
      sub={
        answer &&
        `${answer.benchmark ? 5 : 0} charts at ${levelTag(answer.mode, answer.competitive_level)}`
      }
      refresh={[query]}
    >
      <Row gap="s">
        <Chips options={CHART_MODES} value={chosen} onChange={setMode} />
      </Row>
      <QueryView query={query} errorText="Could not load the benchmark." plainError>
        {({ mode, competitive_level, benchmark, runs }) => {
          // Built from the answer's own mode and level instead of the chip's, so the label agrees
          // with the data drawn beside it.
          const level = levelTag(mode, competitive_level);
          return benchmark ? (
            <>
              <SetCard mode={mode} set={benchmark} currentLevel={level} />
              <RunsCard runs={runs} />
            </>
          ) : (
            <BuildCard mode={mode} level={level} />
          );
        }}
      </QueryView>
    </PlanPage>
  );
}
