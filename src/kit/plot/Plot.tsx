import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Line } from "react-native-svg";
import { clamp } from "@/lib/numbers";
import { type Color, colorOf } from "@/ui/colors";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type Range, scaleOf } from "./scales";
import { PlotContext, type PlotFrame, usePlot } from "./usePlot";

type Tick = {
  at: number;
  /** Without one there is only the line. */
  text?: string;
  /** Across the whole drawing. */
  line?: "solid" | "dashed";
};

type PlotProps = {
  height: number;
  x: Range;
  /** Grows upwards. */
  y: Range;
  xTicks?: readonly Tick[];
  yTicks?: readonly Tick[];
  /** Room for the texts of `yTicks`. */
  left?: number;
  /** All room around the values, where the texts of the ticks don't decide it. */
  margins?: { top: number; right: number; bottom: number; left: number };
  /** What a screen reader says in place of the drawing. */
  summary: string;
  /** Colours of the ticks' texts and lines, for backgrounds that aren't the theme's. */
  labelColor?: Color;
  lineColor?: Color;
  /** `PlotLine`, or any shape that asks `usePlot` where its values lie. */
  children: ReactNode;
  /** Views over the drawing, such as something to press. They ask `usePlot` too. */
  over?: ReactNode;
};

/** A drawing with two axes, as wide as its parent. */
export function Plot(props: PlotProps) {
  const { height, summary, over } = props;
  const [width, setWidth] = useState(0);
  return (
    <PlotContext value={frameOf(props, width)}>
      <View>
        <View
          {...spoken(summary)}
          style={{ height }}
          onLayout={({ nativeEvent }) =>
            setWidth((now) => Math.round(nativeEvent.layout.width) || now)
          }
        >
          {width > 0 && <Drawing {...props} width={width} />}
        </View>
        {width > 0 && over}
      </View>
    </PlotContext>
  );
}

const hasText = ({ text }: Tick) => !!text;

function frameOf(props: PlotProps, width: number): PlotFrame {
  const { x, y, height, margins = marginsFor(props) } = props;
  const { left, top } = margins;
  const right = width - margins.right;
  const bottom = height - margins.bottom;
  return { left, right, top, bottom, x: scaleOf(x, [left, right]), y: scaleOf(y, [bottom, top]) };
}

function marginsFor({ xTicks = [], yTicks = [], left = 34 }: PlotProps) {
  const hasValues = yTicks.some(hasText);
  // Half of the highest text reaches above its line.
  const top = hasValues ? textHeight / 2 : 0;
  return {
    top,
    right: hasValues ? 8 : 0,
    bottom: xTicks.some(hasText) ? textHeight + 2 : top,
    left: hasValues ? left : 0,
  };
}

function Drawing(props: PlotProps & { width: number }) {
  const { xTicks = [], yTicks = [], width, height, children } = props;
  const { labelColor = "textDim", lineColor = "border" } = props;
  const { theme } = useTheme();
  const frame = usePlot();
  const { left, right, top, bottom } = frame;
  const names = xTicks.filter(hasText).map(({ at, text = "" }) => {
    const half = text.length * 3.3;
    // The first and the last would otherwise hang over the edge.
    const middle = clamp(frame.x(at), left + half, width - half);
    return { at, text, start: middle - half, end: middle + half };
  });
  // Even steps may end right before the last tick; a text that would touch its text is left out.
  const last = names.at(-1);
  const line = (
    key: string,
    tick: Tick,
    ends: { x1: number; x2: number; y1: number; y2: number },
  ) =>
    tick.line && (
      <Line
        key={key}
        {...ends}
        stroke={colorOf(theme, lineColor)}
        strokeWidth={tick.line === "solid" ? 1 : StyleSheet.hairlineWidth || 1}
        strokeDasharray={tick.line === "solid" ? undefined : [2, 4]}
      />
    );
  return (
    <>
      <Svg width={width} height={height}>
        {yTicks.map((tick) =>
          line(`y${tick.at}`, tick, {
            x1: left,
            x2: right,
            y1: frame.y(tick.at),
            y2: frame.y(tick.at),
          }),
        )}
        {xTicks.map((tick) =>
          line(`x${tick.at}`, tick, {
            x1: frame.x(tick.at),
            x2: frame.x(tick.at),
            y1: top,
            y2: bottom,
          }),
        )}
        {children}
      </Svg>
      {yTicks.filter(hasText).map(({ at, text }) => (
        <Label
          key={at}
          color={labelColor}
          align="right"
          left={left - 4 - labelWidth}
          top={frame.y(at) - textHeight / 2}
        >
          {text}
        </Label>
      ))}
      {names
        .filter((name) => name === last || !last || last.start - name.end > 2)
        .map(({ at, text, start, end }) => (
          <Label
            key={at}
            color={labelColor}
            align="center"
            left={(start + end - labelWidth) / 2}
            // In the middle of the room that is left for it.
            top={Math.max(bottom + 2, (bottom + height - textHeight) / 2)}
          >
            {text}
          </Label>
        ))}
    </>
  );
}

type LabelProps = {
  color: Color;
  align: "center" | "right";
  left: number;
  top: number;
  children: ReactNode;
};

/** Not an SVG text: browsers would draw that in another font. */
const Label = ({ color, align, left, top, children }: LabelProps) => (
  <Txt
    kind="caption"
    color={color}
    align={align}
    tabular
    numberOfLines={1}
    maxFontSizeMultiplier={1.2}
    style={[styles.label, { left, top }]}
  >
    {children}
  </Txt>
);

const textHeight = 14;
/** More than any text needs; it may reach over the edge. */
const labelWidth = 80;

const styles = StyleSheet.create({
  label: { position: "absolute", width: labelWidth, fontSize: 10, lineHeight: textHeight },
});
