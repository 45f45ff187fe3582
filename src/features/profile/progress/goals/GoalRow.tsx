/*
 * Draws one chart of a goal as a row whose second line leads from the current grade to the target
 * grade. The colour and the words for how far the player is both come from `goals.ts`, so the bar,
 * the target grade and the status at the end agree.
 */
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { GradeGoalChart } from "@/api/records/progress";
import type { JacketLookup } from "@/api/records/songs";
import { toCanonicalSongTitle } from "@/i18n/canonicalTitles";
import { ChartRow } from "@/kit/chart/ChartRow";
import { resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { GradeChip } from "@/kit/grade/GradeChip";
import { inkOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { closenessOf, goalStatus } from "./goals";

type GoalRowProps = {
  chart: GradeGoalChart;
  jacketMap?: JacketLookup | null;
  /**
   * Without a handler the row gets none either, rather than one that does nothing.
   */
  onPress?: (chartId: Id) => void;
};

/** A chart with the grade that the player has on it and the one they aim at. */
export function GoalRow({ chart, jacketMap, onPress }: GoalRowProps) {
  // A missing current grade is drawn as F. The title falls back from its canonical form to the one
  // sent, and then to "Unknown".
  const { title, mode, level, jacket_url, current_grade, current_score, target_grade } = chart;
  const { theme } = useTheme();
  const { color } = closenessOf(chart);
  // The bar takes the colour as it is; the texts take the ink made from it for the current theme.
  const ink = inkOf(theme, color);
  return (
    <ChartRow
      onPress={onPress && (() => onPress(chart.chart_id))}
      left={<View style={[styles.bar, { backgroundColor: color }]} />}
      jacketUrl={resolveChartJacketUrl({
        title,
        mode,
        level,
        jacketLookup: jacketMap,
        jacketUrl: jacket_url,
      })}
      mode={mode}
      level={level}
      size="sm"
      title={toCanonicalSongTitle(title) || title || "Unknown"}
      line={
        <Row gap="s" justify="space-between" wrap>
          <Row gap="xs">
            <GradeChip size="xs" grade={current_grade || "F"} score={current_score} />
            <Txt kind="caption" color="textDim">
              →
            </Txt>
            <Txt kind="caption" weight="800" color={ink}>
              {target_grade}
            </Txt>
          </Row>
          <Txt kind="caption" weight="700" color={ink} tabular>
            {goalStatus(chart)}
          </Txt>
        </Row>
      }
    />
  );
}

const styles = StyleSheet.create({ bar: { width: 3, height: 52, borderRadius: 2 } });
