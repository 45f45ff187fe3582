/*
 * Plots one measure of the days as a line, with its total, its peak and the number of active days
 * written above. trendOf turns the days and the metric into the values, the top of the scale and
 * the indexes that get a date label. Plot sets up the scales, and the line or the lone dot is
 * drawn inside it.
 */
import { Circle } from "react-native-svg";
import type { VenueActivityDay } from "@/api/records/venueActivity";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import type { Point } from "@/kit/plot/scales";
import { plotFigure } from "@/kit/plot/scales";
import { usePlot } from "@/kit/plot/usePlot";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { dateLabel, type TrendMetric, trendOf } from "../activity";

type VenueTrendChartProps = { days: readonly VenueActivityDay[]; metric: TrendMetric };

/** One measure of the venue's days as a line. */
export function VenueTrendChart({ days, metric }: VenueTrendChartProps) {
  // Stands before the early return because React needs the same hooks at each render, also when
  // the days go from none to some.
  const { theme } = useTheme();
  if (!days.length) return <AdminEmpty>No daily activity in this range.</AdminEmpty>;
  const { values, top, total, activeDays, named } = trendOf(days, metric);
  const facts = [
    `Total ${plotFigure(total)}`,
    `Peak ${plotFigure(top)}`,
    `${activeDays} active days`,
  ];
  // The x axis counts days from 0, so seven days span 0 to 6. With a top of 12 the y ticks stand
  // at 0, 6 and 12, and the one at 0 is solid.
  return (
    <>
      <Row wrap justify="space-between" gap="s">
        {facts.map((fact) => (
          <Txt key={fact} kind="small" weight="700" color="textMuted" tabular>
            {fact}
          </Txt>
        ))}
      </Row>
      <Plot
        height={210}
        left={38}
        // A single day stands at the left.
        x={[0, Math.max(1, days.length - 1)]}
        y={[0, top]}
        xTicks={named.map((at) => ({ at, text: dateLabel(days[at]?.day ?? "") }))}
        yTicks={[0, top / 2, top].map((at) => ({
          at,
          text: plotFigure(at),
          line: at ? "dashed" : "solid",
        }))}
        summary={`${metric} by day`}
      >
        <PlotLine
          points={values.map((value, at): Point => [at, value])}
          color={theme.accent}
          width={2.5}
        />
        {values.length === 1 && <OnlyDay value={values[0] ?? 0} />}
      </Plot>
    </>
  );
}

/** A line of one point draws nothing. */
function OnlyDay({ value }: { value: number }) {
  // The scales come from the surrounding Plot, so this has to be a component inside it rather than
  // a circle worked out in the chart itself.
  const { x, y } = usePlot();
  const { theme } = useTheme();
  return <Circle cx={x(0)} cy={y(value)} r={4} fill={theme.accent} />;
}
