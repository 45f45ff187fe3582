/*
 * Puts a play's score, grade chip and plate badge on one line that may wrap, for both the friends'
 * rows and the history. After a stage break the caller's words replace the score, while the grade
 * and plate stay.
 */
import type { ChartPlayRecord } from "@/api/records/songs";
import { GradeChip } from "@/kit/grade/GradeChip";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type ScoreLineProps = {
  record: ChartPlayRecord;
  /** Shown in place of the score after a stage break. */
  broken: string;
  /**
   * Applies to the grade chip alone; the text and the plate badge don't follow it.
   */
  size: "xs" | "sm";
};

export function ScoreLine({ record, broken, size }: ScoreLineProps) {
  const { score, grade, plate, is_stage_break } = record;
  return (
    <Row wrap gap="s">
      {is_stage_break ? (
        <Txt kind="small" weight="800" color="danger">
          {broken}
        </Txt>
      ) : (
        <Txt kind="label" weight="700" tabular>
          {formatNumber(score)}
        </Txt>
      )}
      <GradeChip grade={getGradeDisplayLabel(grade, score)} score={readNumber(score)} size={size} />
      <PlateBadge plate={plate} />
    </Row>
  );
}
