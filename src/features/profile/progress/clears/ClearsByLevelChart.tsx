/*
 * Draws the share of charts cleared at each level, for singles, doubles or both. The buckets of
 * each mode become a series, empty series drop out, and the chosen mode decides which of the rest
 * are shown. The lines, the axis, the spoken summary and the legend are all derived from those
 * shown series, so they agree with each other.
 */
import { useState } from "react";
import type { LevelClearBucket } from "@/api/records/progress";
import { progressModes } from "@/kit/chart/progressModes";
import { Legend } from "@/kit/plot/Legend";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { evenTicks, type Point, spokenSeries, wholeTicks } from "@/kit/plot/scales";
import { formatNumber } from "@/lib/figures";
import { Chips } from "@/ui/Chips";
import { Column, Row } from "@/ui/Row";
import { useColor } from "@/ui/theme";
import {
  bucketsToSeries,
  type ClearPoint,
  type ClearsMode,
  firstMode,
  levelEnds,
} from "./clearSeries";

type ClearsByLevelChartProps = {
  single?: LevelClearBucket[] | null;
  double?: LevelClearBucket[] | null;
  initialMode?: ClearsMode;
};

/** How much of each level a player has cleared, as a line for each mode. */
export function ClearsByLevelChart(props: ClearsByLevelChartProps) {
  // A missing or null list becomes an empty series. The keys have to match the values in
  // progressModes, which are used to look the points up.
  const all = { single: bucketsToSeries(props.single), double: bucketsToSeries(props.double) };
  // Worked out on the first render only. Buckets that arrive later don't change the mode, so the
  // data should be there when the chart mounts.
  const [mode, setMode] = useState(() => firstMode(props.initialMode ?? "both", all));
  const ink = useColor();
  // A mode without points gets no chip, line or legend entry, and "Both" is offered only if two
  // modes remain.
  const known = progressModes
    .map((each) => ({ ...each, line: ink(each.color), points: all[each.value] }))
    .filter(({ points }) => points.length);
  const choices = known.map(({ value, label, color }) => ({ value, label, color }));
  const shown = known.filter(({ value }) => mode === "both" || mode === value);
  const points = shown.flatMap((series) => series.points);
  // Taken over the points of all shown modes, so that two lines share one axis. If both ends are
  // 18, the axis runs from 18 to 19 and keeps a width. Without points the ends are 1 and 28, and
  // the level ticks are left out.
  const [lowest, highest] = levelEnds(points);
  return (
    <Column gap="m">
      <Row gap="s" wrap>
        <Chips
          options={known.length > 1 ? [...choices, { value: "both", label: "Both" }] : choices}
          value={mode}
          onChange={setMode}
        />
      </Row>
      <Plot
        height={160}
        // A single level stands at the left.
        x={[lowest, Math.max(highest, lowest + 1)]}
        y={[0, 100]}
        xTicks={
          points.length
            ? wholeTicks([lowest, highest]).map((at) => ({ at, text: String(at) }))
            : undefined
        }
        yTicks={evenTicks([0, 100]).map((at) => ({
          at,
          text: `${at}%`,
          line: at % 100 ? "dashed" : "solid",
        }))}
        summary={shown.map(spokenClears).join(". ") || "No clears"}
      >
        {shown.map(({ value, line, points }) => (
          <PlotLine key={value} points={points.map(placeOf)} color={line} width={0} area />
        ))}
        {/* Above both areas, which would dim them. */}
        {shown.map(({ value, line, points }) => (
          <PlotLine key={value} points={points.map(placeOf)} color={line} />
        ))}
      </Plot>
      <Legend
        items={shown.map(({ letter, line, points }) => ({
          label: `${letter} · ${sumOf(points, "cleared")}/${sumOf(points, "total")} cleared`,
          color: line,
        }))}
      />
    </Column>
  );
}

/**
 * Plot points are pairs of x and y, here the level and its percentage from 0 to 100.
 */
const placeOf = ({ level, percentage }: ClearPoint): Point => [level, percentage];

/**
 * Adds up charts, not percentages, so a level with many charts weighs more: 3 of 4 and 0 of 2 give
 * 3/6.
 */
const sumOf = (points: readonly ClearPoint[], part: "cleared" | "total") =>
  formatNumber(points.reduce((total, point) => total + point[part], 0));

/**
 * Relies on the points being sorted by level, so that the first and last give the range. Empty
 * series have been filtered out before, so neither is missing.
 */
const spokenClears = ({ label, points }: { label: string; points: readonly ClearPoint[] }) =>
  spokenSeries(
    `${label} cleared on levels ${points[0]?.level} to ${points.at(-1)?.level}`,
    points.map(({ percentage }) => percentage),
    (percentage) => `${Math.round(percentage)}%`,
  );
