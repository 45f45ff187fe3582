/*
 * Draws the last chart of a live session in a small row: its jacket, the song title, the score,
 * the grade and what the play earned. The raw numbers go through readNumber first, and a score or
 * gain that isn't above zero is left out instead of shown as 0. The jacket is marked silent, and
 * the title carries the spoken text for both song and chart.
 */
import { StyleSheet } from "react-native";
import type { LiveDirectoryEntry } from "@/api/records/live";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { spokenSongChart } from "@/kit/chart/modes";
import { GradeChip } from "@/kit/grade/GradeChip";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

/**
 * NonNullable leaves the case without a play to the caller, so nothing below tests for it.
 */
type LastPlayProps = { play: NonNullable<LiveDirectoryEntry["last_play"]> };

/** The chart that the host has just played, and what it was worth. */
export function LastPlay({ play }: LastPlayProps) {
  // The grade chip gets this number too, even when it is 0 and the score itself is hidden.
  const score = readNumber(play.score);
  const points = readNumber(play.hop_rating_points_earned);
  const gain = readNumber(play.pumbility_gain);
  // A gain of zero or less becomes false and is filtered out. With 12 points and a gain of 3 the
  // list is "+12" and "+3p"; with neither it is empty and its text isn't drawn.
  const gains = [points > 0 && `+${points}`, gain > 0 && `+${gain}p`].filter(Boolean);
  return (
    <Row gap="s">
      <ChartJacket
        isSilent
        jacketUrl={play.background_url}
        mode={play.mode}
        level={play.level}
        size="xs"
      />
      <Row fill wrap style={styles.words}>
        <Txt
          {...described(spokenSongChart(play.song_title || "A song", play.mode, play.level))}
          kind="caption"
          weight="800"
          numberOfLines={1}
          style={styles.part}
        >
          {play.song_title || "—"}
        </Txt>
        <Row wrap gap="xs" style={styles.part}>
          {score > 0 && (
            <Txt kind="caption" color="textMuted" tabular>
              {formatNumber(score)}
            </Txt>
          )}
          <GradeChip grade={play.grade} score={score} size="xs" style={styles.grade} />
          {gains.length > 0 && (
            <Txt kind="caption" weight="700" color="emerald">
              {gains.join("  ")}
            </Txt>
          )}
        </Row>
      </Row>
    </Row>
  );
}

/** The figures go below a title that leaves them no room. Two lines are as high as the jacket. */
const styles = StyleSheet.create({
  words: { columnGap: space.s },
  part: { maxWidth: "100%" },
  grade: { flexShrink: 0 },
});
