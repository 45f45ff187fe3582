import { StyleSheet } from "react-native";
import type { SessionShareRow } from "@/api/records/social";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import type { Replay } from "@/kit/score/playViewer";
import { readNumber } from "@/lib/numbers";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { fmtNum } from "../item/feedItem";
import { asText } from "./markers";

function replayTitle(row: SessionShareRow) {
  const mode = asText(row.mode);
  const chart = mode && ` · ${mode} ${asText(row.level)}`.trimEnd();
  return (asText(row.song_title) || "Replay clip") + chart;
}

type SharedSongProps = {
  row: SessionShareRow;
  /** Its play is being looked up. */
  loading: boolean;
  onPress: () => void;
  onReplay: (replay: Replay) => void;
};

export function SharedSong({ row, loading, onPress, onReplay }: SharedSongProps) {
  const title = asText(row.song_title);
  const grade = asText(row.grade);
  const score = readNumber(row.score);
  const replay = asText(row.replay_embed_url);
  return (
    <Row gap="s">
      <Press
        label={`Open ${title || "score"} details`}
        onPress={onPress}
        disabled={loading}
        style={styles.song}
      >
        <ChartJacket
          size="xs"
          jacketUrl={asText(row.jacket_url)}
          mode={asText(row.mode)}
          level={asText(row.level)}
        />
        <Column fill>
          <Txt kind="label" numberOfLines={1}>
            {title || "Unknown"}
          </Txt>
          <Row gap="s">
            {score > 0 && (
              <Txt kind="small" color="textMuted" tabular>
                {fmtNum(score)}
              </Txt>
            )}
            {!!grade && <GradeChip grade={grade} score={score} size="xs" />}
            {loading && (
              <Txt kind="small" color="textDim">
                …
              </Txt>
            )}
          </Row>
        </Column>
      </Press>
      {!!replay && (
        <ReplayButton
          iconOnly
          label={`Watch ${title || "the"} replay`}
          onPress={() => onReplay({ url: replay, title: replayTitle(row) })}
        />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  song: {
    flex: 1,
    minWidth: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: touchSize,
  },
});
