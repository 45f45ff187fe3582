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

function replayTitle({ song_title, mode, level }: SessionShareRow) {
  const chart = mode ? ` · ${mode} ${level ?? ""}`.trimEnd() : "";
  return (song_title || "Replay clip") + chart;
}

type SharedSongProps = {
  row: SessionShareRow;
  /** The service is looking up its play. */
  loading: boolean;
  onPress: () => void;
  onReplay: (replay: Replay) => void;
};

export function SharedSong({ row, loading, onPress, onReplay }: SharedSongProps) {
  const { song_title: title, mode, level, grade, jacket_url, replay_embed_url: replay } = row;
  const score = readNumber(row.score);
  return (
    <Row gap="s">
      <Press
        label={`Open ${title || "score"} details`}
        onPress={onPress}
        disabled={loading}
        style={styles.song}
      >
        <ChartJacket size="xs" jacketUrl={jacket_url} mode={mode} level={level} />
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
