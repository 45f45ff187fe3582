import { G, Rect } from "react-native-svg";
import { clamp } from "@/lib/numbers";
import { stack } from "./scales";
import { usePlot } from "./usePlot";

export type PlotBar = {
  at: number;
  /** From the bottom up. */
  parts: readonly { value: number; color: string }[];
  faint?: boolean;
};

type PlotBarsProps = {
  bars: readonly PlotBar[];
  /** The distance from one bar to the next, in values of the axis. */
  step?: number;
};

/** Vertical bars. The x axis has to begin half a step before the first one and end half a step after the last. */
export function PlotBars({ bars, step = 1 }: PlotBarsProps) {
  const { x, y } = usePlot();
  const width = clamp((x(step) - x(0)) * 0.62, 4, 34);
  return bars.map(({ at, parts, faint }) => (
    <G key={at} opacity={faint ? 0.45 : 1}>
      {stack(parts).map(({ from, to, color }, place) => (
        <Rect
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts have nothing but their place
          key={place}
          x={x(at) - width / 2}
          width={width}
          y={y(to)}
          height={y(from) - y(to)}
          rx={2}
          fill={color}
        />
      ))}
    </G>
  ));
}
