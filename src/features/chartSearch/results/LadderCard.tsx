/*
 * Shows one ladder as a card: the title reached, the ladder's name, the next title if there is
 * one, and the Pumbility total without decimals.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { fmtNum } from "@/lib/figures";
import { CardFrame } from "./CardFrame";
import { FigureColumn } from "./FigureColumn";
import { Dot, Line, Words } from "./line";

/** The title that a player's earlier scores would earn on one ladder. */
export function LadderCard({ row }: { row: ChartSearchRow }) {
  // The heading takes the first of title_name, note and a fixed text that isn't empty, so a row
  // without either still has one.
  const { title_name, note, ladder, next_title, pumbility_total } = row;
  return (
    <CardFrame
      title={title_name || note || "no title on this ladder"}
      line={
        <Line>
          <Words shrink={0}>{ladder}</Words>
          {!!next_title && (
            <>
              <Dot />
              <Words>next {next_title}</Words>
            </>
          )}
        </Line>
      }
      right={<FigureColumn text={fmtNum(pumbility_total, 0)} label="Pumbility" color="accent" />}
    />
  );
}
