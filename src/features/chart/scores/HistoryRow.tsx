import { StyleSheet } from "react-native";
import type { ChartPlayRecord } from "@/api/records/songs";
import { readNumber } from "@/lib/numbers";
import { Press } from "@/ui/Press";
import { Stack } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { ScoreLine } from "./ScoreLine";
import { fmtNum, formatDate } from "./scores";

type HistoryRowProps = { row: ChartPlayRecord; onPress: () => void };

export function HistoryRow({ row, onPress }: HistoryRowProps) {
  return (
    <Press onPress={onPress} style={styles.row}>
      <Stack fill gap="xxs">
        <ScoreLine record={row} broken="STAGE BREAK" size="sm" />
        <Txt kind="caption" color="textDim">
          {formatDate(row.date_played) || "—"}
        </Txt>
      </Stack>
      {readNumber(row.rating) > 0 && (
        <Txt kind="small" color="textMuted" tabular>
          {`${fmtNum(row.rating)} pts`}
        </Txt>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
});
