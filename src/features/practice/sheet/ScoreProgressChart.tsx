/*
 * Draws the history of a chart as a line of clears over time, with marks for the best score and
 * for failed plays. scoreChart turns the plays and the target into ranges and points, and Plot
 * provides the scales. Target and Marks take those scales from usePlot and turn scores and times
 * into positions.
 */
import { StyleSheet, View } from "react-native";
import { Circle, Line } from "react-native-svg";
import type { B1gOnePlay } from "@/api/records/practice";
import { DiagramText } from "@/kit/plot/DiagramText";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { spokenSeries } from "@/kit/plot/scales";
import { usePlot } from "@/kit/plot/usePlot";
import { englishNumber } from "@/lib/figures";
import { colorOf } from "@/ui/colors";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { captionOf, scoreChart, scoreTick } from "./scoreChart";

/**
 * Shared by the plot and the notice for an empty history, so both take up the same space.
 */
const height = 160;

type ScoreProgressChartProps = {
  /** Oldest first. */
  history: readonly B1gOnePlay[];
  /** 0 without one. */
  target: number;
};

/** The player's scores on a chart over time, with the target as a dashed line. Failed plays are ticks at the bottom. */
export function ScoreProgressChart({ history, target }: ScoreProgressChartProps) {
  // Stands before the early return because React needs the same hooks in the same order on each
  // render.
  const { theme } = useTheme();
  if (!history.length) {
    return (
      <View style={styles.empty}>
        <Txt kind="small" color="textDim">
          No plays on this chart yet.
        </Txt>
      </View>
    );
  }
  const chart = scoreChart(history, target);
  // The ends of the score range and their middle become the three ticks: a range from 900000 to
  // 1000000 also gets one at 950000.
  const [low, high] = chart.y;
  // Without a target the second entry is false and is filtered out later, so the summary doesn't
  // end in a stray comma.
  const summary = [
    spokenSeries(chart.scores.length ? "Clears" : "No clears yet", chart.scores, englishNumber),
    target > 0 && `target ${englishNumber(target)}`,
  ];
  return (
    <Column gap="s">
      <Plot
        height={height}
        x={chart.x}
        y={chart.y}
        yTicks={[
          { at: high, text: scoreTick(high), line: "dashed" },
          { at: (low + high) / 2, text: scoreTick((low + high) / 2), line: "dashed" },
          { at: low, text: scoreTick(low), line: "solid" },
        ]}
        summary={summary.filter(Boolean).join(", ")}
      >
        {target > 0 && <Target at={chart.targetAt} label={`target ${scoreTick(target)}`} />}
        <PlotLine points={chart.clears} color={colorOf(theme, "accent")} />
        <Marks chart={chart} />
      </Plot>
      <Txt kind="caption" color="textDim">
        {captionOf(history, chart.scores.length)}
      </Txt>
    </Column>
  );
}

/**
 * Has to be rendered inside Plot, whose edges and score scale it reads.
 */
function Target({ at, label }: { at: number; label: string }) {
  const { left, right, y } = usePlot();
  const { theme } = useTheme();
  const color = colorOf(theme, "accent");
  // Positions grow downwards. A line at 50 has its label at 46, just above it; a line at 10 has it
  // at 22, below.
  const lineY = y(at);
  return (
    <>
      <Line
        x1={left}
        x2={right}
        y1={lineY}
        y2={lineY}
        stroke={color}
        strokeWidth={1.5}
        strokeDasharray={[4, 3]}
      />
      <DiagramText
        x={right}
        // At the top of the drawing there is no room above the line.
        y={lineY < 14 ? lineY + 12 : lineY - 4}
        size={9}
        anchor="end"
        color={color}
      >
        {label}
      </DiagramText>
    </>
  );
}

/**
 * Failed plays have no height on the score scale here: they are ticks of 7 units up from the
 * bottom edge. The clears are drawn after them and so lie on top.
 */
function Marks({ chart }: { chart: ReturnType<typeof scoreChart> }) {
  const { x, y, bottom } = usePlot();
  const { theme } = useTheme();
  return (
    <>
      {chart.breaks.map((at) => (
        <Line
          key={at}
          x1={x(at)}
          x2={x(at)}
          y1={bottom}
          y2={bottom - 7}
          stroke={colorOf(theme, "danger")}
          strokeWidth={2}
        />
      ))}
      {chart.clears.map(([at, score]) => {
        // Compared by score, so if the best was reached twice, both circles are large.
        const isBest = score === chart.best;
        return (
          <Circle
            key={at}
            cx={x(at)}
            cy={y(score)}
            r={isBest ? 4 : 2.5}
            fill={isBest ? colorOf(theme, "accent") : theme.text}
            opacity={isBest ? 1 : 0.7}
          />
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({
  empty: { height, alignItems: "center", justifyContent: "center" },
});
