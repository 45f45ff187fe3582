/*
 * Draws up to four lines over the levels, two players by two kinds of figure. layOutTrend supplies
 * the level range, the labels and the top of each scale; the points are then divided by those
 * tops, so that averages and ratings share one axis from 0 to 1. Plot draws the frame, and Grid
 * and Dots, as its children, read their positions from usePlot.
 */
import { useId } from "react";
import { StyleSheet, View } from "react-native";
import { Circle, Defs, Line, LinearGradient, Stop } from "react-native-svg";
import { t } from "@/i18n/texts";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { evenTicks, type Point, spokenSeries } from "@/kit/plot/scales";
import { usePlot } from "@/kit/plot/usePlot";
import { formatNumber } from "@/lib/figures";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useSideColors } from "../sides";
import { layOutTrend, type TrendPoint, type Visibility } from "./levelTrend";

type TrendChartProps = {
  /** Lowest level first. */
  data: readonly TrendPoint[];
  visibility: Visibility;
};

/**
 * `value` names both the field of a point and its visibility flag. The order is also the painting
 * order, so rating lines lie over average lines.
 */
const lines = [
  { side: "a", kind: "avg", value: "a_avg" },
  { side: "b", kind: "avg", value: "b_avg" },
  { side: "a", kind: "rating", value: "a_rating" },
  { side: "b", kind: "rating", value: "b_rating" },
] as const;

/**
 * Keys for `t`, not words to show.
 */
const spokenSides = { a: "common.you", b: "rival.rival" } as const;
const spokenKinds = { avg: "average score", rating: "rating total" };

/** Average scores as solid lines with dots, rating totals as dashed ones. Each kind has its own scale. */
export function TrendChart({ data, visibility }: TrendChartProps) {
  const colors = useSideColors();
  // Must stay below useSideColors: hooks have to run in every render, whether or not there are
  // points.
  if (!data.length) {
    return (
      <View style={styles.empty}>
        <Txt kind="small" color="textDim" align="center">
          {t("rival.noLevelData")}
        </Txt>
      </View>
    );
  }
  // Laid out from the points alone, before hidden lines are dropped, so switching a line off
  // doesn't rescale the others. Narrowing the levels can, as the rating top follows the highest
  // rating left.
  const { range, labelled, tops } = layOutTrend(data);
  // An average of 950,000 lies at 950,000 / 1,000,000 = 0.95, and a rating of 650 under a top of
  // 1,300 lies at 0.5. The spoken summary uses the undivided figures.
  const shown = lines
    .filter(({ value }) => visibility[value])
    .map(({ side, kind, value }) => ({
      value,
      kind,
      color: colors[side][kind],
      points: data.map((point): Point => [point.level, point[value] / tops[kind]]),
      spoken: spokenSeries(
        `${t(spokenSides[side])}, ${spokenKinds[kind]}`,
        // A level that a player lacks is drawn as 0, but says nothing about them.
        data.map((point) => point[value]).filter(Boolean),
        (figure) => formatNumber(figure, 0),
      ),
    }));
  return (
    <Plot
      height={height}
      left={36}
      x={range}
      y={[0, 1]}
      xTicks={labelled.map((at) => ({ at, text: `Lv.${at}` }))}
      yTicks={scoreTicks}
      summary={[`Levels ${range.join(" to ")}`, ...shown.map(({ spoken }) => spoken)].join(". ")}
    >
      <Grid />
      {shown.map(({ value, kind, color, points }) => (
        <PlotLine
          key={value}
          points={points}
          color={color}
          width={kind === "avg" ? 2.2 : 1.8}
          dashed={kind === "rating"}
        />
      ))}
      {shown
        .filter(({ kind }) => kind === "avg")
        .map(({ value, color, points }) => (
          <Dots key={value} points={points} color={color} />
        ))}
    </Plot>
  );
}

/**
 * Shared with the empty message, so the card keeps its height when the points run out.
 */
const height = 200;

/**
 * These name the average scale only. A rating line has a different top, so 0.5 is not 500k for it.
 */
const scoreTicks = [
  { at: 0, text: "0" },
  { at: 0.5, text: "500k" },
  { at: 1, text: "1M" },
];

/** Lines that fade towards the bottom. */
function Grid() {
  const { left, right, top, bottom, y } = usePlot();
  const { theme } = useTheme();
  // The lines refer to the gradient by id, so it must be unique when more than one chart is on
  // screen.
  const grid = useId();
  // Not the border's colour: that is translucent, which phones ignore in a gradient.
  const color = theme.textDim;
  return (
    <>
      <Defs>
        {/* In the plot's own coordinates: a level line has no height for a gradient to span. */}
        <LinearGradient id={grid} gradientUnits="userSpaceOnUse" x1={0} y1={top} x2={0} y2={bottom}>
          <Stop offset="0" stopColor={color} stopOpacity={0.6} />
          <Stop offset="1" stopColor={color} stopOpacity={0.15} />
        </LinearGradient>
      </Defs>
      {evenTicks([0, 1]).map((at) => (
        <Line
          key={at}
          x1={left}
          x2={right}
          y1={y(at)}
          y2={y(at)}
          stroke={`url(#${grid})`}
          strokeWidth={0.6}
        />
      ))}
    </>
  );
}

type DotsProps = { points: readonly Point[]; color: string };

/**
 * The level can be the key because buildChartData yields one point per level. Values come already
 * divided, like those of the lines.
 */
function Dots({ points, color }: DotsProps) {
  const { x, y } = usePlot();
  return points.map(([at, value]) => (
    <Circle key={at} cx={x(at)} cy={y(value)} r={2.4} fill={color} />
  ));
}

const styles = StyleSheet.create({
  empty: { height, alignItems: "center", justifyContent: "center" },
});
