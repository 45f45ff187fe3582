/*
 * Draws a daily series as a line over a tinted ground, with its lowest and highest value in words
 * above. `layOutDays` sorts the points, drops those that can't be drawn and sets the limits of the
 * axis; if nothing is left, an empty state takes the place of the chart.
 */
import { Circle, Path } from "react-native-svg";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { areaPath, type Point, plotFigure } from "@/kit/plot/scales";
import { usePlot } from "@/kit/plot/usePlot";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { InstagramTrendPoint } from "../rules";
import { layOutDays } from "./chartMath";

type InstagramTrendChartProps = { points: readonly InstagramTrendPoint[]; label: string };

/** One metric of the account, day by day. */
export function InstagramTrendChart({ points, label }: InstagramTrendChartProps) {
  const { theme } = useTheme();
  const trend = layOutDays(points);
  if (!trend) {
    return (
      <EmptyState
        title="No trend returned"
        body={`Instagram did not provide daily values for ${label.toLowerCase()} in this window.`}
      />
    );
  }
  // Values of 90 and 100 lie close together, so the axis runs from 88.2 to 100.8 with 94.5 in the
  // middle. For 10 and 100 it would start at 0 and end at 107.2.
  const { values, low, high, lower, middle, upper, named } = trend;
  // The place on the x axis is the position in the list, not the date: a day that is missing
  // leaves no gap.
  const line = values.map((value, at): Point => [at, value]);
  return (
    <>
      <Txt kind="small" weight="700" color="textMuted" tabular>
        {`Low ${plotFigure(low)} · High ${plotFigure(high)} · ${values.length} daily points`}
      </Txt>
      <Plot
        height={220}
        margins={margins}
        // A single day stands at the left.
        x={[0, Math.max(1, values.length - 1)]}
        y={[lower, upper]}
        xTicks={named}
        yTicks={[lower, middle, upper].map((at) => ({
          at,
          text: plotFigure(at),
          line: at === lower ? "solid" : "dashed",
        }))}
        summary={`${label} trend chart`}
      >
        <Ground line={line} />
        <PlotLine points={line} color={theme.accent} width={2.5} />
      </Plot>
    </>
  );
}

const margins = { top: 18, right: 12, bottom: 30, left: 48 };

/** What lies below the line; a dot for a single day, which has none. */
function Ground({ line }: { line: readonly Point[] }) {
  const { x, y, bottom } = usePlot();
  const { theme } = useTheme();
  // `usePlot` supplies the scales of the surrounding `Plot`, so this has to be rendered inside
  // one. `areaPath` needs places on the screen, not days and values.
  const places = line.map(([at, value]): Point => [x(at), y(value)]);
  const [[left, top] = [0, 0]] = places;
  return places.length > 1 ? (
    <Path d={areaPath(places, bottom)} fill={theme.accent} fillOpacity={0.08} />
  ) : (
    <Circle cx={left} cy={top} r={4} fill={theme.accent} />
  );
}
