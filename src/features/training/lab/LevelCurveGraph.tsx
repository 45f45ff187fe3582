import { Circle, Line, Path, Rect } from "react-native-svg";
import { Legend } from "@/kit/plot/Legend";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { areaPath, linePath, type Point } from "@/kit/plot/scales";
import { usePlot } from "@/kit/plot/usePlot";
import { Card } from "@/ui/Card";
import { inkOf, thin } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import {
  buildLevelCurve,
  findCrossover,
  type LabSimulation,
  type LevelCostPoint,
} from "./energyModel";
import { GraphText } from "./GraphText";
import { ENERGY_COLORS, fmt } from "./labTexts";

/** What the charts of all levels cost, and how far the player's reserve reaches. */
export function LevelCurveGraph({ sim }: { sim: LabSimulation }) {
  const { theme } = useTheme();
  const { level, totalCost, reserve } = sim;
  const curve = buildLevelCurve(sim.economy / 100);
  const limit = findCrossover(curve, "totalCost", reserve);
  const ceiling = findCrossover(curve, "baseCost", reserve);
  const canUnlock = limit !== null && ceiling !== null && ceiling > limit;
  // A fifth stays free at the top, for the names of the marks.
  const top = 1.25 * Math.max(reserve, ...curve.map((point) => point.totalCost));
  const { base, tax, amber } = inksOf(theme);
  const legend = [
    { label: "Physical floor (perfect economy)", color: base },
    { label: "+ Economy debt (your settings)", color: tax },
    { label: "Your reserve", color: amber },
    ...(canUnlock ? [{ label: "Unlockable through practice", color: tax }] : []),
  ];
  const summary = [
    `A level ${level} chart costs ${fmt(totalCost)}, your reserve is ${fmt(reserve)}`,
    limit !== null && `current limit about level ${fmt(limit)}`,
    ceiling !== null && `physical ceiling about level ${fmt(ceiling)}`,
  ];
  return (
    <Card
      eyebrow="LEVEL LANDSCAPE"
      title="Energy cost across all levels at your current settings"
      description="The green area is the irreducible physical floor — even with perfect economy. The blue layer on top is the economy debt your current familiarity and efficiency add. The amber line is your energy reserve."
    >
      <Plot
        height={220}
        x={[5, 25]}
        y={[0, top]}
        xTicks={levelTicks}
        yTicks={costTicks.filter(({ at }) => at < top)}
        summary={summary.filter(Boolean).join(", ")}
      >
        <Costs curve={curve} />
        <Reserve reserve={reserve} level={level} />
        <Chosen level={level} cost={totalCost} />
        <Marks limit={limit} ceiling={ceiling} reserve={reserve} />
      </Plot>
      <Legend items={legend} />
    </Card>
  );
}

const levelTicks = [5, 10, 15, 20, 25].map((at) => ({
  at,
  text: `Lv.${at}`,
  line: at === 5 ? ("solid" as const) : ("dashed" as const),
}));

const costTicks = [
  { at: 0, line: "solid" as const },
  ...[500, 1000, 1500, 2000, 2500].map((at) => ({ at, text: fmt(at), line: "dashed" as const })),
];

const inksOf = (theme: Theme) => ({
  base: inkOf(theme, ENERGY_COLORS.base),
  tax: inkOf(theme, ENERGY_COLORS.tax),
  amber: inkOf(theme, ENERGY_COLORS.reserve),
  violet: inkOf(theme, ENERGY_COLORS.chosen),
});

/** The cost that everybody pays, and on top of it what is wasted. */
function Costs({ curve }: { curve: readonly LevelCostPoint[] }) {
  const { theme } = useTheme();
  const { x, y, bottom } = usePlot();
  const { base, tax } = inksOf(theme);
  const floor = curve.map(({ level, baseCost }): Point => [x(level), y(baseCost)]);
  const total = curve.map(({ level, totalCost }): Point => [x(level), y(totalCost)]);
  return (
    <>
      <Path d={areaPath(floor, bottom)} fill={thin(base, 0.16)} />
      <Path d={`${linePath([...total, ...floor.toReversed()])} Z`} fill={thin(tax, 0.16)} />
      <Path
        d={linePath(floor)}
        fill="none"
        stroke={base}
        strokeWidth={1.5}
        strokeLinejoin="round"
      />
      <Path d={linePath(total)} fill="none" stroke={tax} strokeWidth={1.5} strokeLinejoin="round" />
    </>
  );
}

/** From here on its name stands free above the costs of the first levels. */
const highReserve = 190;

function Reserve({ reserve, level }: { reserve: number; level: number }) {
  const { theme } = useTheme();
  const { left, x, y } = usePlot();
  const { amber } = inksOf(theme);
  // Above the curves where they are low, or below them where they are high, beside the chosen level's line.
  const isLeft = reserve > highReserve;
  return (
    <>
      <PlotLine
        points={[
          [5, reserve],
          [25, reserve],
        ]}
        color={amber}
        width={1.5}
        dashed
      />
      <GraphText
        x={isLeft ? left + 4 : x(level > 20 ? level : 25) - 4}
        y={y(reserve) - 4}
        color={amber}
        anchor={isLeft ? "start" : "end"}
      >
        Reserve
      </GraphText>
    </>
  );
}

function Chosen({ level, cost }: { level: number; cost: number }) {
  const { theme } = useTheme();
  const { x, y, bottom } = usePlot();
  const { violet } = inksOf(theme);
  return (
    <>
      <Line
        x1={x(level)}
        x2={x(level)}
        y1={y(cost)}
        y2={bottom}
        stroke={thin(violet, 0.5)}
        strokeDasharray={[3, 3]}
      />
      <Circle cx={x(level)} cy={y(cost)} r={4} fill={violet} stroke={theme.card} />
    </>
  );
}

/** Of the longer one, "Physical ceiling ~Lv.16". */
const nameWidth = 112;

type MarksProps = { limit: number | null; ceiling: number | null; reserve: number };

/** Where the reserve meets the two curves. */
function Marks({ limit, ceiling, reserve }: MarksProps) {
  const { theme } = useTheme();
  const { left, x, y } = usePlot();
  const { base, tax } = inksOf(theme);
  const first = limit ?? ceiling;
  if (first === null) return null;
  // Both names stand on the side that has room, the outer one lower, so that no line runs through a name.
  const isLeft = x(first) - left > nameWidth;
  const line = { height: y(reserve), isLeft };
  return (
    <>
      {limit !== null && ceiling !== null && ceiling > limit && (
        <Rect
          x={x(limit)}
          width={x(ceiling) - x(limit)}
          y={y(reserve) - 3}
          height={6}
          rx={3}
          fill={thin(tax, 0.3)}
          stroke={thin(tax, 0.5)}
          strokeWidth={0.5}
        />
      )}
      {ceiling !== null && (
        <Mark {...line} name="Physical ceiling" level={ceiling} color={base} row={isLeft ? 0 : 1} />
      )}
      {limit !== null && (
        <Mark {...line} name="Current limit" level={limit} color={tax} row={isLeft ? 1 : 0} />
      )}
    </>
  );
}

type MarkProps = {
  name: string;
  level: number;
  color: `#${string}`;
  /** Of the reserve's line. */
  height: number;
  isLeft: boolean;
  row: 0 | 1;
};

function Mark({ name, level, color, height, isLeft, row }: MarkProps) {
  const { x, top, bottom } = usePlot();
  const at = x(level);
  const letters = top + 10 + row * 14;
  return (
    <>
      <Line x1={at} x2={at} y1={letters - 9} y2={height} stroke={thin(color, 0.45)} />
      <Line
        x1={at}
        x2={at}
        y1={height - 8}
        // Below the drawing stand the levels.
        y2={Math.min(height + 8, bottom)}
        stroke={color}
        strokeWidth={2}
      />
      <GraphText
        x={isLeft ? at - 5 : at + 5}
        y={letters}
        color={color}
        anchor={isLeft ? "end" : "start"}
      >
        {`${name} ~Lv.${fmt(level)}`}
      </GraphText>
    </>
  );
}
