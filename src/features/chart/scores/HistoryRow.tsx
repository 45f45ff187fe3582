import type { ChartPlayRecord } from "@/api/records/songs";
import { readNumber } from "@/lib/numbers";
import { Press } from "@/ui/Press";
import { Column, listRow } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { ScoreLine } from "./ScoreLine";
import { fmtNum, formatDate } from "./scores";

type HistoryRowProps = { row: ChartPlayRecord; onPress: () => void };

export function HistoryRow({ row, onPress }: HistoryRowProps) {
  return (
    <Press onPress={onPress} style={listRow}>
      <Column fill gap="xxs">
        <ScoreLine record={row} broken="STAGE BREAK" size="sm" />
        <Txt kind="caption" color="textDim">
          {formatDate(row.date_played) || "—"}
        </Txt>
      </Column>
      {readNumber(row.rating) > 0 && (
        <Txt kind="small" color="textMuted" tabular>
          {`${fmtNum(row.rating)} pts`}
        </Txt>
      )}
    </Press>
  );
}
