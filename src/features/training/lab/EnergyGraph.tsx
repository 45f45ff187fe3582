/*
 * Draws two horizontal bars on a common scale: the chart's cost, split into base and tax, and
 * below it the player's reserve. A dashed line drops from the end of the cost through the
 * reserve's row, so the eye can tell which one reaches further. The outer component sets the range
 * and the summary in words, and the parts inside Plot turn amounts into positions with the scale
 * from `usePlot`.
 */
import { useId } from "react";
import { Defs, Line, LinearGradient, Rect, Stop } from "react-native-svg";
import { DiagramText } from "@/kit/plot/DiagramText";
import { Legend } from "@/kit/plot/Legend";
import { Plot } from "@/kit/plot/Plot";
import { usePlot } from "@/kit/plot/usePlot";
import { Card } from "@/ui/Card";
import { inkOf, thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { useTheme } from "@/ui/theme";
import type { LabSimulation } from "./energyModel";
import { BLOCKER_META, ENERGY_COLORS, fmtWhole } from "./labTexts";

/** The cost of the chosen chart above what the player can spend. */
export function EnergyGraph({ sim }: { sim: LabSimulation }) {
  const { level, baseCost, economyTax, totalCost, reserve, blockerState } = sim;
  const { label, color } = BLOCKER_META[blockerState];
  // The tax is read from `economyTax` here, but the bar below draws and labels it as `totalCost -
  // baseCost`. Words and picture agree as long as the total is the sum of both.
  const summary = `A level ${level} chart costs ${fmtWhole(totalCost)}: base ${fmtWhole(baseCost)} and tax ${fmtWhole(economyTax)}. Your reserve is ${fmtWhole(reserve)}.`;
  // With a cost of 100 and a reserve of 200 the scale ends at 226. The 1 in the maximum keeps the
  // range from shrinking to nothing when both amounts are zero.
  return (
    <Card
      eyebrow="ENERGY EQUATION"
      title={`Lv.${level} chart`}
      right={
        <Pill color={color} fill={thin(color, 0.13)} border={color}>
          {label.toUpperCase()}
        </Pill>
      }
    >
      <Plot
        height={112}
        // Right of the longest bar there is room for the figures.
        x={[0, 1.13 * Math.max(totalCost, reserve, 1)]}
        y={[0, 1]}
        summary={summary}
      >
        <Bars sim={sim} />
      </Plot>
      <Legend items={legend} />
    </Card>
  );
}

const legend = [
  { label: "Base cost (physical)", color: ENERGY_COLORS.base },
  { label: "Economy tax (mental)", color: ENERGY_COLORS.tax },
  { label: "Your reserve", color: ENERGY_COLORS.reserve },
];

function Bars({ sim }: { sim: LabSimulation }) {
  const { baseCost, totalCost, reserve, blockerState } = sim;
  const { theme } = useTheme();
  const { x } = usePlot();
  const { base, tax, reserve: amber } = ENERGY_COLORS;
  const ink = inkOf(theme, BLOCKER_META[blockerState].color);
  // Shared by the two pieces of the dashed line at the total cost. The lower piece crosses the
  // reserve's bar when the reserve is larger, and takes the dark ink there: at cost 100 it does so
  // for a reserve of 120, but keeps the state's colour for one of 80.
  const costEnd = { x1: x(totalCost), x2: x(totalCost), strokeDasharray: [4, 3] };
  return (
    <>
      <Names top={0} name="CHART COST" figure={totalCost} />
      <Bar top={costTop} to={baseCost} name="Base" color={base} />
      <Bar top={costTop} from={baseCost} to={totalCost} name="Tax" color={tax} end="#f472b6" />
      <Names top={reserveTop - costTop} name="YOUR RESERVE" figure={reserve} />
      <Bar
        top={reserveTop}
        to={reserve}
        name="Reserve"
        color={amber}
        // Or the line would run through it.
        labelEnd={Math.min(reserve, totalCost)}
      />
      <Line {...costEnd} y1={costTop - 2} y2={reserveTop} stroke={ink} />
      <Line
        {...costEnd}
        y1={reserveTop}
        y2={reserveTop + barHeight}
        stroke={reserve > totalCost ? barInk : ink}
      />
    </>
  );
}

/** Can be read on all bars, in every theme. */
const barInk = "#041009";
/**
 * The cost bar covers 20 to 50 and the reserve bar 80 to 110, which just fits the plot's height of
 * 112. Change these three together with that height.
 */
const barHeight = 30;
const costTop = 20;
const reserveTop = 80;

/**
 * The baseline lies 13 below `top`, at 13 for the cost and 73 for the reserve, thus 7 above the
 * bar it names.
 */
function Names({ top, name, figure }: { top: number; name: string; figure: number }) {
  const { theme } = useTheme();
  const { right } = usePlot();
  return (
    <>
      <DiagramText x={0} y={top + 13} color={theme.textDim} anchor="start">
        {name}
      </DiagramText>
      <DiagramText x={right} y={top + 13} color={theme.textMuted} anchor="end">
        {fmtWhole(figure)}
      </DiagramText>
    </>
  );
}

type BarProps = {
  top: number;
  from?: number;
  to: number;
  name: string;
  color: `#${string}`;
  /** The colour that it runs into. */
  end?: string;
  /** The label stands in the middle between the bar's start and here. */
  labelEnd?: number;
};

/**
 * Draws the stretch between two amounts and labels it with their difference: from 100 to 130 it
 * reads "Tax 30".
 */
function Bar({ top, from = 0, to, name, color, end = color, labelEnd = to }: BarProps) {
  const { x } = usePlot();
  // The fill finds its gradient by id, so bars sharing one id could take on each other's colours.
  const fill = useId();
  // The label's width is estimated at 5.6 per letter plus 4, so "Base 120" needs more than 48.8.
  // In a narrower stretch it is left out, as it is for an empty bar.
  const room = x(labelEnd) - x(from);
  const label = `${name} ${fmtWhole(to - from)}`;
  return (
    <>
      <Defs>
        <LinearGradient id={fill} x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0" stopColor={color} stopOpacity={0.7} />
          <Stop offset="1" stopColor={end} />
        </LinearGradient>
      </Defs>
      <Rect
        x={x(from)}
        y={top}
        width={x(to) - x(from)}
        height={barHeight}
        rx={6}
        fill={`url(#${fill})`}
      />
      {label.length * 5.6 + 4 < room && (
        <DiagramText x={x(from) + room / 2} y={top + 19} color={barInk}>
          {label}
        </DiagramText>
      )}
    </>
  );
}
