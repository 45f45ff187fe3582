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
import { asText } from "./markers";

type HighestRatedPlayProps = { play: NonNullable<WcPersonalPayload["highestRatedPlay"]> };

/** Draws nothing for a play without a song. */
export function HighestRatedPlay({ play }: HighestRatedPlayProps) {
  const ink = useColor();
  const title = asText(play.songTitle);
  const grade = asText(play.grade);
  const bonus = play.pgBonusPoints;
  if (!title) return null;
  return (
    <Block label="HIGHEST RATED PLAY">
      <Row gap="m">
        <ChartJacket size="xs" jacketUrl={asText(play.jacketUrl)} withBadge={false} fallback=" " />
        <Column fill gap="xxs">
          <Txt kind="label" numberOfLines={1}>
            {displaySongTitle(title)}
          </Txt>
          <Row gap="s" wrap align="baseline">
            <Txt kind="small" weight="700" tabular>
              {fmtNum(play.score)}
            </Txt>
            {!!grade && <GradeChip grade={grade} score={readNumber(play.score)} />}
            <Txt kind="small" color="textMuted" tabular>
              {fmtNum(play.ratingPoints)} RP
            </Txt>
            {play.hasPgBonus === true && typeof bonus === "number" && bonus > 0 && (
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
