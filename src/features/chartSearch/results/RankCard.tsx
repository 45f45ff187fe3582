/*
 * Shows one player of a ranking: place, name, number of charts, best chart and Pumbility total.
 * ResultsCards decides whether the row is the viewer's own, and CardFrame then sets it apart.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { displaySongTitle } from "@/i18n/songTitles";
import { chartLabel } from "@/kit/chart/modes";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { CardFrame } from "./CardFrame";
import { FigureColumn } from "./FigureColumn";
import { Dot, Line, Words } from "./line";
import { RankBadge } from "./RankBadge";

/** A player's place among all others. */
export function RankCard({ row, isViewer }: { row: ChartSearchRow; isViewer: boolean }) {
  // song_title decides whether the best chart is mentioned at all, so mode and level aren't used
  // without it. A missing username or rank becomes a dash, the latter in RankBadge.
  const { rank, username, charts, song_title, mode, level, pumbility_total } = row;
  return (
    <CardFrame
      left={<RankBadge rank={rank} />}
      title={username || "—"}
      line={
        <Line>
          <Words shrink={0}>{plural(charts, "chart")}</Words>
          {!!song_title && (
            <>
              <Dot />
              <Words>
                best {chartLabel(mode, level)} {displaySongTitle(song_title)}
              </Words>
            </>
          )}
        </Line>
      }
      right={<FigureColumn text={fmtNum(pumbility_total, 0)} label="pumbility" color="accent" />}
      isOwn={isViewer}
    />
  );
}
