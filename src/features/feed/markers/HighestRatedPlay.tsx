import type { WcPersonalPayload } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import { readNumber } from "@/lib/numbers";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";
import { fmtNum } from "../item/feedItem";
import { Block } from "./Block";

type HighestRatedPlayProps = { play: NonNullable<WcPersonalPayload["highestRatedPlay"]> };

/** Draws nothing for a play without a song. */
export function HighestRatedPlay({ play }: HighestRatedPlayProps) {
  const ink = useColor();
  const { songTitle, jacketUrl, score, grade, ratingPoints, hasPgBonus } = play;
  const bonus = readNumber(play.pgBonusPoints);
  if (!songTitle) return null;
  return (
    <Block label="HIGHEST RATED PLAY">
      <Row gap="m">
        <ChartJacket size="xs" jacketUrl={jacketUrl} withBadge={false} fallback=" " />
        <Column fill gap="xxs">
          <Txt kind="label" numberOfLines={1}>
            {displaySongTitle(songTitle)}
          </Txt>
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
        </Column>
      </Row>
    </Block>
  );
}
