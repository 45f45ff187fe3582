/*
 * Shows a result that is a chart: jacket, title, badge, a supporting line and the figure for the
 * subject. ResultsCards uses it for every subject that has no card of its own.
 */
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { displaySongTitle } from "@/i18n/songTitles";
import { Row } from "@/ui/Row";
import { AnswerFigure } from "./AnswerFigure";
import { CardFrame } from "./CardFrame";
import { ChartBadge } from "./ChartBadge";
import { Jacket } from "./Jacket";
import { SupportingLine, type SupportingLineProps } from "./SupportingLine";

type ChartResultCardProps = SupportingLineProps & { onSelect?: (row: ChartSearchRow) => void };

/**
 * onSelect is taken out first, so that the rest is just what SupportingLine needs and can be
 * spread into it. A new prop meant only for the card has to be taken out here too.
 */
export function ChartResultCard({ onSelect, ...answer }: ChartResultCardProps) {
  const { row, subject } = answer;
  return (
    <CardFrame
      left={<Jacket row={row} size={52} radius={8} />}
      title={displaySongTitle(row.song_title)}
      line={
        <Row gap="s">
          <ChartBadge mode={row.mode} level={row.level} compact />
          <SupportingLine {...answer} />
        </Row>
      }
      right={<AnswerFigure row={row} subject={subject} />}
      // Answers a touch in any case, but is a button only if it leads somewhere.
      onPress={() => onSelect?.(row)}
      role={onSelect ? "button" : "none"}
    />
  );
}
