/*
 * Draws heart-rate samples as a white line over faint coloured zone bands. One range, taken from
 * the samples, sets the vertical axis and also cuts the bands, so neither reaches beyond the plot.
 * The bands come before the line among the children because later SVG elements paint over earlier
 * ones.
 */
import { Rect } from "react-native-svg";
import { Plot } from "../plot/Plot";
import { PlotLine } from "../plot/PlotLine";
import { evenTicks, type Point, type Range, spokenSeries } from "../plot/scales";
import { usePlot } from "../plot/usePlot";
import { bpmRange, songMoment, zoneBands } from "./heartRateScale";

type HeartRateChartProps = {
  series: readonly number[];
  /** The seconds that the series covers. */
  span: number;
  maxHr: number;
  height: number;
};

/** The samples as a line over the heart-rate zones. The panel below is dark in every theme. */
export function HeartRateChart({ series, span, maxHr, height }: HeartRateChartProps) {
  const bpm = bpmRange(series);
  // The first sample sits at 0 and the last at the end of the span: 24 samples over 115 seconds
  // are 5 seconds apart. A single sample would divide by zero, so callers must pass at least two.
  const step = span / (series.length - 1);
  const time: Range = [0, span];
  return (
    <Plot
      height={height}
      x={time}
      y={[bpm.low, bpm.high]}
      xTicks={evenTicks(time).map((at) => ({
        at,
        text: songMoment(at),
        line: at > 0 && at < span ? "solid" : undefined,
      }))}
      summary={spokenSeries("Heart rate", series)}
      labelColor="rgba(255,255,255,0.5)"
      lineColor="rgba(255,255,255,0.14)"
    >
      {zoneBands(bpm, maxHr).map((band) => (
        <Zone key={band.key} band={band} />
      ))}
      <PlotLine points={series.map((rate, at): Point => [at * step, rate])} color="#fff" />
    </Plot>
  );
}

/**
 * Pixels count downwards, so the band's upper bound gives the top edge, and y(from) minus y(to) is
 * a positive height.
 */
function Zone({ band }: { band: { from: number; to: number; color: string } }) {
  const { from, to, color } = band;
  const { left, right, y } = usePlot();
  return (
    <Rect
      x={left}
      width={right - left}
      y={y(to)}
      height={y(from) - y(to)}
      fill={color}
      opacity={0.16}
    />
  );
}
