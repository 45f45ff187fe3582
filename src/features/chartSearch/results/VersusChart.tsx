/*
 * Draws one compared chart of a two-player scoreboard: a title with mode and level, the signed
 * gap, then both scores side by side. The gap is worked out once and drives its own text, its
 * colour and which side is marked as ahead, so these can't disagree.
 */
import { StyleSheet, View } from "react-native";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { displaySongTitle } from "@/i18n/songTitles";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { gapOf, signedGap } from "./tally";
import { VersusSide } from "./VersusSide";

type VersusChartProps = {
  row: ChartSearchRow;
  viewer: string;
  rival: string;
  /** The tempo was searched for. */
  hasTempo: boolean;
};

/** One chart of the scoreboard, with both scores. */
export function VersusChart({ row, viewer, rival, hasTempo }: VersusChartProps) {
  const { song_title, mode, level, bpm, score, grade, rival_score, rival_grade } = row;
  // Above 0 the rival is ahead: a gap of 1,500 reads "+1,500" and marks the rival's side. At 0
  // neither side is marked.
  const gap = gapOf(row);
  // accessible makes the whole chart one element for a screen reader rather than a string of loose
  // texts.
  return (
    <View accessible style={styles.chart}>
      <Rule />
      <Row gap="s" style={styles.head}>
        <Txt kind="label" numberOfLines={1} style={styles.title}>
          {displaySongTitle(song_title)}{" "}
          <Txt kind="label" color="textMuted">
            {mode?.charAt(0)}
            {level}
          </Txt>
          {hasTempo && !!bpm && <Txt kind="caption" color="textDim">{`  ${bpm}bpm`}</Txt>}
        </Txt>
        <Txt kind="label" weight="800" color={gap > 0 ? "skill" : "accent"} tabular>
          {signedGap(gap)}
        </Txt>
      </Row>
      <Row gap="s">
        <VersusSide name={viewer} score={score} grade={grade} isAhead={gap < 0} />
        <VersusSide name={rival} score={rival_score} grade={rival_grade} isAhead={gap > 0} />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { gap: space.s },
  head: { paddingTop: space.xs },
  title: { flex: 1, minWidth: 0 },
});
