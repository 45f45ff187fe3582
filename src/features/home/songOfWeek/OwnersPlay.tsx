/*
 * Shows the score, grade, plate and age of the play linked to a pick, leaving out a grade or plate
 * that is missing.
 */
import type { LinkedPlay } from "@/api/records/songOfWeek";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { formatRelative } from "./conversations";

/** How the owner has last done on the chart. */
export function OwnersPlay({ play }: { play: LinkedPlay }) {
  const { score, grade, plate, played_at_utc, date_played } = play;
  // With `||`, an empty `played_at_utc` falls back to `date_played` just as a null one does.
  // `useNow` supplies the moment that the age is counted from.
  const age = formatRelative(played_at_utc || date_played, useNow());
  return (
    <Card eyebrow="OWNER’S RECENT PLAY">
      <Row gap="m" justify="space-between" wrap>
        <Txt kind="display" tabular>
          {fmtNum(score)}
        </Txt>
        {!!grade && (
          <GradeChip grade={String(grade)} score={typeof score === "number" ? score : 0} />
        )}
      </Row>
      <Txt kind="small" color="textMuted">
        {age}
        {!!plate && ` · ${plate}`}
      </Txt>
    </Card>
  );
}
