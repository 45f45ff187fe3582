/*
 * Draws the card for the viewer's best play. The head has the score and grade, or STAGE BREAK in
 * place of both, followed by the plate if it has a name. Rating, date and replay button go below a
 * rule, and that whole part is left out when none of them exists. The same values are also joined
 * into one spoken label for the card.
 */
import type { ChartPlayRecord } from "@/api/records/songs";
import { getGradeDisplayLabel, getGradeTier, TIER_COLORS } from "@/kit/grade/grades";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { getPlateName } from "@/kit/grade/plates";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { dayPlayed, spokenScore } from "./scores";

type PersonalBestProps = {
  best: ChartPlayRecord;
  onScorePress: () => void;
  /** Left out without a replay. */
  onReplayPress?: () => void;
};

export function PersonalBest({ best, onScorePress, onReplayPress }: PersonalBestProps) {
  const { score, grade, plate, is_stage_break, rating, date_played } = best;
  const { theme } = useTheme();
  const plateName = getPlateName(plate);
  // False unless the rating is above zero, so a play without points shows no "0".
  const points = readNumber(rating) > 0 && formatNumber(rating);
  // "" for a play without a date, which leaves out both the fact and its spoken part.
  const played = dayPlayed(date_played);
  // Absent parts are false or "" here and are filtered out when the label is joined, so no stray
  // commas remain: "Your best: 986,358, grade SS+, marvelous game, played Mar 5, 2024" for a play
  // without rating points.
  const spoken = [
    `Your best: ${spokenScore(best)}`,
    points && `rating ${points}`,
    played && `played ${played}`,
  ];
  return (
    <Card role="none" label={spoken.filter(Boolean).join(", ")} onPress={onScorePress}>
      <Column gap="xs">
        {is_stage_break ? (
          <Txt kind="display" color="danger">
            STAGE BREAK
          </Txt>
        ) : (
          <Row wrap justify="space-between" style={{ columnGap: space.m }}>
            <Txt kind="display" tabular>
              {formatNumber(score)}
            </Txt>
            <Txt kind="display" color={inkOf(theme, TIER_COLORS[getGradeTier(grade, score)])}>
              {getGradeDisplayLabel(grade, score)}
            </Txt>
          </Row>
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
      {(points || played || onReplayPress) && (
        <>
          <Rule />
          <Row gap="l" wrap>
            {points && <Fact label="RATING" value={points} />}
            {played !== "" && <Fact label="PLAYED" value={played} />}
            {onReplayPress && <ReplayButton label="REPLAY" onPress={onReplayPress} />}
          </Row>
        </>
      )}
    </Card>
  );
}

/**
 * Defined after its use, which works because `PersonalBest` doesn't run until the module has
 * loaded.
 */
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
