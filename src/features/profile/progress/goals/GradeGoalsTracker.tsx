/*
 * Lets the player choose a mode, a level and a target grade, then shows how many charts of that
 * goal are achieved and which they are. The analytics decide which levels are offered and where
 * the goal begins; the progress and the list come from the report that is fetched for the choice.
 * The filter isn't part of the request and only narrows the charts already loaded.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { SongAnalytics } from "@/api/records/progress";
import type { JacketLookup } from "@/api/records/songs";
import { progressModes } from "@/kit/chart/progressModes";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import type { Color } from "@/ui/colors";
import { ProgressBar } from "@/ui/ProgressBar";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { type LevelClears, levelsWithCharts } from "../levels";
import { GoalList } from "./GoalList";
import { GoalPicker } from "./GoalPicker";
import {
  filterCharts,
  filterLabel,
  type GoalFilter,
  goalFilters,
  pickDefaultLevel,
  strongerMode,
  targetGrades,
} from "./goals";
import { gradeGoalsQuery } from "./queries";

type GradeGoalsTrackerProps = {
  userId: string;
  analytics?: SongAnalytics | null;
  jacketMap?: JacketLookup | null;
  onChartPress?: (chartId: Id) => void;
};

/** One goal of a player: a grade on every chart of a level. */
export function GradeGoalsTracker(props: GradeGoalsTrackerProps) {
  const { userId, analytics, jacketMap, onChartPress } = props;
  // Read from the analytics on the first render only: analytics that come later don't move the
  // mode.
  const [chosenMode, setMode] = useState(() => strongerMode(analytics));
  // Holds only a level that the player picked. While it is undefined, each mode uses its own
  // default.
  const [chosenLevel, setLevel] = useState<number>();
  const [target, setTarget] = useState("S");
  const [filter, setFilter] = useState<GoalFilter>("all");

  const { mode, label, letter } = progressModes[chosenMode === "single" ? 0 : 1];
  const levels = levelsWithCharts(analytics?.levels?.[chosenMode]);
  // A choice counts only if the current mode has that level. The reset below runs during the
  // render; it can't repeat, because the choice is undefined afterwards. Without any levels the
  // choice is kept, so an empty list doesn't wipe it.
  const isOffered = levels.some(({ level }) => level === chosenLevel);
  // Forgotten for good: it would come back with the mode.
  if (chosenLevel !== undefined && levels.length && !isOffered) setLevel(undefined);
  const competitive = analytics?.competitive_levels?.[chosenMode]?.level;
  // Undefined if the mode has no levels. The query is then disabled, and the empty list is drawn
  // directly instead of a query view that would wait for it.
  const level = isOffered ? chosenLevel : pickDefaultLevel(levels, competitive);
  const clears = levels.find((each) => each.level === level);

  const query = usePageQuery(gradeGoalsQuery(userId, { mode, level, target }));
  const report = query.data;
  const progress = readNumber(report?.progress_percent);
  // The text for an empty list looks at the unfiltered charts: if the level has some but none pass
  // the filter, it names the filter, as in "No close charts".
  const list = (charts: Parameters<typeof filterCharts>[0]) => (
    <GoalList
      // Another list begins folded again.
      key={`${mode} ${level} ${target} ${filter}`}
      charts={filterCharts(charts, filter)}
      empty={
        charts.length ? `No ${filterLabel(filter).toLowerCase()} charts` : "No charts at this level"
      }
      jacketMap={jacketMap}
      onChartPress={onChartPress}
    />
  );
  // The filter chips count the charts in the loaded report. A count of 0 is passed as undefined,
  // and so are all counts until there is a report.
  return (
    <Column gap="m">
      <Row gap="s" wrap>
        <Chips options={progressModes} value={chosenMode} onChange={setMode} />
      </Row>
      <Row gap="s" align="stretch">
        <GoalPicker
          label="LEVEL"
          title={`${label} level`}
          options={levels.map((each) => ({
            value: each.level,
            label: letter + each.level,
            description: passed(each).text,
          }))}
          value={level}
          onChange={setLevel}
          note={clears && passed(clears)}
        />
        <GoalPicker
          label="TARGET"
          title="Target grade"
          options={targetGrades.map((grade) => ({ value: grade, label: grade }))}
          value={target}
          onChange={setTarget}
        />
      </Row>
      {report && (
        <Card>
          <Row gap="s" justify="space-between" wrap>
            <Txt kind="label" tabular>
              {readNumber(report.achieved_count)} / {readNumber(report.total_charts)} achieved
            </Txt>
            <Txt kind="label" weight="800" color="accent" tabular>
              {Math.round(progress)}%
            </Txt>
          </Row>
          <ProgressBar value={progress} max={100} label="Achieved" />
        </Card>
      )}
      <Row gap="s" wrap>
        <Chips
          options={goalFilters.map((value) => ({
            value,
            label: filterLabel(value),
            count: filterCharts(report?.charts ?? [], value).length || undefined,
          }))}
          value={filter}
          onChange={setFilter}
        />
      </Row>
      {level === undefined ? (
        list([])
      ) : (
        <QueryView query={query} errorText="Failed to load goals">
          {({ charts }) => list(charts)}
        </QueryView>
      )}
    </Column>
  );
}

/**
 * Words and colour for the clears of a level, both in the list of levels and beside the chosen
 * one: 0 of 20 is dim, 12 of 20 amber and 20 of 20 emerald.
 */
function passed({ cleared_charts, total_charts }: LevelClears): { text: string; color: Color } {
  const color = cleared_charts >= total_charts ? "emerald" : "amber";
  return {
    text: `${cleared_charts}/${total_charts} passed`,
    color: cleared_charts ? color : "textDim",
  };
}
