/*
 * Draws one song of a shared session as a chart row with two separate presses: the row itself asks
 * the parent to open the play, and the button, present only with a replay link, hands the parent a
 * clip to show. It keeps no state, so the parent says when the row is loading.
 */
import type { SessionShareRow } from "@/api/records/social";
import { ChartRow } from "@/kit/chart/ChartRow";
import { spokenSongChart } from "@/kit/chart/modes";
import { GradeChip } from "@/kit/grade/GradeChip";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import type { Replay } from "@/kit/score/shownPlay";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

function replayTitle({ song_title, mode, level }: SessionShareRow) {
  // Trimming removes the space left behind the mode when there is no level: "Single" with 17 adds
  // " · Single 17", and without a level " · Single". A level without a mode is left out.
  const chart = mode ? ` · ${mode} ${level ?? ""}`.trimEnd() : "";
  return (song_title || "Replay clip") + chart;
}

type SharedSongProps = {
  /**
   * Passed on by the parent for both presses, and never changed here.
   */
  row: SessionShareRow;
  /** The service is looking up its play. */
  loading: boolean;
  /**
   * Can't fire while `loading` is set, since the row is disabled then; this keeps a second press
   * from starting the same lookup again.
   */
  onPress: () => void;
  onReplay: (replay: Replay) => void;
};

export function SharedSong({ row, loading, onPress, onReplay }: SharedSongProps) {
  const { song_title: title, mode, level, grade, jacket_url, replay_embed_url: replay } = row;
  // A score that reads as 0 isn't printed, but the grade chip still receives it.
  const score = readNumber(row.score);
  return (
    <ChartRow
      onPress={onPress}
      disabled={loading}
      jacketUrl={jacket_url}
      mode={mode}
      level={level}
      title={title || "Unknown"}
      line={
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
      }
      action={
        !!replay && (
          <ReplayButton
            iconOnly
            label={`Watch the replay of ${spokenSongChart(title || "a song", mode, level)}`}
            onPress={() => onReplay({ url: replay, title: replayTitle(row) })}
          />
        )
      }
    />
  );
}
