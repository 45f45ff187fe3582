/*
 * Shows one play as a small block: a line saying whether it is current or past, the song's title,
 * and the chart with its result. The caller's live flag changes only the first line; the result
 * depends on the score alone.
 */
import { StyleSheet } from "react-native";
import type { LivePlay } from "@/api/records/live";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { GradeChip } from "@/kit/grade/GradeChip";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

export type NewestPlayProps = { lastPlay: LivePlay; isLive: boolean };

/** What is being played, and how it went. */
export function NewestPlay({ lastPlay, isLive }: NewestPlayProps) {
  const { song_title, mode, level, grade, plate } = lastPlay;
  // Decides the whole result. Anything not above 0 reads as a stage break, without grade or plate:
  // 0 gives “STAGE BREAK”, while 950000 gives the formatted number, the grade and the plate.
  const score = readNumber(lastPlay.score);
  return (
    <Column fill gap="xs">
      <Txt kind="eyebrow" color="accent">
        {isLive ? "NOW PLAYING" : "LAST PLAY"}
      </Txt>
      <Txt kind="heading" weight="800" numberOfLines={1}>
        {displaySongTitle(song_title ?? "")}
      </Txt>
      <Row wrap gap="s" style={styles.result}>
        <ChartBadge mode={mode} level={level} withMode />
        {score > 0 ? (
          <>
            <Txt kind="label" weight="800" tabular>
              {fmtNum(score)}
            </Txt>
            <GradeChip grade={grade} score={score} />
            <PlateBadge plate={plate} size="sm" />
          </>
        ) : (
          <Txt kind="small" weight="800" color="danger">
            STAGE BREAK
          </Txt>
        )}
      </Row>
    </Column>
  );
}

/**
 * The row may wrap on narrow screens. `rowGap` sets the space between its lines separately from
 * the space between neighbours.
 */
const styles = StyleSheet.create({ result: { rowGap: space.xs } });
