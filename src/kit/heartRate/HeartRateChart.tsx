import { useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Line, Polyline, Rect } from "react-native-svg";
import { chartShapes } from "./heartRateScale";

type HeartRateChartProps = { series: readonly number[]; maxHr: number; height: number };

/** The samples as a line over the heart-rate zones. */
export function HeartRateChart({ series, maxHr, height }: HeartRateChartProps) {
  const [width, setWidth] = useState(0);
  return (
    <View
      style={{ height }}
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
    >
      {width > 0 && <Drawing series={series} maxHr={maxHr} width={width} height={height} />}
    </View>
  );
}

function Drawing(props: HeartRateChartProps & { width: number }) {
  const { series, maxHr, width, height } = props;
  const { bands, points } = chartShapes(series, maxHr, { width, height });
  return (
    <Svg width={width} height={height}>
      {bands.map((band) => (
        <Rect
          key={band.key}
          y={band.top}
          width={width}
          height={band.height}
          fill={band.color}
          opacity={0.16}
        />
      ))}
      {[0.25, 0.5, 0.75].map((part) => (
        <Line
          key={part}
          x1={width * part}
          x2={width * part}
          y2={height}
          stroke="#fff"
          strokeWidth={StyleSheet.hairlineWidth || 1}
          opacity={0.14}
        />
      ))}
      <Polyline
        points={points}
        fill="none"
        stroke="#fff"
        strokeWidth={2}
        strokeLinejoin="round"
        strokeLinecap="round"
      />
    </Svg>
  );
}
