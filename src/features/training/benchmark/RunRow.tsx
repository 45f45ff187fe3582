/*
 * Draws one benchmark run as a tile. The head line gives the day, whether the run was full, and
 * the change of its average; below come the short strings from runFigures and a line for each
 * chart result. Everything is taken from the run it is given, so the tile keeps no state.
 */
import { StyleSheet } from "react-native";
import type { BenchmarkRun } from "@/api/records/trainingPlans";
import { parseGrade } from "@/kit/grade/grades";
import { fmtDay, fmtDelta, toneColor } from "@/kit/plan/vocabulary";
import { inThousands } from "@/lib/labels";
import { markOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { runFigures } from "./run";

export function RunRow({ run }: { run: BenchmarkRun }) {
  const { theme } = useTheme();
  const { day, complete, charts_played, delta_average, results } = run;
  // No change counts as good. A null delta also lands there, because Number(null) is 0, but the
  // tone is used only where the delta is drawn, and that needs a value.
  const tone = toneColor(Number(delta_average) >= 0 ? "good" : "bad", "text");
  // `accessible` makes the tile a single element for screen readers, so a run is not split into
  // many small stops.
  return (
    <Column
      accessible
      gap="xs"
      pad="m"
      style={[styles.tile, { backgroundColor: theme.surfaceMuted }]}
    >
      <Row gap="s">
        <Txt kind="label" weight="800" style={styles.free}>
          {fmtDay(day)}
        </Txt>
        <Txt kind="small" color="textMuted">
          {complete ? "full run" : `${charts_played} of 5`}
        </Txt>
        {delta_average != null && (
          <Txt kind="small" weight="800" tabular color={markOf(theme, tone).ink}>
            {fmtDelta(delta_average)}
          </Txt>
        )}
      </Row>
      <Row wrap style={styles.figures}>
        {runFigures(run).map((figure) => (
          <Txt key={figure} kind="small" color="textMuted" tabular>
            {figure}
          </Txt>
        ))}
      </Row>
      <Column>
        {results.map(({ chart_id, title, score, grade }) => {
          // A score of 0 counts as none, like null: the line is dimmed and shows a dash in place
          // of grade and score.
          const look = { kind: "caption", color: score ? "text" : "textDim" } as const;
          return (
            <Row key={chart_id} gap="s">
              <Txt {...look} numberOfLines={1} style={styles.free}>
                {title || "Unknown song"}:
              </Txt>
              <Txt {...look} tabular>
                {score ? `${parseGrade(grade).display} ${inThousands(score)}` : "—"}
              </Txt>
            </Row>
          );
        })}
      </Column>
    </Column>
  );
}

/**
 * `free` takes the width that is left, which pushes the figures beside a day or a title to the
 * right edge.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: radius.m },
  free: { flex: 1 },
  figures: { columnGap: space.s },
});
