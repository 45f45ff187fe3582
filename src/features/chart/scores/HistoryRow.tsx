/*
 * Shows one play from the history: score line, date and, if it earned any, rating points.
 */
import type { ChartPlayRecord } from "@/api/records/songs";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Press } from "@/ui/Press";
import { Column, listRow } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { ScoreLine } from "./ScoreLine";
import { dayPlayed, spokenScore } from "./scores";

type HistoryRowProps = { row: ChartPlayRecord; onPress: () => void };

export function HistoryRow({ row, onPress }: HistoryRowProps) {
  const date = dayPlayed(row.date_played);
  // A rating that isn't above zero gives false, which drops the points from both the row and the
  // spoken label.
  const rating = readNumber(row.rating) > 0 && formatNumber(row.rating);
  // An empty date is filtered out, so the label doesn't open with a colon. With one: "Mar 5, 2024:
  // 986,358, grade SS+, marvelous game".
  const spoken = [date, spokenScore(row)].filter(Boolean).join(": ");
  return (
    <Press
      label={rating ? `${spoken}, ${rating} points` : spoken}
      onPress={onPress}
      style={listRow}
    >
      <Column fill gap="xxs">
        <ScoreLine record={row} broken="STAGE BREAK" size="sm" />
        <Txt kind="caption" color="textDim">
          {date || "—"}
        </Txt>
      </Column>
      {rating && (
        <Txt kind="small" color="textMuted" tabular>
          {`${rating} pts`}
        </Txt>
      )}
    </Press>
  );
}
