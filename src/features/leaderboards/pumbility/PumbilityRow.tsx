/*
 * Draws one player's row of the rating board with two places to press, the row and its figure. The
 * figure and the averages are derived from the record for the chosen metric, so the same player
 * reads differently under another one. Pressing the figure hands the player and that metric to the
 * parent, which owns the sheet. The row is memoised, so the parent should pass a stable
 * `onOpenSheet`, such as a state setter, or every row draws again with it.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import type { PumbilityBoardRow, PumbilityMetric } from "@/api/records/boards";
import { BoardRow } from "@/kit/boards/BoardRow";
import { RankDelta } from "@/kit/people/RankDelta";
import type { PlayerSheetTarget } from "@/kit/playerSheet/PumbilityPlayerSheet";
import { inkOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { earnedColor } from "../earnedColor";
import { averages, pumbilityFigure } from "./board";

type PumbilityRowProps = {
  row: PumbilityBoardRow;
  metric: PumbilityMetric;
  /**
   * Undefined when there is no user. The row checks for that first, or a player without a
   * `user_id` would equal it and be marked as the viewer.
   */
  viewerUserId?: string;
  onOpenSheet: (target: PlayerSheetTarget) => void;
};

/** The row opens the profile, its figure the charts behind the rating. */
export const PumbilityRow = memo(function PumbilityRow(props: PumbilityRowProps) {
  const { row, metric, viewerUserId, onOpenSheet } = props;
  const { rank, user_id, username = "", avatar, global_rank_delta } = row;
  return (
    <BoardRow
      rank={rank}
      player={{ id: user_id, username, avatar }}
      isViewer={!!viewerUserId && user_id === viewerUserId}
      line={<Averages {...averages(row, metric)} />}
      action={
        <Press
          name={`Charts behind ${username}’s pumbility`}
          dim={0.6}
          onPress={() =>
            onOpenSheet({ playerName: username, userId: user_id ?? undefined, metric })
          }
          style={styles.figure}
        >
          <Txt kind="label" weight="800" color="accent" tabular style={styles.underlined}>
            {pumbilityFigure(row, metric)}
          </Txt>
          <RankDelta delta={global_rank_delta} />
        </Press>
      }
    />
  );
});

/**
 * Takes what `averages` returns, where undefined means that a part isn't shown. The dot appears
 * only between two parts: "AA" and "Lv 21.8" are separated, while a grade alone stands without it.
 */
function Averages({ grade, level }: ReturnType<typeof averages>) {
  // Called before the early return, since hooks must run in the same order on every render.
  const { theme } = useTheme();
  if (!grade && !level) return null;
  // An average grade comes without a score, so earnedColor gets 0 for it.
  return (
    <Txt kind="caption" color="textMuted" numberOfLines={1} tabular>
      {grade && (
        <Txt kind="caption" weight="800" color={inkOf(theme, earnedColor(grade, 0))}>
          {grade}
        </Txt>
      )}
      {grade && level && "  ·  "}
      {level}
    </Txt>
  );
}

/**
 * The minimum size in both directions keeps a short figure easy to hit beside the row's own press
 * area.
 */
const styles = StyleSheet.create({
  figure: {
    minWidth: touchSize,
    minHeight: touchSize,
    alignItems: "flex-end",
    justifyContent: "center",
    gap: space.xxs,
  },
  underlined: { textDecorationLine: "underline", textDecorationStyle: "dotted" },
});
