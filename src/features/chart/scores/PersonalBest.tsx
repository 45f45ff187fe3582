import type { ChartPlayRecord } from "@/api/records/songs";
import { getGradeDisplayLabel, getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { getPlateName } from "@/kit/grade/plates";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { fmtNum, formatDate } from "./scores";

type PersonalBestProps = {
  best: ChartPlayRecord;
  onScorePress: () => void;
  /** Only where there is a replay. */
  onReplayPress?: () => void;
};

export function PersonalBest({ best, onScorePress, onReplayPress }: PersonalBestProps) {
  const { score, grade, plate, is_stage_break, rating, date_played } = best;
  const plateName = getPlateName(plate);
  const rated = readNumber(rating) > 0;
  return (
    <Press role="none" onPress={onScorePress}>
      <Card>
        <Row gap="m" justify="space-between">
          <Column gap="xs" style={{ flexShrink: 1 }}>
            {is_stage_break ? (
              <Txt kind="display" color="danger">
                STAGE BREAK
              </Txt>
            ) : (
              <Txt kind="display" tabular>
                {fmtNum(score)}
              </Txt>
            )}
            {plateName && (
              <Row gap="s">
                <PlateBadge plate={plate} size="sm" />
                <Txt kind="small" weight="700" color="textMuted">
                  {plateName}
                </Txt>
              </Row>
            )}
          </Column>
          {!is_stage_break && (
            <Txt kind="display" color={TIER_COLORS[getGradeTier(grade, score)]}>
              {getGradeDisplayLabel(grade, score)}
            </Txt>
          )}
        </Row>
        {(rated || !!date_played || onReplayPress) && (
          <>
            <Rule />
            <Row gap="l" wrap>
              {rated && <Fact label="RATING" value={fmtNum(rating)} />}
              {!!date_played && <Fact label="PLAYED" value={formatDate(date_played)} />}
              {onReplayPress && <ReplayButton label="REPLAY" onPress={onReplayPress} />}
            </Row>
          </>
        )}
      </Card>
    </Press>
  );
}

const Fact = ({ label, value }: { label: string; value: string }) => (
  <Column>
    <Txt kind="eyebrow" color="textDim">
      {label}
    </Txt>
    <Txt kind="label" tabular>
      {value}
    </Txt>
  </Column>
);
