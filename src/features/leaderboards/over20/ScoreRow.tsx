/*
 * Draws one entry of a chart's best scores by filling the shared BoardRow with the rank, the
 * player and, at its right, the score above the grade. An entry without a grade shows the score
 * alone. Whether the entry belongs to the viewer is decided by the caller.
 */
import type { Over20Score } from "@/api/records/over20";
import { BoardRow } from "@/kit/boards/BoardRow";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { formatNumber } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";
import { inkOf } from "@/ui/colors";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { earnedColor } from "../earnedColor";

type ScoreRowProps = { entry: Over20Score; isViewer: boolean };

export function ScoreRow({ entry, isViewer }: ScoreRowProps) {
  const { rank, player_name, player_avatar, score, grade } = entry;
  const { theme } = useTheme();
  // Worked out once from grade and score together, so the two figures can't differ in colour.
  const color = inkOf(theme, earnedColor(grade, score));
  return (
    <BoardRow
      rank={readWhole(rank)}
      player={{ username: player_name, avatar: player_avatar }}
      isViewer={isViewer}
      right={
        <Column align="flex-end">
          <Txt kind="label" weight="800" tabular color={color}>
            {formatNumber(score, 0)}
          </Txt>
          {!!grade && (
            <Txt kind="caption" weight="800" color={color}>
              {getGradeDisplayLabel(grade, score)}
            </Txt>
          )}
        </Column>
      }
    />
  );
}
