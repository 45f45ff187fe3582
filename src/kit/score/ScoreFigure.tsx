/*
 * Stacks a play's score, or the word BREAK, above a small grade chip, aligned to the right-hand
 * end of a row.
 */
import type { Play } from "@/api/records/plays";
import { GradeChip } from "@/kit/grade/GradeChip";
import { formatNumber } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

/** A play's score with its grade below, for the end of a row. */
export function ScoreFigure({ play }: { play: Play }) {
  // Read as a number once, so the text and the grade chip work from the same value. The chip gets
  // it for a broken play too.
  const score = readNumber(play.score);
  return (
    <Column align="flex-end" gap="xxs">
      {play.is_stage_break ? (
        <Txt kind="caption" weight="800" color="danger">
          BREAK
        </Txt>
      ) : (
        <Txt kind="label" weight="700" tabular>
          {formatNumber(score)}
        </Txt>
      )}
      <GradeChip grade={play.grade} score={score} size="xs" />
    </Column>
  );
}
