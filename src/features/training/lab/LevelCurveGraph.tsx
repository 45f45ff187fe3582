/*
 * Plots the cost of charts against their level, with the player's reserve as a horizontal line
 * across it. The curve is built from the simulated economy, and the levels where the reserve meets
 * the total and the base cost give the current limit and the physical ceiling. Those two levels,
 * either of which may be null, decide which marks, legend entry and summary parts appear. The
 * parts inside Plot take their scales from `usePlot`.
 */
import { Circle, Line, Path, Rect } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { Legend } from "@/kit/plot/Legend";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { areaPath, linePath, type Point, type Range } from "@/kit/plot/scales";
import { usePlot } from "@/kit/plot/usePlot";
import { Card } from "@/ui/Card";
import { inkOf, thin } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import {
  buildLevelCurve,
  findCrossover,
  type LabSimulation,
  type LevelCostPoint,
} from "./energyModel";
import { LevelMarks } from "./LevelMarks";
import { ENERGY_COLORS, fmtWhole } from "./labTexts";

/** What the charts of all levels cost, and how far the player's reserve reaches. */
export function LevelCurveGraph({ sim }: { sim: LabSimulation }) {
  const { theme } = useTheme();
  const { level, totalCost, reserve } = sim;
  // The simulation gives economy in percent and the curve takes a fraction, so 80 goes in as 0.8.
  const curve = buildLevelCurve(sim.economy / 100);
  const limit = findCrossover(curve, "totalCost", reserve);
  const ceiling = findCrossover(curve, "baseCost", reserve);
  // Needs both crossings, with the ceiling strictly above the limit: 14 and 16 give the band from
  // 14 to 16, while two equal levels give null. The same value controls the strip in the drawing
  // and its legend entry, so neither appears without the other.
  const unlockable: Range | null =
    limit !== null && ceiling !== null && ceiling > limit ? [limit, ceiling] : null;
  // A fifth stays free at the top, for the names of the marks.
  const top = 1.25 * Math.max(reserve, ...curve.map((point) => point.totalCost));
  const tax = inkOf(theme, ENERGY_COLORS.tax);
  const legend = [
    { label: "Physical floor (perfect economy)", color: inkOf(theme, ENERGY_COLORS.base) },
    { label: "+ Economy debt (your settings)", color: tax },
    { label: "Your reserve", color: inkOf(theme, ENERGY_COLORS.reserve) },
    ...(unlockable ? [{ label: "Unlockable through practice", color: tax }] : []),
  ];
  // A missing crossing leaves `false` in the list, which is filtered out before the parts are
  // joined, so no stray comma remains.
  const summary = [
    `A level ${level} chart costs ${fmtWhole(totalCost)}, your reserve is ${fmtWhole(reserve)}`,
    limit !== null && `current limit about level ${fmtWhole(limit)}`,
    ceiling !== null && `physical ceiling about level ${fmtWhole(ceiling)}`,
  ];
  // If the highest cost or reserve is 1000, the scale ends at 1250 and the ticks at 500 and 1000
  // remain. SVG paints later children over earlier ones, so the cost areas come first and the
  // lines and marks lie on top.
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
        {unlockable && <Unlockable levels={unlockable} reserve={reserve} />}
        <LevelMarks limit={limit} ceiling={ceiling} reserve={reserve} />
      </Plot>
      <Legend items={legend} />
    </Card>
  );
}

/**
 * The first and last tick match the ends of the plot's level range. The line at 5 is solid because
 * it forms the left edge.
 */
const levelTicks = [5, 10, 15, 20, 25].map((at) => ({
  at,
  text: `Lv.${at}`,
  line: at === 5 ? ("solid" as const) : ("dashed" as const),
}));

/**
 * Zero gets a solid line but no text. Ticks at or above the top of the scale are dropped by the
 * caller.
 */
const costTicks = [
  { at: 0, line: "solid" as const },
  ...[500, 1000, 1500, 2000, 2500].map((at) => ({
    at,
    text: fmtWhole(at),
    line: "dashed" as const,
  })),
];

/** The cost that everybody pays, and on top of it what is wasted. */
function Costs({ curve }: { curve: readonly LevelCostPoint[] }) {
  const { theme } = useTheme();
  const { x, y, bottom } = usePlot();
  const base = inkOf(theme, ENERGY_COLORS.base);
  const tax = inkOf(theme, ENERGY_COLORS.tax);
  const floor = curve.map(({ level, baseCost }): Point => [x(level), y(baseCost)]);
  // The tax area runs along the total cost from left to right, then back along the base cost, so
  // its outline closes without crossing itself. `toReversed` makes a copy, which leaves `floor` in
  // order for the line drawn afterwards.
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

/**
 * PlotLine is given plain levels and costs, whereas the label needs positions that have been
 * through `x` and `y`.
 */
function Reserve({ reserve, level }: { reserve: number; level: number }) {
  const { theme } = useTheme();
  const { left, x, y } = usePlot();
  const color = inkOf(theme, ENERGY_COLORS.reserve);
  // Above the curves where they are low, or below them where they are high, beside the chosen level's line.
  const isLeft = reserve > highReserve;
  // A reserve of 250 is named at the left edge. One of 150 has its name end just before the chosen
  // level's line if that is 22, or before the right edge if the level is 20 or lower.
  return (
    <>
      <PlotLine
        points={[
          [5, reserve],
          [25, reserve],
        ]}
        color={color}
        width={1.5}
        dashed
      />
      <DiagramText
        x={isLeft ? left + 4 : x(level > 20 ? level : 25) - 4}
        y={y(reserve) - 4}
        color={color}
        anchor={isLeft ? "start" : "end"}
      >
        Reserve
      </DiagramText>
    </>
  );
}

/**
 * Marks the chosen chart with a dot at its cost and a dashed line down to the level axis. The
 * dot's outline has the card's colour, which sets it apart from the curve beneath.
 */
function Chosen({ level, cost }: { level: number; cost: number }) {
  const { theme } = useTheme();
  const { x, y, bottom } = usePlot();
  const color = inkOf(theme, ENERGY_COLORS.chosen);
  return (
    <>
      <Line
        x1={x(level)}
        x2={x(level)}
        y1={y(cost)}
        y2={bottom}
        stroke={thin(color, 0.5)}
        strokeDasharray={[3, 3]}
      />
      <Circle cx={x(level)} cy={y(cost)} r={4} fill={color} stroke={theme.card} />
    </>
  );
}

/** What practice alone would bring within reach. */
function Unlockable({ levels: [from, to], reserve }: { levels: Range; reserve: number }) {
  // The strip is 6 high and starts 3 above the reserve's line, so the line runs through its
  // middle. Its width is positive because the caller passes a band only when the ceiling lies
  // above the limit.
  const { theme } = useTheme();
  const { x, y } = usePlot();
  const color = inkOf(theme, ENERGY_COLORS.tax);
  return (
    <Rect
      x={x(from)}
      width={x(to) - x(from)}
      y={y(reserve) - 3}
      height={6}
      rx={3}
      fill={thin(color, 0.3)}
      stroke={thin(color, 0.5)}
      strokeWidth={0.5}
    />
  );
}
