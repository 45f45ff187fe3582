/*
 * Lays out the players that can be plotted and draws them in a card: dots first, then the dashed
 * fit line, then the viewer's own line, with Players on top for touch. The same filtered points
 * feed the scales, the drawn dots and the touch layer, so what is touched matches what is seen. If
 * the viewer isn't among them, their line and their part of the summary are left out.
 */
import { StyleSheet, View } from "react-native";
import type { LandscapePoint } from "@/api/records/training";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import { Plot } from "@/kit/plot/Plot";
import { PlotLine } from "@/kit/plot/PlotLine";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { Dots } from "./Dots";
import { ceilingColor, describeLoad, layOutLandscape, modeColors, plottable } from "./landscape";
import { Players } from "./Players";

type PlayerLandscapeChartProps = { scatter: readonly LandscapePoint[]; mode: ChartModeKey };

/** All players by their average load per clear and their comfortable level. A touch names a player. */
export function PlayerLandscapeChart({ scatter, mode }: PlayerLandscapeChartProps) {
  const points = plottable(scatter);
  // Counted after filtering, so three records of which one can't be plotted give no card.
  if (points.length < 3) return null;
  const { x, y, xTicks, yTicks, fit, correlation } = layOutLandscape(points, mode);
  const own = points.find((point) => point.is_current_user);
  // `filter(Boolean)` drops the viewer's part of the summary when there is none, so no "undefined"
  // or stray full stop is read out. Both ends of the viewer's line share one load, which makes it
  // upright, for example from level 17 to 19.
  return (
    <Card title="Player Landscape" description={`R² = ${correlation} correlation`}>
      <Plot
        height={240}
        left={46}
        x={x}
        y={y}
        xTicks={xTicks.map((tick) => ({ ...tick, line: "dashed" }))}
        yTicks={yTicks.map((tick) => ({ ...tick, line: "dashed" }))}
        summary={[
          `${points.length} players`,
          `average load per clear from ${xTicks[0]?.text} to ${xTicks.at(-1)?.text}`,
          `comfortable levels from ${yTicks[0]?.text} to ${yTicks.at(-1)?.text}`,
          own && `You: ${describeLoad(own, mode)}`,
        ]
          .filter(Boolean)
          .join(". ")}
        over={<Players points={points} mode={mode} />}
      >
        <Dots points={points} />
        <PlotLine points={fit} color={modeColors[mode]} width={1.5} dashed />
        {own && (
          <PlotLine
            points={[own.comfortable_level, own.ceiling_level].map((level) => [
              own.avg_load_per_clear,
              level,
            ])}
            color={ceilingColor}
          />
        )}
      </Plot>
      <Column gap="xs">
        <Txt kind="caption" color="textMuted">
          X: avg load per clear · Y: comfortable level
        </Txt>
        <Row gap="s">
          <Dot color="accent" />
          <Txt kind="caption" color="textMuted">
            You
          </Txt>
          <View style={styles.bar} />
          <Txt kind="caption" color="textMuted">
            comfort → ceiling
          </Txt>
        </Row>
        <Txt kind="caption" color="textDim">
          Tap any dot for that player's numbers.
        </Txt>
      </Column>
    </Card>
  );
}

/**
 * The legend's bar takes the colour of the viewer's line, so the two must change together.
 */
const styles = StyleSheet.create({
  bar: { width: 14, height: 2, marginLeft: space.s, backgroundColor: ceilingColor },
});
