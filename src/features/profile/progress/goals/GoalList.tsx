/*
 * Draws the charts of one goal as a card of rows, cut to six until the player asks for the others.
 * Whether it is open is state of the component, so a caller folds it again by giving it another
 * key. Without charts the card holds the caller's text instead of rows.
 */
import { useState } from "react";
import type { Id } from "@/api/address";
import type { GradeGoalChart } from "@/api/records/progress";
import type { JacketLookup } from "@/api/records/songs";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Txt } from "@/ui/Txt";
import { GoalRow } from "./GoalRow";

type GoalListProps = {
  charts: readonly GradeGoalChart[];
  /** What to say without charts. */
  empty: string;
  jacketMap?: JacketLookup | null;
  onChartPress?: (chartId: Id) => void;
};

const fewRows = 6;

/** The first few charts of a goal, and the others when asked for. */
export function GoalList({ charts, empty, jacketMap, onChartPress }: GoalListProps) {
  const [isOpen, setOpen] = useState(false);
  // Zero or less with up to six charts, which leaves the button out; 9 charts give "Show 3 more".
  const more = charts.length - fewRows;
  return (
    <Card>
      {!charts.length && (
        <Txt kind="small" color="textMuted" align="center">
          {empty}
        </Txt>
      )}
      {charts.slice(0, isOpen ? undefined : fewRows).map((chart) => (
        <QuietBoundary key={chart.chart_id}>
          <GoalRow chart={chart} jacketMap={jacketMap} onPress={onChartPress} />
        </QuietBoundary>
      ))}
      {more > 0 && (
        <Button
          variant="text"
          small
          label={isOpen ? "Show less" : `Show ${more} more`}
          onPress={() => setOpen(!isOpen)}
        />
      )}
    </Card>
  );
}
