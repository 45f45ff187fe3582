/*
 * Draws one chart of a set list as a pressable row, with the reason for the pick as its line and
 * the player's best result at the right. `bestResult` takes the whole chart and picks the words
 * from its grade and score. Pressing the row opens the song's page by `chart_id`.
 */
import type { SetListChart } from "@/api/records/trainingPlans";
import { ChartRow } from "@/kit/chart/ChartRow";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { LevelTag } from "../LevelTag";
import { bestResult } from "./day";

/** A chart to play, why it was picked, and the player's best on it. Opens the chart. */
export function SetListRow({ chart }: { chart: SetListChart }) {
  // `mode` and `level` are used twice: `ChartRow` gets them with its badge turned off, and the
  // `LevelTag` at the right shows them above the best result.
  const { chart_id, title, mode, level, jacket_url, reason } = chart;
  return (
    <ChartRow
      role="link"
      title={title}
      line={reason}
      mode={mode}
      level={level}
      jacketUrl={jacket_url}
      withBadge={false}
      right={
        <Column gap="xxs" align="flex-end">
          <LevelTag mode={mode} level={level} />
          <Txt kind="caption" color="textMuted" tabular>
            {bestResult(chart)}
          </Txt>
        </Column>
      }
      onPress={() => openPath(links.song(chart_id))}
    />
  );
}
