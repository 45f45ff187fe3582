/*
 * Shows a single play as a chart row under a heading, with its score, grade and rating points, and
 * a bonus where there is one.
 */
import type { WcPersonalPayload } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartRow } from "@/kit/chart/ChartRow";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { Block } from "./Block";

type HighestRatedPlayProps = { play: NonNullable<WcPersonalPayload["highestRatedPlay"]> };

/** Draws nothing for a play without a song. */
export function HighestRatedPlay({ play }: HighestRatedPlayProps) {
  const ink = useColor();
  // The bonus needs both a flag that is exactly true and points above zero, so a flagged play with
  // 0 points gets no "+0 PG".
  const { songTitle, jacketUrl, score, grade, ratingPoints, hasPgBonus } = play;
  const bonus = readNumber(play.pgBonusPoints);
  // Has to stay below useColor: React requires the same hooks on every render, with or without a
  // song title.
  if (!songTitle) return null;
  return (
    <Block label="HIGHEST RATED PLAY">
      <ChartRow
        jacketUrl={jacketUrl}
        withBadge={false}
        fallback=" "
        title={displaySongTitle(songTitle)}
        line={
          <Row gap="s" wrap align="baseline">
            <Txt kind="small" weight="700" tabular>
              {fmtNum(score)}
            </Txt>
            {!!grade && <GradeChip grade={grade} score={readNumber(score)} />}
            <Txt kind="small" color="textMuted" tabular>
              {fmtNum(ratingPoints)} RP
            </Txt>
            {hasPgBonus === true && bonus > 0 && (
              <Txt kind="small" weight="700" color={ink("yellow")} tabular>
                +{fmtNum(bonus)} PG
              </Txt>
            )}
          </Row>
        }
      />
    </Block>
  );
}
