/*
 * Draws a line inside a `Plot` and, if asked, a fading area below it. The points come in values of
 * the axes, and the scales from `usePlot` turn them into positions before `linePath` and
 * `areaPath` write the paths. The area is drawn first, so that the line lies over it.
 */
import { useId } from "react";
import { Defs, LinearGradient, Path, Stop } from "react-native-svg";
import { areaPath, linePath, type Point } from "./scales";
import { usePlot } from "./usePlot";

type PlotLineProps = {
  /** In values of the axes. */
  points: readonly Point[];
  color: string;
  width?: number;
  dashed?: boolean;
  /** Fills what lies below, fading out towards the bottom. */
  area?: boolean;
};

export function PlotLine({ points, color, width = 2, dashed, area }: PlotLineProps) {
  const { x, y, bottom } = usePlot();
  // The fill finds its gradient by id, so areas of different colours need one each.
  const fill = useId();
  // A point left out makes no gap: the line runs straight between its neighbours.
  const places = points
    .map(([at, value]): Point => [x(at), y(value)])
    // Android closes the app over a path with "NaN" in it.
    .filter(([left, top]) => Number.isFinite(left + top));
  return (
    <>
      {area && (
        <>
          <Defs>
            <LinearGradient id={fill} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={color} stopOpacity={0.35} />
              <Stop offset="1" stopColor={color} stopOpacity={0} />
            </LinearGradient>
          </Defs>
          <Path d={areaPath(places, bottom)} fill={`url(#${fill})`} />
        </>
      )}
      <Path
        d={linePath(places)}
        fill="none"
        stroke={color}
        strokeWidth={width}
        strokeDasharray={dashed ? [5, 4] : undefined}
        strokeLinejoin="round"
        strokeLinecap="round"
      />
    </>
  );
}
